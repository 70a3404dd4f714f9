export {
  BlockEditorProvider,
  type BlockEditorProviderProps,
} from './provider/block-editor-provider';
export { BlockRefs, BlockRefsProvider } from './provider/block-refs';
export { withOwnStores } from './provider/registry-provider';
export { useBlockValueSync } from './provider/use-block-value-sync';
