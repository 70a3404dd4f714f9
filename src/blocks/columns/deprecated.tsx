import { clsx } from 'clsx';
import { groupBy } from 'es-toolkit';
import {
  type Attributes,
  type Block,
  type BlockDeprecation,
  createBlock,
  InnerBlocksContent,
} from '@/content';
import { parseHTML } from '@/platform';
import { getColorClassName } from '@/styles';
import { customColorAttributes, migrateCustomColors } from '../shared/older-looks';

const supports = { align: ['wide', 'full'], anchor: true };
const verticalAlignment = { type: 'string' } as const;

/**
 * The number of the column in which a block stands, counted from 1. In the first posts with columns
 * a class on each block says it.
 */
function getColumnNumber({ originalContent = '' }: Block): number | undefined {
  // Reading HTML is slow, and hardly any block has the class.
  if (!/layout-column-\d/.test(originalContent)) return undefined;
  const classes = parseHTML(originalContent).children[0]?.getAttribute('class')?.split(/\s+/);
  const found = classes?.find((name) => /^layout-column-\d+$/.test(name));
  return found ? Number(found.slice('layout-column-'.length)) : undefined;
}

const isLoose = (innerBlocks: readonly Block[]) =>
  innerBlocks.some((block) => getColumnNumber(block) !== undefined);

/**
 * Makes a column for each number that occurs. `groupBy` gives a record, which has them in rising
 * order.
 */
const toColumns = (innerBlocks: readonly Block[]): Block[] =>
  Object.values(groupBy(innerBlocks, (block) => getColumnNumber(block) ?? 1)).map((blocks) =>
    createBlock('core/column', {}, blocks),
  );

export const deprecated: readonly BlockDeprecation[] = [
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
    // A class named the number of columns. In the first posts these were no blocks: see
    // `getColumnNumber`.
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
