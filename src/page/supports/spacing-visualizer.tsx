import { type CSSProperties, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { isShallowEqual } from '@/platform';
import type { SupportAttributes } from '@/styles';
import { useBlockElement } from './block-elements';
import { BlockAnchoredPopover } from './block-popover';

interface VisualizerProps {
  readonly clientId: string;
  readonly attributes: SupportAttributes;
  /** Shows the space all the time, not just for a moment after a change. */
  readonly forceShow?: boolean;
}

const sides = ['Top', 'Right', 'Bottom', 'Left'] as const;

/** A frame that fills the space inside a block's edges, or outside of them. */
function getFrame(block: Element, space: 'padding' | 'margin'): CSSProperties {
  const computed = getComputedStyle(block);
  const frame = sides.flatMap((side) => {
    const width = computed[`${space}${side}`];
    const place = space === 'margin' && width ? `-${width}` : 0;
    return [
      [`border${side}Width`, width],
      [side.toLowerCase(), place],
    ];
  });
  return Object.fromEntries(frame);
}

/** True for a moment after each change of the value, but not after the first one. */
function useHasJustChanged(value: unknown, isForced: boolean): boolean {
  const [isFresh, setFresh] = useState(false);
  const seen = useRef(value);
  useEffect(() => {
    if (isForced || isShallowEqual(value, seen.current)) return;
    seen.current = value;
    setFresh(true);
    const timer = setTimeout(() => setFresh(false), 400);
    return () => {
      clearTimeout(timer);
      setFresh(false);
    };
  }, [value, isForced]);
  return isFresh;
}

const createVisualizer = (space: 'padding' | 'margin') =>
  function SpacingVisualizer({ clientId, attributes, forceShow = false }: VisualizerProps) {
    const block = useBlockElement(clientId);
    const value = attributes.style?.spacing?.[space];
    const isFresh = useHasJustChanged(value, forceShow);
    const [frame, setFrame] = useState<CSSProperties>();
    // biome-ignore lint/correctness/useExhaustiveDependencies: another value has another frame
    useLayoutEffect(() => {
      if (block) setFrame(getFrame(block, space));
    }, [block, value]);
    if (!forceShow && !isFresh) return null;
    return (
      <BlockAnchoredPopover isCover refreshKey={value} clientId={clientId} shift={false}>
        <div className="block-editor__padding-visualizer" style={{ ...look, ...frame }} />
      </BlockAnchoredPopover>
    );
  };

const look: CSSProperties = {
  position: 'absolute',
  boxSizing: 'border-box',
  borderColor: 'var(--page-accent)',
  borderStyle: 'solid',
  opacity: 0.5,
};

/** Shows the space between the edges of a block and what is in it. */
export const PaddingVisualizer = createVisualizer('padding');

/** Shows the space around a block. */
export const MarginVisualizer = createVisualizer('margin');
