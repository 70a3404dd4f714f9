export type * from './blocks/attributes';
export type * from './blocks/block';
export type * from './blocks/block-type';
export { createClientId } from './blocks/client-id';
export {
  __experimentalCloneSanitizedBlock,
  __experimentalSanitizeBlockAttributes,
  cloneBlock,
  createBlock,
  normalizeBlockType,
} from './blocks/create-block';
export * from './blocks/icon';
export type * from './blocks/kept-files';
export { __experimentalGetAccessibleBlockLabel, __experimentalGetBlockLabel } from './blocks/label';
export { isUnmodifiedBlock, isUnmodifiedDefaultBlock } from './blocks/unmodified';
export { type CounterSettings, type CountType, count } from './counter';
export { isEquivalentHTML, isEquivalentOlderHTML } from './html-equality/is-equivalent-html';
export { autop, removep } from './paste/classic-paragraphs';
export { markdownToHtml } from './paste/markdown';
export { type PasteOptions, pasteHandler, rawHandler } from './paste/paste-handler';
export type { ContentSchema, ElementSchema, RawSchemaOptions } from './paste/schema';
export {
  parseShortcodeAttributes,
  type ShortcodeAttributes,
  type ShortcodeMatch,
  shortcodePattern,
} from './paste/shortcodes';
export {
  getBlockAttribute,
  getBlockAttributes,
  parseWithAttributeSchema,
} from './reading/attributes';
export { childrenToHTML } from './reading/children';
export {
  applyBuiltInValidationFixes,
  fixCustomClassname,
  getHTMLRootElementClasses,
} from './reading/custom-class';
export { keepsContent } from './reading/keeps-content';
export { matcherFromSource, toBooleanAttributeMatcher } from './reading/matchers';
export { type ParseOptions, parse } from './reading/parse';
export { isOfType, isOfTypes, isValidByEnum, isValidByType } from './reading/validity';
export type { BlockCategory } from './registry/default-categories';
export * from './registry/lookups';
export {
  registerBlockType,
  serverSideBlockDefinitions,
  unregisterBlockType,
  unstable__bootstrapServerSideBlockDefinitions,
} from './registry/register-block-type';
export { __EXPERIMENTAL_PATHS_WITH_MERGE } from './registry/setting-paths';
export { type BlockCollection, store as blocksStore } from './registry/store';
// Everything for rich text stands in `richText`: `richText.split(value, '\n')`, `richText.store`.
// Names that say enough by themselves, or that the stores call all the time, stand alone as well.
export * as richText from './rich-text';
export { create } from './rich-text/create';
export { insert, remove } from './rich-text/editing';
export {
  type FormatEditProps,
  type FormatType,
  registerFormatType,
  unregisterFormatType,
} from './rich-text/format-types';
export {
  applyFormat,
  getActiveFormat,
  getActiveFormats,
  getActiveObject,
  removeFormat,
  toggleFormat,
} from './rich-text/formats';
export { toHTMLString } from './rich-text/to-html-string';
export type { FormatList, RichTextFormat, RichTextValue } from './rich-text/value';
export { getTextContent } from './rich-text/value';
export { getBlockDefaultClassName, getBlockMenuDefaultClassName } from './saving/class-names';
export {
  getCommentAttributes,
  getCommentDelimitedContent,
  serializeAttributes,
} from './saving/delimiters';
export { nameInMarkup } from './saving/save-context';
export { getSaveContent, getSaveElement } from './saving/save-element';
export {
  getBlockProps,
  getInnerBlocksProps,
  InnerBlocksContent,
  isRichTextEmpty,
  RichTextContent,
  type RichTextHTML,
} from './saving/save-props';
export {
  __unstableSerializeAndClean,
  forgetWrittenBlocks,
  getBlockInnerHTML,
  type SerializeOptions,
  serialize,
  serializeBlock,
  serializeRawBlock,
} from './saving/serialize';
export {
  createBlocksFromInnerBlocksTemplate,
  doBlocksMatchTemplate,
  synchronizeBlocksWithTemplate,
} from './templates';
export * from './transforms/block-transforms';
export { getPossibleBlockTransformations, switchToBlockType } from './transforms/switch-block-type';
