import type { Attributes } from '@/content';

const upperFirst = (name: string) => name.charAt(0).toUpperCase() + name.slice(1);

/** A block keeps a preset by its slug in one attribute, and any other value raw in a second one. */
export const customNameOf = (name: string): string => `custom${upperFirst(name)}`;
export const setterNameOf = (name: string): string => `set${upperFirst(name)}`;

/** Both attributes of the pair: the one that isn't used is cleared. */
export const pairOf = (
  name: string,
  customName: string,
  slug: string | undefined,
  value: unknown,
): Attributes => ({ [name]: slug || undefined, [customName]: slug ? undefined : value });
