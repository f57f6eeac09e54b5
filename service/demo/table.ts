import {randomUUID} from 'node:crypto';

export interface Row {
  id: string;
  /** Only this organisation sees the record. */
  organisationId?: string;
}
export type Table<Kept extends Row = Row> = Map<string, Kept>;

export type OfOrganisation<Model> = Model & {organisationId: string};
/** A record of one person in one organisation. */
export type OfMember<Model> = OfOrganisation<Model> & {userId: string};

/**
 * A record of the model as the service stores it: every field is there, except the `Absent` ones.
 * A field with a capital initial holds other records. These have tables of their own, and replies put them in.
 */
export type Stored<Model, Absent = never> = {
  [Field in keyof Model as Field extends Absent | Capitalize<Field & string> ? never : Field]-?: Model[Field];
};

export const table = <Kept extends Row>(rows: readonly Kept[] = []): Table<Kept> =>
  new Map(rows.map(row => [row.id, row]));

/** Stores a record, under a new id unless it brings its own. */
export const add = <Kept extends Row>(into: Table<Kept>, row: Omit<Kept, 'id'> & {id?: string}): Kept => {
  const added = {id: randomUUID(), ...row} as Kept;
  into.set(added.id, added);
  return added;
};

/** The records that have these values. */
export const where = <Kept extends Row>(from: Table<Kept>, values: Partial<Kept>): Kept[] => {
  const wanted = Object.entries(values) as [keyof Kept, unknown][];
  return [...from.values()].filter(row => wanted.every(([field, value]) => row[field] === value));
};

export const removeWhere = <Kept extends Row>(from: Table<Kept>, values: Partial<Kept>) =>
  where(from, values).forEach(({id}) => from.delete(id));
