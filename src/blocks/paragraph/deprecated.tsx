import { clsx } from 'clsx';
import type { CSSProperties } from 'react';
import {
  type AttributeSchema,
  type Attributes,
  type BlockDeprecation,
  RichTextContent,
  type SaveProps,
} from '@/content';
import { isRTL } from '@/platform';
import { getColorClassName, getFontSizeClass } from '@/styles';
import { metadata, save, saveWithEndAt } from './saved-form';

const supports = { className: false };

const olderAttributes: AttributeSchema = {
  align: { type: 'string' },
  content: { type: 'string', source: 'html', selector: 'p', default: '' },
  dropCap: { type: 'boolean', default: false },
  placeholder: { type: 'string' },
  textColor: { type: 'string' },
  backgroundColor: { type: 'string' },
  fontSize: { type: 'string' },
  direction: { type: 'string', enum: ['ltr', 'rtl'] },
};

const withCustomValues: AttributeSchema = {
  ...olderAttributes,
  customTextColor: { type: 'string' },
  customBackgroundColor: { type: 'string' },
  customFontSize: { type: 'number' },
};

/** Moves colours and sizes that aren't presets into the style record. */
function moveCustomValues(attributes: Attributes): Attributes {
  const { customTextColor, customBackgroundColor, customFontSize, ...others } = attributes;
  if (!customTextColor && !customBackgroundColor && !customFontSize) return attributes;
  const color = {
    ...(customTextColor && { text: customTextColor }),
    ...(customBackgroundColor && { background: customBackgroundColor }),
  };
  const style = {
    ...((customTextColor || customBackgroundColor) && { color }),
    ...(customFontSize && { typography: { fontSize: customFontSize } }),
  };
  return { ...others, style };
}

/** Classes and styles for older forms whose own save wrote the colours and the size. */
function getOwnLook(attributes: Attributes, fontSizeClass: string | undefined) {
  const { textColor, backgroundColor } = attributes;
  const { customTextColor, customBackgroundColor, customFontSize } = attributes;
  const textClass = getColorClassName('color', textColor);
  const backgroundClass = getColorClassName('background-color', backgroundColor);
  const style: CSSProperties = {
    backgroundColor: backgroundClass ? undefined : customBackgroundColor,
    color: textClass ? undefined : customTextColor,
    fontSize: fontSizeClass ? undefined : customFontSize,
  };
  return {
    hasText: textColor || customTextColor,
    hasBackground: backgroundColor || customBackgroundColor,
    presetClasses: [fontSizeClass, textClass, backgroundClass],
    style,
  };
}

/**
 * Makes the save function of a form in which the alignment was an inline style, and not yet a
 * class.
 */
const saveOwnLook =
  (isAlignClass: boolean) =>
  ({ attributes }: SaveProps) => {
    const { align, content, dropCap, direction, fontSize } = attributes;
    const look = getOwnLook(attributes, getFontSizeClass(fontSize));
    const className = clsx(
      look.hasText && 'has-text-color',
      look.hasBackground && 'has-background',
      dropCap && 'has-drop-cap',
      isAlignClass && align && `has-text-align-${align}`,
      look.presetClasses,
    );
    return (
      <RichTextContent
        tagName="p"
        className={className || undefined}
        style={isAlignClass ? look.style : { ...look.style, textAlign: align }}
        value={content}
        dir={direction}
      />
    );
  };

const isRawColor = (color: unknown) => typeof color === 'string' && color.startsWith('#');

export const deprecated: readonly BlockDeprecation[] = [
  {
    // This form was saved by somebody whose language runs the other way: see `saveWithEndAt`.
    attributes: metadata.attributes,
    supports: metadata.supports,
    save: saveWithEndAt(() => (isRTL() ? 'right' : 'left')),
  },
  { attributes: withCustomValues, supports, save },
  {
    attributes: withCustomValues,
    supports,
    save: saveOwnLook(true),
    migrate: moveCustomValues,
  },
  {
    attributes: withCustomValues,
    supports,
    save: saveOwnLook(false),
    migrate: moveCustomValues,
  },
  {
    attributes: { ...withCustomValues, width: { type: 'string' } },
    supports,
    save: ({ attributes }) => {
      const { align, content, dropCap, fontSize, width } = attributes;
      const look = getOwnLook(attributes, fontSize && `is-${fontSize}-text`);
      const className = clsx(
        width && `align${width}`,
        look.hasBackground && 'has-background',
        dropCap && 'has-drop-cap',
        look.presetClasses,
      );
      return (
        <RichTextContent
          tagName="p"
          className={className || undefined}
          style={{ ...look.style, textAlign: align }}
          value={content}
        />
      );
    },
    // There is no `width` any more, but the site's style sheet knows its class.
    migrate: ({ width, className, ...others }) =>
      moveCustomValues({
        ...others,
        className: clsx(className, width && `align${width}`) || undefined,
      }),
  },
  {
    attributes: { ...olderAttributes, fontSize: { type: 'number' } },
    supports,
    save: ({ attributes }) => {
      const { align, backgroundColor, content, dropCap, fontSize, textColor } = attributes;
      const className = clsx(backgroundColor && 'has-background', dropCap && 'has-drop-cap');
      return (
        <RichTextContent
          tagName="p"
          className={className || undefined}
          style={{ backgroundColor, color: textColor, fontSize, textAlign: align }}
          value={content}
        />
      );
    },
    migrate: (attributes) => {
      const { backgroundColor, fontSize, textColor } = attributes;
      return moveCustomValues({
        ...attributes,
        customFontSize: Number.isFinite(fontSize) ? fontSize : undefined,
        customTextColor: isRawColor(textColor) ? textColor : undefined,
        customBackgroundColor: isRawColor(backgroundColor) ? backgroundColor : undefined,
      });
    },
  },
  {
    attributes: {
      ...olderAttributes,
      content: { type: 'string', source: 'html', default: '' },
      style: { type: 'object' },
    },
    supports,
    // In this form the text stands in no element. If it has a `p` element, it is read as a
    // paragraph by another form.
    save: ({ attributes: { content } }) =>
      /<\/?p[\s/>]/i.test(content) ? null : <RichTextContent value={content} />,
  },
];
