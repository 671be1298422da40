import AsyncStorage from '@react-native-async-storage/async-storage';

/** Unencrypted storage, for small values that aren't sensitive. */
export const plainStorage = {
  read: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  write: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  remove: (key: string): Promise<void> => AsyncStorage.removeItem(key),
};
