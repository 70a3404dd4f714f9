import { type Block, doBlocksMatchTemplate, synchronizeBlocksWithTemplate } from '@/content';
import type { Procedure } from './action';
import { setTemplateValidity } from './records';

export const resetBlocks =
  (blocks: readonly Block[]): Procedure =>
  ({ dispatch }) => {
    dispatch({ type: 'RESET_BLOCKS', blocks });
    dispatch(validateBlocksToTemplate(blocks));
  };

/** Gives the new validity when it has changed. */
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

/**
 * For what a view adds or corrects by itself when it is shown: a missing first item, an attribute in
 * an old form. It is no step of undo, and the post counts as unchanged until somebody edits it. Then
 * it goes along, and an undo doesn't take it back. `change` dispatches as always, before it returns.
 */
export const changeUnasked =
  (change: () => unknown): Procedure =>
  ({ dispatch, registry }) =>
    registry.batch(() => {
      dispatch({ type: 'START_UNASKED_CHANGE' });
      try {
        change();
      } finally {
        dispatch({ type: 'STOP_UNASKED_CHANGE' });
      }
    });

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
