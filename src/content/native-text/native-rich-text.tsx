import type { ColorPreset } from '@/packages/block-editor/global-styles';
import { type BlockEditorSettings, store as blockEditorStore } from '@/packages/block-editor/state';
import { editorStore } from '@/packages/editor/state';
import { useDispatch, useSelect } from '@/platform';
import { usePreferredColorScheme } from '@/platform/device';
import { RichTextView, type RichTextViewProps } from './rich-text-view';
import { type FormatTypeOptions, useFormatTypes } from './use-format-types';

const palettes = new WeakMap<object, readonly ColorPreset[]>();

/** All colours in one list, the identical one for the same settings. */
function getColorPalette({ __experimentalFeatures, colors }: BlockEditorSettings) {
  const byOrigin = __experimentalFeatures?.color?.palette;
  if (!byOrigin) return colors;
  let palette = palettes.get(byOrigin);
  if (!palette) {
    palette = ['theme', 'custom', 'default'].flatMap((origin) => byOrigin[origin] ?? []);
    palettes.set(byOrigin, palette);
  }
  return palette;
}

export type NativeRichTextProps = RichTextViewProps & FormatTypeOptions;

/** A text field with what it needs of the stores. Block fields and the post's title are made of it. */
export function NativeRichText(props: NativeRichTextProps) {
  const { clientId } = props;
  // Runs after every change of the post, for every field on the screen.
  const data = useSelect(
    (select) => {
      const { getSettings, getBlockRootClientId, getBlockAttributes } = select(blockEditorStore);
      const settings = getSettings();
      const parent = clientId && getBlockRootClientId(clientId);
      return {
        parentBlockStyles: parent ? getBlockAttributes(parent)?.childrenStyles : undefined,
        baseGlobalStyles: settings.__experimentalGlobalStylesBaseStyles,
        colorPalette: getColorPalette(settings),
        areMentionsSupported: settings.capabilities?.mentions === true,
        areXPostsSupported: settings.capabilities?.xposts === true,
      };
    },
    [clientId],
  );
  const { formatTypes } = useFormatTypes(props);
  const { undo, redo } = useDispatch(editorStore);
  const colorScheme = usePreferredColorScheme();
  return <RichTextView {...props} {...data} {...{ formatTypes, undo, redo, colorScheme }} />;
}
