import { type Block, serialize } from '@/content';
import type { Action } from '@/controls';
import { blockEditorStore } from '@/document';
import {
  actionButtons,
  requestUnsupportedBlockFallback,
  sendActionButtonPressedAction,
} from '@/host-bridge';
import { __, applyFilters, sprintf, useRegistry, useSelect, useTimer } from '@/platform';
import { HelpSheet } from '../../edit/help-sheet';

declare module '@/platform/hooks' {
  interface HookTypes {
    /** Change what the help says below its title, and what its button offers. */
    'native.missing_block_detail': (detail: string | null, blockName: string) => string | null;
    'native.missing_block_action_button': (label: string) => string;
  }
}

/**
 * Whether the web editor could edit such a block. The content of a reusable one isn't part of the
 * post, so nobody can edit it there.
 */
const isEditableElsewhere = (name: string) => name !== 'core/block';

/**
 * Whether the host's web editor can edit the block: "ready", or "off" when the person has to switch
 * it on first.
 */
function useWebEditor(name: string): 'ready' | 'off' | undefined {
  const capabilities = useSelect(
    (select) => select(blockEditorStore).getSettings().capabilities,
    [],
  );
  if (!isEditableElsewhere(name)) return undefined;
  if (capabilities?.unsupportedBlockEditor === true) return 'ready';
  return capabilities?.canEnableUnsupportedBlockEditor === true ? 'off' : undefined;
}

/**
 * The text of a block for the web editor. HTML from before there were blocks is handed over without
 * a block around it.
 */
const getStoredText = (block: Block): string =>
  block.name === 'core/freeform' ? block.attributes.content : serialize([block]);

/** Milliseconds that the help has to be gone before the host opens a screen of its own. */
const pause = 100;

interface MissingBlockHelpProps {
  readonly clientId: string;
  /** The type that the block was stored as. */
  readonly name: string;
  readonly title: string;
  readonly isVisible: boolean;
  readonly onClose: () => void;
}

/** Explains why a block can't be edited, and offers the host's web editor. */
export function MissingBlockHelp({ clientId, name, title, ...sheet }: MissingBlockHelpProps) {
  const webEditor = useWebEditor(name);
  const registry = useRegistry();
  const timer = useTimer();

  function openWebEditor() {
    const block = registry.select(blockEditorStore).getBlock(clientId);
    if (!block) return;
    if (webEditor === 'off')
      sendActionButtonPressedAction(actionButtons.missingBlockAlertActionButton);
    else requestUnsupportedBlockFallback(getStoredText(block), clientId, name, title);
  }

  const actions: readonly Action[] = [
    {
      label: applyFilters('native.missing_block_action_button', __('Edit using web editor')),
      onPress: () => timer.start(openWebEditor, pause),
    },
    { label: __('Dismiss'), onPress() {} },
  ];
  return (
    <HelpSheet
      {...sheet}
      actions={webEditor && actions}
      detail={
        isEditableElsewhere(name) &&
        applyFilters(
          'native.missing_block_detail',
          __('We are working hard to add more blocks with each release.'),
          name,
        )
      }
      title={sprintf(__("'%s' is not fully-supported"), title)}
    />
  );
}
