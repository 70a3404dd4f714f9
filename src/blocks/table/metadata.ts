/*
 * Describes how a table is read from its HTML and what people can set on it. The small helpers
 * build nested queries: a section yields rows, a row yields cells, and a cell yields its text and
 * attributes. The example uses the same shape, so it must follow when that changes.
 */
import type { AttributeSchema, AttributeSchemas, BlockMetadata } from '@/content';
import { __ } from '@/platform';
import { allTypography } from '../shared/all-typography';

/**
 * Spans are texts, as in the HTML, and have to be converted before anyone counts with them.
 */
const cell: AttributeSchemas = {
  content: { type: 'string', source: 'html' },
  tag: { type: 'string', default: 'td', source: 'tag' },
  scope: { type: 'string', source: 'attribute', attribute: 'scope' },
  align: { type: 'string', source: 'attribute', attribute: 'data-align' },
  colspan: { type: 'string', source: 'attribute', attribute: 'colspan' },
  rowspan: { type: 'string', source: 'attribute', attribute: 'rowspan' },
};

const list = (selector: string, query: AttributeSchemas): AttributeSchema => ({
  type: 'array',
  default: [],
  source: 'query',
  selector,
  query,
});

/**
 * A thead with one row and one header cell "A" is read as [{ cells: [{ content: 'A', tag: 'th' }]
 * }], with the cell's other attributes if it has them.
 */
const section = (tag: string) => list(`${tag} tr`, { cells: list('td,th', cell) });

/**
 * row('td', '3.2', 'Delphine') gives a row of two td cells.
 */
const row = (tag: string, ...texts: readonly string[]) => ({
  cells: texts.map((content) => ({ content, tag })),
});

/**
 * Colours and borders skip serialization, so they are not put on the wrapper by themselves:
 * whatever draws the table has to apply them, as TableGrid does.
 */
export const metadata: BlockMetadata = {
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
      // A getter, so that the words are translated when the example is read and not when the
      // module loads.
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
};
