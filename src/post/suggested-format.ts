import type { EditorState } from './editor-state';
import { getEditorBlocks } from './post-selectors';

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

/** The post format that a post of one thing, with a paragraph about it at most, looks like. */
export function getSuggestedPostFormat(state: EditorState): string | null {
  const [first, second, ...others] = getEditorBlocks(state);
  if (!first || others.length > 0 || (second && second.name !== 'core/paragraph')) return null;
  if (!second && first.name === 'core/embed')
    return embedFormats[first.attributes.providerNameSlug] ?? null;
  return formats[first.name] ?? null;
}
