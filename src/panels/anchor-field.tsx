import { PanelBody, TextControl } from '@/controls';
import { __ } from '@/platform';
import type { StyledBlockProps } from './block-panels';
import { InspectorControls } from './inspector-controls';

/** Puts dashes where a character would end an address, or break it. */
const toAnchor = (text: string) => text.replace(/[\s#]/g, '-');

/** What the field for a block's anchor gets, on a phone and in a web page. */
export const getAnchorField = ({
  attributes,
  setAttributes,
}: Pick<StyledBlockProps, 'attributes' | 'setAttributes'>) => ({
  autoCapitalize: 'none' as const,
  autoComplete: 'off' as const,
  className: 'html-anchor-control',
  help: __(
    'Enter a word or two — without spaces — to make a unique web address just for this block, called an “anchor.” Then, you’ll be able to link directly to this section of your page.',
  ),
  label: __('HTML anchor'),
  onChange: (text: string) => setAttributes({ anchor: toAnchor(text) }),
  value: attributes.anchor ?? '',
});

/** Lets links lead to a heading. Other blocks keep the anchors that they come with. */
export function AnchorField(block: StyledBlockProps) {
  if (block.name !== 'core/heading') return null;
  return (
    <InspectorControls>
      <PanelBody title={__('Heading settings')}>
        <TextControl {...getAnchorField(block)} placeholder={__('Add an anchor')} />
      </PanelBody>
    </InspectorControls>
  );
}
