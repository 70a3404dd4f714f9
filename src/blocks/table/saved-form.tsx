/*
 * Defines the table block as it is stored: the types of its parts, the schema that reads them from
 * saved HTML, and the functions that write that HTML. Reading and writing mirror each other, so a
 * change to a selector, tag or attribute on one side needs its counterpart on the other, or saved
 * tables lose data when they are opened again.
 */
import { clsx } from 'clsx';
import type { CSSProperties } from 'react';
import {
  type AttributeSchema,
  type Attributes,
  type AttributesOf,
  type BlockMetadata,
  getBlockProps,
  RichTextContent,
  type Save,
} from '@/content';
import { __ } from '@/platform';
import {
  getBorderClassesAndStyles,
  getColorClassesAndStyles,
  type SupportAttributes,
} from '@/styles';
import { allTypography } from '../shared/declarations';
import { Caption, captionClass } from '../shared/figure';

/** `content` is rich text, the spans are numbers. */
export interface TableCell {
  readonly content?: string;
  readonly tag: 'td' | 'th';
  readonly scope?: string;
  readonly align?: 'left' | 'center' | 'right';
  /**
   * Kept as text, such as '2'. `readSpan` holds it between 1 and 1000, and a missing value or '0'
   * counts as 1.
   */
  readonly colspan?: string;
  /**
   * Text as well, but limited to the rows left in the section: '5' in the second of three rows
   * counts as 2.
   */
  readonly rowspan?: string;
}

/**
 * `cells` may be missing, which is handled like an empty list.
 */
export interface TableRow {
  readonly cells?: readonly TableCell[];
}

export type TableSection = readonly TableRow[];

/**
 * The order matters: sections are saved in it, and `getFirstRow` searches in it.
 */
export const sectionNames = ['head', 'body', 'foot'] as const;
export type SectionName = (typeof sectionNames)[number];

/**
 * How one cell is read from its element. The alignment comes from `data-align`, not from the
 * `has-text-align-` class, so `saveCell` has to write both.
 */
const cell = {
  content: { type: 'string', source: 'html' },
  tag: { type: 'string', default: 'td', source: 'tag' },
  scope: { type: 'string', source: 'attribute', attribute: 'scope' },
  align: { type: 'string', source: 'attribute', attribute: 'data-align' },
  colspan: { type: 'string', source: 'attribute', attribute: 'colspan' },
  rowspan: { type: 'string', source: 'attribute', attribute: 'rowspan' },
} as const satisfies AttributeSchema;

/**
 * Reads one entry for each element that matches the selector, with `query` applied inside that
 * element. No match gives an empty list.
 */
const list = <Query extends AttributeSchema>(selector: string, query: Query) =>
  ({ type: 'array', default: [], source: 'query', selector, query }) as const;

/**
 * Two lists, one in the other: 'thead' reads each `thead tr` as a row, and each `td` or `th` in it
 * as a cell.
 */
const section = (tag: string) => list(`${tag} tr`, { cells: list('td,th', cell) });

const row = (tag: string, ...texts: readonly string[]) => ({
  cells: texts.map((content) => ({ content, tag })),
});

/**
 * Colour and border skip the usual serialization, which would put them on the block's outer
 * element. `saveWithCaptionClass` adds them to the `table` instead, and `__experimentalSelector`
 * points styles at the same element.
 */
export const metadata = {
  apiVersion: 2,
  name: 'core/table',
  title: 'Table',
  category: 'text',
  description: 'Create structured content in rows and columns to display information.',
  textdomain: 'default',
  attributes: {
    hasFixedLayout: { type: 'boolean', default: false },
    caption: { type: 'string', source: 'html', selector: 'figcaption', default: '' },
    head: section('thead'),
    body: section('tbody'),
    foot: section('tfoot'),
  },
  supports: {
    anchor: true,
    align: true,
    color: {
      __experimentalSkipSerialization: true,
      gradients: true,
      __experimentalDefaultControls: { background: true, text: true },
    },
    spacing: { margin: true, padding: true },
    typography: { ...allTypography, __experimentalDefaultControls: { fontSize: true } },
    __experimentalBorder: {
      __experimentalSkipSerialization: true,
      color: true,
      style: true,
      width: true,
      __experimentalDefaultControls: { color: true, style: true, width: true },
    },
    __experimentalSelector: '.qz-block-table > table',
  },
  styles: [
    { name: 'regular', label: 'Default', isDefault: true },
    { name: 'stripes', label: 'Stripes' },
  ],
  example: {
    attributes: {
      // A getter, like `body` below, so that the texts are translated when the example is read and
      // not when the module loads.
      get head() {
        return [row('th', __('Version'), __('Jazz Musician'), __('Release Date'))];
      },
      get body() {
        return [
          row('td', '3.2', 'Delphine', __('May 7, 2019')),
          row('td', '3.1', 'Ambrose', __('February 21, 2019')),
          row('td', '3.0', 'Lottie', __('December 6, 2018')),
        ];
      },
    },
    viewportWidth: 450,
  },
} satisfies BlockMetadata;

/**
 * The types derived from the schema for the three sections are replaced by `TableSection`, which
 * has the exact tags and alignments and is readonly.
 */
export type TableAttributes = Omit<AttributesOf<typeof metadata.attributes>, SectionName> &
  Readonly<Record<SectionName, TableSection>> &
  SupportAttributes;

export const sectionTags = { head: 'thead', body: 'tbody', foot: 'tfoot' } as const;

/**
 * Used directly as the callback of `map`, so its second parameter has to stay the index of the
 * cell.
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
 * Sections can be missing from the attributes, hence the optional access here and the fallback to
 * an empty list in `saveTable`.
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

/**
 * The result is the save function itself. The class concerns only the caption, so forms that
 * differ just in that class can share the rest.
 */
export const saveWithCaptionClass =
  (className?: string): Save =>
  ({ attributes }) => {
    const { hasFixedLayout, caption } = attributes;
    const color = getColorClassesAndStyles(attributes);
    const border = getBorderClassesAndStyles(attributes);
    const table = saveTable(attributes, {
      className: clsx(color.className, border.className, hasFixedLayout && 'has-fixed-layout'),
      style: { ...color.style, ...border.style },
    });
    // Without rows there is no figure either, and a caption that was typed isn't written.
    if (!table) return null;
    return (
      <figure {...getBlockProps()}>
        {table}
        <Caption value={caption} className={className} />
      </figure>
    );
  };

export const save = saveWithCaptionClass(captionClass);
