/**
 * Takes one item or a list; a list comes back uncopied.
 */
export type OneOrMore<Item> = Item | readonly Item[];

export const asList = <Item>(items: OneOrMore<Item>): readonly Item[] =>
  Array.isArray(items) ? items : [items as Item];
