import { clsx } from 'clsx';
import {
  type AttributeSchema,
  type Attributes,
  type BlockDeprecation,
  RichTextContent,
} from '@/content';
import { withoutClasses } from '@/platform';
import { getColorClassName, getGradientClass } from '@/styles';
import {
  customColorAttributes,
  hasPresetFontInStyle,
  migrateCustomColors,
  migrateFontFamily,
} from '../shared/older-looks';
import { Button, metadata } from './saved-form';

/**
 * Turns the radius of the corners, which was a number of pixels, into a length. One of 0 is left
 * out, as if nobody had chosen any.
 */
function migrateBorderRadius({ borderRadius, ...others }: Attributes): Attributes {
  const { style } = others;
  const radius = [borderRadius, style?.border?.radius].find(Number.isFinite);
  if (!radius) return others;
  return { ...others, style: { ...style, border: { ...style?.border, radius: `${radius}px` } } };
}

/**
 * Turns the alignment into a class: buttons stand in rows now and have none of their own. The class
 * stays, since the site's style sheet may use it.
 */
function migrateAlign({ align, ...others }: Attributes): Attributes {
  if (!align || align === 'none') return others;
  return { ...others, className: clsx(others.className, `align${align}`) };
}

const squared = 'is-style-squared';

/** Takes away the class of a style that there isn't any more. */
function removeSquaredStyle(attributes: Attributes): Attributes {
  if (!attributes.className?.includes(squared)) return attributes;
  const className = withoutClasses(attributes.className, (name) => name === squared);
  return { ...attributes, className: className || undefined };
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

/** Whether a button has today's HTML but attributes that are kept otherwise by now. */
function isOutdated(attributes: Attributes): boolean {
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

const { textAlign, ...common } = metadata.attributes;
const attributes: AttributeSchema = { ...common, borderRadius: { type: 'number' } };

const align = { align: true, alignWide: false };

const Link = ({ attributes, ...props }: { readonly attributes: Attributes } & Attributes) => (
  <RichTextContent
    tagName="a"
    className="qz-block-button__link"
    href={attributes.url}
    title={attributes.title}
    target={attributes.linkTarget}
    rel={attributes.rel}
    value={attributes.text}
    {...props}
  />
);

const noRadius = ({ borderRadius }: Attributes) => borderRadius === 0 && 'no-border-radius';

const isRawColor = (color: unknown) => typeof color === 'string' && color.startsWith('#');

/** A form from before there were presets: two attributes held the colours by value. */
const rawColorForm: Omit<BlockDeprecation, 'save'> = {
  attributes: {
    url: common.url,
    title: common.title,
    text: common.text,
    color: { type: 'string' },
    textColor: { type: 'string' },
    align: { type: 'string', default: 'none' },
  },
  migrate: ({ color, textColor, ...others }) =>
    migrate({
      ...others,
      customTextColor: isRawColor(textColor) ? textColor : undefined,
      customBackgroundColor: isRawColor(color) ? color : undefined,
    }),
};

export const deprecated: readonly BlockDeprecation[] = [
  {
    // This form lacks the class by which themes find buttons, and has the radius in an attribute.
    attributes,
    supports: { ...metadata.supports, ...align },
    save: ({ attributes: { borderRadius, ...others } }) => {
      const { style } = others;
      const radius = borderRadius ?? style?.border?.radius;
      const border = { ...style?.border, radius };
      return <Button attributes={{ ...others, style: { ...style, border } }} />;
    },
    isEligible: isOutdated,
    migrate,
  },
  {
    // In this form the link was the whole block.
    attributes,
    supports: { ...align, color: { gradients: true } },
    save: ({ attributes }) => (
      <Link
        attributes={attributes}
        className={clsx('qz-block-button__link', noRadius(attributes))}
        style={{ borderRadius: attributes.borderRadius || undefined }}
      />
    ),
    migrate,
  },
  {
    attributes: {
      ...attributes,
      ...customColorAttributes,
      customGradient: { type: 'string' },
    },
    supports: align,
    save: ({ attributes }) => {
      const { backgroundColor, customBackgroundColor, textColor, customTextColor } = attributes;
      const { gradient, customGradient, borderRadius } = attributes;
      const textClass = getColorClassName('color', textColor);
      const backgroundClass =
        !customGradient && getColorClassName('background-color', backgroundColor);
      const hasGradient = gradient || customGradient;
      const className = clsx(
        'qz-block-button__link',
        (textColor || customTextColor) && 'has-text-color',
        textClass,
        (backgroundColor || customBackgroundColor || hasGradient) && 'has-background',
        backgroundClass,
        noRadius(attributes),
        getGradientClass(gradient),
      );
      const style = {
        background: customGradient,
        backgroundColor: backgroundClass || hasGradient ? undefined : customBackgroundColor,
        color: textClass ? undefined : customTextColor,
        borderRadius: borderRadius || undefined,
      };
      return (
        <div>
          <Link attributes={attributes} className={className} style={style} />
        </div>
      );
    },
    migrate,
  },
  {
    ...rawColorForm,
    save: ({ attributes }) => {
      const { align, color, textColor } = attributes;
      return (
        <div className={`align${align}`}>
          <Link attributes={attributes} style={{ backgroundColor: color, color: textColor }} />
        </div>
      );
    },
  },
  {
    ...rawColorForm,
    save: ({ attributes }) => {
      const { align, color, textColor } = attributes;
      return (
        <div className={`align${align}`} style={{ backgroundColor: color }}>
          <Link attributes={attributes} className={undefined} style={{ color: textColor }} />
        </div>
      );
    },
  },
];
