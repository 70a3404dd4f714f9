import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BlockToolbar } from '@/canvas';
import {
  Button,
  type ButtonProps,
  displayShortcut,
  isAppleOS,
  keepFocus,
  ScrollingRow,
  ToolbarButton,
  ToolbarGroup,
} from '@/controls';
import { blockEditorStore } from '@/document';
import { glyphs } from '@/icons';
import { Inserter } from '@/inserter';
import { __, isRTL, useDispatch, useRegistry, useSelect } from '@/platform';
import { onKeyboard, useColors } from '@/platform/device';
import { editorStore } from '@/post';

/** In languages written from right to left, the two arrows are swapped. */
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

/** Undoes or redoes one step. Draws again only when that becomes possible or impossible. */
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

/** The same buttons for plug-ins, which may draw them anywhere. */
export const EditorHistoryUndo = (props: ButtonProps) => (
  <HistoryButton {...props} isMirrored={isRTL()} step="undo" />
);
export const EditorHistoryRedo = (props: ButtonProps) => (
  <HistoryButton {...props} isMirrored={isRTL()} step="redo" />
);

/** The bar's height while a block is selected. */
export const toolbarHeight = 44;
/** Its height while none is. */
export const expandedHeight = 52;

interface HeaderToolbarProps {
  readonly showKeyboardHideButton: boolean;
}

/** Undo, redo and the tools of the selected block. */
export function HeaderToolbar({ showKeyboardHideButton }: HeaderToolbarProps) {
  const { isRTL, isBlockSelected } = useSelect((select) => {
    const { getSettings, hasSelectedBlock } = select(blockEditorStore);
    return { isRTL: Boolean(getSettings().isRTL), isBlockSelected: hasSelectedBlock() };
  }, []);
  /** While the list of blocks is open, the bar stays as it was, whatever is selected meanwhile. */
  const [fixed, setFixed] = useState<boolean>();
  const isExpanded = fixed ?? !isBlockSelected;
  const { surface, barLine } = useColors();
  const steps = isRTL ? (['redo', 'undo'] as const) : (['undo', 'redo'] as const);
  return (
    <View
      {...keepFocus}
      accessibilityLabel={__('Document tools')}
      accessibilityRole="toolbar"
      style={[
        styles.bar,
        { backgroundColor: surface, borderTopColor: barLine },
        { height: isExpanded ? expandedHeight : toolbarHeight },
      ]}
      testID={__('Document tools')}
    >
      <ScrollingRow contentContainerStyle={styles.tools} style={styles.overBorder}>
        <AddBlocks isExpanded={isExpanded} setFixed={setFixed} />
        <ToolbarGroup passedStyle={styles.first}>
          {steps.map((step) => (
            <HistoryButton key={step} isMirrored={isRTL} step={step} />
          ))}
        </ToolbarGroup>
        <BlockToolbar />
      </ScrollingRow>
      {showKeyboardHideButton && <HideKeyboardButton />}
    </View>
  );
}

interface AddBlocksProps {
  readonly isExpanded: boolean;
  readonly setFixed: (isExpanded: boolean | undefined) => void;
}

/** Opens the list of blocks: a wide button as long as nothing is selected. */
function AddBlocks({ isExpanded, setFixed }: AddBlocksProps) {
  const isPossible = useSelect((select) => {
    const { hasInserterItems, getBlockRootClientId, getBlockSelectionEnd } =
      select(blockEditorStore);
    const { richEditingEnabled } = select(editorStore).getEditorSettings();
    return richEditingEnabled && hasInserterItems(getBlockRootClientId(getBlockSelectionEnd()));
  }, []);
  return (
    <View style={isExpanded && styles.wide}>
      <Inserter
        disabled={!isPossible}
        onToggle={(isOpen) => setFixed(isOpen ? isExpanded : undefined)}
        useExpandedMode={isExpanded}
      />
    </View>
  );
}

function HideKeyboardButton() {
  const registry = useRegistry();
  /** The keyboard closes when no text is selected. */
  function hideKeyboard() {
    registry.dispatch(blockEditorStore).clearSelectedBlock();
    registry.dispatch(editorStore).togglePostTitleSelection(false);
  }
  return (
    <ToolbarGroup passedStyle={[styles.overBorder, styles.hideKeyboard]}>
      <ToolbarButton
        extraProps={{ hint: __('Tap to hide the keyboard') }}
        icon={glyphs.keyboardClose}
        onClick={hideKeyboard}
        title={__('Hide keyboard')}
      />
    </ToolbarGroup>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', borderTopWidth: 1 },
  /** Lies over the bar's border, so that touches there reach the buttons. */
  overBorder: { marginTop: -1 },
  tools: { flexGrow: 1 },
  wide: { flexGrow: 1 },
  first: { borderStartWidth: 0 },
  hideKeyboard: { paddingHorizontal: 0 },
});

/** The bar at the foot of the screen; it knows whether the keyboard is up. */
export function Header() {
  const [isKeyboardVisible, setKeyboardVisible] = useState(false);
  useEffect(() => {
    const subscriptions = [
      onKeyboard('keyboardDidShow', () => setKeyboardVisible(true)),
      onKeyboard('keyboardDidHide', () => setKeyboardVisible(false)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return <HeaderToolbar showKeyboardHideButton={isKeyboardVisible} />;
}
