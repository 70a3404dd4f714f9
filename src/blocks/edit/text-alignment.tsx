import { memo } from 'react';
import { AlignmentControl, BlockControls } from '@/canvas';

interface TextAlignmentProps {
  /** The attribute that keeps it. */
  readonly attribute: 'align' | 'textAlign';
  readonly value?: string;
  setAttributes(changes: { readonly align?: string; readonly textAlign?: string }): void;
}

/** In the toolbar: the side on which the block's text stands. A letter doesn't draw it again. */
export const TextAlignment = memo(({ attribute, value, setAttributes }: TextAlignmentProps) => (
  <BlockControls group="block">
    <AlignmentControl
      key="alignment"
      value={value}
      onChange={(side) => setAttributes({ [attribute]: side })}
    />
  </BlockControls>
));
