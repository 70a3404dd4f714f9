import { useCustomUnits } from '@/controls';
import { useSetting } from '@/document';
import { glyphs, Icon } from '@/icons';
import { Flex, UnitControl } from '@/page/controls';
import { __ } from '@/platform';
import { JustificationControl } from './justification';
import type { LayoutControlsProps } from './layout-controls';

/** A width below nothing is none. */
export const toWidth = (value: string | undefined): string | undefined =>
  Number.parseFloat(value ?? '') < 0 ? '0' : value;

/** How wide the blocks of a container get, and where they stand if they don't fill it. */
export function ConstrainedControls(props: LayoutControlsProps) {
  const { layout = {}, onChange, layoutBlockSupport } = props;
  const { contentSize, wideSize, justifyContent = 'center' } = layout;
  const units = useCustomUnits({
    availableUnits: useSetting('spacing.units') || ['%', 'px', 'em', 'rem', 'vw'],
  });
  const widths = [
    {
      name: 'contentSize',
      label: __('Content'),
      value: contentSize || wideSize,
      icon: glyphs.positionCenter,
    },
    {
      name: 'wideSize',
      label: __('Wide'),
      value: wideSize || contentSize,
      icon: glyphs.stretchWide,
    },
  ];
  return (
    <>
      <Flex align="end" className="block-editor-hooks__layout-controls" wrap="wrap">
        {widths.map(({ name, label, value, icon }) => (
          <Flex key={name} align="end" className="block-editor-hooks__layout-controls-unit">
            <UnitControl
              className="block-editor-hooks__layout-controls-unit-input"
              inputWidth="80px"
              label={label}
              onChange={(width) => onChange({ ...layout, [name]: toWidth(width) })}
              units={units}
              value={value}
            />
            <Icon color="currentColor" icon={icon} style={{ marginBottom: 10 }} />
          </Flex>
        ))}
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
