/*
 * Chooses the text and options of the notice that follows a save or a failed attempt to trash a
 * post. The functions only compute: they compare the post before and after, and hand back
 * arguments for the caller to create a notice with. An empty list means that nothing should be
 * shown.
 */
import type { EntityRecord } from '@/entities';
import type { NoticeOptions } from '@/notices';
import { __ } from '@/platform';
import { isPublishedStatus } from '../post-fields';
import type { PostSaveOptions } from './editor-state';

/**
 * A fixed id lets the caller find a notice again, as trashing does to remove the one left by an
 * earlier attempt.
 */
export const SAVE_POST_NOTICE_ID = 'SAVE_POST_NOTICE_ID';
export const TRASH_POST_NOTICE_ID = 'TRASH_POST_NOTICE_ID';

/** What a notice is created with; empty when there is nothing to say. */
export type NoticeArguments = readonly [] | readonly [message: string, options: NoticeOptions];

interface RequestFailure {
  readonly code?: unknown;
  readonly message?: string;
}

/**
 * From "draft" to "future" gives "Scheduling failed."; a post that was already published, or isn't
 * becoming so, gives "Updating failed."
 */
function failureMessage(previous: EntityRecord, saved: EntityRecord): string {
  if (isPublishedStatus(previous.status) || !isPublishedStatus(saved.status))
    return __('Updating failed.');
  return saved.status === 'future' ? __('Scheduling failed.') : __('Publishing failed.');
}

export function getNotificationArgumentsForSaveFail(
  previous: EntityRecord,
  saved: EntityRecord,
  error: RequestFailure,
): NoticeArguments {
  // An autosave that found nothing new is reported as an error but is no news to the user.
  if (error.code === 'rest_autosave_no_changes') return [];
  const message = failureMessage(previous, saved);
  // Anything between angle brackets counts as markup and keeps the reason out: "Full" is appended,
  // "<p>Full" is not.
  const hasText = error.message && !/<\/?[^>]*>/.test(error.message);
  return [hasText ? `${message} ${error.message}` : message, { id: SAVE_POST_NOTICE_ID }];
}

const publishedLabels: Readonly<Record<string, string>> = {
  publish: 'item_published',
  private: 'item_published_privately',
  future: 'item_scheduled',
};

function successLabel(previous: EntityRecord, saved: EntityRecord): string {
  // Drafts that stay drafts are answered before this is called, so an unpublished result here
  // means that a published post was taken back.
  if (!isPublishedStatus(saved.status)) return 'item_reverted_to_draft';
  return isPublishedStatus(previous.status) ? 'item_updated' : publishedLabels[saved.status];
}

/**
 * What to say when a post has been saved. The texts are those of its post type: without the type's
 * record there is nothing to say.
 */
export function getNotificationArgumentsForSaveSuccess(
  previous: EntityRecord,
  saved: EntityRecord,
  postType: EntityRecord | undefined,
  options: PostSaveOptions = {},
): NoticeArguments {
  const isTrashed = saved.status === 'trash' && previous.status !== 'trash';
  if (options.isAutosave || isTrashed || !postType?.labels) return [];
  const isDraft = !isPublishedStatus(previous.status) && !isPublishedStatus(saved.status);
  const isReverted = isPublishedStatus(previous.status) && !isPublishedStatus(saved.status);
  const message = isDraft ? __('Draft saved.') : postType.labels[successLabel(previous, saved)];
  const label = isDraft ? __('View Preview') : postType.labels.view_item;
  // A reverted post, or a type that can't be viewed, gets no link.
  const actions = postType.viewable && !isReverted ? [{ label, url: saved.link }] : [];
  return [message, { id: SAVE_POST_NOTICE_ID, type: 'snackbar', actions }];
}

export function getNotificationArgumentsForTrashFail(error: RequestFailure): NoticeArguments {
  // Without a message, or with the code "unknown_error", the general text is used.
  const isKnown = error.message && error.code !== 'unknown_error';
  return [isKnown ? error.message! : __('Trashing failed'), { id: TRASH_POST_NOTICE_ID }];
}
