const isKebab = /^[a-z]+(-[a-z]+)*$/;
const words = /\p{Lu}+(?!\p{Ll})|\p{Lu}?[\p{Ll}\p{Lt}\p{Lm}\p{Lo}\p{M}]+|\p{N}+/gu;

/**
 * The words of a name in lower case, joined by hyphens; a run of digits is a word of its own:
 * "accent1" gives "accent-1". Stored classes are built with it.
 */
export function kebabCase(name: string): string {
  if (isKebab.test(name)) return name;
  return (String(name).match(words) ?? []).join('-').toLowerCase();
}
