/** A sorted copy. Items whose values are equal, or can't be compared, keep their order. */
export function orderBy<Item>(
  items: readonly Item[],
  key: keyof Item | ((item: Item) => any),
  order: 'asc' | 'desc' = 'asc',
): Item[] {
  const readValue = typeof key === 'function' ? key : (item: Item): any => item[key];
  const direction = order === 'asc' ? 1 : -1;
  return [...items].sort((a, b) => {
    const [left, right] = [readValue(a), readValue(b)];
    if (left > right) return direction;
    return left < right ? -direction : 0;
  });
}
