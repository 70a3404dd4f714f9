import type { HtmlElement } from '@/platform';
import type { BlockAttributeDefinition } from '../blocks/attributes';
import type { Block } from '../blocks/block';
import { createBlock } from '../blocks/create-block';
import { setDefaultBlockName, setFreeformContentHandlerName } from '../registry/lookups';
import { registerBlockType } from '../registry/register-block-type';
import type { BlockTransform, ShortcodeMatch } from '../transforms/transform';
import { pasteHandler } from './paste-handler';
import type { ContentSchema, ElementSchema, RawSchemaOptions } from './schema';

type Schema = (options: RawSchemaOptions) => ContentSchema;

const text: ElementSchema = {};
const item = ({ phrasingContentSchema }: RawSchemaOptions): ElementSchema => {
  const inner: Record<string, ElementSchema> = { ...phrasingContentSchema };
  const list: ElementSchema = { attributes: ['start'], children: { li: { children: inner } } };
  inner.ol = list;
  inner.ul = list;
  return list;
};

/** Block types for tests that keep the element they were made of, by name. */
const schemas: Readonly<Record<string, Schema>> = {
  heading: () => ({ h1: text, h2: text, h3: text }),
  image: () => ({
    figure: {
      require: ['img'],
      children: {
        a: { attributes: ['href'], children: { img: { attributes: ['src', 'alt'] } } },
        img: { attributes: ['src', 'alt'] },
        figcaption: text,
      },
    },
  }),
  list: (options) => ({ ol: item(options), ul: item(options) }),
  preformatted: () => ({ pre: text }),
  separator: () => ({ hr: {} }),
};

const inlineTypes = new Set(['paragraph', 'heading', 'list']);

function register(
  name: string,
  from: readonly BlockTransform[] = [],
  content: BlockAttributeDefinition = { type: 'string' },
): void {
  registerBlockType(`core/${name}`, {
    title: name,
    attributes: { content },
    supports: { __unstablePasteTextInline: inlineTypes.has(name) },
    transforms: { from },
  });
}

const create = (name: string, content: string) => createBlock(`core/${name}`, { content });

export function registerSampleTypes(): void {
  register('paragraph', [
    {
      type: 'raw',
      priority: 20,
      selector: 'p',
      schema: () => ({ p: text }),
      transform: (node: HtmlElement) => create('paragraph', node.innerHTML),
    },
  ]);
  for (const [name, schema] of Object.entries(schemas))
    register(name, [
      { type: 'raw', schema, transform: (node: HtmlElement) => create(name, node.outerHTML) },
    ]);
  register('freeform', [], { type: 'string', source: 'html' });
  register('more', [
    {
      type: 'raw',
      schema: { 'qz-block': { attributes: ['data-block'] } },
      isMatch: (node: HtmlElement) => node.getAttribute('data-block') === 'core/more',
      transform: (node: HtmlElement) => create('more', node.getAttribute('data-custom-text') ?? ''),
    },
  ]);
  register('quote', [
    {
      type: 'raw',
      selector: 'blockquote',
      schema: { blockquote: { children: '*' } },
      transform: (node: HtmlElement) =>
        createBlock(
          'core/quote',
          {},
          pasteHandler({ HTML: node.innerHTML, mode: 'BLOCKS' }) as Block[],
        ),
    },
  ]);
  register('embed', [
    {
      type: 'raw',
      isMatch: ({ nodeName, textContent }: HtmlElement) =>
        nodeName === 'P' && /^\s*https?:\/\/\S+\s*$/i.test(textContent),
      transform: (node: HtmlElement) => create('embed', node.textContent.trim()),
    },
  ]);
  register('gallery', [
    {
      type: 'shortcode',
      tag: 'gallery',
      isMatch: ({ named }) => named.ids !== undefined,
      transform: ({ named }) => create('gallery', named.ids),
    },
  ]);
  register('code', [
    {
      type: 'shortcode',
      tag: 'code',
      transform: (_, { shortcode }: ShortcodeMatch) => create('code', shortcode.content!.trim()),
    },
  ]);
  setDefaultBlockName('core/paragraph');
  setFreeformContentHandlerName('core/freeform');
}

/** One line for each block: its type, its content, and its inner blocks in brackets. */
export function show(result: string | readonly Block[]): string {
  if (typeof result === 'string') return result;
  return result
    .map(({ name, attributes, innerBlocks }) => {
      const inner = innerBlocks.length ? `[${show(innerBlocks).replace(/\n/g, ', ')}]` : '';
      return `${name.replace('core/', '')} ${attributes.content ?? ''}${inner}`;
    })
    .join('\n');
}
