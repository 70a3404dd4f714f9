import { type ComponentType, type ReactNode, useEffect, useLayoutEffect, useMemo } from 'react';
import {
  BlockEditorProvider,
  type BlockEditorProviderProps,
  privateApis,
  withOwnStores,
} from '@/canvas';
import { BlockContextProvider } from '@/document';
import { type Edits, EntityProvider, type RecordKey, useEntityBlockEditor } from '@/entities';
import { useRegistry, useSelect } from '@/platform';
import { type EditorSettings, editorStore } from '@/post';
import { unlock } from './lock';
import { openPost, type PostRecord } from './open-post';
import { usePhoneBlockEditorSettings } from './settings';

export interface EditorProviderProps {
  /** The first one counts. */
  readonly post: PostRecord;
  readonly settings: EditorSettings;
  /** Made as soon as the post is open. */
  readonly initialEdits?: Edits;
  /** Doesn't open the post: whoever says so has to. */
  readonly recovery?: boolean;
  /** Its blocks are edited instead of the post's. */
  readonly __unstableTemplate?: { readonly id: RecordKey; readonly type: string };
  /** False: the post goes into the stores around; otherwise the editor has its own. */
  readonly useSubRegistry?: boolean;
  readonly children?: ReactNode;
}

interface ExperimentalEditorProviderProps extends EditorProviderProps {
  /** The editor's own when absent. */
  readonly BlockEditorProviderComponent?: ComponentType<BlockEditorProviderProps>;
}

function Provider({
  post,
  settings,
  initialEdits,
  recovery = false,
  ...canvas
}: ExperimentalEditorProviderProps) {
  const registry = useRegistry();
  const isReady = useSelect((select) => select(editorStore).__unstableIsEditorReady(), []);

  useLayoutEffect(() => {
    registry.dispatch(editorStore).updateEditorSettings(settings);
  }, [registry, settings]);

  // Such effects run when everything is mounted, the root too, where plug-ins register blocks.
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

type PostBlocksProps = Pick<
  ExperimentalEditorProviderProps,
  'post' | '__unstableTemplate' | 'BlockEditorProviderComponent' | 'children'
>;

/** Renders again with every letter; what is below is given, and stays. */
function PostBlocks({
  post,
  __unstableTemplate: template,
  BlockEditorProviderComponent: Canvas = unlock(privateApis).ExperimentalBlockEditorProvider,
  children,
}: PostBlocksProps) {
  const editorSettings = useSelect((select) => select(editorStore).getEditorSettings(), []);
  const selection = useSelect((select) => select(editorStore).getEditorSelection(), []);
  const settings = usePhoneBlockEditorSettings(editorSettings, Boolean(template));
  const { type, id } = template ?? post;
  const [blocks, onInput, onChange] = useEntityBlockEditor('postType', type, { id });
  return (
    <Canvas
      value={blocks}
      selection={selection}
      onInput={onInput}
      onChange={onChange}
      settings={settings}
      useSubRegistry={false}
    >
      {children}
    </Canvas>
  );
}

export const ExperimentalEditorProvider: ComponentType<ExperimentalEditorProviderProps> =
  withOwnStores([editorStore])(Provider);

/** Opens the post, and draws what is below as soon as it is open. */
export const EditorProvider = (props: EditorProviderProps) => (
  <ExperimentalEditorProvider {...props} BlockEditorProviderComponent={BlockEditorProvider} />
);
