import type {Action, Reducer} from 'redux';
import type {AnyAsyncAction} from './asyncAction';

export type Records<Entity> = Readonly<Record<string, Entity>>;
/** A normalised reply: the records of each kind, by id. */
export type Entities = {readonly [schemaKey: string]: Records<unknown> | undefined};

export interface ListState<Entity> {
  readonly list: Records<Entity>;
}

/** An action as a reducer of many families sees it: each handler knows what its own action carries. */
export interface ReceivedAction<Payload = unknown, Meta = unknown> extends Action<string> {
  readonly payload: Payload;
  readonly meta?: Meta;
}
type ActionType = string | {readonly type: string};
type Handler<State> = (state: State, action: ReceivedAction<never, never>) => State;

interface EntitySliceOptions<State extends ListState<unknown>> {
  /** The fields beside `list`, as they are at the start. */
  readonly initial?: Omit<State, 'list'>;
  /** Actions whose records are laid over the stored ones. */
  readonly merge?: readonly ActionType[];
  /** Actions that list all records of the kind: what they lack disappears. */
  readonly replace?: readonly ActionType[];
  /** Actions that name in `payload.id` the one record that is gone. */
  readonly remove?: readonly ActionType[];
  /** Flags that are true from the request of a family to its success or failure. */
  readonly busy?: {readonly [Flag in keyof State]?: readonly AnyAsyncAction[]};
  /** Fields that keep what the last failure of a family carried. */
  readonly failure?: {readonly [Field in keyof State]?: readonly AnyAsyncAction[]};
  /** What only this slice does, by action type. It runs after all of the above. */
  readonly on?: {readonly [type: string]: Handler<State>};
}

/** The same answer to each of several actions, to be spread into `on`. */
export const toEach = <State>(actions: readonly {readonly type: string}[], answer: Handler<State>) =>
  Object.fromEntries(actions.map(({type}) => [type, answer]));

const typeOf = (type: ActionType) => (typeof type === 'string' ? type : type.type);

/** The records of one kind that an action brings, if it brings any. */
export const receivedRecords = <Entity>(action: ReceivedAction, schemaKey: string) =>
  (action.payload as Entities | null | undefined)?.[schemaKey] as Records<Entity> | undefined;

export const withoutRecord = <Entity>(records: Records<Entity>, id: string): Records<Entity> => {
  if (!(id in records)) return records;
  const {[id]: _removed, ...others} = records;
  return others;
};

/** Lays records over the stored ones: those with the same id are replaced whole, the others stay the same objects. */
export const mergeRecords = <State extends ListState<unknown>>(state: State, received?: State['list']): State =>
  received ? {...state, list: {...state.list, ...received}} : state;

/** Lays the fields of one record over the stored one, so that fields which the reply lacks survive. */
export const mergeFields = <State extends ListState<{id: string}>>(
  state: State,
  received?: State['list'][string],
): State =>
  received ? {...state, list: {...state.list, [received.id]: {...state.list[received.id], ...received}}} : state;

/**
 * The slice of one kind of record: `{list}` and the fields of its own.
 * A plain function: large replies pass through here, and drafting a copy of each would cost more than parsing it.
 */
export const entitySlice = <Entity, State extends ListState<Entity> = ListState<Entity>>(
  schemaKey: string,
  {initial, merge = [], replace = [], remove = [], busy = {}, failure = {}, on = {}}: EntitySliceOptions<State>,
): Reducer<State, Action<string>> & {readonly defaultState: State} => {
  const defaultState = {list: {}, ...initial} as State;
  const steps = new Map<string, Handler<State>[]>();
  const answer = (types: readonly ActionType[], step: Handler<State>) =>
    types.map(typeOf).forEach(type => steps.set(type, [...(steps.get(type) ?? []), step]));

  answer(merge, (state, action) =>
    mergeRecords(state, receivedRecords(action, schemaKey) as State['list'] | undefined),
  );
  answer(replace, (state, action) => ({...state, list: receivedRecords<Entity>(action, schemaKey) ?? {}}));
  answer(remove, (state, {payload}) => {
    const list = withoutRecord(state.list, (payload as {id: string}).id);
    return list === state.list ? state : {...state, list};
  });
  for (const [flag, families] of Object.entries(busy) as [string, readonly AnyAsyncAction[]][]) {
    answer(
      families.map(({request}) => request),
      state => ({...state, [flag]: true}),
    );
    answer(
      families.flatMap(({success, failure}) => [success, failure]),
      state => ({...state, [flag]: false}),
    );
  }
  for (const [field, families] of Object.entries(failure) as [string, readonly AnyAsyncAction[]][]) {
    answer(
      families.map(family => family.failure),
      (state, {payload}) => ({...state, [field]: payload}),
    );
  }
  Object.entries(on).forEach(([type, step]) => answer([type], step as Handler<State>));

  const reducer = (state: State = defaultState, action: Action<string>) =>
    steps.get(action.type)?.reduce((next, step) => step(next, action as ReceivedAction<never, never>), state) ?? state;
  return Object.assign(reducer, {defaultState});
};
