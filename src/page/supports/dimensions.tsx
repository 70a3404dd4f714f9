/*
 * Shows the dimensions panel for a block and, over the block, the padding or margin that is being
 * changed. The panel reports that space through onVisualize; it is kept as state here, forces the
 * matching visualizer to show, and hides the rest of the block interface for as long as it is set.
 */
import { useEffect, useState } from 'react';
import { getBlockSupport } from '@/content';
import { type BlockStyleObject, blockEditorStore, type PrivateActions, unlock } from '@/document';
import { useDispatch } from '@/platform';
import { cleanEmptyObject } from '@/styles';
import type { StyledBlockProps } from '../page-block';
import { DimensionsPanel } from '../panels/dimensions/dimensions-panel';
import { useHasDimensionsPanel } from '../panels/dimensions/offered-dimensions';
import { createInspectorFill } from './inspector-fill';
import { MarginVisualizer, PaddingVisualizer } from './spacing-visualizer';

/**
 * Changes and resets both go through here, so they are stored in the same form.
 */
const toAttributes = (style: BlockStyleObject) => ({ style: cleanEmptyObject(style) });

/**
 * Unlike colours and borders, these values lie in the style attribute alone, so reading them needs
 * no conversion.
 */
const DimensionsInspectorFill = createInspectorFill(
  'dimensions',
  ({ style }) => style,
  toAttributes,
);

/** The space that somebody is about to change. Meanwhile nothing else lies over the block. */
function useSpacingVisualizer() {
  const [space, setSpace] = useState<'padding' | 'margin' | false>(false);
  const { hideBlockInterface, showBlockInterface } = unlock<PrivateActions>(
    useDispatch(blockEditorStore),
  );
  useEffect(() => {
    if (!space) return;
    hideBlockInterface();
    // Runs when the space changes or the block's panel goes away, so the interface can't stay
    // hidden. From padding to margin it is shown and then hidden again.
    return () => void showBlockInterface();
  }, [space, hideBlockInterface, showBlockInterface]);
  return [space, setSpace] as const;
}

/** How large a block is, and the space in it and around it, where its type lets them be chosen. */
export function DimensionsEdit(block: StyledBlockProps) {
  const { name, clientId, attributes, setAttributes, settings } = block;
  // Must stay above the early return, as hooks have to run in the same order at each drawing.
  const [space, setSpace] = useSpacingVisualizer();
  if (!useHasDimensionsPanel(settings)) return null;
  const { padding, margin } = settings.spacing;
  const visualized = { clientId, attributes };
  // Where both supports name the same default control, the entry from spacing wins because it is
  // spread last.
  return (
    <>
      <DimensionsPanel
        as={DimensionsInspectorFill}
        defaultControls={{
          ...getBlockSupport(name, 'dimensions')?.__experimentalDefaultControls,
          ...getBlockSupport(name, 'spacing')?.__experimentalDefaultControls,
        }}
        onChange={(style) => setAttributes(toAttributes(style))}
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
