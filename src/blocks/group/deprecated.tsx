import { clsx } from 'clsx';
import {
  type Attributes,
  type BlockDeprecation,
  getBlockProps,
  InnerBlocksContent,
  type SaveProps,
} from '@/content';
import { getColorClassName } from '@/styles';
import { getContainerTag } from '../shared/container-tag';
import { customColorAttributes, migrateCustomColors } from '../shared/older-looks';
import { metadata, save } from './saved-form';

const supports = { align: ['wide', 'full'], anchor: true, html: false };

const InnerContainer = () => (
  <div className="qz-block-group__inner-container">
    <InnerBlocksContent />
  </div>
);

interface ColoredForm {
  readonly hasTextClass: boolean;
  readonly hasInnerContainer: boolean;
}

/** Makes a form of groups whose own save wrote the colours, before the block supports did. */
const coloredForm = ({ hasTextClass, hasInnerContainer }: ColoredForm): BlockDeprecation => ({
  attributes: customColorAttributes,
  supports,
  save: ({ attributes }: SaveProps) => {
    const { backgroundColor, customBackgroundColor, textColor, customTextColor } = attributes;
    const backgroundClass = getColorClassName('background-color', backgroundColor);
    const className = clsx(
      backgroundClass,
      hasTextClass && getColorClassName('color', textColor),
      (textColor || customTextColor) && 'has-text-color',
      (backgroundColor || customBackgroundColor) && 'has-background',
    );
    const style = {
      backgroundColor: backgroundClass ? undefined : customBackgroundColor,
      color: textColor ? undefined : customTextColor,
    };
    return (
      <div className={className || undefined} style={style}>
        {hasInnerContainer ? <InnerContainer /> : <InnerBlocksContent />}
      </div>
    );
  },
  migrate: migrateCustomColors,
});

/**
 * Whether a layout is of the type "constrained" without naming it, because it has widths, given or
 * inherited.
 */
const isUntypedConstrained = ({ layout }: Attributes) =>
  layout?.type !== 'constrained' && Boolean(layout?.inherit || layout?.contentSize);

export const deprecated: readonly BlockDeprecation[] = [
  {
    attributes: metadata.attributes,
    supports: metadata.supports,
    save,
    isEligible: isUntypedConstrained,
    migrate: (attributes) =>
      isUntypedConstrained(attributes)
        ? { ...attributes, layout: { ...attributes.layout, type: 'constrained' } }
        : attributes,
  },
  {
    attributes: metadata.attributes,
    supports: metadata.supports,
    save: ({ attributes }) => {
      const Tag = getContainerTag(attributes.tagName) as 'div';
      return (
        <Tag {...getBlockProps()}>
          <InnerContainer />
        </Tag>
      );
    },
  },
  coloredForm({ hasTextClass: true, hasInnerContainer: true }),
  coloredForm({ hasTextClass: false, hasInnerContainer: true }),
  coloredForm({ hasTextClass: false, hasInnerContainer: false }),
];
