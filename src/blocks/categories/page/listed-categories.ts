import { groupBy } from 'es-toolkit';
import { __, decodeEntities } from '@/platform';

/** A category as the site has it. */
export interface Category {
  readonly id: number;
  /** 0 at the top. */
  readonly parent?: number;
  /** May hold HTML character references. */
  readonly name?: string;
  readonly link?: string;
  /** How many posts are in it. */
  readonly count?: number;
}

export interface ListedCategory extends Category {
  readonly name: string;
  readonly children: readonly ListedCategory[];
}

const readName = (name = ''): string => decodeEntities(name).trim() || __('(Untitled)');

/** All in one line, or each below its parent; then those whose parent isn't listed are left out. */
export function listCategories(
  categories: readonly Category[],
  isNested: boolean,
): readonly ListedCategory[] {
  if (!isNested)
    return categories.map((category) => ({
      ...category,
      name: readName(category.name),
      children: [],
    }));
  const byParent = groupBy(categories, ({ parent }) => String(parent));
  const getChildren = (parent: number): readonly ListedCategory[] =>
    (byParent[parent] ?? []).map((category) => ({
      ...category,
      name: readName(category.name),
      children: getChildren(category.id),
    }));
  return getChildren(0);
}

/** The names of a list that opens, moved in by the level at which they stand. */
export const listOptions = (
  categories: readonly ListedCategory[],
  showPostCounts: boolean,
  level = 0,
): readonly { readonly id: number; readonly level: number; readonly text: string }[] =>
  categories.flatMap(({ id, name, count, children }) => [
    { id, level, text: '\u00a0'.repeat(3 * level) + name + (showPostCounts ? ` (${count})` : '') },
    ...listOptions(children, showPostCounts, level + 1),
  ]);
