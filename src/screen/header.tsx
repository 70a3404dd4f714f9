import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BlockToolbar, speakOfBlock } from '@/canvas';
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
import { __, isRTL, useRegistry, useSelect, useTimer } from '@/platform';
import { onKeyboard, onTouch, useColors } from '@/platform/device';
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
  /** Called before a step is undone or redone. */
  readonly onStep?: () => void;
}

/** Undoes or redoes one step. Draws again only when that becomes possible or impossible. */
export function HistoryButton({ step, onStep, ...button }: HistoryButtonProps) {
  const { icons, getLabel, getHint, getShortcut, isPossible: selector } = steps[step];
  const isPossible = useSelect((select) => select(editorStore)[selector](), [selector]);
  const registry = useRegistry();
  const timer = useTimer();
  function take() {
    onStep?.();
    registry.dispatch(editorStore)[step]();
    // By then the blocks are those of that step.
    timer.start(() =>
      speakOfBlock(registry, registry.select(blockEditorStore).getSelectedBlockClientId()),
    );
  }
  return (
    <Button
      hint={getHint()}
      {...button}
      aria-disabled={!isPossible}
      className={`editor-history__${step}`}
      icon={icons[isRTL() ? 1 : 0]}
      label={getLabel()}
      onClick={isPossible ? take : undefined}
      shortcut={getShortcut()}
    />
  );
}

/** The button that undoes, for plug-ins, which may draw it anywhere. */
export const EditorHistoryUndo = (props: ButtonProps) => <HistoryButton {...props} step="undo" />;
export const EditorHistoryRedo = (props: ButtonProps) => <HistoryButton {...props} step="redo" />;

/** The bar's height while a block is selected. */
export const toolbarHeight = 44;
/** The header's height while none is. */
export const expandedHeight = 52;

interface HeaderToolbarProps {
  readonly showKeyboardHideButton: boolean;
}

/** Undo, redo and the tools of the selected block. */
export function HeaderToolbar({ showKeyboardHideButton }: HeaderToolbarProps) {
  const isBlockSelected = useSelect((select) => select(blockEditorStore).hasSelectedBlock(), []);
  /** While the list of blocks is open, the bar stays as it was, whatever is selected meanwhile. */
  const [fixed, setFixed] = useState<boolean>();
  const { first, history, kept, keep } = useKeptPlace();
  const isExpanded = fixed ?? kept?.isExpanded ?? !isBlockSelected;
  const { surface, barLine } = useColors();
  const order = isRTL() ? (['redo', 'undo'] as const) : (['undo', 'redo'] as const);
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
      <Tools isKept={kept !== undefined}>
        <View
          ref={first}
          style={isExpanded && (kept ? { width: kept.width, flexShrink: 0 } : styles.wide)}
        >
          <AddBlocks isExpanded={isExpanded} setFixed={setFixed} />
        </View>
        <View ref={history} style={styles.history}>
          <ToolbarGroup passedStyle={styles.first}>
            {order.map((step) => (
              <HistoryButton key={step} onStep={() => keep(isExpanded)} step={step} />
            ))}
          </ToolbarGroup>
        </View>
        <BlockToolbar />
      </Tools>
      {showKeyboardHideButton && <HideKeyboardButton />}
    </View>
  );
}

interface ToolsProps {
  readonly isKept: boolean;
  readonly children: ReactNode;
}

/**
 * The row begins anew for another block, without drawing its tools again. Whoever undoes finds the
 * buttons where they were.
 */
function Tools({ isKept, children }: ToolsProps) {
  const selected = useSelect((select) => select(blockEditorStore).getSelectedBlockClientId(), []);
  const subject = useRef({ selected, count: 0 });
  if (selected !== subject.current.selected)
    subject.current = { selected, count: subject.current.count + (isKept ? 0 : 1) };
  return (
    <ScrollingRow
      contentContainerStyle={styles.tools}
      style={styles.overBorder}
      subject={subject.current.count}
    >
      {children}
    </ScrollingRow>
  );
}

/**
 * Whoever undoes goes on doing so in the same place: whatever a step selects, what stands before the
 * two buttons stays as wide as it is until the finger touches something else.
 */
function useKeptPlace() {
  const first = useRef<View>(null);
  const history = useRef<View>(null);
  const [kept, setKept] = useState<{ readonly isExpanded: boolean; readonly width: number }>();
  useEffect(() => {
    if (!kept) return;
    const subscription = onTouch(({ x, y }) => {
      const { left, right, top, bottom } = history.current!.getBoundingClientRect();
      if (x < left || x > right || y < top || y > bottom) setKept(undefined);
    });
    return () => subscription.remove();
  }, [kept]);
  const keep = (isExpanded: boolean) =>
    setKept({ isExpanded, width: first.current!.getBoundingClientRect().width });
  return { first, history, kept, keep };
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
    <Inserter
      disabled={!isPossible}
      onToggle={(isOpen) => setFixed(isOpen ? isExpanded : undefined)}
      useExpandedMode={isExpanded}
    />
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
  /** As high as the bar. */
  history: { flexDirection: 'row' },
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
