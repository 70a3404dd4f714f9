/*
 * Turns the attributes of a table into the markup that is saved: a `figure` with the `table` and
 * its caption. `saveWithCaptionClass` makes a save function for a given class of the caption, and
 * `saveTable` can be used without the figure.
 */
import { clsx } from 'clsx';
import type { CSSProperties } from 'react';
import { type Attributes, getBlockProps, RichTextContent, type Save } from '@/content';
import { getBorderClassesAndStyles, getColorClassesAndStyles } from '@/styles';
import { Caption, captionClass } from '../shared/caption';
import { sectionNames, type TableCell, type TableSection } from './table-state';

const sectionTags = { head: 'thead', body: 'tbody', foot: 'tfoot' } as const;

/**
 * `scope` is written on `th` only, so a `td` loses it. Attributes that are undefined are left out
 * of the markup.
 */
const saveCell = (
  { tag, content, align, scope, colspan, rowspan }: TableCell,
  columnIndex: number,
) => (
  <RichTextContent
    key={columnIndex}
    tagName={tag}
    value={content}
    className={align && `has-text-align-${align}`}
    data-align={align}
    scope={tag === 'th' ? scope : undefined}
    colSpan={colspan}
    rowSpan={rowspan}
  />
);

/**
 * Counts rows, not cells: a single row without cells is enough.
 */
const hasRows = (attributes: Attributes): boolean =>
  sectionNames.some((name) => attributes[name]?.length);

/** The `table` element; nothing for a table without rows. */
export const saveTable = (
  attributes: Attributes,
  props: { readonly className?: string; readonly style?: CSSProperties },
) =>
  hasRows(attributes) && (
    <table {...props}>
      {sectionNames.map((name) => {
        // A section without rows gets no element, so no empty `thead` or `tfoot` is written.
        const rows: TableSection = attributes[name] ?? [];
        const TagName = sectionTags[name];
        return (
          rows.length > 0 && (
            <TagName key={name}>
              {rows.map(({ cells = [] }, rowIndex) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: written once, never updated
                <tr key={rowIndex}>{cells.map(saveCell)}</tr>
              ))}
            </TagName>
          )
        );
      })}
    </table>
  );

export const saveWithCaptionClass =
  (className?: string): Save =>
  ({ attributes }) => {
    const { hasFixedLayout, caption } = attributes;
    const color = getColorClassesAndStyles(attributes);
    const border = getBorderClassesAndStyles(attributes);
    // The classes and styles for colour and border go on the `table`, not on the figure around it.
    // Where both set the same property, the border wins.
    const table = saveTable(attributes, {
      className: clsx(color.className, border.className, hasFixedLayout && 'has-fixed-layout'),
      style: { ...color.style, ...border.style },
    });
    // `saveTable` gives false when there are no rows. Nothing is saved then, not even the caption.
    if (!table) return null;
    return (
      <figure {...getBlockProps()}>
        {table}
        <Caption value={caption} className={className} />
      </figure>
    );
  };

export const save = saveWithCaptionClass(captionClass);
