import type { HtmlElement, HtmlNode } from '@/platform';
import { joinLines } from './lines';
import { fill, takeChildren } from './tree';

/** Mails and old pages use tables to put things beside and below each other. */
function isLayout(table: HtmlElement): boolean {
  if (/^(?:none|presentation)$/.test(table.getAttribute('role') ?? '')) return true;
  if (table.querySelector('table')) return true;
  if (table.querySelector('caption,th,thead')) return false;
  const rows = table.querySelectorAll('tr');
  return (
    rows.every((row) => row.children.length < 2) ||
    table.querySelector('h1,h2,h3,h4,h5,h6,ul,ol,img,blockquote') !== null
  );
}

/** Leaves one text in each cell; a table that holds no data comes apart into what it holds. */
export function arrangeTable(
  table: HtmlElement,
  arrange: (nodes: readonly HtmlNode[]) => HtmlElement[],
): HtmlElement[] {
  if (isLayout(table)) return arrange(takeChildren(table));
  for (const cell of table.querySelectorAll('td,th,caption'))
    fill(cell, joinLines(arrange(takeChildren(cell))));
  return [table];
}
