import type { HtmlElement } from '@/platform';
import type { Block } from '../blocks/block';
import { createBlock } from '../blocks/create-block';
import { getBlockAttributes } from '../reading/attributes';
import {
  getBlockType,
  getDefaultBlockName,
  getFreeformContentHandlerName,
} from '../registry/lookups';
import { arrange } from './arrange';
import { isText } from './lines';
import { markerTag } from './markers';
import {
  getRawTransforms,
  matchesElement,
  type RawSchemaOptions,
  type RawTransform,
} from './raw-transforms';
import { SchemaCleaner } from './schema';
import { createElement, isBlank, isElement, rewrite, takeChildren } from './tree';

interface Created {
  readonly blocks: readonly Block[];
  /** What the blocks have no place for. */
  readonly rest: readonly HtmlElement[];
}

function runTransform(
  { blockName, schema, transform }: RawTransform,
  element: HtmlElement,
  options: RawSchemaOptions,
): Created | undefined {
  const cleaner = new SchemaCleaner(options.phrasingContentSchema);
  // What a marker says stands in its attributes, and nothing else does.
  const allowed = element.localName === markerTag ? undefined : schema?.[element.localName];
  const clean = allowed ? cleaner.cleanElement(element, allowed) : element;
  if (isBlank([clean])) return undefined;
  const made = transform
    ? transform(clean)
    : createBlock(blockName, getBlockAttributes(blockName, clean.outerHTML));
  const blocks: readonly Block[] = Array.isArray(made) ? made : made ? [made] : [];
  return blocks.length ? { blocks, rest: arrange(cleaner.rest) } : undefined;
}

const plainAttributes = new Set(
  'alt cite colspan controls datetime dir headers height href lang poster rel reversed rowspan scope src start target title width'.split(
    ' ',
  ),
);

/** The bare structure, without the looks and the wrappers of the page that it comes from. */
function removeLooks(element: HtmlElement): void {
  rewrite(createElement('div', {}, [element]), (node) => {
    if (!isElement(node)) return undefined;
    node.attributes = node.attributes.filter(({ name }) => plainAttributes.has(name));
    const isWrapper = /^(?:div|font|span)$|[-:]/.test(node.localName);
    return isWrapper ? takeChildren(node) : undefined;
  });
}

const holdsContent = (name: string | undefined): name is string =>
  name !== undefined && getBlockType(name)?.attributes.content !== undefined;

/** A paragraph for a text, and the block for loose HTML for what has more of a structure. */
function createFallback(element: HtmlElement, options: RawSchemaOptions): Created {
  if (isBlank([element])) return { blocks: [], rest: [] };
  const textType = getDefaultBlockName();
  const looseType = getFreeformContentHandlerName();
  if (!isText(element) && holdsContent(looseType)) {
    if (options.isPaste) removeLooks(element);
    return { blocks: [createBlock(looseType, { content: element.outerHTML })], rest: [] };
  }
  if (!holdsContent(textType)) return { blocks: [], rest: [] };
  const cleaner = new SchemaCleaner(options.phrasingContentSchema);
  const text = createElement('p', {}, cleaner.clean(element.childNodes));
  return { blocks: [createBlock(textType, { content: text.innerHTML.trim() })], rest: [] };
}

/**
 * Makes blocks of elements in a row. `found` holds those that were read from the text before, by
 * the element that stands in their place.
 */
export function createBlocks(
  elements: readonly HtmlElement[],
  options: RawSchemaOptions,
  found: ReadonlyMap<HtmlElement, readonly Block[]>,
): Block[] {
  const transforms = getRawTransforms(options);
  const blocks: Block[] = [];
  const waiting = [...elements].reverse();
  while (waiting.length) {
    const element = waiting.pop()!;
    let created: Created | undefined = found.has(element)
      ? { blocks: found.get(element)!, rest: [] }
      : undefined;
    for (const transform of transforms) {
      if (created) break;
      if (matchesElement(transform, element)) created = runTransform(transform, element, options);
    }
    created ??= createFallback(element, options);
    for (const block of created.blocks) blocks.push(block);
    for (const other of [...created.rest].reverse()) waiting.push(other);
  }
  return blocks;
}
