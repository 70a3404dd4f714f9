import { clsx } from 'clsx';
import { groupBy } from 'es-toolkit';
import {
  type Attributes,
  type Block,
  createBlock,
  type DeprecatedForm,
  InnerBlocksContent,
} from '@/content';
import { parseHTML } from '@/platform';
import { getColorClassName } from '@/styles';
import { customColorAttributes, migrateCustomColors } from '../shared/custom-colors';

const supports = { align: ['wide', 'full'], anchor: true };
const verticalAlignment = { type: 'string' } as const;

/** The number of the column that a block was put into by a class; 1 is the first. */
function getColumnNumber({ originalContent = '' }: Block): number | undefined {
  // Reading HTML is slow, and hardly any block has the class.
  if (!/layout-column-\d/.test(originalContent)) return undefined;
  const classes = parseHTML(originalContent).children[0]?.getAttribute('class')?.split(/\s+/);
  const found = classes?.find((name) => /^layout-column-\d+$/.test(name));
  return found ? Number(found.slice('layout-column-'.length)) : undefined;
}

const isLoose = (innerBlocks: readonly Block[]) =>
  innerBlocks.some((block) => getColumnNumber(block) !== undefined);

/** A column block for each number that occurs, in rising order as records keep their numbers. */
const toColumns = (innerBlocks: readonly Block[]): Block[] =>
  Object.values(groupBy(innerBlocks, (block) => getColumnNumber(block) ?? 1)).map((blocks) =>
    createBlock('core/column', {}, blocks),
  );

export const deprecated: readonly DeprecatedForm[] = [
  {
    attributes: { verticalAlignment, ...customColorAttributes },
    supports,
    save: ({ attributes }) => {
      const { backgroundColor, customBackgroundColor, textColor, customTextColor } = attributes;
      const backgroundClass = getColorClassName('background-color', backgroundColor);
      const textClass = getColorClassName('color', textColor);
      const className = clsx(
        (backgroundColor || customBackgroundColor) && 'has-background',
        (textColor || customTextColor) && 'has-text-color',
        backgroundClass,
        textClass,
        attributes.verticalAlignment && `are-vertically-aligned-${attributes.verticalAlignment}`,
      );
      return (
        <div
          className={className || undefined}
          style={{
            backgroundColor: backgroundClass ? undefined : customBackgroundColor,
            color: textClass ? undefined : customTextColor,
          }}
        >
          <InnerBlocksContent />
        </div>
      );
    },
    migrate: migrateCustomColors,
  },
  {
    // The number of columns had a class. At first the columns had no blocks of their own.
    attributes: { verticalAlignment, columns: { type: 'number', default: 2 } },
    supports,
    save: ({ attributes: { columns, verticalAlignment } }) => (
      <div
        className={clsx(
          `has-${columns}-columns`,
          verticalAlignment && `are-vertically-aligned-${verticalAlignment}`,
        )}
      >
        <InnerBlocksContent />
      </div>
    ),
    isEligible: (_, innerBlocks) => isLoose(innerBlocks),
    migrate: ({ columns, ...others }: Attributes, innerBlocks) => [
      others,
      isLoose(innerBlocks) ? toColumns(innerBlocks) : innerBlocks,
    ],
  },
];
