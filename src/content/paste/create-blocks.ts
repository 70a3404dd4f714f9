import { attempt, type HtmlElement } from '@/platform';
import type { Block } from '../blocks/block';
import { createBlock } from '../blocks/create-block';
import { getBlockAttributes } from '../reading/read-attributes';
import {
  getBlockType,
  getDefaultBlockName,
  getFreeformContentHandlerName,
} from '../registry/lookups';
import {
  asBlocks,
  byPriority,
  getBlockTransforms,
  type NamedTransform,
} from '../transforms/block-transforms';
import { arrange } from './arrange';
import { type ContentSchema, type RawSchemaOptions, SchemaCleaner } from './schema';
import { markerTag } from './tags';
import { createElement, isBlank, isElement, isText, rewrite, takeChildren } from './tree';

/** A rule by which an element becomes blocks, its schema worked out. */
interface Rule {
  readonly transform: NamedTransform<'raw'>;
  readonly schema?: ContentSchema;
}

/**
 * All rules, in the order in which they are tried. Where nobody set a priority, a plug-in knows
 * better what is its own than the core types do.
 */
function getRules(options: RawSchemaOptions): readonly Rule[] {
  const transforms = getBlockTransforms('from').filter((transform) => transform.type === 'raw');
  const isCore = ({ blockName }: NamedTransform) => blockName.startsWith('core/');
  return byPriority([
    ...transforms.filter((transform) => !isCore(transform)),
    ...transforms.filter(isCore),
  ]).flatMap((transform) => {
    const { schema } = transform;
    const read = () => (typeof schema === 'function' ? schema(options) : schema);
    return attempt(() => [{ transform, schema: read() }]) ?? [];
  });
}

/**
 * Whether a rule is for an element: by the transform's own test, else its selector, else the
 * elements of its schema.
 */
function matchesElement({ transform, schema }: Rule, element: HtmlElement): boolean {
  if (transform.isMatch) return transform.isMatch(element);
  if (transform.selector) return element.matches(transform.selector);
  const allowed = schema?.[element.localName];
  return (
    allowed !== undefined &&
    (allowed.require ?? []).every((inner) => element.querySelector(inner) !== null)
  );
}

interface Created {
  readonly blocks: readonly Block[];
  /** Elements that the blocks have no place for. */
  readonly rest: readonly HtmlElement[];
}

function applyRule(
  { transform, schema }: Rule,
  element: HtmlElement,
  options: RawSchemaOptions,
): Created | undefined {
  const cleaner = new SchemaCleaner(options.phrasingContentSchema);
  // A marker is nothing but its attributes: a schema could only take them away.
  const allowed = element.localName === markerTag ? undefined : schema?.[element.localName];
  const clean = allowed ? cleaner.cleanElement(element, allowed) : element;
  if (isBlank([clean])) return undefined;
  const { blockName } = transform;
  const blocks = transform.transform
    ? asBlocks(transform.transform(clean))
    : [createBlock(blockName, getBlockAttributes(blockName, clean.outerHTML))];
  return blocks.length ? { blocks, rest: arrange(cleaner.rest) } : undefined;
}

const plainAttributes = new Set(
  'alt cite colspan controls datetime dir headers height href lang poster rel reversed rowspan scope src start target title width'.split(
    ' ',
  ),
);

/** Leaves the bare structure, without the looks and the wrappers of the page that it comes from. */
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

/**
 * Makes a block of an element that no rule is for: a paragraph of a text, else the block for loose
 * HTML.
 */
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

/** `found` has the blocks that were read from the text earlier, by the marker in their place. */
export function createBlocks(
  elements: readonly HtmlElement[],
  options: RawSchemaOptions,
  found: ReadonlyMap<HtmlElement, readonly Block[]>,
): Block[] {
  const rules = getRules(options);
  const blocks: Block[] = [];
  const waiting = [...elements].reverse();
  while (waiting.length) {
    const element = waiting.pop()!;
    let created: Created | undefined = found.has(element)
      ? { blocks: found.get(element)!, rest: [] }
      : undefined;
    for (const rule of rules) {
      if (created) break;
      created = attempt(() =>
        matchesElement(rule, element) ? applyRule(rule, element, options) : undefined,
      );
    }
    created ??= createFallback(element, options);
    for (const block of created.blocks) blocks.push(block);
    for (const other of [...created.rest].reverse()) waiting.push(other);
  }
  return blocks;
}
