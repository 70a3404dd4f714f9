import { createContext, useContext } from 'react';

/**
 * What the rows below call when a person is done with a change: has chosen, let go of a slider or left
 * a text. The settings of a block end a step of undo there.
 */
export const SettledContext = createContext<() => void>(() => {});

export const useSettled = () => useContext(SettledContext);
