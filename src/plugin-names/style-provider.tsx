import type { ReactNode } from 'react';

interface StyleProviderProps {
  /** In which the children are drawn. */
  readonly document?: unknown;
  readonly children?: ReactNode;
}

/** Draws its children: views bring their styles themselves, and no document has to be told of them. */
export const StyleProvider = ({ children }: StyleProviderProps) => children;
