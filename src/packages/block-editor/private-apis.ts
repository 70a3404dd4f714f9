import * as globalStyles from '@/packages/block-editor/global-styles';
import { BlockEditorProvider } from './provider/block-editor-provider';

/** Empty to plug-ins; the editor's own packages unlock what it holds. */
export const privateApis = {};

const { lock, unlock: _, ...forPackages } = globalStyles;
lock(privateApis, { ...forPackages, ExperimentalBlockEditorProvider: BlockEditorProvider });
