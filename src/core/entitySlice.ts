import {createAction} from '@reduxjs/toolkit';
import type {Action, Reducer} from 'redux';
import type {AnyAsyncAction} from './asyncAction';
import {keepSame} from './keepSame';
import {firstValue} from './values';

export type Records<Entity> = Readonly<Record<string, Entity>>;
/** A normalised reply: the records of each kind, by id. */
export type Entities = {readonly [schemaKey: string]: Records<unknown> | undefined};

export interface ListState<Entity> {
  readonly list: Records<Entity>;
  /** Those in `list` that the service doesn't know: no load takes them away. */
  readonly demo?: Records<Entity>;
}

/** Records of any kind that only the store ever holds. */
export const addDemoRecords = createAction<Entities>('Add Demo Records');
export const removeDemoRecords = createAction<Entities>('Remove Demo Records');

interface WithType {
  readonly type: string;
}
type ActionCreator = WithType & ((...given: never[]) => Action<string>);

/** A slice's answer to some actions: a function that returns the fields that change. */
export interface Answer<State> {
  readonly to: readonly WithType[];
  readonly change: (state: State, action: never) => Partial<State>;
}

/** A slice's answer to an action, or to each of several. What they carry is known from their creators. */
export const when = <Creator extends ActionCreator, State>(
  creators: Creator | readonly Creator[],
  change: (state: NoInfer<State>, action: ReturnType<Creator>) => Partial<NoInfer<State>>,
): Answer<State> => ({to: [creators].flat(), change});

/**
 * A slice that answers some actions. Of several answers to one action each goes on from the one before.
 * A plain function: large replies pass through here, and drafting a copy of each would cost more than parsing it.
 */
export const plainSlice = <State extends object>(
  initial: State,
  answers: readonly Answer<NoInfer<State>>[],
): Reducer<State, Action<string>> => {
  const changes = new Map<string, Answer<State>['change'][]>();
  for (const {to, change} of answers) {
    for (const {type} of to) changes.set(type, [...(changes.get(type) ?? []), change]);
  }
  return (state = initial, action) =>
    (changes.get(action.type) ?? []).reduce((held, change) => {
      const changed = change(held, action as never);
      return changed === held ? held : {...held, ...changed};
    }, state);
};

interface EntitySliceOptions<State extends ListState<unknown>> {
  /** The fields beside `list`, as they are at the start. */
  readonly initial?: Omit<State, 'list'>;
  /** Actions whose records are laid over the stored ones. */
  readonly merge?: readonly WithType[];
  /** Actions that list all records of the kind: what they lack disappears. */
  readonly replace?: readonly WithType[];
  /** Actions that name in `payload.id` the one record that is gone. */
  readonly remove?: readonly WithType[];
  /** Flags that are true from the request of a family to its success or failure. */
  readonly busy?: {readonly [Flag in keyof State]?: readonly AnyAsyncAction[]};
  /** Fields that keep what the last failure of a family carried. */
  readonly failure?: {readonly [Field in keyof State]?: readonly AnyAsyncAction[]};
  /** The answers of this slice alone. They run after all of the above. */
  readonly on?: readonly Answer<State>[];
}

/** The records of one kind that a reply brings, if it brings any. */
export const receivedRecords = <Entity>(reply: Entities | null | undefined, schemaKey: string) =>
  reply?.[schemaKey] as Records<Entity> | undefined;

/** The one record that a reply is about: the first of its kind. */
export const firstReceived = <Entity>(reply: Entities | null | undefined, schemaKey: string) =>
  firstValue(receivedRecords<Entity>(reply, schemaKey));

/** Leaves in a reply only the first record of a kind that matches. Returns nothing when there is none. */
export const pickReceived = <Entity extends {id: string}>(
  reply: Entities,
  schemaKey: string,
  matches: (record: Entity) => boolean,
): Entities | undefined => {
  const found = Object.values(receivedRecords<Entity>(reply, schemaKey) ?? {}).find(matches);
  return found && {...reply, [schemaKey]: {[found.id]: found}};
};

export const withoutRecord = <Entity>(records: Records<Entity>, id: string): Records<Entity> => {
  if (!(id in records)) return records;
  const {[id]: _removed, ...others} = records;
  return others;
};

/** Leaves out the records that `isKept` refuses. */
export const filterRecords = <Entity>(
  records: Records<Entity>,
  isKept: (record: Entity) => boolean,
): Records<Entity> => {
  const entries = Object.entries(records);
  const kept = entries.filter(([, record]) => isKept(record));
  return kept.length === entries.length ? records : Object.fromEntries(kept);
};

/** Most replies hold whole records, which are taken as they are. */
const layOver = (stored: object, received: object) => {
  for (const field in stored) if (!(field in received)) return {...stored, ...received};
  return received;
};

/**
 * Lays records over the stored ones. Fields that they lack survive, since many a reply holds only part of a record.
 * Most replies repeat what is known: it stays the same objects, and nothing on the screen is drawn again.
 */
export const mergeRecords = <State extends ListState<unknown>>(state: State, received?: State['list']): State => {
  let list: Record<string, object> | undefined;
  for (const id in received) {
    const stored = state.list[id] as object | undefined;
    const record = received[id] as object;
    const merged = stored ? keepSame(stored, layOver(stored, record)) : record;
    if (merged === stored) continue;
    list ??= {...state.list} as Record<string, object>;
    list[id] = merged;
  }
  return list ? {...state, list} : state;
};

/** Does the same with one record. */
export const mergeFields = <State extends ListState<{id: string}>>(
  state: State,
  received?: State['list'][string],
): State => (received ? mergeRecords(state, {[received.id]: received}) : state);

/** The slice of one kind of record: `{list}` and the fields of its own. */
export const entitySlice = <Entity, State extends ListState<Entity> = ListState<Entity>>(
  schemaKey: string,
  {initial, merge = [], replace = [], remove = [], busy = {}, failure = {}, on = []}: EntitySliceOptions<State>,
) => {
  const received = ({payload}: {payload?: Entities}) => receivedRecords<Entity>(payload, schemaKey);
  const flags = Object.entries(busy) as [string, readonly AnyAsyncAction[]][];
  const failures = Object.entries(failure) as [string, readonly AnyAsyncAction[]][];
  return plainSlice<State>({list: {}, ...initial} as State, [
    {to: merge, change: (state, action) => mergeRecords(state, received(action))},
    {
      to: replace,
      change: (state, action) => ({...state, list: keepSame(state.list, {...state.demo, ...received(action)})}),
    },
    {
      to: remove,
      change: (state, {payload: {id}}: {payload: {id: string}}) =>
        id in state.list ? {...state, list: withoutRecord(state.list, id)} : state,
    },
    when(addDemoRecords, (state, action) => {
      const added = received(action);
      return added ? {...mergeRecords(state, added), demo: {...state.demo, ...added}} : state;
    }),
    when(removeDemoRecords, (state, action) => {
      const ids = Object.keys(received(action) ?? {});
      if (!state.demo || !ids.length) return state;
      return {...state, list: ids.reduce(withoutRecord, state.list), demo: ids.reduce(withoutRecord, state.demo)};
    }),
    ...flags.flatMap(([flag, families]) => [
      {to: families.map(({request}) => request), change: (state: State) => ({...state, [flag]: true})},
      {
        to: families.flatMap(({success, failure}) => [success, failure]),
        change: (state: State) => ({...state, [flag]: false}),
      },
    ]),
    ...failures.map(([field, families]) => ({
      to: families.map(family => family.failure),
      change: (state: State, {payload}: {payload: unknown}) => ({...state, [field]: payload}),
    })),
    ...on,
  ]);
};
