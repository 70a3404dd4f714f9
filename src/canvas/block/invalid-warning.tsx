import { getBlockType, recoverBlock } from '@/content';
import { blockEditorStore } from '@/document';
import { __, sprintf, useRegistry, useSelect } from '@/platform';
import { Touchable } from '@/platform/device';
import { Warning } from './warning';

/** Stands in for a block whose content can't be read. Pressing it makes a block that can be moved. */
export function BlockInvalidWarning({ clientId }: { readonly clientId: string }) {
  const registry = useRegistry();
  const name = useSelect((select) => select(blockEditorStore).getBlockName(clientId), [clientId]);
  const type = getBlockType(name ?? '') ?? getBlockType('core/missing');
  const title = type?.title ?? '';

  function recover() {
    const block = registry.select(blockEditorStore).getBlock(clientId);
    if (block) registry.dispatch(blockEditorStore).replaceBlock(clientId, recoverBlock(block));
  }
  return (
    <Touchable
      accessibilityLabel={sprintf(__('%s block. This block has invalid content'), title)}
      accessibilityRole="button"
      onPress={recover}
    >
      <Warning
        icon={type?.icon}
        message={__('Problem displaying block. \nTap to attempt block recovery.')}
        title={title}
      />
    </Touchable>
  );
}
