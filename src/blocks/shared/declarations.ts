import type { Attributes, BlockAttributeDefinition } from '@/content';
/** The `typography` support with everything in it. */
export const allTypography = {
  fontSize: true,
  lineHeight: true,
  __experimentalFontFamily: true,
  __experimentalFontWeight: true,
  __experimentalFontStyle: true,
  __experimentalTextTransform: true,
  __experimentalTextDecoration: true,
  __experimentalLetterSpacing: true,
} as const;

const all = { color: true, radius: true, style: true, width: true } as const;

/** The `__experimentalBorder` support with everything in it. */
export const allBorder = { ...all, __experimentalDefaultControls: all } as const;

/**
 * Whether the blocks in a container may be moved, removed or added to. The phone keeps it for other
 * editors.
 */
export const templateLock = {
  type: ['string', 'boolean'],
  enum: ['all', 'insert', 'contentOnly', false],
} as const satisfies BlockAttributeDefinition;

/**
 * An inner block of an example. The text is a function, so that it is in the language of the
 * moment.
 */
export const exampleBlock = (name: string, text: () => string, attributes: Attributes = {}) => ({
  name,
  attributes: {
    ...attributes,
    get content() {
      return text();
    },
  },
});
