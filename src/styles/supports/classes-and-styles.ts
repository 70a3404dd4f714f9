/*
 * Turns a block's attributes into class names and inline styles for borders, colours and spacing.
 * Presets become classes, while custom values under `style` go through `getInlineStyles`.
 */
import { clsx } from 'clsx';
import type { Attributes } from '@/content';
import { __experimentalGetGradientClass, getColorClassName } from '../theme/preset-names';
import { getInlineStyles, type InlineStyle } from '../theme/style-rules';
import { getBorderClasses } from './border';

/** For saves that write a support's look on an inner element instead of the root. */
export interface ClassesAndStyles {
  readonly className?: string;
  readonly style: InlineStyle;
}

/**
 * An empty class text becomes undefined, so a caller gets no blank `className`.
 */
export const getBorderClassesAndStyles = (attributes: Attributes): ClassesAndStyles => ({
  className: getBorderClasses(attributes) || undefined,
  style: getInlineStyles({ border: attributes.style?.border }),
});

export function getColorClassesAndStyles(attributes: Attributes): ClassesAndStyles {
  const { textColor, backgroundColor, gradient, style } = attributes;
  const colors = style?.color;
  // A gradient, preset or custom, covers the background colour: that colour's class is left out,
  // but "has-background" stays.
  const hasGradient = gradient || colors?.gradient;
  const className = clsx(
    getColorClassName('color', textColor),
    __experimentalGetGradientClass(gradient),
    !hasGradient && getColorClassName('background-color', backgroundColor),
    (textColor || colors?.text) && 'has-text-color',
    (backgroundColor || colors?.background || hasGradient) && 'has-background',
    style?.elements?.link?.color && 'has-link-color',
  );
  return { className: className || undefined, style: getInlineStyles({ color: colors }) };
}

/**
 * Returns no `className`, since spacing is written here as inline style alone.
 */
export const getSpacingClassesAndStyles = (
  attributes: Attributes,
): Pick<ClassesAndStyles, 'style'> => ({
  style: getInlineStyles({ spacing: attributes.style?.spacing }),
});
