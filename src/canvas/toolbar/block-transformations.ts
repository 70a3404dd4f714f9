import { type Block, getBlockType, richText, switchToBlockType } from '@/content';
import type { Action } from '@/controls';
import { blockEditorStore, type SelectionPoint } from '@/document';
import { noticesStore } from '@/notices';
import { __, type Registry, sprintf } from '@/platform';

/** By type of a block, the types into which it turns as several blocks, one for each text. */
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
          const text =
            id === '*'
              ? // translators: %s: what the block was, such as "Quote". What was inside now stands in its place.
                sprintf(__('%s unwrapped'), title)
              : // translators: %1$s: what the block was, %2$s: what it is now, such as "Heading".
                sprintf(__('%1$s transformed to %2$s'), title, label);
          registry.dispatch(noticesStore).createSuccessNotice(text);
        },
      };
    });
}

const toPlainText = (html: unknown): string =>
  typeof html === 'string' ? richText.create({ html }).text : '';

/**
 * The first text of the blocks that reads like this one. Those inside a block come first: its own may be
 * an empty citation or caption.
 */
function findText(blocks: readonly Block[], text: string): SelectionPoint | undefined {
  for (const { clientId, name, attributes, innerBlocks } of blocks) {
    const inside = findText(innerBlocks, text);
    if (inside) return inside;
    const definitions = Object.entries(getBlockType(name)?.attributes ?? {});
    const own = definitions.find(
      ([key, { source }]) => source === 'html' && toPlainText(attributes[key]) === text,
    );
    if (own) return { clientId, attributeKey: own[0] };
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
  const written = text === undefined ? undefined : findText(made, toPlainText(text));
  registry.batch(() => {
    replaceBlocks(clientId, made);
    if (written) selectionChange(written.clientId!, written.attributeKey, start, end);
  });
}
