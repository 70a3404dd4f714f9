import { useEffect } from 'react';
import type { Attributes } from '@/content';
import { store } from '@/document';
import { useDispatch, useSelect } from '@/platform';
import { generateAnchor, setAnchor, updateAnchor } from '../anchors';
import type { HeadingAttributes } from '../saved-form';

/**
 * Keeps the anchor in step with the heading's text, in posts that want anchors. Returns a function
 * that gives the attributes to write along with a new text.
 */
export function useGeneratedAnchor(clientId: string, attributes: HeadingAttributes) {
  const { anchor, content } = attributes;
  const isOn = useSelect((select) => {
    const { getSettings, getGlobalBlockCount } = select(store);
    return (
      Boolean(getSettings().generateAnchors) || getGlobalBlockCount('core/table-of-contents') > 0
    );
  }, []);
  const { changeUnasked, updateBlockAttributes } = useDispatch(store);

  useEffect(() => {
    if (!isOn) return;
    const wanted = !anchor && content ? generateAnchor(clientId, content) : anchor;
    if (wanted !== anchor) changeUnasked(() => updateBlockAttributes(clientId, { anchor: wanted }));
    // At once, so that the next heading of the same text finds this anchor taken.
    setAnchor(clientId, wanted);
    return () => setAnchor(clientId, null);
  }, [isOn, clientId, anchor, content, changeUnasked, updateBlockAttributes]);

  return (newContent: string): Attributes =>
    isOn ? { anchor: updateAnchor(clientId, attributes, newContent) } : {};
}
