/*
 * Draws a list in the native editor: its items as inner blocks and, while it is selected, a
 * toolbar and the settings for numbers. Both write through `setAttributes`, while moving a nested
 * list out goes through `outdentList`, since that changes the blocks around it. `oldItems`,
 * `innerBlocks` and `ListToolbar` also serve the list of a web page, so a change to them shows in
 * both.
 */
import { View } from 'react-native';
import { BlockControls, type EditProps, InnerBlocks } from '@/canvas';
import { ToolbarButton } from '@/controls';
import { blockEditorStore } from '@/document';
import { glyphs } from '@/icons';
import { __, isRTL, useRegistry, useSelect } from '@/platform';
import { getBoxStyle } from '../../edit/block-look';
import { useOldText } from '../../edit/old-text';
import { migrateToListV2 } from '../create-list';
import type { ListAttributes } from '../saved-form';
import { getHolder, outdentList } from './editing';
import { OutdentButton } from './indent-ui';
import { ListNumberingSettings } from './numbering-settings';

/** Lists from before items were blocks. */
export const oldItems = {
  attribute: 'values',
  feature: 'Value attribute on the list block',
  migrate: migrateToListV2,
};

/**
 * A new list starts with one item. Without a lock, items can then be added, moved and removed, but
 * nothing other than items can stand directly in a list.
 */
export const innerBlocks = {
  allowedBlocks: ['core/list-item'],
  template: ['core/list-item'],
  templateLock: false,
  templateInsertUpdatesSelection: true,
  marginVertical: 8,
  marginHorizontal: 8,
  renderAppender: false,
} as const;

export function ListBlockEdit({
  clientId,
  attributes,
  setAttributes,
  isSelected,
  style,
}: EditProps<ListAttributes>) {
  useOldText(oldItems, clientId, attributes);
  const { removeBlock } = useRegistry().dispatch(blockEditorStore);
  // Deleting the only item would leave an empty list, so the list goes with it. With two or more
  // items there is no handler here.
  const hasOneItem = useSelect(
    (select) => select(blockEditorStore).getBlockCount(clientId) === 1,
    [clientId],
  );
  // The settings for numbers need a list that is both selected and ordered, while the toolbar
  // needs only the selection.
  return (
    <>
      <View style={getBoxStyle(style)}>
        <InnerBlocks
          {...innerBlocks}
          onDeleteBlock={hasOneItem ? () => removeBlock(clientId) : undefined}
        />
      </View>
      {isSelected && attributes.ordered && (
        <ListNumberingSettings
          reversed={attributes.reversed}
          setAttributes={setAttributes}
          start={attributes.start}
        />
      )}
      {isSelected && <ListToolbar {...{ clientId, attributes, setAttributes }} />}
    </>
  );
}

/** In the toolbar: bullets or numbers, and the way out of the item around. */
export const ListToolbar = ({
  clientId,
  attributes,
  setAttributes,
}: Pick<EditProps<ListAttributes>, 'clientId' | 'attributes' | 'setAttributes'>) => (
  <BlockControls group="block">
    <ListKind
      isOrdered={Boolean(attributes.ordered)}
      onChange={(ordered) => setAttributes({ ordered })}
    />
    <NestedListOutdentButton clientId={clientId} />
  </BlockControls>
);

interface ListKindProps {
  readonly isOrdered: boolean;
  readonly onChange: (isOrdered: boolean) => void;
}

/**
 * One of the two buttons is active at any time. Each passes on a fixed kind and doesn't toggle, so
 * pressing the active one keeps the kind.
 */
const ListKind = ({ isOrdered, onChange }: ListKindProps) => (
  <>
    <ToolbarButton
      hint={__('Convert to unordered list')}
      icon={isRTL() ? glyphs.formatListBulletsRTL : glyphs.formatListBullets}
      isActive={!isOrdered}
      onClick={() => onChange(false)}
      title={__('Unordered')}
    />
    <ToolbarButton
      hint={__('Convert to ordered list')}
      icon={isRTL() ? glyphs.formatListNumberedRTL : glyphs.formatListNumbered}
      isActive={isOrdered}
      onClick={() => onChange(true)}
      title={__('Ordered')}
    />
  </>
);

/**
 * `clientId` is that of the list here, not of an item as in `IndentUI`. So `getHolder` takes it
 * directly, and all items move out together.
 */
function NestedListOutdentButton({ clientId }: Pick<EditProps, 'clientId'>) {
  const registry = useRegistry();
  const canOutdent = useSelect((select) => getHolder(select, clientId) !== undefined, [clientId]);
  return <OutdentButton disabled={!canOutdent} onClick={() => outdentList(registry, clientId)} />;
}
