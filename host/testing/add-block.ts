import type { Editor } from './editor';

/** Adds a block from the list, by touch and by its name. */
export const addBlock = ({ press }: Editor, name: string): Promise<void> =>
  press('Add block', `${name} block`);
