// The service nests records in its replies: a week holds its shifts, and those their slots. The store keeps each kind
// of record in a list of its own, by id. A schema tells `normalise` which fields of a record hold other records.
import type {Entities} from './entitySlice';

/** The schema of one kind of record. `key` names the list in which the store keeps them. */
interface EntitySchema {
  readonly key: string;
  readonly idField: string;
  readonly relations: readonly (readonly [field: string, schema: Schema])[];
}
/** The schema of a reply that is no record itself, and has records in the named fields. */
interface ObjectSchema {
  readonly fields: readonly (readonly [field: string, schema: Schema])[];
}
export type Schema = EntitySchema | ObjectSchema | readonly [Schema];

/** Several schemas may have the same key: replies differ in which records they nest. */
export const entity = (key: string, relations: Record<string, Schema> = {}, idField = 'id'): EntitySchema => ({
  key,
  idField,
  relations: Object.entries(relations),
});
export const shape = (fields: Record<string, Schema>): ObjectSchema => ({fields: Object.entries(fields)});

type RecordOfService = Record<string, unknown>;
type Collected = Record<string, Record<string, RecordOfService>>;

const isList = (schema: Schema): schema is readonly [Schema] => Array.isArray(schema);

/**
 * Puts `value` and the records inside it into `collected`. Returns the id, or the list of ids, that takes its place.
 */
const collect = (value: unknown, schema: Schema, collected: Collected): unknown => {
  if (typeof value !== 'object' || value === null) return value;
  if (isList(schema)) {
    const ids: unknown[] = [];
    for (const item of Object.values(value)) if (item != null) ids.push(collect(item, schema[0], collected));
    return ids;
  }
  const record = value as RecordOfService;
  if ('fields' in schema) {
    for (const [field, inner] of schema.fields) collect(record[field], inner, collected);
    return undefined;
  }
  for (const [field, inner] of schema.relations)
    if (record[field]) record[field] = collect(record[field], inner, collected);
  const id = record[schema.idField];
  const records = (collected[schema.key] ??= {});
  const known = records[id as string];
  records[id as string] = known ? Object.assign(known, record) : record;
  return id;
};

/**
 * Takes a nested reply apart. Returns its records by key and id, with ids where a record held others.
 * Replies can have thousands of records, so it copies none: the records are those of the reply, which is used up.
 */
export const normalise = (reply: unknown, schema: Schema): Entities => {
  if (typeof reply !== 'object' || reply === null) throw new TypeError('The reply holds no records');
  const collected: Collected = {};
  collect(reply, schema, collected);
  return collected;
};
