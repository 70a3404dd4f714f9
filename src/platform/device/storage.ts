import { createAsyncStorage } from '@react-native-async-storage/async-storage';
import type { KeyValueStorage } from '@/platform';

const database = createAsyncStorage('folianter');

/** Keeps texts from one run to the next. */
export const storage: KeyValueStorage = {
  getItem: (key) => database.getItem(key),
  setItem: (key, value) =>
    database.setItem(key, value).catch((error) => console.warn(`"${key}" was not kept.`, error)),
};
