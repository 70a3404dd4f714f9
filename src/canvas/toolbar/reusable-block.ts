import { type Block, isReusableBlock, parse } from '@/content';
import type { Action } from '@/controls';
import { blockEditorStore } from '@/document';
import { coreStore, readContent, reusableBlocksStore } from '@/entities';
import { noticesStore } from '@/notices';
import { __, type Registry, sprintf } from '@/platform';

/** The record that a reusable block shows; without a content until it has come from the site. */
export function getSharedRecord(registry: Registry, clientId: string) {
  const block = registry.select(blockEditorStore).getBlock(clientId);
  if (!block || !isReusableBlock(block) || !block.attributes.ref) return undefined;
  const { getEntityRecord, getEditedEntityRecord } = registry.select(coreStore);
  const record = ['postType', 'qz_block', block.attributes.ref] as const;
  const title: string | undefined = getEntityRecord(...record)?.title?.raw;
  return { title, content: readContent(getEditedEntityRecord(...record)) };
}

/**
 * Puts the blocks that a reusable one shows in its place. Nothing where it has none, or where they
 * may not stand.
 */
export function getConversion(registry: Registry, clientId: string): Action | undefined {
  const { getBlock, getBlockRootClientId, canInsertBlockType, canRemoveBlock } =
    registry.select(blockEditorStore);
  const { title, content } = getSharedRecord(registry, clientId) ?? {};
  const blocks = content ? parse(content) : [];
  const rootClientId = getBlockRootClientId(clientId);
  const accepts = ({ name }: Block) => canInsertBlockType(name, rootClientId);
  if (!blocks.length || !blocks.every(accepts) || !canRemoveBlock(clientId, rootClientId))
    return undefined;
  const isMany = blocks.length > 1;
  return {
    label: isMany ? __('Convert to regular blocks') : __('Convert to regular block'),
    onPress() {
      registry.dispatch(blockEditorStore).clearSelectedBlock();
      registry.dispatch(reusableBlocksStore).__experimentalConvertBlockToStatic(clientId);
      if (getBlock(clientId)) return;
      const text = isMany
        ? __('%s converted to regular blocks')
        : __('%s converted to regular block');
      registry
        .dispatch(noticesStore)
        .createSuccessNotice(sprintf(text, title || __('Reusable block')));
    },
  };
}
