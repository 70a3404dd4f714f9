import { createContext, type ReactNode, useContext } from 'react';
import { createPortal } from 'react-dom';

/** Where the canvas wants the style sheets of its blocks; without such an element there are none. */
export const StyleElementContext = createContext<Element | null>(null);

/** Draws the style sheets that a block brings outside of the block. */
export function BesideBlocks({ children }: { readonly children: ReactNode }) {
  const place = useContext(StyleElementContext);
  return place && createPortal(children, place);
}
