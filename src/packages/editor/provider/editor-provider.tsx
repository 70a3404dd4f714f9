import { type ReactNode, useEffect, useLayoutEffect, useMemo } from 'react';
import { type Edits, EntityProvider, useEntityBlockEditor } from '@/entities';
import { BlockEditorProvider } from '@/packages/block-editor';
import { BlockContextProvider } from '@/packages/block-editor/state';
import { type EditorSettings, editorStore } from '@/packages/editor/state';
import { useRegistry, useSelect } from '@/platform';
import type { PostRecord } from '../post-record';
import { usePhoneBlockEditorSettings } from '../settings/use-block-editor-settings';
import { openPost } from './open-post';

export interface EditorProviderProps {
  /** The first one counts. */
  readonly post: PostRecord;
  readonly settings: EditorSettings;
  /** Made as soon as the post is open. */
  readonly initialEdits?: Edits;
  readonly children?: ReactNode;
}

/** Opens the post, and draws what is below as soon as it is open. */
export function EditorProvider({ post, settings, initialEdits, children }: EditorProviderProps) {
  const registry = useRegistry();
  const isReady = useSelect((select) => select(editorStore).__unstableIsEditorReady(), []);

  useLayoutEffect(() => {
    registry.dispatch(editorStore).updateEditorSettings(settings);
  }, [registry, settings]);

  // Such effects run when everything is mounted, the root too, where plug-ins register blocks.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a post is opened once
  useEffect(() => {
    openPost(registry, post, settings, initialEdits);
    return () => void registry.dispatch(editorStore).__experimentalTearDownEditor();
  }, []);

  const { id, type } = post;
  const context = useMemo(
    () => (type === 'qz_template' ? {} : { postId: id, postType: type }),
    [id, type],
  );
  if (!isReady) return null;
  return (
    <EntityProvider kind="root" type="site" id={undefined}>
      <EntityProvider kind="postType" type={type} id={id}>
        <BlockContextProvider value={context}>
          <PostBlocks post={post}>{children}</PostBlocks>
        </BlockContextProvider>
      </EntityProvider>
    </EntityProvider>
  );
}

/** Renders again with every letter; what is below is given, and stays. */
function PostBlocks({ post, children }: Pick<EditorProviderProps, 'post' | 'children'>) {
  const editorSettings = useSelect((select) => select(editorStore).getEditorSettings(), []);
  const selection = useSelect((select) => select(editorStore).getEditorSelection(), []);
  const settings = usePhoneBlockEditorSettings(editorSettings, false);
  const [blocks, onInput, onChange] = useEntityBlockEditor('postType', post.type, { id: post.id });
  return (
    <BlockEditorProvider
      value={blocks}
      selection={selection}
      onInput={onInput}
      onChange={onChange}
      settings={settings}
      useSubRegistry={false}
    >
      {children}
    </BlockEditorProvider>
  );
}
