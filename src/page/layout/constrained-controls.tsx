/*
 * Offers the two widths of a constrained layout and, unless the block forbids it, the
 * justification of its blocks. The layout itself isn't kept here: each control hands a whole new
 * one to onChange, with one property replaced.
 */
import { useCustomUnits } from '@/controls';
import { useSetting } from '@/document';
import { Flex } from '@/page/controls';
import { __ } from '@/platform';
import { type LayoutWidth, WidthField } from '../width-field';
import { JustificationControl } from './justification';
import type { LayoutControlsProps } from './layout-controls';

/** A width below nothing is none. */
const toWidth = (value: string | undefined): string | undefined =>
  Number.parseFloat(value ?? '') < 0 ? '0' : value;

/** How wide the blocks of a container get, and where they stand if they don't fill it. */
export function ConstrainedControls(props: LayoutControlsProps) {
  const { layout = {}, onChange, layoutBlockSupport } = props;
  // The centre is only what the control shows for a layout without justification; it isn't stored
  // until someone chooses.
  const { contentSize, wideSize, justifyContent = 'center' } = layout;
  const units = useCustomUnits({
    availableUnits: useSetting('spacing.units') || ['%', 'px', 'em', 'rem', 'vw'],
  });
  const width = (name: LayoutWidth) => ({
    className: 'block-editor-hooks__layout-controls-unit',
    name,
    // "-5px" becomes "0". An emptied field parses to NaN, which isn't below 0, so its value passes
    // unchanged.
    onChange: (next?: string) => onChange({ ...layout, [name]: toWidth(next) }),
    units,
  });
  // An empty width shows the other one: with a contentSize of 600px alone, both fields read 600px,
  // yet wideSize stays unset until its own field changes.
  return (
    <>
      <Flex align="end" className="block-editor-hooks__layout-controls" wrap="wrap">
        <WidthField {...width('contentSize')} value={contentSize || wideSize} />
        <WidthField {...width('wideSize')} value={wideSize || contentSize} />
      </Flex>
      <p className="block-editor-hooks__layout-controls-helptext page-help">
        {__(
          'Customize the width for all elements that are assigned to the center or wide columns.',
        )}
      </p>
      {layoutBlockSupport.allowJustification !== false && (
        <JustificationControl
          offered={['left', 'center', 'right']}
          onChange={(next) => onChange({ ...layout, justifyContent: next })}
          value={justifyContent}
        />
      )}
    </>
  );
}
