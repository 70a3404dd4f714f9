/** The names in a `class` attribute, each once, but for those that `isUnwanted` picks out. */
export const withoutClasses = (
  className: string | undefined,
  isUnwanted: (name: string) => boolean,
): string =>
  [...new Set(className?.split(/\s+/))].filter((name) => name && !isUnwanted(name)).join(' ');
