import { clsx } from 'clsx';
import {
  type AttributeSchema,
  type Attributes,
  type BlockDeprecation,
  RichTextContent,
  type SaveProps,
} from '@/content';
import { getColorClassName } from '@/styles';
import { metadata, save } from './saved-form';

const { content, level, placeholder } = metadata.attributes;
const baseAttributes: AttributeSchema = { align: { type: 'string' }, content, level, placeholder };
const coloredAttributes: AttributeSchema = {
  ...baseAttributes,
  customTextColor: { type: 'string' },
  textColor: { type: 'string' },
};

const isTextAlign = (align: unknown) => align === 'left' || align === 'center' || align === 'right';

/**
 * Moves the alignment of the text out of `align` into an attribute of its own. "wide" and "full"
 * stay where they are.
 */
function moveTextAlign(attributes: Attributes): Attributes {
  const { align, ...others } = attributes;
  return isTextAlign(align) ? { ...others, textAlign: align } : attributes;
}

function moveCustomColor(attributes: Attributes): Attributes {
  const { customTextColor, ...others } = attributes;
  return customTextColor ? { ...others, style: { color: { text: customTextColor } } } : attributes;
}

interface ColoredForm {
  readonly marksColor: boolean;
  readonly isAlignInline: boolean;
}

/** Makes a form of headings whose own save wrote the colour, before the block supports did. */
const coloredForm = ({ marksColor, isAlignInline }: ColoredForm): BlockDeprecation => ({
  attributes: coloredAttributes,
  supports: { className: false, anchor: true },
  save: ({ attributes }: SaveProps) => {
    const { align, textColor, customTextColor } = attributes;
    const colorClass = getColorClassName('color', textColor);
    const className = clsx(
      colorClass,
      marksColor && (textColor || customTextColor) && 'has-text-color',
      !isAlignInline && align && `has-text-align-${align}`,
    );
    return (
      <RichTextContent
        tagName={`h${attributes.level}`}
        className={className || undefined}
        style={{
          color: colorClass ? undefined : customTextColor,
          textAlign: isAlignInline ? align : undefined,
        }}
        value={attributes.content}
      />
    );
  },
  migrate: (attributes) => moveCustomColor(moveTextAlign(attributes)),
});

export const deprecated: readonly BlockDeprecation[] = [
  {
    attributes: metadata.attributes,
    supports: { ...metadata.supports, className: false },
    save,
  },
  {
    attributes: baseAttributes,
    supports: {
      align: ['wide', 'full'],
      anchor: true,
      className: false,
      color: { link: true },
      typography: { fontSize: true, lineHeight: true },
    },
    save: ({ attributes: { align, content, level } }) => (
      <RichTextContent
        tagName={`h${level}`}
        className={align && `has-text-align-${align}`}
        value={content}
      />
    ),
    migrate: moveTextAlign,
    isEligible: ({ align }) => isTextAlign(align),
  },
  coloredForm({ marksColor: true, isAlignInline: false }),
  coloredForm({ marksColor: false, isAlignInline: false }),
  coloredForm({ marksColor: false, isAlignInline: true }),
];
