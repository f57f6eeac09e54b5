import type {Entities} from './entitySlice';

/** One kind of record: the key under which its records are kept, and its fields that hold other records. */
interface EntitySchema {
  readonly key: string;
  readonly idField: string;
  readonly relations: readonly (readonly [field: string, schema: Schema])[];
}
/** A reply of fixed shape: only the named fields are looked at. */
interface ObjectSchema {
  readonly fields: readonly (readonly [field: string, schema: Schema])[];
}
export type Schema = EntitySchema | ObjectSchema | readonly [Schema];

/** Several schemas may share a kind: they differ in the fields that they take apart. */
export const entity = (key: string, relations: Record<string, Schema> = {}, idField = 'id'): EntitySchema => ({
  key,
  idField,
  relations: Object.entries(relations),
});
export const shape = (fields: Record<string, Schema>): ObjectSchema => ({fields: Object.entries(fields)});

type RecordOfService = Record<string, unknown>;
type Collected = Record<string, Record<string, RecordOfService>>;

const isList = (schema: Schema): schema is readonly [Schema] => Array.isArray(schema);

/** Files `value` and what it nests under `collected`; gives what stands in its place: an id, or a list of them. */
const collect = (value: unknown, schema: Schema, collected: Collected): unknown => {
  if (typeof value !== 'object' || value === null) return value;
  if (isList(schema)) {
    const ids: unknown[] = [];
    for (const item of Object.values(value)) if (item != null) ids.push(collect(item, schema[0], collected));
    return ids;
  }
  const source = value as RecordOfService;
  if ('fields' in schema) {
    for (const [field, inner] of schema.fields) collect(source[field], inner, collected);
    return undefined;
  }
  const record = {...source};
  for (const [field, inner] of schema.relations)
    if (record[field]) record[field] = collect(record[field], inner, collected);
  const id = source[schema.idField];
  const records = (collected[schema.key] ??= {});
  const known = records[id as string];
  records[id as string] = known ? Object.assign(known, record) : record;
  return id;
};

/**
 * Flattens a nested reply: every record once, by kind and id, with ids in place of the records it held.
 * Replies of thousands of records pass through here: one pass, one copy of each record.
 */
export const normalise = (reply: unknown, schema: Schema): Entities => {
  if (typeof reply !== 'object' || reply === null) throw new TypeError('The reply holds no records');
  const collected: Collected = {};
  collect(reply, schema, collected);
  return collected;
};
