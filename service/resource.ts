import type {ContentfulStatusCode} from 'hono/utils/http-status';
import {randomUUID} from 'node:crypto';
import type {Demo} from './demo';
import type {Row, Table} from './demo/table';
import type {State} from './state';

/** A refusal in the service's own form. */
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
export interface Call<Body = Record<string, unknown>> {
  state: State;
  demo: Demo;
  userId: string;
  /** Empty for somebody who works nowhere. */
  organisationId: string;
  accessLevel: string;
  parameters: Record<string, string>;
  query: Record<string, string>;
  body: Body;
  /** The service's own address. */
  origin: string;
  /** That of the caller's phone. */
  language: string;
}
/** Taken from a method, so that an answer may say which body it expects. */
export type Answer = {answer(call: Call): unknown}['answer'];
/** The calls of one resource, by method and path: {'GET /roles': …}. */
export type Resource = Record<string, Answer>;

export const isManager = ({accessLevel}: Pick<Call, 'accessLevel'>) =>
  accessLevel === 'manager' || accessLevel === 'owner';
export const demandManager = (call: Pick<Call, 'accessLevel'>) => {
  if (!isManager(call)) throw new Refusal(403, 'Only managers can do this');
};
/** Only managers and owners may. */
export const forManagers =
  (answer: Answer): Answer =>
  call => {
    demandManager(call);
    return answer(call);
  };

type Caller = Pick<Call, 'organisationId' | 'parameters'>;

export const ofOrganisation = <Kept extends Row>({organisationId}: Caller, table: Table<Kept>): Kept[] =>
  [...table.values()].filter(row => row.organisationId === organisationId);

/** A record of the caller's organisation, by default the one that the path names; another's is not to be found. */
export const findRow = <Kept extends Row>(call: Caller, table: Table<Kept>, id = call.parameters.id): Kept => {
  const row = table.get(id ?? '');
  if (!row || (row.organisationId && row.organisationId !== call.organisationId)) throw new Refusal(404, 'Not found');
  return row;
};
/** A record that is the caller's own. */
export const findOwn = <Kept extends Row & {userId: string}>(
  {userId, parameters}: Pick<Call, 'userId' | 'parameters'>,
  table: Table<Kept>,
  id = parameters.id,
): Kept => {
  const row = table.get(id ?? '');
  if (row?.userId !== userId) throw new Refusal(404, 'Not found');
  return row;
};

/** Lays over a record those of the named fields that were sent. */
export const change = <Kept extends object>(row: Kept, sent: Partial<Kept>, ...fields: (keyof Kept)[]): Kept => {
  for (const field of fields) if (sent[field] !== undefined) row[field] = sent[field] as Kept[keyof Kept];
  return row;
};

/** Puts a text where the app can download it, and gives the link. */
export const publishFile = (
  {state, origin}: Pick<Call, 'state' | 'origin'>,
  name: string,
  text: string,
  contentType = 'text/csv',
) => {
  const token = randomUUID();
  state.files.set(name, {content: new TextEncoder().encode(text), contentType, token});
  return `${origin}/v0/b/exports/o/${encodeURIComponent(name)}?alt=media&token=${token}`;
};
