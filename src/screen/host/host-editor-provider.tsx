import { useEffect, useLayoutEffect, useState } from 'react';
import { NEW_BLOCK_TYPES } from '@/blocks';
import { followVideos } from '@/blocks/edit';
import { type Block, getUnregisteredTypeHandlerName } from '@/content';
import { blockEditorStore } from '@/document';
import {
  type Capabilities,
  editorDidMount,
  requestBlockTypeImpressions,
  setBlockTypeImpressions,
  type ThemeTexts,
} from '@/host-bridge';
import { followUploads } from '@/media';
import { type Registry, useRegistry } from '@/platform';
import { editorStore } from '@/post';
import { EditorProvider, type EditorProviderProps } from '../editor-provider';
import { HostedHelp } from '../help/editor-help-topics';
import { Parts } from '../parts';
import { answerHost, getThemeSettings } from './answer-host';
import { HostedPost } from './hosted-post';

interface HostEditorProviderProps extends EditorProviderProps, ThemeTexts {
  readonly capabilities: Capabilities;
  readonly locale?: string;
  readonly hostAppNamespace?: string;
}

/**
 * The editor knows which blocks are new, and the host how many more times the inserter is to mark
 * them as such.
 */
function followImpressions({ dispatch }: Registry): void {
  requestBlockTypeImpressions((known) => {
    const impressions = { ...NEW_BLOCK_TYPES, ...known };
    dispatch(blockEditorStore).updateSettings({ impressions });
    if (Object.keys(NEW_BLOCK_TYPES).some((name) => !(name in known)))
      setBlockTypeImpressions(impressions);
  });
}

/** Drawn last, so that its effect runs when everything else on the screen is there. */
function Shown({ onShown }: { readonly onShown: () => () => void }): null {
  // biome-ignore lint/correctness/useExhaustiveDependencies: it happens once
  useEffect(onShown, []);
  return null;
}

/** Opens the post, and connects it with the host as long as it is open. */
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

  // biome-ignore lint/correctness/useExhaustiveDependencies: the host sends later changes as events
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

  // Effects run from the inside out: the provider below has just opened the post.
  useEffect(() => post.opened(), [post]);

  function reportShown() {
    const isUnsupported = ({ name }: Block) => name === getUnregisteredTypeHandlerName();
    const unsupported = registry.select(editorStore).getEditorBlocks().filter(isUnsupported);
    editorDidMount(unsupported.map(({ attributes }) => attributes.originalName));
    post.shown();
    const stopUploads = followUploads(registry);
    const stopVideos = followVideos(registry);
    return () => {
      stopUploads();
      stopVideos();
    };
  }

  return (
    <EditorProvider {...editor}>
      <Parts>
        {children}
        <HostedHelp />
      </Parts>
      <Shown onShown={reportShown} />
    </EditorProvider>
  );
}
