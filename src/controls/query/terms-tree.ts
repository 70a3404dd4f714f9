import { groupBy } from 'es-toolkit';

/** A category, or another term, as the site lists it. */
export interface Term {
  readonly id: number | string;
  /** May hold HTML character references. */
  readonly name: string;
  /** 0 at the top; absent where the site has no order of terms. */
  readonly parent?: number | string | null;
}

export type TermNode<Listed extends Term = Term> = Omit<Listed, 'id' | 'parent'> & {
  readonly id: string;
  readonly parent: Listed['parent'] | null;
  readonly children: readonly TermNode<Listed>[];
};

/** Puts terms below their parents. Those whose parent isn't listed are left out. */
export function buildTermsTree<Listed extends Term>(
  terms: readonly Listed[],
): readonly TermNode<Listed>[] {
  const nodes = terms.map((term) => ({
    ...term,
    id: String(term.id),
    parent: term.parent ?? null,
    children: [],
  }));
  if (nodes.some(({ parent }) => parent === null)) return nodes;
  const byParent = groupBy(nodes, ({ parent }) => String(parent));
  const getChildren = (parent: string): readonly TermNode<Listed>[] =>
    (byParent[parent] ?? []).map((node) => ({ ...node, children: getChildren(node.id) }));
  return getChildren('0');
}
