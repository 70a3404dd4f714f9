import { getConversion } from '@/canvas';
import { blockEditorStore } from '@/document';
import { __, sprintf, useRegistry, useSelect } from '@/platform';
import { isAndroid } from '@/platform/device';
import { editorStore } from '@/post';
import { HelpSheet } from '../../edit/help-sheet';

interface ReusableBlockHelpProps {
  readonly clientId: string;
  readonly isVisible: boolean;
  readonly onClose: () => void;
}

/** Explains why a reusable block can't be edited, and offers its blocks for this post alone. */
export function ReusableBlockHelp({ clientId, ...sheet }: ReusableBlockHelpProps) {
  const registry = useRegistry();
  const isMany = useSelect(
    (select) => select(blockEditorStore).getBlockCount(clientId) > 1,
    [clientId],
  );
  return (
    <HelpSheet
      {...sheet}
      actions={[
        {
          label: isMany ? __('Convert to regular blocks') : __('Convert to regular block'),
          onPress: () => registry.batch(() => getConversion(registry, clientId)?.onPress()),
        },
      ]}
      detail={
        isMany
          ? __(
              'Alternatively, you can detach and edit these blocks separately by tapping “Convert to regular blocks”.',
            )
          : __(
              'Alternatively, you can detach and edit this block separately by tapping “Convert to regular block”.',
            )
      }
      title={useTitle()}
    />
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
