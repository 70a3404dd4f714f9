import type { SpacingSizeObject } from '@/document';
import { __ } from '@/platform';
import { getPresetVariable } from './class-names';

/** A length or preset reference for each side. */
export type SideValues = Partial<Readonly<Record<'top' | 'right' | 'bottom' | 'left', string>>>;

/** One gap in both directions, or the gaps between rows (`top`) and columns (`left`). */
export type BlockGap = string | { readonly top?: string; readonly left?: string };

export const ALL_SIDES = ['top', 'right', 'bottom', 'left'] as const;

/** Texts for the sides, translated when they are read. */
export const LABELS = {
  get all() {
    return __('All sides');
  },
  get top() {
    return __('Top');
  },
  get bottom() {
    return __('Bottom');
  },
  get left() {
    return __('Left');
  },
  get right() {
    return __('Right');
  },
  get mixed() {
    return __('Mixed');
  },
  get vertical() {
    return __('Vertical');
  },
  get horizontal() {
    return __('Horizontal');
  },
};

const PREFIX = 'var:preset|spacing|';

export const isValueSpacingPreset = (value: unknown): value is string =>
  typeof value === 'string' && (value === '0' || value.includes(PREFIX));

function slugAfterPrefix(value: string): string | undefined {
  const start = value.indexOf(PREFIX);
  return start < 0 ? undefined : value.slice(start + PREFIX.length) || undefined;
}

export function getSpacingPresetSlug(value: string | undefined): string | undefined {
  if (!value || value === '0' || value === 'default') return value || undefined;
  return slugAfterPrefix(value);
}

/** A preset reference as CSS; any other value as it is. */
export function getSpacingPresetCssVar(value: string | undefined): string | undefined {
  if (!value) return undefined;
  const slug = slugAfterPrefix(String(value));
  return slug ? getPresetVariable('spacing', slug) : value;
}

export function getCustomValueFromPreset(
  value: string | undefined,
  presets: readonly SpacingSizeObject[],
): string | undefined {
  if (!isValueSpacingPreset(value)) return value;
  const slug = getSpacingPresetSlug(value);
  return presets.find((preset) => String(preset.slug) === slug)?.size;
}

export function getPresetValueFromCustomValue(
  value: string | undefined,
  presets: readonly SpacingSizeObject[],
): string | undefined {
  if (isValueSpacingPreset(value)) return value;
  const preset = presets.find(({ size, slug }) => slug && String(size) === String(value));
  return preset ? `${PREFIX}${preset.slug}` : value;
}

/** The preset's place on the slider; not a number for a value that is no preset's. */
export function getSliderValueFromPreset(
  value: string | undefined,
  presets: readonly SpacingSizeObject[],
): number {
  if (value === undefined) return 0;
  const slug = Number.parseFloat(value) === 0 ? '0' : getSpacingPresetSlug(value);
  const position = presets.findIndex((preset) => String(preset.slug) === slug);
  return position < 0 ? Number.NaN : position;
}

/** The most frequent value; among equals the one met last. */
export function getAllRawValue(values: SideValues = {}): string | undefined {
  const sides = Object.values(values);
  const count = (value: unknown) => sides.filter((side) => side === value).length;
  return sides.reduce<string | undefined>(
    (best, value) => (count(value) >= count(best) ? value : best),
    undefined,
  );
}

export function isValuesMixed(
  values: SideValues = {},
  sides: readonly string[] = ALL_SIDES,
): boolean {
  const given = Object.values(values);
  return (given.length > 0 && given.length < sides.length) || new Set(given).size > 1;
}

export const isValuesDefined = (values: SideValues | undefined): boolean =>
  !!values && Object.values(values).some(Boolean);

export function getGapBoxControlValueFromStyle(
  gap: BlockGap | undefined,
): { readonly top?: string; readonly left?: string } | null {
  if (!gap) return null;
  return typeof gap === 'string' ? { top: gap, left: gap } : { top: gap.top, left: gap.left };
}

/** The gap as CSS: one value for both directions, or rows and columns. */
export function getGapCSSValue(gap: BlockGap | undefined, defaultValue = '0'): string | null {
  const box = getGapBoxControlValueFromStyle(gap);
  if (!box) return null;
  const row = getSpacingPresetCssVar(box.top) || defaultValue;
  const column = getSpacingPresetCssVar(box.left) || defaultValue;
  return row === column ? row : `${row} ${column}`;
}
