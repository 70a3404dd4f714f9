export { coreBlocks } from './core-blocks';
export { type BlockViews, initBlock, registerCoreBlocks } from './register-core-blocks';
export { transformationCategories, transformationCategory } from './transformation-categories';
