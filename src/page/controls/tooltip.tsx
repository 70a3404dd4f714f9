/*
 * Wraps its children in a span and opens a popover beside it while `isShown` is set. Pointer and
 * focus events switch that one flag; React lets focus and blur bubble, so the span also hears
 * those of its children.
 */
import { type KeyboardEvent, type ReactNode, useState } from 'react';
import { Popover, type PopoverPlace } from './popover';

export interface TooltipProps {
  readonly text?: string;
  readonly position?: PopoverPlace['placement'];
  readonly children?: ReactNode;
}

/** Shows a text beside what a pointer or the focus is on. */
export function Tooltip({ text, position = 'top', children }: TooltipProps) {
  // Kept in state rather than a ref, so that the popover is rendered again once the element
  // exists.
  const [anchor, setAnchor] = useState<HTMLSpanElement | null>(null);
  const [isShown, setShown] = useState(false);
  const show = () => setShown(true);
  const hide = () => setShown(false);
  const visits = {
    onBlur: hide,
    onFocus: show,
    onKeyDown: ({ key }: KeyboardEvent) => key === 'Escape' && hide(),
    onPointerEnter: show,
    onPointerLeave: hide,
  };
  return (
    <span ref={setAnchor} className="page-explained" {...visits}>
      {children}
      {isShown && text && (
        <Popover anchor={anchor} className="page-tooltip" offset={4} placement={position}>
          <span role="tooltip">{text}</span>
        </Popover>
      )}
    </span>
  );
}
