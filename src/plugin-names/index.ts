// One namespace for each package that plug-ins import from: `blockEditor.store`, `editor.store`.

export * as blockEditor from './block-editor';
export * as controls from './controls';
export * as coreData from './core-data';
export * as editor from './editor';
export * as icons from './icons';
export * as keycodes from './keycodes';
export * as layoutGrid from './layout-grid';
export * as layoutGridColumn from './layout-grid-column';
export * as pictavel from './pictavel';
export * as reusableBlocks from './reusable-blocks';
export * as richText from './rich-text';
export * as vantrel from './vantrel';
export * as viewport from './viewport';
