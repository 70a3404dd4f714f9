import { store as blockEditorStore } from '@/document';
import { useRegistry, useSelect } from '@/platform';
import { usePreferredColorScheme } from '@/platform/device';
import { editorStore } from '@/post';
import { RichTextView, type RichTextViewProps } from './rich-text-view';
import { useTextSettings } from './text-settings';
import { type FormatTypeOptions, useFormatTypes } from './use-format-types';

export type NativeRichTextProps = RichTextViewProps & FormatTypeOptions;

/** What a container wants its texts to look like. */
function useParentBlockStyles(clientId: string | undefined) {
  const { select } = useRegistry();
  const parent = clientId && select(blockEditorStore).getBlockRootClientId(clientId);
  // Most texts have no container, and then listen to nothing.
  return useSelect(
    (select) =>
      parent ? select(blockEditorStore).getBlockAttributes(parent)?.childrenStyles : undefined,
    [parent],
  );
}

/** A text field with what it needs of the stores. Block fields and the post's title are made of it. */
export function NativeRichText(props: NativeRichTextProps) {
  const { undo, redo } = useRegistry().dispatch(editorStore);
  return (
    <RichTextView
      {...props}
      {...useTextSettings()}
      parentBlockStyles={useParentBlockStyles(props.clientId)}
      formatTypes={useFormatTypes(props).formatTypes}
      colorScheme={usePreferredColorScheme()}
      undo={undo}
      redo={redo}
    />
  );
}
