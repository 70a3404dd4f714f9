import { getOverflowAncestors } from '@floating-ui/react-dom';
import { clsx } from 'clsx';
import {
  type CSSProperties,
  type RefObject,
  useEffect,
  useImperativeHandle,
  useMemo,
  useReducer,
  useState,
} from 'react';
import { createPortal } from 'react-dom';
import { Popover, type PopoverProps } from '@/page/controls';
import { useBlockElement } from './block-elements';

export interface BlockAnchoredPopoverProps extends Omit<PopoverProps, 'anchor' | 'placement'> {
  readonly clientId: string;
  /** The last of several blocks that it stands above. */
  readonly bottomClientId?: string;
  /** Has the children lie over the block, as large as it is. */
  readonly isCover?: boolean;
  /** The block is measured again when this changes. */
  readonly refreshKey?: unknown;
  /** What scrolls when somebody turns the wheel over the popover. */
  readonly contentRef?: RefObject<Element | null>;
}

/** Tells of whatever may move an element or change its size. */
function watch(element: Element, onChange: () => void): () => void {
  const attributes = new MutationObserver(onChange);
  attributes.observe(element, { attributes: true });
  const size = new ResizeObserver(onChange);
  size.observe(element, { box: 'border-box' });
  document.addEventListener('scroll', onChange, { capture: true, passive: true });
  return () => {
    attributes.disconnect();
    size.disconnect();
    document.removeEventListener('scroll', onChange, { capture: true });
  };
}

/** Something that stands where both elements are. */
const surround = (first: Element, last: Element) => ({
  contextElement: first,
  getBoundingClientRect() {
    const [from, to] = [first.getBoundingClientRect(), last.getBoundingClientRect()];
    const [left, top] = [Math.min(from.left, to.left), Math.min(from.top, to.top)];
    const [right, bottom] = [Math.max(from.right, to.right), Math.max(from.bottom, to.bottom)];
    return new DOMRect(left, top, right - left, bottom - top);
  },
});

/** As large as the element, and cut off where the page cuts that off. */
function getCover(element: Element): CSSProperties {
  const { top, right, bottom, left, width, height } = element.getBoundingClientRect();
  const frames = getOverflowAncestors(element)
    .filter((ancestor) => ancestor instanceof Element)
    .map((ancestor) => ancestor.getBoundingClientRect());
  const cut = (side: (frame: DOMRect) => number) => `${Math.max(...frames.map(side))}px`;
  const clipPath = frames.length
    ? `inset(${[
        cut((frame) => frame.top - top),
        cut((frame) => right - frame.right),
        cut((frame) => bottom - frame.bottom),
        cut((frame) => frame.left - left),
      ].join(' ')})`
    : undefined;
  return { position: 'absolute', width, height, clipPath, pointerEvents: 'none' };
}

/** Has the wheel scroll the content that lies below a popover. */
export function useWheelScrollForwarding(
  popover: Element | null,
  content: RefObject<Element | null> | undefined,
): void {
  useEffect(() => {
    if (!popover || !content) return;
    const scroll = (event: Event) => {
      const { deltaX, deltaY } = event as WheelEvent;
      content.current?.scrollBy(deltaX, deltaY);
    };
    popover.addEventListener('wheel', scroll, { passive: true });
    return () => popover.removeEventListener('wheel', scroll);
  }, [popover, content]);
}

/** Something that stays at a block, or at several, while they move and grow. */
export function BlockAnchoredPopover(props: BlockAnchoredPopoverProps) {
  const { clientId, bottomClientId = clientId, children, className, ref, ...others } = props;
  const { isCover, refreshKey, contentRef, ...place } = others;
  const first = useBlockElement(clientId);
  const last = useBlockElement(bottomClientId);
  const [popover, setPopover] = useState<HTMLDivElement | null>(null);
  const [measured, measureAgain] = useReducer((count: number) => count + 1, 0);
  useImperativeHandle(ref, () => popover!, [popover]);
  useWheelScrollForwarding(popover, contentRef);
  useEffect(() => (first ? watch(first, measureAgain) : undefined), [first]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new anchor is measured anew
  const anchor = useMemo(
    () => first && last && surround(first, last),
    [first, last, measured, refreshKey],
  );
  if (!anchor) return null;
  // Not inside the block: themes have rules for whatever comes first there.
  return createPortal(
    <Popover
      shift
      {...place}
      ref={setPopover}
      anchor={anchor}
      className={clsx('block-editor-block-popover', className)}
      flip={false}
      placement="top-start"
      resize={false}
      variant="unstyled"
    >
      {isCover && first === last ? <div style={getCover(first!)}>{children}</div> : children}
    </Popover>,
    document.body,
  );
}
