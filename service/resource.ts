import type {ContentfulStatusCode} from 'hono/utils/http-status';
import type {Demo, Row, Table} from './demo';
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
export interface Call {
  state: State;
  demo: Demo;
  userId: string;
  organisationId: string;
  accessLevel: string;
  parameters: Record<string, string>;
  query: Record<string, string>;
  body: Record<string, unknown>;
}
export type Answer = (call: Call) => unknown;
/** The calls of one resource, by method and path: {'GET /roles': …}. */
export type Resource = Record<string, Answer>;

/** Only managers and owners may. */
export const forManagers =
  (answer: Answer): Answer =>
  call => {
    if (call.accessLevel !== 'manager' && call.accessLevel !== 'owner') {
      throw new Refusal(403, 'Only managers can do this');
    }
    return answer(call);
  };

export const ofOrganisation = <Kept extends Row>({organisationId}: Call, table: Table<Kept>): Kept[] =>
  [...table.values()].filter(row => row.organisationId === organisationId);

/** A record of the caller's organisation; another organisation's is not to be found. */
export const findRow = <Kept extends Row>(call: Call, table: Table<Kept>, id = ''): Kept => {
  const row = table.get(id);
  if (!row || (row.organisationId && row.organisationId !== call.organisationId)) throw new Refusal(404, 'Not found');
  return row;
};
