import type { KeyboardEvent, MouseEvent } from 'react';
import type { PressAreaProps } from './press-area';
import './press-area.css';

const editable = '[role=textbox], input, textarea';

/** A text keeps the focus, and the keyboard, unless another text is pressed. */
function keepFocus(event: MouseEvent) {
  if (!(event.target as Element).closest(editable)) event.preventDefault();
}

/** The phone kit's touchables take Enter and the space bar from the texts inside them. */
export function PressArea({
  label,
  onPress,
  marginHorizontal,
  marginVertical,
  children,
}: PressAreaProps) {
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
    onClick: press,
    onMouseDown: keepFocus,
    style: { margin: `${marginVertical}px ${marginHorizontal}px` },
    ...button,
  };
  return <div {...area}>{children}</div>;
}
