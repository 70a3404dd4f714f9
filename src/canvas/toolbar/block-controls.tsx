import { isValidElement, type ReactNode, useContext } from 'react';
import { hasBlockSupport } from '@/content';
import {
  createSlotFill,
  type SlotProps,
  ToolbarContext,
  type ToolbarControl,
  ToolbarGroup,
} from '@/controls';
import { blockEditorStore, useBlockControlsVisibility, useBlockEditContext } from '@/document';
import { useSelect } from '@/platform';
import { LayoutProvider, useLayout } from '../inner-blocks/layout';

/** The places in the selected block's toolbar. */
const groups = {
  default: createSlotFill('BlockControls'),
  block: createSlotFill('BlockControlsBlock'),
  inline: createSlotFill('BlockFormatControls'),
  other: createSlotFill('BlockControlsOther'),
  parent: createSlotFill('BlockControlsParent'),
};

type BlockControlsGroup = keyof typeof groups;

interface BlockControlsProps {
  readonly group?: BlockControlsGroup;
  /** Buttons for the default group. */
  readonly controls?: readonly ToolbarControl[];
  readonly children?: ReactNode;
  /** Also shown while a block directly inside this one is selected. */
  readonly __experimentalShareWithChildBlocks?: boolean;
}

/** Whether the controls go to the block inside this one that is selected. */
function useIsShared(isOffered: boolean): boolean {
  const { clientId, name } = useBlockEditContext();
  const isShared = isOffered && hasBlockSupport(name, '__experimentalExposeControlsToChildren');
  return useSelect(
    (select) => isShared && select(blockEditorStore).hasSelectedInnerBlock(clientId!),
    [clientId, isShared],
  );
}

/** Puts the controls of a block into the toolbar while the block is selected. */
function BlockControlsFill({
  group = 'default',
  controls = [],
  children,
  __experimentalShareWithChildBlocks: isOffered = false,
}: BlockControlsProps) {
  const isVisible = useBlockControlsVisibility();
  const isShared = useIsShared(isOffered && !isVisible);
  const place = isVisible ? groups[group] : isShared && groups.parent;
  // The toolbar is drawn outside the container, whose layout says which alignments there are.
  const layout = useLayout();
  if (!place) return null;
  return (
    <place.Fill>
      {(toolbar) => (
        <ToolbarContext
          // A single control with a key stays when the next selected block has it, too.
          key={(isValidElement(children) && children.key) || undefined}
          value={Object.keys(toolbar ?? {}).length ? toolbar : undefined}
        >
          <LayoutProvider value={layout}>
            {group === 'default' && <ToolbarGroup controls={controls} />}
            {children}
          </LayoutProvider>
        </ToolbarContext>
      )}
    </place.Fill>
  );
}

interface BlockControlsSlotProps extends Omit<SlotProps, 'name' | 'fillProps' | 'children'> {
  readonly group?: BlockControlsGroup;
}

function BlockControlsSlot({ group = 'default', ...slot }: BlockControlsSlotProps) {
  const toolbar = useContext(ToolbarContext);
  const place = groups[group];
  if (!place) {
    console.warn(`Unknown BlockControls group "${group}" provided.`);
    return null;
  }
  return (
    <place.Slot {...slot} fillProps={toolbar}>
      {group === 'default'
        ? undefined
        : (fills) => fills.length > 0 && <ToolbarGroup>{fills}</ToolbarGroup>}
    </place.Slot>
  );
}

export const BlockControls = Object.assign(BlockControlsFill, { Slot: BlockControlsSlot });

/** Puts buttons that format text into the toolbar of the selected block. */
export const BlockFormatControls = Object.assign(
  (props: BlockControlsProps) => <BlockControlsFill group="inline" {...props} />,
  { Slot: (props: BlockControlsSlotProps) => <BlockControlsSlot group="inline" {...props} /> },
);
