/** The types among which the phone expects a block to be turned, by kind of content. */
export const transformationCategories = {
  richText: [
    'core/paragraph',
    'core/heading',
    'core/list',
    'core/list-item',
    'core/quote',
    'core/pullquote',
    'core/preformatted',
    'core/verse',
    'core/shortcode',
    'core/code',
  ],
  media: [
    'core/image',
    'core/video',
    'core/gallery',
    'core/cover',
    'core/file',
    'core/audio',
    'core/media-text',
    'core/embed',
  ],
  grouped: ['core/columns', 'core/group', 'core/text-columns'],
  other: [
    'core/more',
    'core/nextpage',
    'core/separator',
    'core/spacer',
    'core/latest-posts',
    'core/buttons',
  ],
} as const;

/** The category that holds a type; an empty list for all others. */
export const transformationCategory = (blockName: string): readonly string[] =>
  Object.values<readonly string[]>(transformationCategories).find((names) =>
    names.includes(blockName),
  ) ?? [];
