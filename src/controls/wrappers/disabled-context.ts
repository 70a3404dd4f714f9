import { createContext, type ReactNode } from 'react';

export interface DisabledProps {
  /** What a screen reader says of the content; absent, it says nothing. */
  readonly label?: string;
  readonly children?: ReactNode;
}

/** Tells views whether nobody can reach them. */
export const DisabledContext = createContext(false);
