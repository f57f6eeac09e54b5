import {
  connectDatabaseEmulator,
  forceWebSockets,
  get,
  getDatabase,
  limitToLast,
  onChildChanged,
  onValue,
  query,
  ref,
  update,
} from 'firebase/database';
import {firebase, localService} from './firebase';

// without this a single failed attempt makes the client use the slow long polling for good
forceWebSockets();
const database = getDatabase(firebase);
if (localService) connectDatabaseEmulator(database, localService.hostname, Number(localService.port));

type Unsubscribe = () => void;

export const realtimeDatabase = {
  read: async (path: string): Promise<unknown> => (await get(ref(database, path))).val(),
  /** Returns the `count` children whose keys come last, or null when there are none. */
  readLast: async (path: string, count: number): Promise<unknown> =>
    (await get(query(ref(database, path), limitToLast(count)))).val(),
  /** Changes the given fields and keeps all others. */
  merge: (path: string, fields: object): Promise<void> => update(ref(database, path), fields),
  /** Reports the value at once and at each change. */
  onValue: (path: string, listener: (value: unknown) => void, onError?: (error: Error) => void): Unsubscribe =>
    onValue(ref(database, path), snapshot => listener(snapshot.val()), onError),
  /** Reports each child that changes from now on. */
  onChildChange: (path: string, listener: (key: string | null, value: unknown) => void): Unsubscribe =>
    onChildChanged(ref(database, path), snapshot => listener(snapshot.key, snapshot.val())),
};
