import { useRef } from 'react';
import { getConversion } from '@/canvas';
import { BottomSheet } from '@/controls';
import { blockEditorStore } from '@/document';
import { __, sprintf, useRegistry, useSelect } from '@/platform';
import { isAndroid } from '@/platform/device';
import { editorStore } from '@/post';
import { HelpAction, HelpText } from '../../edit/help';

interface ReusableBlockHelpProps {
  readonly clientId: string;
  readonly isVisible: boolean;
  readonly onClose: () => void;
}

/** Explains why a reusable block can't be edited, and offers its blocks for this post alone. */
export function ReusableBlockHelp({ clientId, isVisible, onClose }: ReusableBlockHelpProps) {
  const registry = useRegistry();
  const isAsked = useRef(false);
  const title = useTitle();
  return (
    <BottomSheet
      accessibilityLabel={title}
      hideHeader
      isVisible={isVisible}
      onClose={onClose}
      // The sheet belongs to the block, which goes. So the blocks are converted when the sheet has
      // closed.
      onDismiss={() => {
        if (isAsked.current) registry.batch(() => getConversion(registry, clientId)?.run());
        isAsked.current = false;
      }}
    >
      <Help
        clientId={clientId}
        onConvert={() => {
          isAsked.current = true;
          onClose();
        }}
        title={title}
      />
    </BottomSheet>
  );
}

function useTitle(): string {
  const app = useSelect((select) => select(editorStore).getEditorSettings().hostAppNamespace, []);
  if (!app)
    return isAndroid()
      ? __('Editing reusable blocks is not yet supported on Android')
      : __('Editing reusable blocks is not yet supported on iOS');
  const text = isAndroid()
    ? __('Editing reusable blocks is not yet supported on %s for Android')
    : __('Editing reusable blocks is not yet supported on %s for iOS');
  return sprintf(text, app);
}

interface HelpProps {
  readonly clientId: string;
  readonly title: string;
  readonly onConvert: () => void;
}

function Help({ clientId, title, onConvert }: HelpProps) {
  const isMany = useSelect(
    (select) => select(blockEditorStore).getBlockCount(clientId) > 1,
    [clientId],
  );
  const detail = isMany
    ? __(
        'Alternatively, you can detach and edit these blocks separately by tapping “Convert to regular blocks”.',
      )
    : __(
        'Alternatively, you can detach and edit this block separately by tapping “Convert to regular block”.',
      );
  return (
    <>
      <HelpText detail={detail} title={title} />
      <HelpAction
        label={isMany ? __('Convert to regular blocks') : __('Convert to regular block')}
        onPress={onConvert}
      />
    </>
  );
}
