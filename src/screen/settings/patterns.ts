import { uniqBy } from 'es-toolkit';
import type { BlockPattern } from '@/document';

type Named = { readonly name: string };

/** The settings' own go before the site's of the same name. */
export const mergeByName = <Item extends Named>(
  own: readonly Item[] = [],
  ofSite: readonly Item[] | null = [],
): readonly Item[] => uniqBy([...own, ...(ofSite ?? [])], ({ name }) => name);

/** A pattern may be meant for posts of some types alone. */
export const getPatternsFor = (
  postType: string | null,
  patterns: readonly BlockPattern[],
): readonly BlockPattern[] =>
  patterns.filter(
    ({ postTypes }) => !postTypes || (Array.isArray(postTypes) && postTypes.includes(postType)),
  );
