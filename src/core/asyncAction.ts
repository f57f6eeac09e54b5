import {createAction} from '@reduxjs/toolkit';

/** An action holds a `meta` only when it is given one, or its family has one. */
const withMeta =
  <Payload, Meta>(usual?: Meta) =>
  (payload: Payload, meta = usual) =>
    (meta === undefined ? {payload} : {payload, meta}) as {payload: Payload; meta: Meta | undefined};

/** The three actions of one call to the service, under types that do not follow its name. */
export const createMetaAsyncAction = <Request = void, Success = void, Failure = unknown, Meta = unknown>(
  requestType: string,
  successType: string,
  failureType: string,
  meta?: Meta,
) => ({
  request: createAction(requestType, withMeta<Request, Meta>(meta)),
  success: createAction(successType, withMeta<Success, Meta>(meta)),
  failure: createAction(failureType, withMeta<Failure, Meta>(meta)),
});

/** The three actions of one call to the service: "Fetch Notes: Request", ": Success" and ": Failure". */
export const createAsyncAction = <Request = void, Success = void, Failure = unknown, Meta = unknown>(name: string) =>
  createMetaAsyncAction<Request, Success, Failure, Meta>(`${name}: Request`, `${name}: Success`, `${name}: Failure`);

export type AsyncAction<Request = void, Success = void, Failure = unknown, Meta = unknown> = ReturnType<
  typeof createMetaAsyncAction<Request, Success, Failure, Meta>
>;

/** The meta of a request whose sender waits for the outcome. */
export interface Asker {
  onAnswer: (isDone: boolean) => void;
}

/** The types of a family's actions, without what they carry. */
export type AnyAsyncAction = {readonly [step in 'request' | 'success' | 'failure']: {readonly type: string}};

/** An action of a single step, as the older features name theirs: a `meta` travels only beside a payload. */
export const boilerplaterize = <Type extends string, Payload = undefined, Meta = undefined>(
  type: Type,
  payload?: Payload,
  meta?: Meta,
): {type: Type; payload?: Payload; meta?: Meta} => {
  if (payload === undefined) return {type};
  return meta === undefined ? {type, payload} : {type, payload, meta};
};

/** The three actions of a thunk: "wallPosts/fetchFeed/pending", "/fulfilled" and "/rejected". The toolkit dispatches them. */
export const createThunkFamily = <Argument = void, Result = void>(typePrefix: string) => {
  const step = <Payload>(name: string) =>
    createAction(`${typePrefix}/${name}`, (payload: Payload, meta: {arg: Argument; requestId: string}) => ({
      payload,
      meta,
    }));
  return {typePrefix, pending: step<void>('pending'), fulfilled: step<Result>('fulfilled'), rejected: step('rejected')};
};
export type ThunkFamily<Argument, Result> = ReturnType<typeof createThunkFamily<Argument, Result>>;

interface RejectTools {
  rejectWithValue(error: unknown): unknown;
}

/** Wraps the work of a slice's thunk: when it fails, the "/rejected" action carries the error itself as its payload. */
export const getThunkErrorHandler =
  <Argument, Result, Tools extends RejectTools>(work: (argument: Argument, tools: Tools) => Promise<Result>) =>
  async (argument: Argument, tools: Tools) => {
    try {
      return await work(argument, tools);
    } catch (error) {
      return tools.rejectWithValue(error) as ReturnType<Tools['rejectWithValue']>;
    }
  };

/** A family whose three types are a name in upper case and the step: "CREATE_WEEK_REQUEST", "CREATE_WEEK_SUCCESS" … */
export const createUpperCaseAsyncAction = <Request = void, Success = void, Failure = unknown, Meta = unknown>(
  name: string,
) => createMetaAsyncAction<Request, Success, Failure, Meta>(`${name}_REQUEST`, `${name}_SUCCESS`, `${name}_FAILURE`);
