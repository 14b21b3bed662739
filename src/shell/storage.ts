import AsyncStorage from '@react-native-async-storage/async-storage';
import { AppLog } from './log';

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

/** A text of the last time; null also when the storage fails. Nothing may wait in vain for what is only remembered. */
export const recall = (key: string): Promise<string | null> =>
  StorageUtil.get(key).catch((error: unknown) => {
    AppLog.w('recall', `${key}: ${error}`);
    return null;
  });

/** Keeps a text for the next time, as far as the storage has room. */
export const remember = (key: string, text: string): Promise<void> =>
  StorageUtil.save(key, text).catch((error: unknown) => AppLog.w('remember', `${key}: ${error}`));
