import { useRef } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { settingsScreens } from '@/blocks/edit';
import {
  BlockList,
  FloatingToolbar,
  useEditorWrapperStyles,
  useFloatingToolbarRoom,
} from '@/canvas';
import { KeyboardAvoidingView, NoticeList } from '@/controls';
import { blockEditorStore } from '@/document';
import { sendNativeEditorDidLayout } from '@/host-bridge';
import { BottomSheetSettings } from '@/panels';
import { __, useSelect } from '@/platform';
import { createStyles, isAndroid, isIOS, useColors } from '@/platform/device';
import { editorStore, editPostStore } from '@/post';
import { CompletionSlot } from '@/text';
import { AutosaveMonitor } from './autosave-monitor';
import { expandedHeight, Header, toolbarHeight } from './header';
import { HTMLTextInput } from './html-mode/html-text-input';
import { Parts } from './parts';
import { PostTitle, type TitleField } from './post-title';

interface VisualEditorProps {
  /** Gets the title field when it has appeared. */
  readonly setTitleRef?: (title: TitleField) => void;
}

const border = {
  borderWidth: 1,
  borderStyle: 'solid',
  borderRadius: 4,
  marginHorizontal: 4,
} as const;

/** The title, as wide as the text of the post. */
function VisualEditorTitle({ setTitleRef }: VisualEditorProps) {
  const [wrapperStyles] = useEditorWrapperStyles();
  return (
    <View style={wrapperStyles}>
      <PostTitle
        borderStyle={border}
        focusedBorderColor={useColors().accent}
        innerRef={setTitleRef}
        placeholder={__('Add title')}
      />
    </View>
  );
}

/** The post as it will look; its title scrolls with the blocks. */
export function VisualEditor({ setTitleRef }: VisualEditorProps) {
  const floating = useFloatingToolbarRoom();
  // While no block is selected, the toolbar at the foot reaches up a little further.
  const bottomInset = expandedHeight - toolbarHeight;
  return (
    <BlockList
      bottomInset={isIOS() ? Math.max(floating, bottomInset) : bottomInset}
      header={<VisualEditorTitle setTitleRef={setTitleRef} />}
      style={{ marginBottom: toolbarHeight }}
      topInset={isAndroid() ? floating : 0}
    />
  );
}

/** The bar at the top of the post stays in reach above them. */
function Notices() {
  const room = useFloatingToolbarRoom();
  return <NoticeList top={isAndroid() ? room : 0} />;
}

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
  const styles = useStyles();
  return (
    <View
      onLayout={reportHeight}
      style={[
        styles.root,
        { paddingTop: top, paddingRight: right, paddingBottom: bottom, paddingLeft: left },
      ]}
    >
      <Parts>
        <AutosaveMonitor disableIntervalChecks />
        <View
          style={[
            styles.content,
            themeColors?.background && { backgroundColor: themeColors.background },
          ]}
        >
          <Parts>
            {isVisual && isReady && <VisualEditor setTitleRef={setTitleRef} />}
            {!isVisual && <HTMLTextInput style={themeColors} />}
            {isVisual && isAndroid() && <FloatingToolbar />}
            <Notices />
          </Parts>
        </View>
        {isVisual && (
          <KeyboardAvoidingView style={[styles.toolbar, { right, bottom, left }]}>
            <Parts>
              <CompletionSlot />
              {isIOS() && <FloatingToolbar />}
              <Header />
            </Parts>
          </KeyboardAvoidingView>
        )}
        {isVisual && <BottomSheetSettings screens={settingsScreens} />}
      </Parts>
    </View>
  );
}

const useStyles = createStyles((colors) => ({
  root: { flex: 1, backgroundColor: colors.surface },
  content: { flex: 1, backgroundColor: colors.ground },
  /** Also covers what would show between it and the keyboard while they move. */
  toolbar: { position: 'absolute', backgroundColor: colors.surface },
}));
