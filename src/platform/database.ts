import {connectDatabaseEmulator, get, getDatabase, onChildChanged, onValue, ref} from 'firebase/database';
import {firebase, localService} from './firebase';

const database = getDatabase(firebase);
if (localService) connectDatabaseEmulator(database, localService.hostname, Number(localService.port));

type Unsubscribe = () => void;

export const realtimeDatabase = {
  read: async (path: string): Promise<unknown> => (await get(ref(database, path))).val(),
  /** Reports the value at once and at each change. */
  onValue: (path: string, listener: (value: unknown) => void, onError?: (error: Error) => void): Unsubscribe =>
    onValue(ref(database, path), snapshot => listener(snapshot.val()), onError),
  /** Reports each child that changes from now on. */
  onChildChange: (path: string, listener: (key: string | null, value: unknown) => void): Unsubscribe =>
    onChildChanged(ref(database, path), snapshot => listener(snapshot.key, snapshot.val())),
};
