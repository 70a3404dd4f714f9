/*
 * Tells how far a post is on its way to publication, and who may see it. Answers about the current
 * post rest on the saved status, those about the edited post mostly on the edits, and a few
 * compare the two. Scheduling also depends on the clock, so an answer can change while the state
 * stays the same.
 */
import type { EntityRecord } from '@/entities';
import type { EditorState } from './editor-state';
import { isPublishedStatus } from './post-fields';
import {
  getCurrentPost,
  getCurrentPostAttribute,
  getEditedPostAttribute,
  isEditedPostDirty,
  isSavingPost,
} from './post-selectors';

type State = EditorState;

/**
 * Taken off the post's date: one due in 30 seconds is no longer "later", one due in 90 seconds is.
 * A date that can't be parsed gives NaN, which compares as not later.
 */
const ONE_MINUTE_IN_MS = 60000;

/** A post due within the minute counts as being there. */
const isLater = (date: string | undefined): boolean =>
  date !== undefined && Date.parse(date) - ONE_MINUTE_IN_MS > Date.now();

export const isEditedPostPublishable = (state: State): boolean =>
  isEditedPostDirty(state) || !isPublishedStatus(getCurrentPost(state).status);

export const isCurrentPostPending = (state: State): boolean =>
  getCurrentPost(state).status === 'pending';

/**
 * Status "publish" or "private" is enough, whatever the date. "future" counts once its date is no
 * longer later, so the site need not have changed the status yet.
 */
export function isCurrentPostPublished(state: State, post?: EntityRecord): boolean {
  const { status, date } = post ?? getCurrentPost(state);
  return isPublishedStatus(status) && !(status === 'future' && isLater(date));
}

export const isCurrentPostScheduled = (state: State): boolean =>
  getCurrentPost(state).status === 'future' && !isCurrentPostPublished(state);

/**
 * The saved status must still be unpublished while the edited one is "publish"; saving changes to
 * a post that is already out doesn't count.
 */
export const isPublishingPost = (state: State): boolean =>
  isSavingPost(state) &&
  !isCurrentPostPublished(state) &&
  getEditedPostAttribute(state, 'status') === 'publish';

export const isEditedPostBeingScheduled = (state: State): boolean =>
  isLater(getEditedPostAttribute(state, 'date'));

/** A post that gets the date of its publication. */
export function isEditedPostDateFloating(state: State): boolean {
  const status = getCurrentPostAttribute(state, 'status');
  if (!['draft', 'auto-draft', 'pending'].includes(status)) return false;
  const date = getEditedPostAttribute(state, 'date');
  return date === null || date === getEditedPostAttribute(state, 'modified');
}

/**
 * Private goes first: a private post that also has a password is "private".
 */
export function getEditedPostVisibility(state: State): 'private' | 'password' | 'public' {
  if (getEditedPostAttribute(state, 'status') === 'private') return 'private';
  return getEditedPostAttribute(state, 'password') ? 'password' : 'public';
}
