/*
 * Turns one item, a list or nothing into a list, without copying lists.
 */
import { emptyList } from './tree/empty-list';

export type OneOrMore<Item> = Item | readonly Item[];

export function asList<Item>(items: OneOrMore<Item> | null | undefined): readonly Item[] {
  if (items === null || items === undefined) return emptyList;
  return Array.isArray(items) ? items : [items as Item];
}
