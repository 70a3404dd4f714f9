import { useEffect, useEffectEvent, useMemo } from 'react';
import { blockEditorStore } from '@/document';
import type { EmbedPreview } from '@/entities';
import { useRegistry } from '@/platform';
import { editorStore } from '@/post';
import { getLearnedAttributes } from '../provider';
import type { EmbedAttributes } from '../saved-form';

const nothing: Partial<EmbedAttributes> = {};

/**
 * The block's attributes together with what its provider has answered for the address. The block
 * keeps that from then on, but nobody has done it: it is no step of undo, and a post that was only
 * looked at stays as it is.
 */
export function useLearnedAttributes(
  clientId: string,
  attributes: EmbedAttributes,
  preview: EmbedPreview | undefined,
  url: string | undefined,
): EmbedAttributes {
  const learned = useMemo(
    () => (preview ? getLearnedAttributes(attributes, preview, url) : nothing),
    [attributes, preview, url],
  );
  const { select, dispatch } = useRegistry();
  const keep = useEffectEvent((learned: Partial<EmbedAttributes>) => {
    if (Object.keys(learned).length === 0) return;
    const { changeUnasked, continueStep, updateBlockAttributes } = dispatch(blockEditorStore);
    const change = select(editorStore).isEditedPostDirty() ? continueStep : changeUnasked;
    change(() => updateBlockAttributes(clientId, learned));
  });
  useEffect(() => void keep(learned), [learned]);
  return useMemo(() => ({ ...attributes, ...learned }), [attributes, learned]);
}
