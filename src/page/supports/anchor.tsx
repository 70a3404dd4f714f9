/*
 * Draws a block's edit view and, while the block is selected and its type supports an anchor, a
 * text field for it in the advanced group of the inspector. Both conditions are checked before the
 * field is mounted, so the field itself does not ask again.
 */
import type { BlockEditProps } from '@/canvas';
import { hasBlockSupport } from '@/content';
import { TextControl } from '@/page/controls';
import { getAnchorField, InspectorControls } from '@/panels';
import { __, createHigherOrderComponent } from '@/platform';
import type { SupportedBlockProps } from '../page-block';

function AnchorField(block: SupportedBlockProps) {
  // Help is taken out of the field's props because the element below joins it with a link.
  const { help, ...field } = getAnchorField(block);
  return (
    <InspectorControls group="advanced">
      <TextControl
        {...field}
        help={
          <>
            {help}{' '}
            <a
              href={__('https://corvana.example/documentation/article/page-jumps/')}
              rel="noreferrer"
              target="_blank"
            >
              {__('Learn more about anchors')}
            </a>
          </>
        }
      />
    </InspectorControls>
  );
}

/** Lets links lead to any block whose type can have an anchor. */
export const withInspectorControl = createHigherOrderComponent<BlockEditProps>(
  (Edit) => (props) => (
    <>
      <Edit {...props} />
      {props.isSelected && hasBlockSupport(props.name, 'anchor') && <AnchorField {...props} />}
    </>
  ),
  'withInspectorControl',
);
