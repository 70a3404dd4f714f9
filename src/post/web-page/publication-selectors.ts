/*
 * Works out a post's publication state, addresses, revision figures and suggested format from the
 * editor's state. Two views of the post are combined: the current post is the record without
 * unsaved changes, while the edited attributes include them. Which of the two a selector reads
 * decides whether it reacts to typing or only to a save, so they can't be swapped freely.
 */
import type { EntityRecord, RecordKey } from '@/entities';
import { addQueryArgs, cleanForSlug } from '@/platform';
import type { EditorState } from '../editor';
import { isPublishedStatus } from '../post-fields';
import {
  getCurrentPost,
  getCurrentPostAttribute,
  getEditedPostAttribute,
  getEditorBlocks,
  isEditedPostDirty,
} from '../post-selectors';
import { getAutosaveAttribute, isSavingPost } from './saving-selectors';

type State = EditorState;

/**
 * Taken off a date before it is compared with now: a post due in 30 seconds already counts as
 * there, one due in 120 seconds is still to come.
 */
const ONE_MINUTE_IN_MS = 60000;

/**
 * Whether a post is still to be published. One that is due within the minute counts as being there.
 */
const isLater = (date: string | undefined): boolean =>
  date !== undefined && Date.parse(date) - ONE_MINUTE_IN_MS > Date.now();

/**
 * A published post without changes has nothing to publish; unsaved edits or an unpublished status
 * each suffice.
 */
export const isEditedPostPublishable = (state: State): boolean =>
  isEditedPostDirty(state) || !isPublishedStatus(getCurrentPost(state).status);

export const isCurrentPostPending = (state: State): boolean =>
  getCurrentPost(state).status === 'pending';

/**
 * Judges the given record, or the current post when there is none. The status "future" counts as
 * published once its date is less than a minute away, even if the server hasn't changed the status
 * yet.
 */
export function isCurrentPostPublished(state: State, post?: EntityRecord): boolean {
  const { status, date } = post ?? getCurrentPost(state);
  return isPublishedStatus(status) && !(status === 'future' && isLater(date));
}

/**
 * Built on the selector above so that a post with the status "future" is either published or
 * scheduled, never both.
 */
export const isCurrentPostScheduled = (state: State): boolean =>
  getCurrentPost(state).status === 'future' && !isCurrentPostPublished(state);

/**
 * The current status is compared with the edited one, so updating a post that is already published
 * doesn't count as publishing.
 */
export const isPublishingPost = (state: State): boolean =>
  isSavingPost(state) &&
  !isCurrentPostPublished(state) &&
  getEditedPostAttribute(state, 'status') === 'publish';

export const isEditedPostBeingScheduled = (state: State): boolean =>
  isLater(getEditedPostAttribute(state, 'date'));

/** Whether the post will get its date only when it is published. */
export function isEditedPostDateFloating(state: State): boolean {
  // The status is that of the saved post but the dates include edits, so choosing another status
  // in the editor changes nothing here until it is saved.
  const status = getCurrentPostAttribute(state, 'status');
  if (!['draft', 'auto-draft', 'pending'].includes(status)) return false;
  const date = getEditedPostAttribute(state, 'date');
  return date === null || date === getEditedPostAttribute(state, 'modified');
}

export function getEditedPostVisibility(state: State): 'private' | 'password' | 'public' {
  if (getEditedPostAttribute(state, 'status') === 'private') return 'private';
  return getEditedPostAttribute(state, 'password') ? 'password' : 'public';
}

/** The places in a permalink template where the slug goes. */
const PERMALINK_POSTNAME_REGEX = /%(?:postname|pagename)%/;

/**
 * Empty strings fall through as well as missing values: with neither a slug nor a usable title,
 * the post's id is the answer.
 */
export const getEditedPostSlug = (state: State): RecordKey | null =>
  getEditedPostAttribute(state, 'slug') ||
  cleanForSlug(getEditedPostAttribute(state, 'title') || '') ||
  state.postId;

/**
 * The pattern has no global flag, so test keeps no position between calls and the shared
 * expression can be reused.
 */
export const isPermalinkEditable = (state: State): boolean =>
  PERMALINK_POSTNAME_REGEX.test(getEditedPostAttribute(state, 'permalink_template') ?? '');

interface PermalinkParts {
  readonly prefix: string;
  readonly postName: string | undefined;
  /** What follows the slug; absent when the template has no place for one. */
  readonly suffix: string | undefined;
}

export function getPermalinkParts(state: State): PermalinkParts | null {
  const template: string | undefined = getEditedPostAttribute(state, 'permalink_template');
  if (!template) return null;
  // "/a/%postname%/b" gives "/a/" and "/b". Without a placeholder the suffix is undefined, and
  // with one at the very end it is an empty string; pieces after a second placeholder are dropped.
  const [prefix, suffix] = template.split(PERMALINK_POSTNAME_REGEX);
  const slug = getEditedPostAttribute(state, 'slug');
  return { prefix, postName: slug || getEditedPostAttribute(state, 'generated_slug'), suffix };
}

export function getPermalink(state: State): string | null {
  const parts = getPermalinkParts(state);
  if (!parts) return null;
  const { prefix, postName = '', suffix } = parts;
  // The comparison is with undefined because an empty suffix still means that the slug belongs in
  // the address.
  return suffix === undefined ? prefix : `${prefix}${postName}${suffix}`;
}

export function getEditedPostPreviewLink(state: State): string | undefined {
  // No address is offered while a save is pending or running.
  if (state.saving.pending || isSavingPost(state)) return undefined;
  const autosaved = getAutosaveAttribute(state, 'preview_link');
  const address = getEditedPostAttribute(state, 'link');
  let link = address ? addQueryArgs(address, { preview: true }) : undefined;
  // An autosave's own preview address replaces the plain one except for drafts, which keep their
  // link with preview added.
  if (autosaved && getCurrentPost(state).status !== 'draft') link = autosaved;
  const thumbnail = getEditedPostAttribute(state, 'featured_media');
  return link && thumbnail ? addQueryArgs(link, { _thumbnail_id: thumbnail }) : link;
}

export const getCurrentPostRevisionsCount = (state: State): number =>
  getCurrentPost(state)._links?.['version-history']?.[0]?.count ?? 0;

export const getCurrentPostLastRevisionId = (state: State): RecordKey | null =>
  getCurrentPost(state)._links?.['predecessor-version']?.[0]?.id ?? null;

const formats: Readonly<Record<string, string>> = {
  'core/image': 'image',
  'core/quote': 'quote',
  'core/pullquote': 'quote',
  'core/gallery': 'gallery',
  'core/video': 'video',
  'core/audio': 'audio',
};

const embedFormats: Readonly<Record<string, string>> = {
  youtube: 'video',
  vimeo: 'video',
  spotify: 'audio',
  soundcloud: 'audio',
};

/**
 * The format that a post's blocks suggest: one picture, film or the like, with a paragraph about it
 * at most.
 */
export function getSuggestedPostFormat(state: EditorState): string | null {
  const [first, second, ...others] = getEditorBlocks(state);
  // An empty post, a third block, or a second block other than a paragraph all rule out a
  // suggestion.
  if (!first || others.length > 0 || (second && second.name !== 'core/paragraph')) return null;
  // An embed is judged by its provider only when it stands alone. With a paragraph after it, the
  // table below has no entry for "core/embed" and the result is null.
  if (!second && first.name === 'core/embed')
    return embedFormats[first.attributes.providerNameSlug] ?? null;
  return formats[first.name] ?? null;
}
