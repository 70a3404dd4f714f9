export const snakeToCamel = (text: string): string =>
  text.replace(/[-_][a-z]/gi, (pair) => pair.toUpperCase().replace('_', ''));

/** The record with its values also under names in camel case, or only there. */
export function mapObjectKeysToCamel(
  record: Readonly<Record<string, unknown>>,
  isOnlyThere = false,
): Record<string, unknown> {
  const mapped = { ...record };
  for (const name of Object.keys(record).filter((key) => key.includes('_'))) {
    const camelName = snakeToCamel(name);
    mapped[camelName] = mapped[name];
    if (isOnlyThere && camelName !== name) delete mapped[name];
  }
  return mapped;
}
