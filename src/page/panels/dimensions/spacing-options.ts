import type { SpacingSizeObject } from '@/document';
import { __, sprintf } from '@/platform';
import {
  getCustomValueFromPreset,
  getPresetValueFromCustomValue,
  getSliderValueFromPreset,
  isValueSpacingPreset,
} from '@/styles';

/** A space to choose. */
export interface SpacingOption extends Omit<SpacingSizeObject, 'size'> {
  /** Absent where no space of one's own is meant. */
  readonly size?: string;
  /** What a style keeps. */
  readonly value?: string;
}

/** More of them stand in a list that opens. */
const MOST_ON_SLIDER = 8;

export const fitOnSlider = (options: readonly SpacingOption[]): boolean =>
  options.length <= MOST_ON_SLIDER;

/** No space, then what the theme has. A slider begins there; a list also leads back to no choice. */
export function getSpacingOptions(presets: readonly SpacingSizeObject[]): readonly SpacingOption[] {
  const options: readonly SpacingOption[] = [
    { name: '0', slug: '0', size: '0', value: '0' },
    ...presets
      .filter(Boolean)
      .map((preset) => ({ ...preset, value: `var:preset|spacing|${preset.slug}` })),
  ];
  return fitOnSlider(options) ? options : [{ name: __('Default'), slug: 'default' }, ...options];
}

/** The reference to the preset of that size, else the value itself. */
export const findPresetValue = (
  value: string | undefined,
  options: readonly SpacingOption[],
): string | undefined =>
  value && getPresetValueFromCustomValue(value, options as readonly SpacingSizeObject[]);

export const isCustomSpacing = (value: string | undefined): boolean =>
  Boolean(value) && !isValueSpacingPreset(value);

/** What one field shows. */
export interface ShownSpacing {
  /** As CSS; absent where several sides differ. */
  readonly length?: string;
  /** Among the options; not a number for what is none of them. */
  readonly position: number;
  /** Absent where nothing is set. */
  readonly name?: string;
}

/** What is shown for a space. Where the sides differ, `value` is the most frequent one. */
export function showSpacing(
  options: readonly SpacingOption[],
  value: string | undefined,
  isMixed: boolean,
): ShownSpacing {
  if (isMixed) return { position: Number.NaN, name: __('Mixed') };
  const found = findPresetValue(value, options) || undefined;
  if (isCustomSpacing(found))
    return { length: found, position: Number.NaN, name: sprintf(__('Custom (%s)'), found) };
  const presets = options as readonly SpacingSizeObject[];
  const position = getSliderValueFromPreset(found, presets);
  return {
    length: getCustomValueFromPreset(found, presets),
    position,
    name: found && options[position]?.name,
  };
}
