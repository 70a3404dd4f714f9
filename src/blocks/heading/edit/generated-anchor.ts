import { useEffect } from 'react';
import type { Attributes } from '@/content';
import { store } from '@/document';
import { useDispatch, useSelect } from '@/platform';
import { generateAnchor, setAnchor, updateAnchor } from '../anchors';

/**
 * Keeps a heading's anchor in step with its text where the post wants anchors. Gives what a change
 * of the text sets besides the text.
 */
export function useGeneratedAnchor(clientId: string, attributes: Attributes) {
  const { anchor, content } = attributes;
  const isOn = useSelect((select) => {
    const { getSettings, getGlobalBlockCount } = select(store);
    return (
      Boolean(getSettings().generateAnchors) || getGlobalBlockCount('core/table-of-contents') > 0
    );
  }, []);
  const { updateBlockAttributes, __unstableMarkNextChangeAsNotPersistent } = useDispatch(store);

  useEffect(() => {
    if (!isOn) return;
    const wanted = !anchor && content ? generateAnchor(clientId, content) : anchor;
    if (wanted !== anchor) {
      __unstableMarkNextChangeAsNotPersistent();
      updateBlockAttributes(clientId, { anchor: wanted });
    }
    // At once: headings of the same text may have come together.
    setAnchor(clientId, wanted);
    return () => setAnchor(clientId, null);
  }, [
    isOn,
    clientId,
    anchor,
    content,
    updateBlockAttributes,
    __unstableMarkNextChangeAsNotPersistent,
  ]);

  return (newContent: string): Attributes =>
    isOn ? { anchor: updateAnchor(clientId, attributes, newContent) } : {};
}
