import type { ReactNode } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { glyphs, Icon } from '@/icons';
import { createStyles, getDrawableColor, useColors } from '@/platform/device';
import { Gradient } from './gradient';
import { colorsUtils } from './solid-or-gradient';

export interface ColorIndicatorProps {
  /** A colour, a gradient, or the gradients that lie on each other in the swatch of own colours. */
  readonly color?: string | readonly string[];
  readonly withCustomPicker?: boolean;
  readonly isSelected?: boolean;
  /** How clearly the mark of the chosen one shows; fully when absent. */
  readonly opacity?: Animated.Value;
  readonly style?: StyleProp<ViewStyle>;
}

function ChosenMark({ opacity }: Pick<ColorIndicatorProps, 'opacity'>) {
  const styles = useStyles();
  const { selected } = useColors();
  return (
    <Animated.View style={[styles.mark, opacity && { opacity }]}>
      <View style={styles.markLine} />
      <Icon color={selected} icon={glyphs.check} size={24} />
    </Animated.View>
  );
}

/** A round swatch of one colour or gradient. */
export function ColorIndicator(props: ColorIndicatorProps) {
  const { color, withCustomPicker, isSelected, opacity, style } = props;
  const styles = useStyles();
  const line = <View style={styles.line} />;
  const mark = (opacity?: Animated.Value): ReactNode =>
    isSelected && <ChosenMark opacity={opacity} />;

  if (typeof color !== 'string')
    return (
      <View style={[styles.circle, style]}>
        {line}
        {withCustomPicker &&
          color?.map((gradient) => (
            <Gradient gradientValue={gradient} key={gradient} style={styles.layer} />
          ))}
        {mark()}
      </View>
    );
  if (colorsUtils.isGradient(color))
    return (
      <Gradient gradientValue={color} style={[styles.circle, style]}>
        {line}
        {mark(opacity)}
      </Gradient>
    );
  return (
    <View
      style={[styles.circle, style, { backgroundColor: getDrawableColor(color, 'transparent') }]}
    >
      {line}
      {mark(opacity)}
    </View>
  );
}

const useStyles = createStyles((colors) => ({
  circle: {
    width: 48,
    height: 48,
    borderRadius: 24,
    marginEnd: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  line: {
    ...StyleSheet.absoluteFill,
    borderWidth: 1,
    borderRadius: 24,
    borderColor: colors.swatchLine,
    zIndex: 2,
  },
  layer: { ...StyleSheet.absoluteFill, borderRadius: 24 },
  mark: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.onSelected,
  },
  markLine: {
    position: 'absolute',
    top: -1,
    bottom: -1,
    start: -1,
    end: -1,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: colors.swatchMarkLine,
  },
}));
