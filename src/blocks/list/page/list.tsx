/*
 * Draws a list as a real `ol` or `ul`, so the browser counts and draws the markers. Toolbar, item
 * rules and the handling of old text come from the native list. The start value is cut to a whole
 * number, 7.9 to 7, while an empty one passes through. Switching `reversed` off stores undefined
 * and not false, so the attribute disappears.
 */
import { useOldText } from '@/blocks/edit/old-text';
import { type EditProps, InnerBlocks } from '@/canvas';
import { BlockSettings, useBlockProps } from '@/page';
import { NumberControl, PanelBody, ToggleControl } from '@/page/controls';
import { __ } from '@/platform';
import { innerBlocks, ListToolbar, oldItems } from '../edit/list';
import type { ListAttributes } from '../saved-form';

/** A list of a web page, which draws the markers. */
export function ListPageEdit(props: EditProps<ListAttributes>) {
  const { clientId, attributes, setAttributes, isSelected } = props;
  const { ordered, start, reversed, type } = attributes;
  useOldText(oldItems, clientId, attributes);
  const element = useBlockProps({ role: 'list' });
  // Shared by both branches, yet React mounts the items anew when `ordered` changes, since the
  // element around them is then another one.
  const items = <InnerBlocks {...innerBlocks} />;
  return (
    <>
      {ordered ? (
        <ol {...element} {...{ start, reversed }} type={type as 'a'}>
          {items}
        </ol>
      ) : (
        <ul {...element}>{items}</ul>
      )}
      {isSelected && <ListToolbar {...props} />}
      {ordered && (
        <BlockSettings>
          <PanelBody title={__('Ordered list settings')}>
            <NumberControl
              label={__('Start value')}
              onChange={(next) => setAttributes({ start: next && Math.trunc(next) })}
              value={start}
            />
            <ToggleControl
              checked={reversed}
              label={__('Reverse list numbering')}
              onChange={(isReversed) => setAttributes({ reversed: isReversed || undefined })}
            />
          </PanelBody>
        </BlockSettings>
      )}
    </>
  );
}
