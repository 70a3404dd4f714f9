import { type KeyboardEvent, type MouseEvent, useRef } from 'react';
import { isInText } from '@/controls';
import { useLeastHeight } from './least-height';
import type { PressAreaProps } from './press-area';
import './press-area.css';

/** The phone kit's touchables take Enter and the space bar from the texts inside them. */
export function PressArea({
  label,
  isInSelection,
  onPress,
  onTouch,
  marginHorizontal,
  marginVertical,
  children,
}: PressAreaProps) {
  const element = useRef<HTMLDivElement>(null);
  const minHeight = useLeastHeight(element, isInSelection);
  const beganInText = useRef(false);

  function begin({ target }: MouseEvent) {
    beganInText.current = isInText(target);
  }
  /** Who selects a part of a text may end beside it, and so does a press on a text that moves. */
  function click(event: MouseEvent) {
    if (!beganInText.current || isInText(event.target)) {
      const { top, height } = event.currentTarget.getBoundingClientRect();
      event.stopPropagation();
      onPress(event.clientY > top + height / 2);
    }
    beganInText.current = false;
  }
  const button = label !== undefined && {
    role: 'button',
    tabIndex: 0,
    'aria-label': label,
    onKeyDown(event: KeyboardEvent) {
      if (event.key !== 'Enter' || event.target !== event.currentTarget) return;
      event.stopPropagation();
      onPress(false);
    },
  };
  const area = {
    className: 'press-area',
    onClick: click,
    onMouseDown: begin,
    onPointerDown: onTouch,
    ref: element,
    style: { minHeight, padding: `${marginVertical}px ${marginHorizontal}px` },
    ...button,
  };
  return <div {...area}>{children}</div>;
}
