import { createContext, useContext } from 'react';
import { createPortal } from 'react-dom';
import { toStyleText } from '@/styles/sheet';

interface StyleSheetProps {
  readonly css: string;
}

/** A style element; nothing in the text can end it. */
export const StyleSheet = ({ css }: StyleSheetProps) => <style>{toStyleText(css)}</style>;

/** Where the canvas wants the style sheets of its blocks; without such an element there are none. */
export const StyleElementContext = createContext<Element | null>(null);

/** The style sheet that a block brings, drawn outside of the block; nothing for an empty one. */
export function BlockStyleSheet({ css }: StyleSheetProps) {
  const place = useContext(StyleElementContext);
  return place && css ? createPortal(<StyleSheet css={css} />, place) : null;
}
