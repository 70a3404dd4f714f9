import { createContext, useContext } from 'react';

const ContentWidthContext = createContext<number | undefined>(undefined);

/** Tells the lists inside a block how wide it is, so that they can draw before they are measured. */
export const ContentWidthProvider = ContentWidthContext.Provider;
export const useEnclosingContentWidth = () => useContext(ContentWidthContext);
