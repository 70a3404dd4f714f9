import { __ } from '@/platform';

const gradients = { linear: 'linear-gradient', radial: 'radial-gradient' } as const;

export type GradientType = (typeof gradients)[keyof typeof gradients];

/** A colour stands wherever a gradient may, so the text has to tell what it is. */
function getGradientType(value?: string | null): GradientType | false {
  const { radial, linear } = gradients;
  // A post may have anything in the place of a colour.
  if (typeof value !== 'string') return false;
  return [radial, linear].find((type) => value.includes(type)) ?? false;
}

/** The names by which the colour screens tell solid colours from gradients. */
export const colorsUtils = {
  screens: { gradientPicker: 'GradientPicker', picker: 'Picker', palette: 'Palette' },
  gradients,
  getGradientType,
  isGradient: (value?: string | null): boolean => getGradientType(value) !== false,

  // Read when they are shown: the language may be another one by then.
  get segments(): readonly [solid: string, gradient: string] {
    return [__('Solid'), __('Gradient')];
  },
  get gradientOptions(): readonly { readonly label: string; readonly value: GradientType }[] {
    return [
      { label: __('Linear'), value: gradients.linear },
      { label: __('Radial'), value: gradients.radial },
    ];
  },
};
