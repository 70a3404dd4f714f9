/*
 * Holds the block's metadata together with the function that writes its markup. The type of the
 * attributes is derived from the metadata, so a change to the schema reaches `save` through the
 * compiler. Since the colour support skips serialization, `save` works out the colour classes and
 * styles itself and hands them to `getBlockProps`. Posts hold this markup, so another output needs
 * an entry among the deprecated forms.
 */
import { clsx } from 'clsx';
import { type AttributesOf, type BlockMetadata, getBlockProps, type Save } from '@/content';
import { getColorClassesAndStyles, getColorClassName, type SupportAttributes } from '@/styles';

/**
 * `satisfies` checks the shape yet keeps the exact type, which `AttributesOf` needs below.
 */
export const metadata = {
  apiVersion: 2,
  name: 'core/separator',
  title: 'Separator',
  category: 'design',
  description: 'Create a break between ideas or sections with a horizontal separator.',
  keywords: ['horizontal-line', 'hr', 'divider'],
  textdomain: 'default',
  attributes: {
    // This is "css" for older separators, which the site's style sheet makes paler. A new colour
    // turns it into "alpha-channel".
    opacity: { type: 'string', default: 'alpha-channel' },
  },
  supports: {
    anchor: true,
    align: ['center', 'wide', 'full'],
    color: {
      enableContrastChecker: false,
      __experimentalSkipSerialization: true,
      gradients: true,
      background: true,
      text: false,
      __experimentalDefaultControls: { background: true },
    },
    spacing: { margin: ['top', 'bottom'] },
  },
  styles: [
    { name: 'default', label: 'Default', isDefault: true },
    { name: 'wide', label: 'Wide Line' },
    { name: 'dots', label: 'Dots' },
  ],
  example: {
    attributes: { style: { color: { background: '#065174' } }, className: 'is-style-wide' },
  },
} satisfies BlockMetadata;

export type SeparatorAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

export const save: Save<SeparatorAttributes> = ({ attributes }) => {
  const { backgroundColor, style, opacity } = attributes;
  const color = getColorClassesAndStyles(attributes);
  const customColor = style?.color?.background;
  // An `opacity` other than these two values adds neither class.
  const className = clsx(
    // The site's style sheet draws the line as a border in the colour of the text.
    (backgroundColor || customColor) && 'has-text-color',
    getColorClassName('color', backgroundColor),
    opacity === 'css' && 'has-css-opacity',
    opacity === 'alpha-channel' && 'has-alpha-channel-opacity',
    color.className,
  );
  // The background colour doubles as text colour. With a preset, a class gives it and the inline
  // `color` stays out; with only `#065174` in the style record, that value is written inline.
  return (
    <hr
      {...getBlockProps({
        className,
        style: {
          backgroundColor: color.style.backgroundColor,
          color: backgroundColor ? undefined : customColor,
        },
      })}
    />
  );
};
