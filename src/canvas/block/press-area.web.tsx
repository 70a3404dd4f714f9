import { type KeyboardEvent, type MouseEvent, type PointerEvent, useContext, useRef } from 'react';
import { isInText, ScrollAreaContext } from '@/controls';
import type { PressAreaProps } from './press-area';
import './press-area.css';

/** The phone kit's touchables take Enter and the space bar from the texts inside them. */
export function PressArea({
  label,
  onPress,
  onTouch,
  marginHorizontal,
  marginVertical,
  children,
}: PressAreaProps) {
  const element = useRef<HTMLDivElement>(null);
  const list = useContext(ScrollAreaContext);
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
    onPointerDown(touch: PointerEvent) {
      list?.hold(touch.currentTarget);
      onTouch(touch);
    },
    ref: element,
    style: { padding: `${marginVertical}px ${marginHorizontal}px` },
    ...button,
  };
  return <div {...area}>{children}</div>;
}
