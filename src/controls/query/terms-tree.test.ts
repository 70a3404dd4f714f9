import { expect, test } from 'vitest';
import { buildTermsTree, type Term, type TermNode } from './terms-tree';

const term = (id: number, parent?: number): Term => ({ id, name: `Term ${id}`, parent });

const draw = (tree: readonly TermNode[]): string =>
  tree.map(({ id, children }) => (children.length ? `${id}(${draw(children)})` : id)).join(' ');

test.each([
  [
    'terms stand below their parents',
    [term(3, 2), term(1, 0), term(2, 1), term(4, 1)],
    '1(2(3) 4)',
  ],
  ['those without a listed parent are left out', [term(1, 0), term(2, 9)], '1'],
  ['terms that have no parents stay a list', [term(2), term(1, 2)], '2 1'],
])('%s', (_, terms, tree) => expect(draw(buildTermsTree(terms))).toBe(tree));
