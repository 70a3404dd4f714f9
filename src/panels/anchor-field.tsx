import { PanelBody, TextControl } from '@/controls';
import { __ } from '@/platform';
import type { StyledBlockProps } from './block-panels';
import { InspectorControls } from './inspector-controls';

/** Neither ends an address nor breaks it. */
const toAnchor = (text: string) => text.replace(/[\s#]/g, '-');

/** Lets links lead to a heading. Other blocks keep the anchors that they come with. */
export function AnchorField({ name, attributes, setAttributes }: StyledBlockProps) {
  if (name !== 'core/heading') return null;
  return (
    <InspectorControls>
      <PanelBody title={__('Heading settings')}>
        <TextControl
          autoCapitalize="none"
          autoComplete="off"
          className="html-anchor-control"
          help={__(
            'Enter a word or two — without spaces — to make a unique web address just for this block, called an “anchor.” Then, you’ll be able to link directly to this section of your page.',
          )}
          label={__('HTML anchor')}
          onChange={(text) => setAttributes({ anchor: toAnchor(text) })}
          placeholder={__('Add an anchor')}
          value={attributes.anchor ?? ''}
        />
      </PanelBody>
    </InspectorControls>
  );
}
