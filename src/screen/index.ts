export { type BlockEditorProps, initializeEditor, ScreenRoot } from './editor';
