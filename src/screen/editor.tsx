import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SlotFillProvider, Tooltip } from '@/controls';
import type { Capabilities, ThemeTexts } from '@/host-bridge';
import { dispatch, useRegistry } from '@/platform';
import { editPostPreferences, preferencesStore } from '@/post';
import { HostEditorProvider } from './host/host-editor-provider';
import { Layout } from './layout';
import { type PostRecord, startSession } from './open-post';
import { useTitleFocus } from './post-title';
import { useEditorSettings } from './settings';

/** Stands around all views: gestures, slots and tooltips need it. */
export const ScreenRoot = ({ children }: { readonly children: ReactNode }) => (
  <GestureHandlerRootView style={styles.root}>
    <SlotFillProvider>
      <Tooltip.Slot>{children}</Tooltip.Slot>
    </SlotFillProvider>
  </GestureHandlerRootView>
);

const styles = StyleSheet.create({ root: { flex: 1 } });

/** What the host starts the editor with; it changes nothing later. */
export interface BlockEditorProps extends ThemeTexts {
  readonly initialTitle: string | null;
  /** The post's stored text. */
  readonly initialHtml?: string;
  readonly initialHtmlModeEnabled?: boolean;
  readonly postType: string;
  readonly featuredImageId?: number;
  readonly capabilities: Capabilities;
  /** Galleries hold image blocks unless this is false. */
  readonly galleryWithImageBlocks?: boolean;
  readonly locale?: string;
  readonly hostAppNamespace?: string;
}

export interface EditorProps extends Partial<BlockEditorProps> {
  readonly postId: number;
}

const noCapabilities = {};

const toPostRecord = (props: EditorProps): PostRecord => ({
  id: props.postId,
  title: { raw: props.initialTitle || '' },
  featured_media: props.featuredImageId,
  content: { raw: props.initialHtml || '' },
  type: props.postType || 'post',
  status: 'draft',
  meta: [],
});

/** The screen on which one post is edited. */
export function Editor(props: EditorProps) {
  const registry = useRegistry();
  // Not in an effect: views below read the stores at once, and would still find the last post.
  const [post] = useState(() => {
    const record = toPostRecord(props);
    startSession(registry, record, {
      galleryWithImageBlocks: props.galleryWithImageBlocks,
      isHtmlMode: props.initialHtmlModeEnabled,
    });
    return record;
  });
  const settings = useEditorSettings();
  const setTitleRef = useTitleFocus();

  return (
    <ScreenRoot>
      <HostEditorProvider
        post={post}
        settings={settings}
        capabilities={props.capabilities ?? noCapabilities}
        locale={props.locale}
        hostAppNamespace={props.hostAppNamespace}
        rawStyles={props.rawStyles}
        rawFeatures={props.rawFeatures}
        useSubRegistry={false}
      >
        <Layout setTitleRef={setTitleRef} />
      </HostEditorProvider>
    </ScreenRoot>
  );
}

/** The editor screen as an element, to be drawn with what the host starts it with. */
export function initializeEditor(_id: string, postType: string, postId: number) {
  dispatch(preferencesStore).setDefaults('core/edit-post', editPostPreferences);
  return <Editor postType={postType} postId={postId} />;
}
