/*
 * Puts blocks into the document and keeps the flag that tells whether they match the template.
 * `synchronizeTemplate` goes through `resetBlocks`, which validates, so the flag follows each of
 * these changes.
 */
import { type Block, doBlocksMatchTemplate, synchronizeBlocksWithTemplate } from '@/content';
import type { Procedure } from './procedure';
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
    // Only the lock 'all' can make blocks invalid; without a template or with another lock they
    // pass unchecked.
    const isValid =
      !template || select.getTemplateLock() !== 'all' || doBlocksMatchTemplate(blocks, template);
    // An unchanged result dispatches nothing.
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
