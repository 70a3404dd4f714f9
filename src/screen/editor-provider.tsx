import { type ComponentType, type ReactNode, useEffect, useLayoutEffect, useMemo } from 'react';
import { BlockEditorProvider, withRegistryProvider } from '@/canvas';
import { BlockContextProvider } from '@/document';
import { type Edits, EntityProvider, type RecordKey, useEntityBlockEditor } from '@/entities';
import { useRegistry, useSelect } from '@/platform';
import { type EditorSettings, editorStore } from '@/post';
import { openPost, type PostRecord } from './open-post';
import { usePhoneBlockEditorSettings } from './settings';

export interface EditorProviderProps {
  /** Opened once: another post needs another provider. */
  readonly post: PostRecord;
  readonly settings: EditorSettings;
  /** False uses the stores around; otherwise this editor gets stores of its own. */
  readonly useSubRegistry?: boolean;
  readonly children?: ReactNode;

  // For plug-ins alone.
  /** Changes to be made right after the post has been opened. */
  readonly initialEdits?: Edits;
  /** True leaves it to the caller to open the post. */
  readonly recovery?: boolean;
  /** A template whose blocks are edited instead of the post's. */
  readonly __unstableTemplate?: { readonly id: RecordKey; readonly type: string };
}

function Provider({
  post,
  settings,
  initialEdits,
  recovery = false,
  ...canvas
}: EditorProviderProps) {
  const registry = useRegistry();
  const isReady = useSelect((select) => select(editorStore).__unstableIsEditorReady(), []);

  useLayoutEffect(() => {
    registry.dispatch(editorStore).updateEditorSettings(settings);
  }, [registry, settings]);

  // In an effect: by then the root has mounted, and with it plug-ins have registered their blocks.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a post is opened once
  useEffect(() => {
    if (recovery) return;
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
          <PostBlocks post={post} {...canvas} />
        </BlockContextProvider>
      </EntityProvider>
    </EntityProvider>
  );
}

type PostBlocksProps = Pick<EditorProviderProps, 'post' | '__unstableTemplate' | 'children'>;

/** Draws again with every letter. Its children don't, as they are handed in. */
function PostBlocks({ post, __unstableTemplate: template, children }: PostBlocksProps) {
  const editorSettings = useSelect((select) => select(editorStore).getEditorSettings(), []);
  const selection = useSelect((select) => select(editorStore).getEditorSelection(), []);
  const settings = usePhoneBlockEditorSettings(editorSettings, Boolean(template));
  const { type, id } = template ?? post;
  const [blocks, onInput, onChange] = useEntityBlockEditor('postType', type, { id });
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

/** Opens the post, and draws what is below as soon as it is open. */
export const EditorProvider: ComponentType<EditorProviderProps> = withRegistryProvider([
  editorStore,
])(Provider);
