/*
 * Builds the column layouts offered for a columns block. Each entry of `layouts` is a short
 * description, which `toVariation` expands into a block variation with one inner column for each
 * width. Titles and descriptions stay functions until somebody reads them, so they come out in the
 * language set by then.
 */
import type { BlockVariation } from '@/content';
import { __ } from '@/platform';

interface Layout {
  readonly name: string;
  /** The texts are functions, since this module loads before the language is known. */
  readonly title: () => string;
  readonly description: () => string;
  readonly icon: string;
  /** A width for each column; absent for an equal share. */
  readonly widths: readonly (string | undefined)[];
  readonly isDefault?: true;
}

/**
 * Whatever isn't taken out by name, such as `icon` and `isDefault`, passes through unchanged. The
 * widths ['33.33%', '66.66%'] become two 'core/column' entries with those widths, while undefined
 * gives an entry without attributes.
 */
const toVariation = ({ title, description, widths, ...others }: Layout): BlockVariation => ({
  ...others,
  // A getter translates at each read. Copying a variation with a spread would read it at once and
  // fix the language.
  get title() {
    return title();
  },
  get description() {
    return description();
  },
  innerBlocks: widths.map((width) => (width ? ['core/column', { width }] : ['core/column'])),
  scope: ['block'],
});

const layouts: readonly Layout[] = [
  {
    name: 'one-column-full',
    title: () => __('100'),
    description: () => __('One column'),
    icon: 'oneColumnFull',
    widths: [undefined],
  },
  {
    name: 'two-columns-equal',
    title: () => __('50 / 50'),
    description: () => __('Two columns; equal split'),
    icon: 'twoColumnsEqual',
    widths: [undefined, undefined],
    isDefault: true,
  },
  {
    name: 'two-columns-one-third-two-thirds',
    title: () => __('33 / 66'),
    description: () => __('Two columns; one-third, two-thirds split'),
    icon: 'twoColumnsOneThirdTwoThirds',
    widths: ['33.33%', '66.66%'],
  },
  {
    name: 'two-columns-two-thirds-one-third',
    title: () => __('66 / 33'),
    description: () => __('Two columns; two-thirds, one-third split'),
    icon: 'twoColumnsTwoThirdsOneThird',
    widths: ['66.66%', '33.33%'],
  },
  {
    name: 'three-columns-equal',
    title: () => __('33 / 33 / 33'),
    description: () => __('Three columns; equal split'),
    icon: 'threeColumnsEqual',
    widths: [undefined, undefined, undefined],
  },
  {
    name: 'three-columns-wider-center',
    title: () => __('25 / 50 / 25'),
    description: () => __('Three columns; wide center column'),
    icon: 'threeColumnsWiderCenter',
    widths: ['25%', '50%', '25%'],
  },
];

export const variations = layouts.map(toVariation);
