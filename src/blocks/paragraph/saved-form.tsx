/*
 * Holds the paragraph's metadata, the attribute type derived from it and the function that writes
 * its markup. The classes depend on the attributes and on the side where lines end, which is
 * handed in as a function. The ordinary `save` takes that side from the current language, and
 * other callers of `saveWithEndAt` can fix it themselves.
 */
import { clsx } from 'clsx';
import {
  type Attributes,
  type AttributesOf,
  type BlockMetadata,
  getBlockProps,
  RichTextContent,
  type Save,
} from '@/content';
import { __, isRTL } from '@/platform';
import type { SupportAttributes } from '@/styles';
import { allTypography } from '../shared/declarations';

/**
 * `satisfies` checks the shape but keeps the precise type of the attributes, from which
 * `ParagraphAttributes` is derived; an annotation would lose it.
 */
export const metadata = {
  apiVersion: 2,
  name: 'core/paragraph',
  title: 'Paragraph',
  category: 'text',
  description: 'Start with the basic building block of all narrative.',
  keywords: ['text'],
  textdomain: 'default',
  attributes: {
    align: { type: 'string' },
    content: {
      type: 'string',
      source: 'html',
      selector: 'p',
      default: '',
      __experimentalRole: 'content',
    },
    dropCap: { type: 'boolean', default: false },
    placeholder: { type: 'string' },
    direction: { type: 'string', enum: ['ltr', 'rtl'] },
  },
  supports: {
    anchor: true,
    className: false,
    color: {
      gradients: true,
      link: true,
      __experimentalDefaultControls: { background: true, text: true },
    },
    spacing: {
      margin: true,
      padding: true,
      __experimentalDefaultControls: { margin: false, padding: false },
    },
    typography: {
      ...allTypography,
      __experimentalDefaultControls: { fontSize: true },
    },
    __experimentalSelector: 'p',
    __unstablePasteTextInline: true,
  },
  example: {
    attributes: {
      // Translated on reading, so the language need not be set when this module loads.
      get content() {
        return __(
          'In a village at the edge of the marsh, whose name no two maps spell alike, there lived not long since a lamplighter who owned a lance-rack without a lance, a boat without a sail, two clocks that disagreed, and a greyhound afraid of rabbits.',
        );
      },
    },
  },
} satisfies BlockMetadata;

export type ParagraphAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

type Side = 'left' | 'right';

/**
 * The classes of a paragraph. Text aligned to the side where lines end has no drop cap, and which
 * side that is depends on the language.
 */
const getParagraphClasses = ({ align, dropCap }: Attributes, end: Side): string =>
  clsx(
    dropCap && align !== 'center' && align !== end && 'has-drop-cap',
    align && `has-text-align-${align}`,
  );

/**
 * With the end at 'right' and `dropCap` set, an `align` of 'left' gives "has-drop-cap
 * has-text-align-left", 'right' gives only "has-text-align-right", and no `align` gives only
 * "has-drop-cap".
 */
export const saveWithEndAt =
  (getEnd: () => Side): Save =>
  ({ attributes }) => {
    const { content, direction } = attributes;
    // `clsx` returns '' when no class applies; undefined keeps an empty class from being passed
    // on.
    const className = getParagraphClasses(attributes, getEnd()) || undefined;
    return (
      <p {...getBlockProps({ className, dir: direction })}>
        <RichTextContent value={content} />
      </p>
    );
  };

/**
 * The language is asked at each save, not once at loading.
 */
export const save = saveWithEndAt(() => (isRTL() ? 'left' : 'right'));
