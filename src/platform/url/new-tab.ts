const newTab = '_blank';
/** Keeps the opened page from learning about the one that it came from, and from changing it. */
const newTabRel = 'noreferrer noopener';

export const isNewTab = (target?: string): boolean => target === newTab;

/** The attributes that have a link open in a new tab or not; a relation of the person's own stays. */
export function openIn(isNewTab: boolean, rel?: string) {
  return isNewTab
    ? { linkTarget: newTab, rel: rel || newTabRel }
    : { linkTarget: undefined, rel: rel === newTabRel ? undefined : rel };
}
