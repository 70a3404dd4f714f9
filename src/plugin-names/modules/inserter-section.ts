import type { OfferedItem } from '@/inserter/items';

interface SectionOptions {
  readonly key: string;
  /** What stands above the items. */
  readonly metadata?: { readonly icon?: OfferedItem['icon']; readonly title?: string };
  readonly items: readonly OfferedItem[];
}

/** Makes a section for a list that has one row in each, with all of its items. */
export function createInserterSection({ key, metadata = {}, items }: SectionOptions) {
  if (!key) throw new Error('A unique key for the section must be provided.');
  return { metadata, data: [{ key, list: items }] };
}
