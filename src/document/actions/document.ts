import { type Block, doBlocksMatchTemplate, synchronizeBlocksWithTemplate } from '@/content';
import type { Procedure } from './action';
import { setTemplateValidity } from './records';

export const resetBlocks =
  (blocks: readonly Block[]): Procedure =>
  ({ dispatch }) => {
    dispatch({ type: 'RESET_BLOCKS', blocks });
    dispatch(validateBlocksToTemplate(blocks));
  };

/** Finds out whether the blocks match the post's template. Gives the answer when it has changed. */
export const validateBlocksToTemplate =
  (blocks: readonly Block[]): Procedure<boolean | undefined> =>
  ({ select, dispatch }) => {
    const template = select.getTemplate();
    const isValid =
      !template || select.getTemplateLock() !== 'all' || doBlocksMatchTemplate(blocks, template);
    if (isValid === select.isValidTemplate()) return undefined;
    dispatch(setTemplateValidity(isValid));
    return isValid;
  };

export const synchronizeTemplate =
  (): Procedure =>
  ({ select, dispatch }) => {
    dispatch({ type: 'SYNCHRONIZE_TEMPLATE' });
    dispatch(resetBlocks(synchronizeBlocksWithTemplate(select.getBlocks(), select.getTemplate())));
  };

const whenIdle: (run: () => void) => void =
  typeof requestIdleCallback === 'function'
    ? (run) => requestIdleCallback(run)
    : (run) => setTimeout(run, 100);

/** Says that the editor itself made the last change: a backspace right after it takes it back. */
export const __unstableMarkAutomaticChange =
  (): Procedure =>
  ({ dispatch }) => {
    dispatch({ type: 'MARK_AUTOMATIC_CHANGE' });
    whenIdle(() => dispatch({ type: 'MARK_AUTOMATIC_CHANGE_FINAL' }));
  };
