import { createElement, type ReactElement, type ReactNode } from 'react';
import { applyFilters, RawHTML } from '@/platform';
import { childrenToHTML } from '../reading/read-attributes';
import { saveContext } from './save-markup';
import { serialize } from './serialize';

type Props = Readonly<Record<string, unknown>>;

/**
 * Properties of the outermost element that a save function writes: its own and what the block
 * supports add.
 */
export function getBlockProps(props: Props = {}): Record<string, unknown> {
  const { blockType, attributes } = saveContext();
  return applyFilters('blocks.getSaveContent.extraProps', { ...props }, blockType, attributes);
}

/** Properties of the element in which a save function puts the inner blocks. */
export function getInnerBlocksProps(props: Props = {}): Record<string, unknown> {
  return { ...props, children: InnerBlocksContent() };
}

/** Stands in a save function where the inner blocks of the block go. */
export function InnerBlocksContent(): ReactElement {
  const { innerBlocks, innerContent } = saveContext();
  const html = innerContent ?? serialize(innerBlocks, { isInnerBlocks: true });
  return createElement(RawHTML, null, html);
}

/** The HTML of a rich text; older content may hold a list of element trees in its place. */
export type RichTextHTML = string | readonly unknown[] | null | undefined;

interface RichTextContentProps {
  readonly value?: RichTextHTML;
  readonly tagName?: string;
  /** The element of each line, in a text of several lines. */
  readonly multiline?: string | boolean;
  readonly format?: string;
  readonly [property: string]: unknown;
}

export const isRichTextEmpty = (value: RichTextHTML): boolean => !value?.length;

/** Writes a rich text as it stands, in an element of its own when a tag name is given. */
export function RichTextContent({
  value,
  tagName,
  multiline,
  format,
  ...props
}: RichTextContentProps): ReactNode {
  const lineTag = multiline === true ? 'p' : multiline;
  let html = typeof value === 'string' ? value : childrenToHTML(value ?? []);
  if (!html && lineTag) html = `<${lineTag}></${lineTag}>`;
  const content = createElement(RawHTML, null, html);
  return tagName ? createElement(tagName, props, content) : content;
}

declare module '@/platform/hooks' {
  interface HookTypes {
    'blocks.getBlockDefaultClassName': (className: string, blockName: string) => string;
    'blocks.getBlockMenuDefaultClassName': (className: string, blockName: string) => string;
  }
}

const plainName = (blockName: string) => blockName.replace('/', '-').replace(/^core-/, '');

/** The class that a block's saved root element has by its type alone. */
export function getBlockDefaultClassName(blockName: string): string {
  const className = `qz-block-${plainName(blockName)}`;
  return applyFilters('blocks.getBlockDefaultClassName', className, blockName);
}

export function getBlockMenuDefaultClassName(blockName: string): string {
  const className = `editor-block-list-item-${plainName(blockName)}`;
  return applyFilters('blocks.getBlockMenuDefaultClassName', className, blockName);
}
