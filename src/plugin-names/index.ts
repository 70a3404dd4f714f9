// One namespace for each package that plug-ins import from: `blockEditor.store`, `editor.store`.

export * as blockEditor from './block-editor';
export * as controls from './controls';
export * as coreData from './core-data';
export * as editor from './editor';
export * as keycodes from './keycodes';
export * as reusableBlocks from './reusable-blocks';
export * as richText from './rich-text';
export * as viewport from './viewport';
