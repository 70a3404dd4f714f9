import { cloneElement, isValidElement, type ReactNode } from 'react';
import { applyFilters, hasFilter, isShallowEqual, renderToString } from '@/platform';
import type { Attributes } from '../blocks/attributes';
import type { Block } from '../blocks/block';
import type { BlockType, Save, SaveProps } from '../blocks/block-type';
import { registeredType } from '../registry/lookups';

/** The block whose save function runs now. */
interface SaveContext {
  readonly blockType: BlockType;
  readonly attributes: Attributes;
  readonly innerBlocks: readonly Block[];
  /** The HTML that the block was read from. */
  readonly originalContent?: string;
  /** Written in the place of the inner blocks, where only the block's own markup is wanted. */
  readonly innerContent?: string;
}

let current: SaveContext | undefined;

export function saveContext(): SaveContext {
  if (!current) throw new Error('No block is being saved.');
  return current;
}

/**
 * A name in saved markup for which the rule has changed: today's, but a former one where the block
 * was read with it. So posts come back as they were, and what is newly chosen gets today's name.
 */
export function nameInMarkup(today: string, ...former: readonly string[]): string {
  const read = current?.originalContent;
  return former.find((name) => name !== today && read?.includes(name)) ?? today;
}

/** The HTML that the block being saved was read from, for what nothing else tells any more. */
export const getStoredMarkup = (): string | undefined => current?.originalContent;

function setSaveContext(context: SaveContext): void {
  current = context;
}

/**
 * Runs a save function, and then goes back to the context of the block around, whose own save may
 * go on.
 */
function keepingSaveContext<Result>(run: () => Result): Result {
  const outer = current;
  try {
    return run();
  } finally {
    current = outer;
  }
}

declare module '@/platform/hooks' {
  interface HookTypes {
    /** Adds properties to a saved block's root element; the record may be changed in place. */
    'blocks.getSaveContent.extraProps': (
      props: Record<string, any>,
      type: BlockType,
      attributes: Attributes,
    ) => Record<string, any>;
    'blocks.getSaveElement': (
      element: ReactNode,
      type: BlockType,
      attributes: Attributes,
    ) => ReactNode;
  }
}

const noBlocks: readonly Block[] = [];
const extraProps = 'blocks.getSaveContent.extraProps';

type SaveClass = new (
  props: Pick<SaveProps, 'attributes'>,
) => { render(props: SaveProps): ReactNode };

function callSave(save: Save | SaveClass, props: SaveProps): ReactNode {
  if (!save.prototype?.render) return (save as Save)(props);
  return new (save as SaveClass)({ attributes: props.attributes }).render(props);
}

function saveElement(context: SaveContext): ReactNode {
  const { blockType, attributes, innerBlocks } = context;
  setSaveContext(context);
  let element = callSave(blockType.save, { attributes, innerBlocks });
  // From version 2 on the save function asks for these properties itself, where it wants them.
  const isGivenProps = !((blockType.apiVersion ?? 1) > 1) && hasFilter(extraProps);
  if (isGivenProps && isValidElement<Record<string, unknown>>(element)) {
    const props = applyFilters(extraProps, { ...element.props }, blockType, attributes);
    if (!isShallowEqual(props, element.props)) element = cloneElement(element, props);
  }
  return applyFilters('blocks.getSaveElement', element, blockType, attributes);
}

function contextOf(
  nameOrType: string | BlockType,
  attributes: Attributes,
  innerBlocks: readonly Block[] = noBlocks,
): SaveContext {
  const blockType = typeof nameOrType === 'string' ? registeredType(nameOrType) : nameOrType;
  return { blockType, attributes, innerBlocks };
}

/**
 * What a type writes for a block, as an element. The components in it can still get the context.
 */
export function getSaveElement(
  nameOrType: string | BlockType,
  attributes: Attributes,
  innerBlocks?: readonly Block[],
): ReactNode {
  return saveElement(contextOf(nameOrType, attributes, innerBlocks));
}

/** The HTML of a block, without its delimiters. */
export function getSaveContent(
  nameOrType: string | BlockType,
  attributes: Attributes,
  innerBlocks?: readonly Block[],
): string {
  return saveMarkup(contextOf(nameOrType, attributes, innerBlocks));
}

function saveMarkup(context: SaveContext): string {
  return keepingSaveContext(() => renderToString(saveElement(context)));
}

/**
 * Stands for the inner blocks in a container's own markup. Comparing that costs the same however
 * much is inside, and shows whether the save function has a place for them. Its random part keeps
 * it out of posts.
 */
export const innerMark = `\uE000${Math.random().toString(36).slice(2)}\uE000`;

export function putInnerBlocks(markup: string, inner: string): string {
  const [start = '', ...others] = markup.split(innerMark);
  return others.reduce((html, piece) => html + inner + piece, start);
}

interface Saved {
  readonly blockType: BlockType;
  readonly innerBlocks: readonly Block[];
  readonly originalContent?: string;
  readonly markup: string;
}

/**
 * What was saved, by the attributes, which are never changed in place. Opening a post saves each
 * block to compare it with what is stored, and writing the post finds the markup here.
 */
let saved = new WeakMap<Attributes, Saved>();

/** What a type writes for a block itself, with a mark in the place of its inner blocks. */
export function ownMarkup(
  blockType: BlockType,
  attributes: Attributes,
  innerBlocks: readonly Block[],
  originalContent?: string,
): string {
  const known = saved.get(attributes);
  if (
    known?.blockType === blockType &&
    known.innerBlocks === innerBlocks &&
    known.originalContent === originalContent
  )
    return known.markup;
  const innerContent = innerBlocks.length ? innerMark : '';
  const markup = saveMarkup({
    blockType,
    attributes,
    innerBlocks,
    originalContent,
    innerContent,
  });
  saved.set(attributes, { blockType, innerBlocks, originalContent, markup });
  return markup;
}

export function forgetOwnMarkup(): void {
  saved = new WeakMap();
}
