import AsyncStorage from '@react-native-async-storage/async-storage';

/**
 * Texts that outlast the application, by key; a key without one reads as null.
 * A failure of the storage rejects the operation.
 */
export const StorageUtil = {
  get: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  save: (key: string, text: string): Promise<void> => AsyncStorage.setItem(key, text),
  update: (key: string, text: string): Promise<void> => AsyncStorage.setItem(key, text),
  delete: (key: string): Promise<void> => AsyncStorage.removeItem(key),
  clear: (): Promise<void> => AsyncStorage.clear(),
};
