import type { Attributes } from '@/content';

/** What `rel` says of a link that opens in a new tab. */
export const NEW_TAB_REL = ['noreferrer', 'noopener'] as const;

export function removeNewTabRel(rel: string | undefined): string | undefined {
  if (!rel) return rel;
  const others = NEW_TAB_REL.reduce(
    (text, word) => text.replace(new RegExp(`\\b${word}\\b`, 'gi'), ''),
    rel,
  );
  return (others === rel ? rel : others.trim()) || undefined;
}

export const getUpdatedLinkTargetSettings = (
  isNewTab: boolean,
  { rel }: Attributes,
): Attributes => ({
  linkTarget: isNewTab ? '_blank' : undefined,
  rel: removeNewTabRel(rel) || undefined,
});
