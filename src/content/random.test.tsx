/*
 * Registers a handful of block types, then builds 2000 random posts from one seed, damages their
 * text, and checks that parsing and serializing keeps their words and settles after one pass. The
 * types must be registered before the first post is made, since the generator picks from that
 * registry. All choices draw on one number sequence, so a seed repeats a run only while the types
 * and the order of the draws stay the same.
 */
import { expect, it } from 'vitest';
import { installBlockSupports } from '@/packages/block-editor/supports';
import type { Block } from './blocks/block';
import type { AttributeSchema } from './blocks/block-type';
import {
  createBlock,
  getBlockProps,
  getBlockTypes,
  getInnerBlocksProps,
  parse,
  RichTextContent,
  registerBlockType,
  serialize,
  setFreeformContentHandlerName,
  setUnregisteredTypeHandlerName,
} from './index';

const supports = { anchor: true, align: true, color: true, typography: { fontSize: true } };
const wholeHtml = { type: 'string', source: 'html' } as const;

installBlockSupports();
registerBlockType('core/paragraph', {
  apiVersion: 2,
  attributes: { content: { type: 'string', source: 'html', selector: 'p', default: '' } },
  supports: { ...supports, className: false },
  save: ({ attributes: { content } }) => (
    <RichTextContent {...getBlockProps()} tagName="p" value={content} />
  ),
  deprecated: [
    {
      attributes: { content: wholeHtml },
      // Content with a paragraph tag gives null here, so this older form covers bare text alone.
      save: ({ attributes: { content } }) =>
        /<p[\s>]/.test(content) ? null : <RichTextContent value={content} />,
    },
  ],
});
registerBlockType('core/image', {
  attributes: {
    url: { type: 'string', source: 'attribute', selector: 'img', attribute: 'src' },
    alt: { type: 'string', source: 'attribute', selector: 'img', attribute: 'alt', default: '' },
    caption: { type: 'string', source: 'html', selector: 'figcaption' },
    id: { type: 'number' },
  },
  supports,
  save: ({ attributes: { url, alt, caption, id } }) => (
    <figure>
      <img src={url} alt={alt} className={id ? `qz-image-${id}` : undefined} />
      {caption && <RichTextContent tagName="figcaption" value={caption} />}
    </figure>
  ),
});
registerBlockType('core/group', {
  apiVersion: 2,
  attributes: { tagName: { type: 'string', default: 'div' } },
  supports,
  save: ({ attributes: { tagName: Tag } }) => <Tag {...getInnerBlocksProps(getBlockProps())} />,
});
registerBlockType('core/list-item', {
  apiVersion: 2,
  attributes: { content: { type: 'string', source: 'html', selector: 'li', default: '' } },
  save: ({ attributes: { content } }) => (
    <li {...getBlockProps()}>
      <RichTextContent value={content} />
      {getInnerBlocksProps().children}
    </li>
  ),
});
registerBlockType('core/latest-posts', { attributes: { categories: { type: 'array' } } });
for (const name of ['core/freeform', 'core/shortcode'])
  registerBlockType(name, {
    apiVersion: 2,
    attributes: { content: wholeHtml },
    supports: { className: false, customClassName: false },
    save: ({ attributes: { content } }) => <RichTextContent value={content} />,
  });
registerBlockType('core/missing', {
  apiVersion: 2,
  attributes: { originalName: { type: 'string' }, originalContent: wholeHtml },
  supports: { className: false, customClassName: false },
  save: ({ attributes: { originalContent } }) => <RichTextContent value={originalContent} />,
});
setFreeformContentHandlerName('core/freeform');
setUnregisteredTypeHandlerName('core/missing');

/** Texts that mean something to a comment, to JSON, to HTML or to a style sheet. */
const hostile = `
  --> -- ---!> <!-- --!> \\ \\" \\u002d " "} ' } & &amp; &amp;lt; &nbsp; &#0; < > </ <br> <br/> <b> </b> <i
  <a/href="?a=1&b=2"> </a> </p> <p> <P/CLASS=a> </div> </li> <table> <td> <pre> <script> </script>
  <textarea> <svg> $& $1 red;color:blue url(a/b) __proto__ constructor \u2028 \ud800 \u{1f600} \uE000 \0
`
  .trim()
  .split(/\s+/)
  .map((text) => text.replace('/h', ' h').replace('/C', ' C'))
  .concat(' ', '\n', '\r\n', '\u00a0', '<!-- qz:paragraph -->', '<!-- /qz:paragraph -->')
  .concat('<!-- /qz:group -->', '<!-- qz:x {"a":"', '<!-- qz:x {"a":1} /-->', '<!--more-->');

class RandomPosts {
  private state: number;
  private words = 0;

  constructor(seed: number) {
    this.state = seed;
  }

  /** A whole number from 0, below `limit`. */
  number(limit: number): number {
    // The bitwise OR wraps the sum to 32 bits; without it the state would grow until it lost
    // precision.
    this.state = (this.state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(this.state ^ (this.state >>> 15), 1 | this.state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    // The unsigned shift comes before the remainder, as a negative number would give a negative
    // index.
    return ((mixed ^ (mixed >>> 14)) >>> 0) % limit;
  }

  pick<Item>(items: readonly Item[]): Item {
    return items[this.number(items.length)]!;
  }

  list<Item>(limit: number, make: () => Item): Item[] {
    // The limit itself is never reached: a limit of 4 gives 0 to 3 items.
    return Array.from({ length: this.number(limit) }, make);
  }

  /** Every word is another one, so that each can be looked for afterwards. */
  text(): string {
    // Two pieces in three are words. The closing x keeps one word from being found inside another:
    // w1 is part of w12, but w1x is not part of w12x.
    const piece = () => (this.number(3) ? ` w${this.words++}x ` : this.pick(hostile));
    return this.list(6, piece).join('');
  }

  value({ type, enum: allowed }: AttributeSchema): unknown {
    if (allowed) return this.pick(allowed);
    switch (Array.isArray(type) ? this.pick(type) : type) {
      case 'string':
        return this.text();
      case 'boolean':
        return this.number(2) === 0;
      case 'number':
        return this.pick([0, -1, 1.5, 1e21, 7]);
      case 'array':
        return this.list(3, () => this.text());
      default:
        // Object types end up here. Random text serves as a key as well as a value, so hostile
        // pieces reach both sides of the JSON.
        return this.pick([null, {}, { color: { text: this.text() }, [this.text()]: 1 }]);
    }
  }

  block = (depth: number): Block => {
    const type = this.pick(getBlockTypes());
    const attributes = Object.entries(type.attributes)
      .filter(() => this.number(3) === 0)
      .map(([name, schema]) => [name, this.value(schema)]);
    // Depth falls by one per level and ends the recursion at 0, so a start at 3 nests at most four
    // levels.
    const inner = depth > 0 ? this.list(4, () => this.block(depth - 1)) : [];
    return createBlock(type.name, Object.fromEntries(attributes), inner);
  };

  /** A post, often with something cut out, put in or doubled. */
  post(): string {
    let post = serialize(this.list(5, () => this.block(3)));
    for (let damage = this.number(4); damage > 0; damage--) {
      // The added 1 lets the damage fall at the very end of the post, and also keeps the limit
      // above 0 when the post is empty.
      const start = this.number(post.length + 1);
      const end = start + this.number(30);
      // With abcdef, start 2 and end 4, the result is abef, ab and ef around a hostile piece, or
      // abcdcdef. When start equals end, the hostile piece is put in and nothing is lost.
      const piece = this.pick(['', this.pick(hostile), post.slice(start, end).repeat(2)]);
      post = post.slice(0, start) + piece + post.slice(end);
    }
    return post;
  }
}

/**
 * Set SEED to the number in the title of a failed run to get the same posts again.
 */
const seed = Number(process.env.SEED ?? Date.now() % 1e9);

it(`reads any post, loses no text, and changes nothing the second time (SEED=${seed})`, {
  timeout: 60_000,
}, () => {
  const random = new RandomPosts(seed);
  for (let count = 0; count < 2000; count++) {
    const post = random.post();
    const opened = serialize(parse(post));
    // The first pass may repair a damaged post, so its output, not the post, is what the second
    // pass must reproduce.
    expect(serialize(parse(opened)), post).toBe(opened);
    // Words inside comments or tags are not counted. The blank put in their place matters: without
    // it, w1, a tag and 2x would join into w12x, a word that was never written.
    const text = post
      .replace(/<!--[\s\S]*?(-->|$)/g, ' ')
      .replace(/<("[^"]*"|'[^']*'|[^'">])*(>|$)/g, ' ');
    const lost = text.match(/w\d+x/g)?.filter((word) => !opened.includes(word)) ?? [];
    expect(lost, post).toEqual([]);
  }
});
