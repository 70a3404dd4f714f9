import { useRef } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardAvoidingView, NoticeList } from '@/controls';
import { store as blockEditorStore } from '@/document';
import { sendNativeEditorDidLayout } from '@/host-bridge';
import { BottomSheetSettings } from '@/panels';
import { useSelect } from '@/platform';
import { usePreferredColorSchemeStyle } from '@/platform/device';
import { editorStore, editPostStore } from '@/post';
import { AutosaveMonitor } from './autosave-monitor';
import { Header } from './header';
import { HTMLTextInput } from './html-mode/html-text-input';
import type { TitleField } from './post-title';
import { VisualEditor } from './visual-editor';

interface LayoutProps {
  /** Gets the title field whenever one has appeared. */
  readonly setTitleRef?: (title: TitleField) => void;
}

/** Tells the host when the editor gets another height. */
function useHeightReport() {
  const height = useRef(0);
  return ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.height === height.current) return;
    height.current = layout.height;
    sendNativeEditorDidLayout();
  };
}

/** Everything on the editor's screen. */
export function Layout({ setTitleRef }: LayoutProps) {
  const { isReady, isVisual, themeColors } = useSelect((select) => {
    const themeColors =
      select(blockEditorStore).getSettings().__experimentalGlobalStylesBaseStyles?.color;
    return {
      isReady: select(editorStore).__unstableIsEditorReady(),
      isVisual: select(editPostStore).getEditorMode() !== 'text',
      themeColors,
    };
  }, []);
  const { top, right, bottom, left } = useSafeAreaInsets();
  const reportHeight = useHeightReport();
  const root = usePreferredColorSchemeStyle(styles.root, styles.rootDark);
  const content = usePreferredColorSchemeStyle(styles.content, styles.contentDark);
  return (
    <View
      onLayout={reportHeight}
      style={[
        root,
        { paddingTop: top, paddingRight: right, paddingBottom: bottom, paddingLeft: left },
      ]}
    >
      <AutosaveMonitor disableIntervalChecks />
      <View
        style={[content, themeColors?.background && { backgroundColor: themeColors.background }]}
      >
        {isVisual ? (
          isReady && <VisualEditor setTitleRef={setTitleRef} />
        ) : (
          <HTMLTextInput style={themeColors} />
        )}
        <NoticeList />
      </View>
      {isVisual && (
        <KeyboardAvoidingView style={[styles.toolbar, { right, bottom, left }]}>
          <Header />
        </KeyboardAvoidingView>
      )}
      {isVisual && <BottomSheetSettings />}
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: '#fff' },
  rootDark: { backgroundColor: '#2e2e2e' },
  content: { flex: 1, backgroundColor: '#fff' },
  contentDark: { backgroundColor: '#000' },
  toolbar: { position: 'absolute' },
});
