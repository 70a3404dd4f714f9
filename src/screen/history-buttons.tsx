import { Button, type ButtonProps, displayShortcut, isAppleOS } from '@/controls';
import { glyphs } from '@/icons';
import { __, isRTL, useDispatch, useSelect } from '@/platform';
import { editorStore } from '@/post';

/** The arrows change places where one reads from the right. */
const steps = {
  undo: {
    icons: [glyphs.undo, glyphs.redo],
    getLabel: () => __('Undo'),
    getHint: () => __('Double tap to undo last change'),
    getShortcut: () => displayShortcut.primary('z'),
    isPossible: 'hasEditorUndo',
  },
  redo: {
    icons: [glyphs.redo, glyphs.undo],
    getLabel: () => __('Redo'),
    getHint: () => __('Double tap to redo last change'),
    getShortcut: () =>
      isAppleOS() ? displayShortcut.primaryShift('z') : displayShortcut.primary('y'),
    isPossible: 'hasEditorRedo',
  },
} as const;

interface HistoryButtonProps extends ButtonProps {
  readonly step: keyof typeof steps;
  readonly isMirrored: boolean;
}

/** Takes the post one step through its history. Renders again only when that becomes possible or not. */
export function HistoryButton({ step, isMirrored, ...button }: HistoryButtonProps) {
  const { icons, getLabel, getHint, getShortcut, isPossible: selector } = steps[step];
  const isPossible = useSelect((select) => select(editorStore)[selector](), [selector]);
  const editor = useDispatch(editorStore);
  return (
    <Button
      hint={getHint()}
      {...button}
      aria-disabled={!isPossible}
      className={`editor-history__${step}`}
      icon={icons[isMirrored ? 1 : 0]}
      label={getLabel()}
      onClick={isPossible ? () => editor[step]() : undefined}
      shortcut={getShortcut()}
    />
  );
}

/** For extensions, which may draw them anywhere. */
export const EditorHistoryUndo = (props: ButtonProps) => (
  <HistoryButton {...props} isMirrored={isRTL()} step="undo" />
);
export const EditorHistoryRedo = (props: ButtonProps) => (
  <HistoryButton {...props} isMirrored={isRTL()} step="redo" />
);
