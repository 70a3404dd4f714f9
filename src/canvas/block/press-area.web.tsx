import { type KeyboardEvent, type MouseEvent, useRef } from 'react';
import type { PressAreaProps } from './press-area';
import './press-area.css';

const editable = '[role=textbox], input, textarea';

const isInText = ({ target }: MouseEvent) => (target as Element).closest(editable) !== null;

/** The phone kit's touchables take Enter and the space bar from the texts inside them. */
export function PressArea({
  label,
  onPress,
  marginHorizontal,
  marginVertical,
  children,
}: PressAreaProps) {
  const beganInText = useRef(false);

  /** A text keeps the focus, and the keyboard, unless another text is pressed. */
  function begin(event: MouseEvent) {
    beganInText.current = isInText(event);
    if (!beganInText.current) event.preventDefault();
  }
  /** Who selects a part of a text may end beside it, and so does a press on a text that moves. */
  function click(event: MouseEvent) {
    if (!beganInText.current || isInText(event)) press(event);
    beganInText.current = false;
  }
  function press(event: MouseEvent | KeyboardEvent) {
    event.stopPropagation();
    onPress();
  }
  const button = label !== undefined && {
    role: 'button',
    tabIndex: 0,
    'aria-label': label,
    onKeyDown(event: KeyboardEvent) {
      if (event.key === 'Enter' && event.target === event.currentTarget) press(event);
    },
  };
  const area = {
    className: 'press-area',
    onClick: click,
    onMouseDown: begin,
    style: { margin: `${marginVertical}px ${marginHorizontal}px` },
    ...button,
  };
  return <div {...area}>{children}</div>;
}
