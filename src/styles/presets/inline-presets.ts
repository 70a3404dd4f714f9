import type { Attributes } from '@/content';
import { getMultiOriginColor } from '../supports/border';
import {
  type ClassesAndStyles,
  getBorderClassesAndStyles,
  getColorClassesAndStyles,
} from '../supports/classes-and-styles';
import { getColorObjectByAttributeValues, getGradientValueBySlug } from '../supports/color-presets';
import { useGradients, usePalette } from './all-origins';
import { useMultipleOriginColorsAndGradients } from './multiple-origins';

// A page finds a preset's colour by its class. A view has no style sheet, so it is written out.

/** The look of a border as an inner element of an edit view shows it. */
export function useBorderProps(attributes: Attributes): ClassesAndStyles {
  const { colors } = useMultipleOriginColorsAndGradients();
  const props = getBorderClassesAndStyles(attributes);
  const { borderColor } = attributes;
  if (!borderColor) return props;
  const color = getMultiOriginColor({ colors, namedColor: borderColor })?.color;
  return { ...props, style: { ...props.style, borderColor: color! } };
}

/** The look of colours as an inner element of an edit view shows it. */
export function useColorProps(attributes: Attributes): ClassesAndStyles {
  const palette = usePalette();
  const gradients = useGradients();
  const { className, style } = getColorClassesAndStyles(attributes);
  const { backgroundColor, gradient, textColor } = attributes;
  const colorOf = (slug: string) => getColorObjectByAttributeValues(palette, slug).color;
  return {
    className,
    style: {
      ...style,
      ...(backgroundColor && { backgroundColor: colorOf(backgroundColor) }),
      ...(gradient && { background: getGradientValueBySlug(gradients, gradient) }),
      ...(textColor && { color: colorOf(textColor) }),
    },
  };
}
