import type { ComponentProps } from 'react';

/** The field of a number. The wheel scrolls the page over it, also while somebody writes there. */
export const NumberInput = (props: ComponentProps<'input'>) => (
  <input
    {...props}
    className="page-input"
    inputMode="decimal"
    onWheel={({ currentTarget }) => currentTarget.blur()}
    type="number"
  />
);
