/*
 * Lays out the bar with the editor's tools: a row that scrolls sideways, and beside it a button
 * that hides the keyboard. The block editor's store tells the reading direction and whether a
 * block is selected, which set the order of undo and redo, the end at which the row starts and the
 * height of the bar.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ToolbarButton, ToolbarGroup } from '@/controls';
import { glyphs } from '@/icons';
import { BlockToolbar } from '@/packages/block-editor';
import { store as blockEditorStore } from '@/packages/block-editor/state';
import { editorStore } from '@/packages/editor/state';
import { __, useRegistry, useSelect } from '@/platform';
import { isAndroid, usePhone, usePreferredColorSchemeStyle } from '@/platform/device';
import { HistoryButton } from './history-buttons';

/** While a block is selected. */
export const toolbarHeight = 44;

interface HeaderToolbarProps {
  /**
   * The button stands outside the scrolling row, so it stays in reach however far the tools are
   * scrolled.
   */
  readonly showKeyboardHideButton: boolean;
}

/** Undo, redo and the tools of the selected block. It is higher while no block has any. */
export function HeaderToolbar({ showKeyboardHideButton }: HeaderToolbarProps) {
  const { isRTL, isBlockSelected } = useSelect((select) => {
    const { getSettings, hasSelectedBlock } = select(blockEditorStore);
    return { isRTL: Boolean(getSettings().isRTL), isBlockSelected: hasSelectedBlock() };
  }, []);
  const phone = usePhone();
  const bar = usePreferredColorSchemeStyle(styles.bar, styles.barDark);
  const tools = useRef<ScrollView>(null);

  // Runs whenever the row's content changes its size, as it does when another block brings other
  // tools. Otherwise the row could stay scrolled to a place that made sense for the tools before.
  function showFirstTools() {
    // There the start of a row read from the right is the far end of what scrolls.
    if (isRTL && isAndroid()) tools.current?.scrollToEnd({ animated: false });
    else tools.current?.scrollTo({ x: 0, animated: false });
  }

  // Both buttons need a `key`, as they are drawn from an array whose order depends on the reading
  // direction.
  const undo = (
    <HistoryButton
      key="undo"
      customContainerStyles={touchTargets[phone]}
      hint={__('Double tap to undo last change')}
      isMirrored={isRTL}
      step="undo"
    />
  );
  const redo = (
    <HistoryButton
      key="redo"
      customContainerStyles={touchTargets[phone]}
      hint={__('Double tap to redo last change')}
      isMirrored={isRTL}
      step="redo"
    />
  );
  // The later style wins, so `expanded` replaces the height of 44 by 52 while no block is
  // selected. Taps in the row reach the tools without closing the keyboard first.
  return (
    <View
      accessibilityLabel={__('Document tools')}
      accessibilityRole="toolbar"
      style={[bar, !isBlockSelected && styles.expanded]}
      testID={__('Document tools')}
    >
      <ScrollView
        ref={tools}
        alwaysBounceHorizontal={false}
        contentContainerStyle={styles.tools}
        horizontal
        keyboardShouldPersistTaps="always"
        onContentSizeChange={showFirstTools}
        showsHorizontalScrollIndicator={false}
      >
        <ToolbarGroup passedStyle={styles.first}>
          {isRTL ? [redo, undo] : [undo, redo]}
        </ToolbarGroup>
        <BlockToolbar />
      </ScrollView>
      {showKeyboardHideButton && <HideKeyboardButton />}
    </View>
  );
}

function HideKeyboardButton() {
  const registry = useRegistry();
  const phone = usePhone();
  /** A text gives the keyboard up as soon as it isn't selected any more. */
  function hideKeyboard() {
    // The caret may be in a block or in the title, which is no block and has a selection of its
    // own. Both are cleared, since this button doesn't know which one holds the keyboard.
    registry.dispatch(blockEditorStore).clearSelectedBlock();
    registry.dispatch(editorStore).togglePostTitleSelection(false);
  }
  return (
    <ToolbarGroup passedStyle={styles.hideKeyboard}>
      <ToolbarButton
        customContainerStyles={touchTargets[phone]}
        extraProps={{ hint: __('Tap to hide the keyboard') }}
        icon={glyphs.keyboardClose}
        onClick={hideKeyboard}
        title={__('Hide keyboard')}
      />
    </ToolbarGroup>
  );
}

/**
 * The keys are the values of `usePhone`, so the styles can be looked up by it directly.
 */
const touchTargets = StyleSheet.create({ ios: { minWidth: 44 }, android: { minWidth: 48 } });

/**
 * `flexGrow` lets the tools fill the width of the bar even when they are too few to scroll.
 */
const styles = StyleSheet.create({
  bar: {
    height: toolbarHeight,
    flexDirection: 'row',
    backgroundColor: '#fff',
    borderTopWidth: 1,
    borderTopColor: '#e9eff3',
  },
  barDark: { backgroundColor: '#2e2e2e', borderTopColor: '#2e2e2e' },
  expanded: { height: 52 },
  tools: { flexGrow: 1 },
  first: { borderLeftWidth: 0 },
  hideKeyboard: { paddingLeft: 0, paddingRight: 0 },
});
