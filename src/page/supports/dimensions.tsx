import { useEffect, useState } from 'react';
import { getBlockSupport } from '@/content';
import { blockEditorStore, unlock } from '@/document';
import { useDispatch } from '@/platform';
import { cleanEmptyObject, type SupportAttributes, useBlockSettings } from '@/styles';
import { BlockSettings } from '../block-settings';
import type { SupportedBlockProps } from '../page-block';
import { DimensionsPanel } from '../panels/dimensions/dimensions-panel';
import { useHasDimensionsPanel } from '../panels/dimensions/offered-dimensions';
import type { StyleItemsProps } from '../panels/style-panel';
import { MarginVisualizer, PaddingVisualizer } from './spacing-visualizer';

/** The place of a block's sizes and spaces among its settings. */
const DimensionsInspectorFill = ({ resetAllFilter, children }: StyleItemsProps) => (
  <BlockSettings
    group="dimensions"
    resetAllFilter={(attributes: SupportAttributes) => ({
      ...attributes,
      style: cleanEmptyObject(resetAllFilter(attributes.style ?? {})),
    })}
  >
    {children}
  </BlockSettings>
);

/** The space that somebody is about to change. Meanwhile nothing else lies over the block. */
function useSpacingVisualizer() {
  const [space, setSpace] = useState<'padding' | 'margin' | false>(false);
  const { hideBlockInterface, showBlockInterface } = unlock(useDispatch(blockEditorStore));
  useEffect(() => {
    if (!space) return;
    hideBlockInterface();
    return () => void showBlockInterface();
  }, [space, hideBlockInterface, showBlockInterface]);
  return [space, setSpace] as const;
}

/** How large a block is, and the space in it and around it, where its type lets them be chosen. */
export function DimensionsEdit(block: SupportedBlockProps) {
  const { name, clientId, attributes, setAttributes, __unstableParentLayout } = block;
  const settings = useBlockSettings(name, __unstableParentLayout);
  const [space, setSpace] = useSpacingVisualizer();
  if (!useHasDimensionsPanel(settings)) return null;
  const { padding, margin } = settings.spacing;
  const visualized = { clientId, attributes };
  return (
    <>
      <DimensionsPanel
        as={DimensionsInspectorFill}
        defaultControls={{
          ...getBlockSupport(name, 'dimensions')?.__experimentalDefaultControls,
          ...getBlockSupport(name, 'spacing')?.__experimentalDefaultControls,
        }}
        onChange={(style) => setAttributes({ style: cleanEmptyObject(style) })}
        onVisualize={setSpace}
        panelId={clientId}
        settings={settings}
        value={attributes.style ?? {}}
      />
      {padding && <PaddingVisualizer {...visualized} forceShow={space === 'padding'} />}
      {margin && <MarginVisualizer {...visualized} forceShow={space === 'margin'} />}
    </>
  );
}
