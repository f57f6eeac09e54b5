import type {ContentfulStatusCode} from 'hono/utils/http-status';
import type {Demo} from './demo';
import type {Row, Table} from './demo/table';
import type {State} from './state';

/** An answer throws this; the app gets it as an error body in the service's own form. */
export class Refusal extends Error {
  constructor(
    readonly statusCode: ContentfulStatusCode,
    message: string,
    readonly errorDetail?: object,
    readonly data?: object,
  ) {
    super(message);
  }
}

/** One call, with the person who makes it. */
export interface Call<Body = unknown> {
  state: State;
  demo: Demo;
  userId: string;
  /** Empty for a person who works nowhere. */
  organisationId: string;
  accessLevel: string;
  parameters: Record<string, string>;
  query: Record<string, string>;
  body: Body;
  /** The service's own address. */
  origin: string;
  /** The language of the caller's phone. */
  language: string;
}
/** An answer that reads the body names the fields that it expects: `(call: Call<{name: string}>) => …`. */
export type Answer = (call: Call<never>) => unknown;
/** The answers of one resource, by method and path: {'GET /roles': …}. So a search for a path finds its answer. */
export type Resource = Record<string, Answer>;

export const isManager = ({accessLevel}: Pick<Call, 'accessLevel'>) =>
  accessLevel === 'manager' || accessLevel === 'owner';
export const demandManager = (call: Pick<Call, 'accessLevel'>, refusal = 'Only managers can do this') => {
  if (!isManager(call)) throw new Refusal(403, refusal);
};
/** An answer for managers and owners only. */
export const forManagers =
  (answer: Answer): Answer =>
  call => {
    demandManager(call);
    return answer(call);
  };
/** Employees see their own records, everybody above them sees all. */
export const maySee = ({userId, accessLevel}: Pick<Call, 'userId' | 'accessLevel'>, owner: string) =>
  owner === userId || accessLevel !== 'employee';

/** Returns a request on which nobody has decided yet, and refuses every other one. */
export const demandPending = <Request extends {status: string}>(
  request: Request,
  refusal = 'This request has already been decided',
) => {
  if (request.status !== 'PENDING') throw new Refusal(400, refusal);
  return request;
};

type Caller = Pick<Call, 'organisationId' | 'parameters'>;

export const ofOrganisation = <Kept extends Row>({organisationId}: Caller, table: Table<Kept>): Kept[] =>
  [...table.values()].filter(row => row.organisationId === organisationId);

/** Returns the value if there is one; else the call ends as "Not found". */
export const found = <Value>(value: Value | false | undefined): Value => {
  if (!value) throw new Refusal(404, 'Not found');
  return value;
};
/** Finds a record of the caller's organisation, by default the one that the path names. */
export const findRow = <Kept extends Row>(call: Caller, table: Table<Kept>, id = call.parameters.id): Kept => {
  const row = table.get(id ?? '');
  return found((!row?.organisationId || row.organisationId === call.organisationId) && row);
};
/** Finds a record that is the caller's own. */
export const findOwn = <Kept extends Row & {userId: string}>(
  {userId, parameters}: Pick<Call, 'userId' | 'parameters'>,
  table: Table<Kept>,
  id = parameters.id,
): Kept => {
  const row = table.get(id ?? '');
  return found(row?.userId === userId && row);
};

/** Changes a record: takes over those of the named fields that were sent. */
export const change = <Kept extends object>(row: Kept, sent: Partial<Kept>, ...fields: (keyof Kept)[]): Kept => {
  for (const field of fields) if (sent[field] !== undefined) row[field] = sent[field] as Kept[keyof Kept];
  return row;
};
