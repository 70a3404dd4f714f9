/*
 * Holds the pullquote's metadata, the attribute type derived from it and the function that writes
 * its markup. The metadata and `save` depend on each other: the text is read back from the very
 * elements that `save` writes.
 */
import {
  type AttributesOf,
  type BlockMetadata,
  getBlockProps,
  isRichTextEmpty,
  RichTextContent,
  type Save,
} from '@/content';
import { __ } from '@/platform';
import type { SupportAttributes } from '@/styles';
import { allTypography } from '../shared/declarations';

/**
 * `value` has no default and can be undefined, whereas `citation` falls back to ''. The older
 * forms reuse `citation`, `textAlign` and the supports from here, so edits affect them too.
 */
export const metadata = {
  apiVersion: 2,
  name: 'core/pullquote',
  title: 'Pullquote',
  category: 'text',
  description: 'Give special visual emphasis to a quote from your text.',
  textdomain: 'default',
  attributes: {
    value: {
      type: 'string',
      source: 'html',
      selector: 'p',
      __experimentalRole: 'content',
    },
    citation: {
      type: 'string',
      source: 'html',
      selector: 'cite',
      default: '',
      __experimentalRole: 'content',
    },
    textAlign: { type: 'string' },
  },
  supports: {
    anchor: true,
    align: ['left', 'right', 'wide', 'full'],
    color: {
      gradients: true,
      background: true,
      link: true,
      __experimentalDefaultControls: { background: true, text: true },
    },
    typography: {
      ...allTypography,
      __experimentalDefaultControls: { fontSize: true, fontAppearance: true },
    },
    __experimentalBorder: {
      color: true,
      radius: true,
      style: true,
      width: true,
      __experimentalDefaultControls: { color: true, radius: true, style: true, width: true },
    },
    __experimentalStyle: { typography: { fontSize: '1.5em', lineHeight: '1.6' } },
  },
  example: {
    attributes: {
      // Both example texts are getters, so they are translated on reading and not at import.
      get value() {
        return __('One of the hardest things to do in technology is disrupt yourself.');
      },
      get citation() {
        return __('Maren Oldway');
      },
    },
  },
} satisfies BlockMetadata;

export type PullquoteAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

/**
 * The quote goes into a `p` and the citation into a `cite`, matching the selectors above. Changing
 * either tag would leave stored posts unreadable without a new deprecated form.
 */
export const save: Save<PullquoteAttributes> = ({ attributes: { textAlign, value, citation } }) => (
  <figure {...getBlockProps({ className: textAlign && `has-text-align-${textAlign}` })}>
    <blockquote>
      <RichTextContent tagName="p" value={value} />
      {!isRichTextEmpty(citation) && <RichTextContent tagName="cite" value={citation} />}
    </blockquote>
  </figure>
);
