import { setGalleryV2Enabled } from '@/blocks';
import { store as coreStore, getEditedPostTypes } from '@/entities';
import { uploadsStore } from '@/media';
import { store as noticesStore } from '@/notices';
import type { Registry } from '@/platform';
import { editorStore, editPostStore } from '@/post';
import type { PostRecord } from './post-record';

interface SessionOptions {
  /** Whether galleries are made of image blocks; anything but false says yes. */
  readonly galleryWithImageBlocks?: unknown;
  /** Start with the post as text. */
  readonly isHtmlMode?: boolean;
}

/** Puts the post into the stores, from which everything of the last one goes. */
export function startSession(
  { select, dispatch }: Registry,
  post: PostRecord,
  { galleryWithImageBlocks, isHtmlMode }: SessionOptions,
): void {
  // Saves depend on it, and so does how the post is read.
  setGalleryV2Enabled(galleryWithImageBlocks !== false);
  dispatch(coreStore).addEntities(getEditedPostTypes(post.type));
  // Before the blocks go: those of the last post aren't removed, and its files go on uploading.
  dispatch(uploadsStore).forgetUploads();
  dispatch(editorStore).startEditingSession(post.type, post.id);
  for (const { id } of select(noticesStore).getNotices()) dispatch(noticesStore).removeNotice(id);
  dispatch(coreStore).receiveEntityRecords('postType', post.type, post);
  if (isHtmlMode) dispatch(editPostStore).switchEditorMode('text');
}
