import type { ReactNode } from 'react';
import { SettledContext } from '@/controls';
import {
  BlockEditContextProvider,
  type BlockEditContextValue,
  blockEditorStore,
  useBlockEditContext,
} from '@/document';
import { type ResetAllFilter, ToolsPanel, useResetAllFilter } from '@/page/controls';
import { InspectorControls, type InspectorGroup } from '@/panels';
import { useDispatch, useRegistry, useSelect } from '@/platform';
import type { SupportAttributes } from '@/styles';

export interface BlockSettingsProps {
  readonly group?: InspectorGroup;
  /** Takes the group's values out of the block's attributes. */
  readonly resetAllFilter?: ResetAllFilter<SupportAttributes>;
  readonly children?: ReactNode;
}

/** Has each choice inside be a step of undo. */
function Choices({ children }: { readonly children: ReactNode }) {
  const { endStep } = useDispatch(blockEditorStore);
  return <SettledContext value={endStep}>{children}</SettledContext>;
}

/** Settings of the selected block, in a group beside the post. */
export function BlockSettings({ group, ...settings }: BlockSettingsProps) {
  const block = useBlockEditContext();
  return (
    <InspectorControls group={group}>
      <Settings {...settings} block={block} />
    </InspectorControls>
  );
}

interface SettingsProps extends Omit<BlockSettingsProps, 'group'> {
  readonly block: BlockEditContextValue;
}

/** Settings are drawn far from their block, and still ask for what holds there. */
function Settings({ block, resetAllFilter, children }: SettingsProps) {
  useResetAllFilter(resetAllFilter);
  return (
    <Choices>
      <BlockEditContextProvider value={block}>
        <div className="page-rows">{children}</div>
      </BlockEditContextProvider>
    </Choices>
  );
}

export interface BlockSettingsSlotProps {
  readonly group: InspectorGroup;
  readonly label: string;
}

/** The place of a group whose settings a person can bring, put away and reset. */
export function BlockSettingsSlot({ group, label }: BlockSettingsSlotProps) {
  const { select, dispatch } = useRegistry();
  const clientId = useSelect((select) => select(blockEditorStore).getSelectedBlockClientId(), []);
  function resetAll(filters: readonly ResetAllFilter[]) {
    const attributes = select(blockEditorStore).getBlockAttributes(clientId!);
    const reset = filters.reduce((left, filter) => filter(left), attributes!);
    dispatch(blockEditorStore).updateBlockAttributes(clientId!, reset);
  }
  if (!clientId) return null;
  return (
    <Choices>
      <ToolsPanel label={label} panelId={clientId} resetAll={resetAll}>
        <InspectorControls.Slot group={group} />
      </ToolsPanel>
    </Choices>
  );
}
