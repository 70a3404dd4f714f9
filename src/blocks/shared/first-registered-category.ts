import { getCategories } from '@/content';

/** The first of these groups that the list of blocks has. Plug-ins may have taken some away. */
export function firstRegisteredCategory(...slugs: readonly string[]): string {
  const registered = slugs.find((slug) => getCategories().some((group) => group.slug === slug));
  if (registered === undefined)
    throw new Error(`Could not find a category from the provided list: ${slugs.join()}`);
  return registered;
}
