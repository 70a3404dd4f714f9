import { clsx } from 'clsx';
import { type BlockDefinition, getBlockProps, type Save } from '@/content';
import { getColorClassesAndStyles, getColorClassName } from '@/styles';
import { deprecated } from './deprecated';
import { metadata } from './metadata';
import { transforms } from './transforms';

const save: Save = ({ attributes }) => {
  const { backgroundColor, style, opacity } = attributes;
  const color = getColorClassesAndStyles(attributes);
  const customColor = style?.color?.background;
  const className = clsx(
    // Themes draw the line as a border, which has the colour of the text.
    (backgroundColor || customColor) && 'has-text-color',
    getColorClassName('color', backgroundColor),
    opacity === 'css' && 'has-css-opacity',
    opacity === 'alpha-channel' && 'has-alpha-channel-opacity',
    color.className,
  );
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

export const separator: BlockDefinition = {
  name: metadata.name,
  metadata,
  settings: { icon: 'separator', save, deprecated, transforms },
};
