import { clsx } from 'clsx';
import type { Attributes } from '@/content';
import { migrateCustomColors } from '../shared/custom-colors';
import { hasPresetFontInStyle, migrateFontFamily } from '../shared/migrate-font-family';

/** A radius was a number of pixels; 0 stood for none. */
function migrateBorderRadius({ borderRadius, ...others }: Attributes): Attributes {
  const { style } = others;
  const radius = [borderRadius, style?.border?.radius].find(Number.isFinite);
  if (!radius) return others;
  return { ...others, style: { ...style, border: { ...style?.border, radius: `${radius}px` } } };
}

/** Buttons have had no alignment of their own since they stand in rows, but pages may style it. */
function migrateAlign({ align, ...others }: Attributes): Attributes {
  if (!align || align === 'none') return others;
  return { ...others, className: clsx(others.className, `align${align}`) };
}

const squared = 'is-style-squared';

/** A style that is gone. */
function removeSquaredStyle(attributes: Attributes): Attributes {
  const classes: string[] = attributes.className?.split(/\s+/) ?? [];
  if (!classes.includes(squared)) return attributes;
  return {
    ...attributes,
    className: classes.filter((name) => name !== squared).join(' ') || undefined,
  };
}

/** Brings the attributes of a button up to date, whatever its age. */
export const migrate = (attributes: Attributes): Attributes =>
  [
    removeSquaredStyle,
    migrateAlign,
    migrateCustomColors,
    migrateBorderRadius,
    migrateFontFamily,
  ].reduce((migrated, step) => step(migrated), attributes);

/** Whether a button that is written as today holds values as they were kept before. */
export function isOutdated(attributes: Attributes): boolean {
  const { align, className, customTextColor, customBackgroundColor, customGradient } = attributes;
  return Boolean(
    hasPresetFontInStyle(attributes) ||
      Number.isFinite(attributes.style?.border?.radius) ||
      customTextColor ||
      customBackgroundColor ||
      customGradient ||
      align ||
      className?.includes(squared),
  );
}
