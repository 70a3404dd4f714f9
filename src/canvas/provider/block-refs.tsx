import { createContext, type ReactNode, type RefObject, useState } from 'react';

/** Where views find the element that another block is drawn in. */
interface BlockRefsRegistry {
  readonly refs: Map<RefObject<unknown>, string>;
  /** Who waits for the element of which block. */
  readonly callbacks: Map<(element: unknown) => void, string>;
}

const createRefs = (): BlockRefsRegistry => ({ refs: new Map(), callbacks: new Map() });

export const BlockRefs = createContext(createRefs());

/** Each editor has block elements of its own. */
export function BlockRefsProvider({ children }: { readonly children?: ReactNode }) {
  const [refs] = useState(createRefs);
  return <BlockRefs.Provider value={refs}>{children}</BlockRefs.Provider>;
}
