import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BlockToolbar } from '@/canvas';
import { keepFocus, ToolbarButton, ToolbarGroup } from '@/controls';
import { store as blockEditorStore } from '@/document';
import { glyphs } from '@/icons';
import { __, useRegistry, useSelect } from '@/platform';
import { isAndroid, usePreferredColorSchemeStyle } from '@/platform/device';
import { editorStore } from '@/post';
import { HistoryButton } from './history-buttons';

/** While a block is selected. */
export const toolbarHeight = 44;
export const expandedHeight = 52;

interface HeaderToolbarProps {
  readonly showKeyboardHideButton: boolean;
}

/** Undo, redo and the tools of the selected block. It is higher while no block has any. */
export function HeaderToolbar({ showKeyboardHideButton }: HeaderToolbarProps) {
  const { isRTL, isBlockSelected } = useSelect((select) => {
    const { getSettings, hasSelectedBlock } = select(blockEditorStore);
    return { isRTL: Boolean(getSettings().isRTL), isBlockSelected: hasSelectedBlock() };
  }, []);
  const bar = usePreferredColorSchemeStyle(styles.bar, styles.barDark);
  const tools = useRef<ScrollView>(null);

  function showFirstTools() {
    // There the start of a row read from the right is the far end of what scrolls.
    if (isRTL && isAndroid()) tools.current?.scrollToEnd({ animated: false });
    else tools.current?.scrollTo({ x: 0, animated: false });
  }

  const steps = isRTL ? (['redo', 'undo'] as const) : (['undo', 'redo'] as const);
  return (
    <View
      {...keepFocus}
      accessibilityLabel={__('Document tools')}
      accessibilityRole="toolbar"
      style={[bar, { height: isBlockSelected ? toolbarHeight : expandedHeight }]}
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
        style={styles.overBorder}
      >
        <ToolbarGroup passedStyle={styles.first}>
          {steps.map((step) => (
            <HistoryButton key={step} isMirrored={isRTL} step={step} />
          ))}
        </ToolbarGroup>
        <BlockToolbar />
      </ScrollView>
      {showKeyboardHideButton && <HideKeyboardButton />}
    </View>
  );
}

function HideKeyboardButton() {
  const registry = useRegistry();
  /** A text gives the keyboard up as soon as it isn't selected any more. */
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
  bar: {
    flexDirection: 'row',
    backgroundColor: '#fff',
    borderTopWidth: 1,
    borderTopColor: '#e9eff3',
  },
  barDark: { backgroundColor: '#2e2e2e', borderTopColor: '#2e2e2e' },
  /** Buttons can be touched there, too. */
  overBorder: { marginTop: -1 },
  tools: { flexGrow: 1 },
  first: { borderStartWidth: 0 },
  hideKeyboard: { paddingHorizontal: 0 },
});
