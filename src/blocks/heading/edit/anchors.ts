import { useEffect } from 'react';
import removeAccents from 'remove-accents';
import type { Attributes } from '@/content';
import { blockEditorStore } from '@/document';
import { parseHTML, useDispatch, useSelect } from '@/platform';
import type { HeadingAttributes } from '../saved-form';

/**
 * The anchors of all headings by client id, so that no two are the same. Null for a heading that
 * has gone.
 */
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

/** The anchor to write after a change of the text. One that somebody has typed stays. */
export function updateAnchor(
  clientId: string,
  { anchor, content }: Pick<HeadingAttributes, 'anchor' | 'content'>,
  newContent: string,
): string | null {
  const isChosen = anchor && newContent && generateAnchor(clientId, content) !== anchor;
  return isChosen ? anchor : generateAnchor(clientId, newContent);
}

/**
 * Keeps the anchor in step with the heading's text, in posts that want anchors. Returns a function
 * that gives the attributes to write along with a new text.
 */
export function useGeneratedAnchor(clientId: string, attributes: HeadingAttributes) {
  const { anchor, content } = attributes;
  const isOn = useSelect((select) => {
    const { getSettings, getGlobalBlockCount } = select(blockEditorStore);
    return (
      Boolean(getSettings().generateAnchors) || getGlobalBlockCount('core/table-of-contents') > 0
    );
  }, []);
  const { changeUnasked, updateBlockAttributes } = useDispatch(blockEditorStore);

  useEffect(() => {
    if (!isOn) return;
    const wanted = !anchor && content ? generateAnchor(clientId, content) : anchor;
    if (wanted !== anchor) changeUnasked(() => updateBlockAttributes(clientId, { anchor: wanted }));
    // The anchor is noted at once, so that the next heading of the same text finds it taken.
    setAnchor(clientId, wanted);
    return () => setAnchor(clientId, null);
  }, [isOn, clientId, anchor, content, changeUnasked, updateBlockAttributes]);

  return (newContent: string): Attributes =>
    isOn ? { anchor: updateAnchor(clientId, attributes, newContent) } : {};
}
