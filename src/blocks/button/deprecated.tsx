import { clsx } from 'clsx';
import {
  type AttributeSchemas,
  type Attributes,
  type DeprecatedForm,
  RichTextContent,
} from '@/content';
import { __experimentalGetGradientClass, getColorClassName } from '@/styles';
import { customColorAttributes } from '../shared/custom-colors';
import { metadata } from './metadata';
import { isOutdated, migrate } from './migrate';
import { Button } from './save';

const { textAlign, ...common } = metadata.attributes!;
const attributes: AttributeSchemas = { ...common, borderRadius: { type: 'number' } };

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

/** From the time before presets, when the colours stood in two attributes by value. */
const rawColorForm: Omit<DeprecatedForm, 'save'> = {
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

export const deprecated: readonly DeprecatedForm[] = [
  {
    // Without the class by which themes find buttons. The radius was an attribute at first.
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
    // A link with nothing around it.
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
        __experimentalGetGradientClass(gradient),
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
