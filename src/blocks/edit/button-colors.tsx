import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { EditProps } from '@/canvas';
import type { Attributes } from '@/content';
import { colorsUtils, Gradient } from '@/controls';
import { getDrawableColor, useColors } from '@/platform/device';
import {
  getColorClassesAndStyles,
  getColorObjectByAttributeValues,
  getGradientValueBySlug,
  type SupportAttributes,
  useMobileGlobalStylesColors,
} from '@/styles';

type ColoredBlock = Pick<EditProps<SupportAttributes>, 'attributes' | 'style'>;

/** The gradient that a block has of its own, as CSS writes it. */
export function useOwnGradient(attributes: SupportAttributes): string | undefined {
  const gradients = useMobileGlobalStylesColors('gradients');
  return [
    getGradientValueBySlug(gradients, attributes.gradient),
    attributes.backgroundColor ? undefined : attributes.style?.color?.gradient,
  ].find(colorsUtils.isGradient);
}

/**
 * The colours of a button: the first of its own, those of the theme's buttons, and ours. Those of
 * the blocks around it don't count, because a button has to stand out from them.
 */
export function useButtonColors({ attributes, style }: ColoredBlock) {
  const palette = useMobileGlobalStylesColors();
  const gradient = useOwnGradient(attributes);
  const { button, onButton } = useColors();
  const ofTheme = style.baseColors?.blocks?.['core/button']?.color;
  const own: Attributes = getColorClassesAndStyles({ style: attributes.style }).style ?? {};
  const find = (slug?: string) => getColorObjectByAttributeValues(palette, slug).color;
  return {
    // The ground may be a gradient.
    ground:
      gradient ??
      getDrawableColor(
        find(attributes.backgroundColor),
        own.backgroundColor,
        ofTheme?.background,
        button,
      ),
    color: getDrawableColor(find(attributes.textColor), own.color, ofTheme?.text, onButton),
  };
}

interface ButtonColorBackgroundProps {
  /** A colour or a gradient. */
  readonly ground: string;
  /** Radius of the corners, in points. */
  readonly radius: number;
  readonly style?: StyleProp<ViewStyle>;
  readonly children: ReactNode;
}

export function ButtonColorBackground({
  ground,
  radius,
  style,
  children,
}: ButtonColorBackgroundProps) {
  const corners = { borderRadius: radius };
  const isGradient = colorsUtils.isGradient(ground);
  return (
    <View style={[style, corners, !isGradient && { backgroundColor: ground }]}>
      {isGradient && <Gradient gradientValue={ground} style={[StyleSheet.absoluteFill, corners]} />}
      {children}
    </View>
  );
}
