import type { BlockStyleObject } from '@/document';
import { BorderBoxControl, type BorderValue, ToolsPanelItem } from '@/page/controls';
import { decodePreset, encodePreset } from '@/panels';
import { __ } from '@/platform';
import {
  type BlockStyleSettings,
  cleanEmptyObject,
  getColorsPerOrigin,
  isDefinedBorder,
  type PaletteSettings,
} from '@/styles';
import { getStyleMembers } from '../style-members';
import { StylePanel, type StylePanelProps } from '../style-panel';
import { getLines, mapBorderColors } from './border-colors';
import { BorderRadiusControl } from './border-radius-control';
import type { Radius } from './radius';

const byDefault = { radius: true, color: true, width: true };

export const useHasBorderPanel = ({ border }: BlockStyleSettings): boolean =>
  Boolean(border?.color || border?.radius || border?.style || border?.width);

const resetAllFilter = (style: BlockStyleObject): BlockStyleObject => ({
  ...style,
  border: undefined,
});

/** The border of something, and how round its corners are. */
export function BorderPanel(props: StylePanelProps) {
  const { value, inheritedValue = value, defaultControls = byDefault } = props;
  const { settings, read, set, item } = getStyleMembers({ ...props, defaultControls });
  const { border: offered = {} } = settings;
  const own = value?.border;
  const radius: Radius | number | null | undefined = read('border.radius');
  const setBorder = (border?: BorderValue) =>
    set(
      'border',
      cleanEmptyObject({
        radius: own?.radius,
        ...mapBorderColors(border, (color) => encodePreset(settings, 'color', color)),
      }),
    );
  return (
    <StylePanel {...props} label={__('Border')} resetAllFilter={resetAllFilter}>
      {(offered.width || offered.color) && (
        <ToolsPanelItem
          {...item('color', 'border')}
          hasValue={() => isDefinedBorder(getLines(own))}
          isShownByDefault={Boolean(defaultControls.color || defaultControls.width)}
          label={__('Border')}
          onDeselect={() => setBorder()}
        >
          <BorderBoxControl
            enableAlpha
            colors={getColorsPerOrigin(settings as PaletteSettings)}
            enableStyle={offered.style}
            label={__('Border')}
            onChange={setBorder}
            popoverProps={{ placement: 'left-start', offset: 40 }}
            value={mapBorderColors(getLines(inheritedValue?.border), (color) =>
              decodePreset(settings, color),
            )}
          />
        </ToolsPanelItem>
      )}
      {offered.radius && (
        <ToolsPanelItem {...item('radius', 'border.radius')} label={__('Radius')}>
          <BorderRadiusControl
            onChange={(next) => set('border', cleanEmptyObject({ ...own, radius: next }))}
            // Older posts have numbers of pixels.
            values={typeof radius === 'number' ? `${radius}px` : (radius ?? undefined)}
          />
        </ToolsPanelItem>
      )}
    </StylePanel>
  );
}
