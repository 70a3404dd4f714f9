const newTab = '_blank';
/** Keeps the opened page from changing the page that it came from, and from learning about it. */
const newTabRel = 'noreferrer noopener';

export const isNewTab = (target?: string): boolean => target === newTab;

/**
 * The attributes that have a link open in a new tab, or not. A relation that a person has given it
 * stays.
 */
export function openIn(isNewTab: boolean, rel?: string) {
  return isNewTab
    ? { linkTarget: newTab, rel: rel || newTabRel }
    : { linkTarget: undefined, rel: rel === newTabRel ? undefined : rel };
}
