import { useEffect, useLayoutEffect, useState } from 'react';
import { NEW_BLOCK_TYPES } from '@/blocks';
import { type Block, getUnregisteredTypeHandlerName } from '@/content';
import { store as blockEditorStore } from '@/document';
import {
  type Capabilities,
  HostBridge,
  requestBlockTypeImpressions,
  setBlockTypeImpressions,
  type ThemeTexts,
} from '@/host-bridge';
import { followUploads } from '@/media';
import { type Registry, useRegistry } from '@/platform';
import { editorStore } from '@/post';
import { EditorProvider, type EditorProviderProps } from '../editor-provider';
import { answerHost, getThemeSettings } from './answer-host';
import { HostedPost } from './hosted-post';

interface HostEditorProviderProps extends EditorProviderProps, ThemeTexts {
  readonly capabilities: Capabilities;
  readonly locale?: string;
  readonly hostAppNamespace?: string;
}

/** The host knows how often the inserter has shown a block as new, but not which are. */
function followImpressions({ dispatch }: Registry): void {
  requestBlockTypeImpressions((known) => {
    const impressions = { ...NEW_BLOCK_TYPES, ...known };
    dispatch(blockEditorStore).updateSettings({ impressions });
    if (Object.keys(NEW_BLOCK_TYPES).some((name) => !(name in known)))
      setBlockTypeImpressions(impressions);
  });
}

/** Stands last among what is drawn: when it is there, so is the rest, and hears of every change. */
function Shown({ onShown }: { readonly onShown: () => () => void }): null {
  // biome-ignore lint/correctness/useExhaustiveDependencies: it happens once
  useEffect(onShown, []);
  return null;
}

/** Opens the post, and is the way between it and the host for as long as it is open. */
export function HostEditorProvider({
  capabilities,
  locale,
  hostAppNamespace,
  rawStyles,
  rawFeatures,
  children,
  ...editor
}: HostEditorProviderProps) {
  const registry = useRegistry();
  const [post] = useState(() => new HostedPost(registry, editor.post));

  // biome-ignore lint/correctness/useExhaustiveDependencies: later the host tells by events
  useLayoutEffect(() => {
    registry.dispatch(editorStore).updateEditorSettings({
      capabilities,
      ...getThemeSettings(registry, { rawStyles, rawFeatures }),
      locale,
      hostAppNamespace,
    });
    followImpressions(registry);
    return answerHost(registry, post);
  }, []);

  // The provider below has opened the post just now, and nothing has been drawn since.
  useEffect(() => post.opened(), [post]);

  function reportShown() {
    const isUnsupported = ({ name }: Block) => name === getUnregisteredTypeHandlerName();
    const unsupported = registry.select(editorStore).getEditorBlocks().filter(isUnsupported);
    HostBridge.editorDidMount(unsupported.map(({ attributes }) => attributes.originalName));
    post.shown();
    return followUploads(registry);
  }

  return (
    <EditorProvider {...editor}>
      {children}
      <Shown onShown={reportShown} />
    </EditorProvider>
  );
}
