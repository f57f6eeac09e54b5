import AsyncStorage from '@react-native-async-storage/async-storage';

/** Keeps short texts on the phone, also while the app is closed. They are not encrypted. */
export const storage = {
  get: (key: string) => AsyncStorage.getItem(key),
  set: (key: string, value: string) => AsyncStorage.setItem(key, value),
  remove: (key: string) => AsyncStorage.removeItem(key),
  /** Removes all texts whose key begins so. */
  removeAll: async (beginning: string) => {
    const keys = await AsyncStorage.getAllKeys();
    await AsyncStorage.multiRemove(keys.filter(key => key.startsWith(beginning)));
  },
};
