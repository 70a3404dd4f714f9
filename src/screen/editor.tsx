import { type ReactNode, useLayoutEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SlotFillProvider, Tooltip } from '@/controls';
import { store as coreStore } from '@/entities';
import { subscribeFeaturedImageIdNativeUpdated } from '@/host-bridge';
import { dispatch, useRegistry } from '@/platform';
import { type EditorSettings, editPostPreferences, preferencesStore } from '@/post';
import { HostEditorProvider, type HostEditorProviderProps } from './host/host-editor-provider';
import { Layout } from './layout';
import { type PostRecord, startSession } from './open-post';
import { useTitleFocus } from './post-title';
import { useEditorSettings } from './settings';

/** What views rely on around them: gestures, places that others fill, and tooltips above all. */
export const ScreenRoot = ({ children }: { readonly children: ReactNode }) => (
  <GestureHandlerRootView style={styles.root}>
    <SlotFillProvider>
      <Tooltip.Slot>{children}</Tooltip.Slot>
    </SlotFillProvider>
  </GestureHandlerRootView>
);

const styles = StyleSheet.create({ root: { flex: 1 } });

/** What the host starts the editor with; it changes nothing later. */
export interface EditorProps
  extends Pick<
    HostEditorProviderProps,
    'locale' | 'hostAppNamespace' | 'rawStyles' | 'rawFeatures' | 'initialEdits'
  > {
  readonly postId: number;
  readonly postType: string | null;
  readonly initialTitle?: string | null;
  /** The post's stored text. */
  readonly initialHtml?: string | null;
  readonly initialHtmlModeEnabled?: boolean;
  readonly featuredImageId?: number;
  readonly galleryWithImageBlocks?: boolean;
  readonly capabilities?: HostEditorProviderProps['capabilities'];
  readonly settings?: EditorSettings;
  /** Instead of the record that is made of the rest. */
  readonly post?: PostRecord;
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
  // Before anything below reads the stores: it would see the last post there.
  const [post] = useState(() => {
    const record = props.post ?? toPostRecord(props);
    startSession(registry, record, {
      galleryWithImageBlocks: props.galleryWithImageBlocks,
      isHtmlMode: props.initialHtmlModeEnabled,
    });
    return record;
  });
  const settings = useEditorSettings(props.settings);
  const setTitleRef = useTitleFocus();

  useLayoutEffect(() => {
    const subscription = subscribeFeaturedImageIdNativeUpdated((payload) => {
      if (payload?.featuredImageId === undefined) return;
      const edits = { featured_media: payload.featuredImageId };
      registry
        .dispatch(coreStore)
        .editEntityRecord('postType', post.type, post.id, edits, { undoIgnore: true });
    });
    return () => subscription.remove();
  }, [registry, post]);

  return (
    <ScreenRoot>
      <HostEditorProvider
        post={post}
        settings={settings}
        initialEdits={props.initialEdits}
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
