import removeAccents from 'remove-accents';
import type { Attributes } from '@/content';
import { parseHTML } from '@/platform';

/** The anchor of each heading in the editor, by client id; null once the heading has gone. */
const anchors = new Map<string, string | null | undefined>();

export function setAnchor(clientId: string, anchor: string | null | undefined): void {
  anchors.set(clientId, anchor);
}

/** The words of a heading, joined by hyphens. */
function getSlug(content: string): string {
  const text = parseHTML(content.replace(/<br\b[^>]*>/gi, ' ')).textContent;
  return removeAccents(text)
    .replace(/[^\p{L}\p{N}]+/gu, '-')
    .toLowerCase()
    .replace(/^-|-$/g, '');
}

/** An anchor that no other heading has; null for a text that yields none. */
export function generateAnchor(clientId: string, content: string): string | null {
  const slug = getSlug(content);
  if (!slug) return null;
  // The heading's own anchor must not count against it.
  anchors.delete(clientId);
  const taken = new Set(anchors.values());
  let anchor = slug;
  for (let count = 1; taken.has(anchor); count++) anchor = `${slug}-${count}`;
  return anchor;
}

/** What becomes of the anchor when the text changes: it follows, unless somebody has chosen another. */
export function updateAnchor(
  clientId: string,
  { anchor, content }: Attributes,
  newContent: string,
): string | null {
  const isChosen = anchor && newContent && generateAnchor(clientId, content) !== anchor;
  return isChosen ? anchor : generateAnchor(clientId, newContent);
}
