import { type Block, getBlockType, switchToBlockType } from '@/content';
import type { Action } from '@/controls';
import { blockEditorStore } from '@/document';
import { noticesStore } from '@/notices';
import { __, type Registry, sprintf } from '@/platform';

/** Of these types come several blocks, one for each text. */
const severalOf: Readonly<Record<string, readonly string[]>> = {
  'core/list': ['core/paragraph', 'core/heading'],
  'core/quote': ['core/paragraph'],
  'core/pullquote': ['core/paragraph'],
};

/** What the block can be made into here. What has no view couldn't be edited afterwards. */
export function getTransformations(registry: Registry, clientId: string): readonly Action[] {
  const select = registry.select(blockEditorStore);
  const block = select.getBlock(clientId);
  const rootClientId = select.getBlockRootClientId(clientId);
  if (!block || !select.canRemoveBlock(clientId, rootClientId)) return [];

  /** Nothing when the container refuses some of it. */
  function make(name: string): readonly Block[] | undefined {
    const present = select.getBlock(clientId);
    const made = present && switchToBlockType(present, name);
    const isAccepted = made?.every((block) => select.canInsertBlockType(block.name, rootClientId));
    return isAccepted ? made! : undefined;
  }
  return select
    .getBlockTransformItems(block, rootClientId)
    .filter(({ id, isDisabled }) => !isDisabled && (id === '*' || getBlockType(id)?.edit))
    .filter(({ id }) => make(id))
    .map(({ id, title }) => {
      const label = severalOf[block.name]?.includes(id) ? sprintf(__('%s blocks'), title) : title;
      return {
        label,
        onPress() {
          const made = make(id);
          if (!made) return;
          replaceText(registry, clientId, made);
          const title = getBlockType(block.name)!.title;
          registry
            .dispatch(noticesStore)
            // translators: %1$s: what the block was, %2$s: what it is now, such as "Heading".
            .createSuccessNotice(sprintf(__('%1$s transformed to %2$s'), title, label));
        },
      };
    });
}

/** The first of the blocks, and of those inside them, that keeps this text. */
function findText(blocks: readonly Block[], key: string, text: unknown): Block | undefined {
  for (const block of blocks) {
    const found = block.attributes[key] === text ? block : findText(block.innerBlocks, key, text);
    if (found) return found;
  }
  return undefined;
}

/** Whoever was writing in the block goes on in the same place of the same text. */
function replaceText(registry: Registry, clientId: string, made: readonly Block[]): void {
  const { getBlockAttributes, getSelectionStart, getSelectionEnd } =
    registry.select(blockEditorStore);
  const { replaceBlocks, selectionChange } = registry.dispatch(blockEditorStore);
  const { attributeKey, offset: start } = getSelectionStart();
  const { offset: end } = getSelectionEnd();
  const text = attributeKey && getBlockAttributes(clientId)?.[attributeKey];
  const written = text === undefined ? undefined : findText(made, attributeKey!, text);
  registry.batch(() => {
    replaceBlocks(clientId, made);
    if (written) selectionChange(written.clientId, attributeKey, start, end);
  });
}
