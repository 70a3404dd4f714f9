/*
 * Recognises rows of buttons stored in two earlier forms and brings their attributes to the
 * present one. Each entry pairs a save that writes the old markup with an isEligible and a
 * migrate. Both migrations end in migrateToFlexLayout: the second entry first turns a left, center
 * or right align into a contentJustification, so that the same function can make a layout of it.
 */
import { clsx } from 'clsx';
import {
  type Attributes,
  type BlockDeprecation,
  getBlockProps,
  getInnerBlocksProps,
  InnerBlocksContent,
} from '@/content';
import { metadata } from './saved-form';

/**
 * Makes a layout of the row's alignment and direction, which were attributes of their own before
 * there were layouts.
 */
function migrateToFlexLayout(attributes: Attributes): Attributes {
  // A layout that is already there wins, and nothing else is changed then.
  if (attributes.layout) return attributes;
  const { contentJustification, orientation, ...others } = attributes;
  if (!contentJustification && !orientation) return others;
  // A contentJustification of 'center' with an orientation of 'horizontal' gives a flex layout
  // with both; whichever is missing adds no key.
  const layout = {
    type: 'flex',
    ...(contentJustification && { justifyContent: contentJustification }),
    ...(orientation && { orientation }),
  };
  return { ...others, layout };
}

/**
 * An align outside these three is put back unchanged by the migration below.
 */
const isTextAlign = (align: unknown) => align === 'left' || align === 'center' || align === 'right';

export const deprecated: readonly BlockDeprecation[] = [
  {
    attributes: {
      contentJustification: { type: 'string' },
      orientation: { type: 'string', default: 'horizontal' },
    },
    supports: metadata.supports,
    save: ({ attributes: { contentJustification, orientation } }) => {
      const className = clsx(
        contentJustification && `is-content-justification-${contentJustification}`,
        orientation === 'vertical' && 'is-vertical',
      );
      return <div {...getInnerBlocksProps(getBlockProps({ className: className || undefined }))} />;
    },
    isEligible: ({ contentJustification, orientation }) =>
      Boolean(contentJustification || orientation),
    migrate: migrateToFlexLayout,
  },
  {
    supports: { align: ['center', 'left', 'right'], anchor: true },
    save: () => (
      <div>
        <InnerBlocksContent />
      </div>
    ),
    isEligible: ({ align }) => isTextAlign(align),
    migrate: ({ align, ...others }) =>
      migrateToFlexLayout(
        isTextAlign(align) ? { ...others, contentJustification: align } : { ...others, align },
      ),
  },
];
