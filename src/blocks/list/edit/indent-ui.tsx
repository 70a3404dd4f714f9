/*
 * Draws the toolbar buttons that move a list item one level in or out. The store says which way is
 * open, and a click hands the item to `indentItem` or `outdentItem`. These check again whether the
 * blocks may move, and do nothing if not. `OutdentButton` knows no store, so a nested list can use
 * it for all of its items.
 */
import { memo } from 'react';
import { BlockControls } from '@/canvas';
import { ToolbarButton } from '@/controls';
import { blockEditorStore } from '@/document';
import { glyphs } from '@/icons';
import { __, isRTL, useRegistry, useSelect } from '@/platform';
import { getHolder, indentItem, outdentItem } from './editing';

interface OutdentButtonProps {
  readonly disabled: boolean;
  readonly onClick: () => void;
}

export const OutdentButton = (props: OutdentButtonProps) => (
  <ToolbarButton
    {...props}
    hint={__('Outdent list item')}
    icon={isRTL() ? glyphs.formatOutdentRTL : glyphs.formatOutdent}
    title={__('Outdent')}
  />
);

/** In the toolbar: moves an item in and out. A letter doesn't draw it again. */
export const IndentUI = memo(({ clientId }: { readonly clientId: string }) => {
  const registry = useRegistry();
  const { canIndent, canOutdent } = useSelect(
    (select) => {
      const { getBlockIndex, getBlockRootClientId } = select(blockEditorStore);
      // The first item has none before it to be nested in. An item at index 2 of a list inside
      // another item can go both ways.
      return {
        canIndent: getBlockIndex(clientId) > 0,
        canOutdent: getHolder(select, getBlockRootClientId(clientId)) !== undefined,
      };
    },
    [clientId],
  );
  return (
    <BlockControls group="block">
      <OutdentButton disabled={!canOutdent} onClick={() => outdentItem(registry, clientId)} />
      <ToolbarButton
        disabled={!canIndent}
        hint={__('Indent list item')}
        icon={isRTL() ? glyphs.formatIndentRTL : glyphs.formatIndent}
        onClick={() => indentItem(registry, clientId)}
        title={__('Indent')}
      />
    </BlockControls>
  );
});
