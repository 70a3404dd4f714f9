import type { RecordKey } from '@/entities';

type TextStore = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;

/** Lives as long as the program; a browser's own store outlives a reload of the page, too. */
function createTextStore(): TextStore {
  const texts = new Map<string, string>();
  return {
    getItem: (key) => texts.get(key) ?? null,
    setItem: (key, text) => void texts.set(key, text),
    removeItem: (key) => void texts.delete(key),
  };
}

let store: TextStore | undefined;

function getStore(): TextStore {
  store ??= typeof sessionStorage === 'undefined' ? createTextStore() : sessionStorage;
  return store;
}

const keyOf = (postId: RecordKey | null, isPostNew: boolean) =>
  `qz-autosave-block-editor-post-${isPostNew ? 'auto-draft' : postId}`;

/** The copy of a post that was kept on this device, as a JSON text. */
export const localAutosaveGet = (postId: RecordKey | null, isPostNew: boolean): string | null =>
  getStore().getItem(keyOf(postId, isPostNew));

export function localAutosaveSet(
  postId: RecordKey | null,
  isPostNew: boolean,
  title?: string,
  content?: string,
  excerpt?: string,
): void {
  const copy = JSON.stringify({ post_title: title, content, excerpt });
  getStore().setItem(keyOf(postId, isPostNew), copy);
}

export const localAutosaveClear = (postId: RecordKey | null, isPostNew: boolean): void =>
  getStore().removeItem(keyOf(postId, isPostNew));
