import { isOnPhone } from '@/blocks';
import type { PhoneFile } from '@/content';
import type { MediaProgressEvent } from '@/host-bridge';
import { createPostMemory } from '@/platform';
import type { Upload } from './uploads';

/** The states of a save, as the host numbers them after those of an upload. */
export const MEDIA_SAVE_STATE_SAVING = 5;
export const MEDIA_SAVE_STATE_SUCCEEDED = 6;
export const MEDIA_SAVE_STATE_FAILED = 7;
export const MEDIA_SAVE_STATE_RESET = 8;
/** All files that belong together are done. */
export const MEDIA_SAVE_FINAL_STATE_RESULT = 9;
/** The host counts the file under another id from now on. */
export const MEDIA_SAVE_MEDIAID_CHANGED = 10;

/** How far the host is with writing a file that the person has edited there. */
export interface Save {
  readonly status: 'running' | 'failed' | 'ended';
  /** From 0 to 1. */
  readonly progress: number;
  /** What was known of the file's upload then. An upload that is told of later counts more. */
  readonly formerUpload?: Upload;
}

/** By the file's id as a text: blocks and host may write it in different ways. */
export type Saves = ReadonlyMap<string, Save>;

/** What the host has made of files, by `getPlace`. */
export type SavedFiles = ReadonlyMap<string, PhoneFile>;

/** A block with files that the host lets people edit. */
export interface EditedBlock {
  readonly clientId: string;
  /** The block is in the post. Otherwise it was removed, and an undo may bring it back. */
  readonly isThere: boolean;
  readonly files: readonly PhoneFile[];
}

/** Files that belong together: the host also tells when all of them are done. */
export type FileSet = readonly PhoneFile[];

/**
 * Those that views show or have shown in this post, by view. What a plug-in's block holds is known from
 * there alone.
 */
export const shownSets = createPostMemory<string, FileSet>();

export const isSameId = (one: unknown, other: unknown): boolean => String(one) === String(other);

const isSameFile = (one: PhoneFile, other: PhoneFile): boolean =>
  isSameId(one.id, other.id) && one.url === other.url;

/**
 * A file of the phone that was saved anew is out of date wherever it turns up. One of the site is
 * still there: it only changes in the block where it was edited.
 */
const getPlace = (clientId: string, { id, url = '' }: PhoneFile): string =>
  isOnPhone(url) ? `${id} ${url}` : `${clientId} ${id} ${url}`;

/** The file that the host has made of a block's; the same one when the block has that already. */
export function getSavedFile(clientId: string, file: PhoneFile, saved: SavedFiles): PhoneFile {
  let latest = file;
  // Each is passed once at most.
  for (let left = saved.size; left > 0; left--) {
    const next = saved.get(getPlace(clientId, latest));
    if (!next || isSameFile(next, latest)) break;
    latest = next;
  }
  return latest;
}

/** Notes what the host has made of a file, for the blocks that have it. */
export function noteSavedFile(
  saved: SavedFiles,
  { state, mediaId, newId, mediaUrl }: MediaProgressEvent,
  blocks: readonly EditedBlock[],
): SavedFiles {
  const isRenamed = state === MEDIA_SAVE_MEDIAID_CHANGED && newId !== undefined;
  if (!isRenamed && state !== MEDIA_SAVE_STATE_SUCCEEDED) return saved;
  const isMeant = ({ id }: PhoneFile) => isSameId(id, mediaId);
  const isAnyThere = blocks.some(({ isThere, files }) => isThere && files.some(isMeant));
  const noted = new Map(saved);
  for (const { clientId, isThere, files } of blocks)
    for (const file of files.filter(isMeant)) {
      // The host puts a new block in the place of the one that was edited. An undo of that brings
      // back the site's file as it was.
      if (isAnyThere && !isThere && !isOnPhone(file.url)) continue;
      const made = { id: isRenamed ? newId : file.id, url: mediaUrl ?? file.url };
      // Told once more: the block may have got a newer one since.
      if (Array.from(saved.values()).some((former) => isSameFile(former, made))) continue;
      // The new id leads nowhere else from here, or two files could take turns for ever.
      noted.delete(getPlace(clientId, made));
      noted.set(getPlace(clientId, file), made);
    }
  return noted;
}

const statuses: Readonly<Record<number, Save['status']>> = {
  [MEDIA_SAVE_STATE_SAVING]: 'running',
  [MEDIA_SAVE_STATE_SUCCEEDED]: 'ended',
  [MEDIA_SAVE_STATE_FAILED]: 'failed',
  [MEDIA_SAVE_STATE_RESET]: 'ended',
  [MEDIA_SAVE_MEDIAID_CHANGED]: 'ended',
};

/** Before these, an upload may have failed; it is begun anew afterwards. */
const restarts = [
  MEDIA_SAVE_STATE_SAVING,
  MEDIA_SAVE_FINAL_STATE_RESULT,
  MEDIA_SAVE_MEDIAID_CHANGED,
];

export function nextSaves(
  saves: Saves,
  { mediaId, state, success, progress = 0 }: MediaProgressEvent,
  sets: readonly FileSet[],
  getUpload: (id: string) => Upload | undefined,
): Saves {
  const next = new Map(saves);
  function set(id: string, status: Save['status']) {
    const formerUpload = restarts.includes(state) ? getUpload(id) : saves.get(id)?.formerUpload;
    next.set(id, { status, progress, formerUpload });
  }
  const ownId = String(mediaId);
  if (statuses[state]) set(ownId, statuses[state]);
  if (state !== MEDIA_SAVE_FINAL_STATE_RESULT) return next;
  const own = sets.filter((files) => files.some(({ id }) => isSameId(id, mediaId)));
  for (const { id } of own.flat()) {
    const fileId = String(id);
    if (success) set(fileId, 'ended');
    else if (fileId === ownId || saves.get(fileId)?.status === 'running') set(fileId, 'failed');
  }
  return next;
}
