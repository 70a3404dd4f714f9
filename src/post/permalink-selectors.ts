/*
 * Works out the slug, the permalink and the preview link from the post as edited, so unsaved
 * changes count. getPermalink joins the parts that getPermalinkParts cuts from the template.
 */
import type { RecordKey } from '@/entities';
import { addQueryArgs, cleanForSlug } from '@/platform';
import type { EditorState } from './editor-state';
import {
  getAutosaveAttribute,
  getCurrentPost,
  getEditedPostAttribute,
  isSavingPost,
} from './post-selectors';

type State = EditorState;

/** Where the slug goes in a permalink template. */
const PERMALINK_POSTNAME_REGEX = /%(?:postname|pagename)%/;

/**
 * An empty slug falls back to one made from the title, and an empty result of that to the post's
 * id.
 */
export const getEditedPostSlug = (state: State): RecordKey | null =>
  getEditedPostAttribute(state, 'slug') ||
  cleanForSlug(getEditedPostAttribute(state, 'title') || '') ||
  state.postId;

export const isPermalinkEditable = (state: State): boolean =>
  PERMALINK_POSTNAME_REGEX.test(getEditedPostAttribute(state, 'permalink_template') ?? '');

interface PermalinkParts {
  readonly prefix: string;
  readonly postName: string | undefined;
  /** Absent when the template has no place for the slug. */
  readonly suffix: string | undefined;
}

export function getPermalinkParts(state: State): PermalinkParts | null {
  const template: string | undefined = getEditedPostAttribute(state, 'permalink_template');
  if (!template) return null;
  // The template /blog/%postname%/ gives /blog/ and /. Without a placeholder the split has one
  // part, so suffix is undefined.
  const [prefix, suffix] = template.split(PERMALINK_POSTNAME_REGEX);
  const slug = getEditedPostAttribute(state, 'slug');
  return { prefix, postName: slug || getEditedPostAttribute(state, 'generated_slug'), suffix };
}

export function getPermalink(state: State): string | null {
  const parts = getPermalinkParts(state);
  if (!parts) return null;
  const { prefix, postName = '', suffix } = parts;
  // An empty suffix is valid: /blog/%postname% still needs its slug, so the test is for undefined,
  // not for falsy.
  return suffix === undefined ? prefix : `${prefix}${postName}${suffix}`;
}

export function getEditedPostPreviewLink(state: State): string | undefined {
  // No link is offered while a save is pending or running.
  if (state.saving.pending || isSavingPost(state)) return undefined;
  const autosaved = getAutosaveAttribute(state, 'preview_link');
  const address = getEditedPostAttribute(state, 'link');
  let link = address ? addQueryArgs(address, { preview: true }) : undefined;
  // A draft keeps its own link with preview added; for another status the autosave's link wins if
  // there is one.
  if (autosaved && getCurrentPost(state).status !== 'draft') link = autosaved;
  const thumbnail = getEditedPostAttribute(state, 'featured_media');
  return link && thumbnail ? addQueryArgs(link, { _thumbnail_id: thumbnail }) : link;
}
