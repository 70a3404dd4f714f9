import type { Attributes } from '../blocks/attributes';
import type { Block } from '../blocks/block';
import type { BlockType } from '../blocks/block-type';
import { saveMarkup } from './save-element';

/**
 * Stands for all inner blocks where a container's own markup is looked at: so the cost doesn't grow
 * with depth, and a save that has no place for them doesn't pass for one that has. No post can hold
 * it, whatever somebody writes into one.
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
 * What was saved, by its attributes. Records are never changed in place, so the markup that a post
 * was checked against when it was opened serves to write it again.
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
