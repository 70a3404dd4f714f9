export {
  duplicateBlocks,
  insertAfterBlock,
  insertBeforeBlock,
  insertBlock,
  insertBlocks,
  insertDefaultBlock,
  removeBlock,
  removeBlocks,
  replaceBlock,
  replaceBlocks,
} from './actions/blocks';
export * from './actions/merge';
export * from './actions/modes';
export * from './actions/moving';
export * from './actions/records';
export * from './actions/selected-range';
export * from './actions/selection';
export * from './actions/template';
export * from './actions/unasked';
