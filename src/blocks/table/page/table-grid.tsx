import { clsx } from 'clsx';
import { memo } from 'react';
import { __ } from '@/platform';
import { hasSplitBorders, useBorderProps, useColorProps } from '@/styles';
import { RichText } from '@/text';
import {
  type SectionName,
  sectionNames,
  sectionTags,
  type TableAttributes,
  type TableCell,
} from '../saved-form';
import { nameCell } from './cell-names';
import { isEmptyTableSection } from './table-state';

const getTexts = (section: SectionName) =>
  ({
    head: { kind: __('Header cell text'), placeholder: __('Header label') },
    body: { kind: __('Body cell text') },
    foot: { kind: __('Footer cell text'), placeholder: __('Footer label') },
  })[section];

/** Gets the name of a cell, and the text that somebody has typed there. */
type Write = (name: string, content: string) => void;

interface CellProps {
  readonly cell: TableCell;
  readonly section: SectionName;
  readonly name: string;
  readonly hasCaret: boolean;
  readonly onWrite: Write;
}

/** A letter draws no other cell. */
const Cell = memo(function Cell({ cell, section, name, hasCaret, onWrite }: CellProps) {
  const { tag: Tag, align, scope, colspan, rowspan, content } = cell;
  return (
    <Tag
      className={clsx(align && `has-text-align-${align}`, 'qz-block-table__cell-content')}
      colSpan={Number(colspan) || undefined}
      rowSpan={Number(rowspan) || undefined}
      scope={Tag === 'th' ? scope : undefined}
    >
      <RichText
        {...getTexts(section)}
        identifier={name}
        isSelected={hasCaret}
        onChange={(html) => onWrite(name, html)}
        value={content}
      />
    </Tag>
  );
});

interface TableGridProps {
  readonly attributes: TableAttributes;
  /** The name of the text with the caret. */
  readonly field?: string;
  /** The identical function as long as the table is there. */
  readonly onWrite: Write;
}

/** The cells of a table, in all of which somebody can write. */
export function TableGrid({ attributes, field, onWrite }: TableGridProps) {
  const color = useColorProps(attributes);
  const border = useBorderProps(attributes);
  return (
    <table
      className={clsx(
        color.className,
        border.className,
        attributes.hasFixedLayout && 'has-fixed-layout',
        hasSplitBorders(attributes.style?.border) && 'has-individual-borders',
      )}
      style={{ ...color.style, ...border.style }}
    >
      {sectionNames.map((section) => {
        const Section = sectionTags[section];
        if (isEmptyTableSection(attributes[section])) return null;
        return (
          <Section key={section}>
            {attributes[section].map(({ cells = [] }, rowIndex) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a row is its place in the section
              <tr key={rowIndex}>
                {cells.map((cell, columnIndex) => {
                  const name = nameCell({ sectionName: section, rowIndex, columnIndex });
                  return (
                    <Cell
                      key={name}
                      {...{ cell, section, name, onWrite }}
                      hasCaret={name === field}
                    />
                  );
                })}
              </tr>
            ))}
          </Section>
        );
      })}
    </table>
  );
}
