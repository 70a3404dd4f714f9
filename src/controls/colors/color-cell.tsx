import { StyleSheet } from 'react-native';
import { glyphs, Icon } from '@/icons';
import { __, _x, isRTL, sprintf } from '@/platform';
import { getDrawableColor } from '@/platform/device';
import { useMobileGlobalStylesColors } from '@/styles';
import { Cell, type CellProps } from '../bottom-sheet/cell';
import { ColorIndicator } from './color-indicator';
import { getGradientColorGroup } from './gradient-text';
import { colorsUtils } from './solid-or-gradient';

export interface ColorCellProps extends Omit<CellProps, 'value' | 'editable' | 'children'> {
  /** A colour or a gradient. */
  readonly color?: string;
  readonly withColorIndicator?: boolean;
}

/** Posts hold colours that only a site can draw, and names of presets that are gone. */
export const isDrawable = (color: string): boolean =>
  colorsUtils.isGradient(color)
    ? getGradientColorGroup(color).length > 0
    : getDrawableColor(color, '') !== '';

/** As it is written out; of a preset that is gone only the name is left. */
export const spellColor = (color: string): string => color.replace(/^var:preset\|.*\|/, '');

/** What the theme calls it, for those who don't see the swatch. */
function useColorName(value?: string): string | undefined {
  const colors = useMobileGlobalStylesColors();
  const gradients = useMobileGlobalStylesColors('gradients');
  const preset =
    colors.find(({ color }) => color === value) ??
    gradients.find(({ gradient }) => gradient === value);
  return preset?.name || value;
}

/** A row that leads to the choice of a colour, and shows the present one. */
export function ColorCell({ color, withColorIndicator = true, ...cell }: ColorCellProps) {
  const hasSwatch = withColorIndicator && Boolean(color) && isDrawable(color!);
  const text =
    hasSwatch || !withColorIndicator ? undefined : spellColor(color ?? '') || __('Default');
  const name = useColorName(color);
  return (
    <Cell
      accessibilityLabel={
        // translators: %1$s: a setting's name, %2$s: its value.
        hasSwatch
          ? sprintf(_x('%1$s, %2$s', 'inline textinput cell'), cell.label ?? '', name ?? '')
          : undefined
      }
      {...cell}
      accessibilityHint={__('Double tap to go to color settings')}
      accessibilityRole="button"
      editable={false}
      leftAlign
      value={text}
    >
      {hasSwatch && <ColorIndicator color={color} style={styles.swatch} />}
      <Icon icon={glyphs.chevronRight} style={isRTL() ? styles.mirrored : undefined} />
    </Cell>
  );
}

const styles = StyleSheet.create({
  swatch: { width: 32, height: 32 },
  mirrored: { transform: [{ scaleX: -1 }] },
});
