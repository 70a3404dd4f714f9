import type { KeyValueStorage } from '@/platform';

/**
 * Uses the browser's storage, which may be refused to a page or be full: then nothing comes of it.
 */
function attempt<Result>(use: (storage: Storage) => Result): Result | null {
  try {
    return use(window.localStorage);
  } catch (error) {
    console.warn('The browser keeps nothing for this page.', error);
    return null;
  }
}

export const storage: KeyValueStorage = {
  getItem: (key) => attempt((storage) => storage.getItem(key)),
  setItem: (key, value) => attempt((storage) => storage.setItem(key, value)),
};
