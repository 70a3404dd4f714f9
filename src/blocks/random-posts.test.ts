import { expect, test, vi } from 'vitest';
import {
  type AttributeSchema,
  type Attributes,
  type Block,
  type BlockAttributeDefinition,
  type BlockType,
  createBlock,
  getBlockTypes,
  getCommentAttributes,
  getCommentDelimitedContent,
  getSaveContent,
  parse,
  serialize,
} from '@/content';
import { parseHTML } from '@/platform';
import { Random, seed } from '@/testing';
import { registerEveryType } from './every-type.fixture';

registerEveryType();

// Some values are such that no type can write them.
vi.spyOn(console, 'error').mockReturnValue();

/** Texts that mean something in comments, JSON, HTML or style sheets. */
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

/** Values that older forms look for. */
const meaningful =
  'none left center wide red subtle-pale-blue is-style-solid-color 2 #123456'.split(' ');

const styles = [
  { typography: { fontFamily: 'var:preset|font-family|serif', lineHeight: 2 } },
  { border: { color: 'red' }, spacing: { padding: { top: '1em' } } },
];

class RandomPosts extends Random {
  private words = 0;

  /** Makes a text. No word comes twice, so that each can be looked for afterwards. */
  text(): string {
    const piece = () => (this.number(3) ? ` w${this.words++}x ` : this.pick(hostile));
    return this.list(6, piece).join('');
  }

  value({ type, enum: allowed, query }: BlockAttributeDefinition): unknown {
    if (allowed) return this.pick(allowed);
    if (query) return this.list(4, () => this.attributes(query));
    switch (Array.isArray(type) ? this.pick(type) : type) {
      case 'string':
        return this.number(3) ? this.text() : this.pick(meaningful);
      case 'boolean':
        return this.number(2) === 0;
      case 'number':
        return this.pick([0, -1, 1.5, 1e21, 7]);
      case 'array':
        return this.list(3, () => this.text());
      default:
        return this.pick([null, {}, { color: { text: this.text() }, [this.text()]: 1 }, ...styles]);
    }
  }

  attributes(schema: AttributeSchema): Attributes {
    const given = Object.entries(schema).map(([name, definition]) => [
      name,
      this.number(3) ? definition.default : this.value(definition),
    ]);
    return Object.fromEntries(given.filter(([, value]) => value !== undefined));
  }

  block = (depth: number): Block => {
    const type = this.pick(getBlockTypes());
    const inner = depth > 0 ? this.list(4, () => this.block(depth - 1)) : [];
    return createBlock(type.name, this.attributes(type.attributes), inner);
  };

  /** A block as a former version of its type may have written it. */
  olderBlock = (): string => {
    const { name, deprecated } = this.pick(
      getBlockTypes().filter((type) => type.deprecated?.length),
    );
    const form = this.pick(deprecated as readonly BlockType[]);
    const attributes = this.attributes(form.attributes);
    try {
      const html = getSaveContent(
        form,
        attributes,
        this.list(3, () => this.block(1)),
      );
      return getCommentDelimitedContent(name, getCommentAttributes(form, attributes), html);
    } catch {
      return '';
    }
  };

  /** A post, often with something cut out, put in or doubled. */
  post(): string {
    let post = [
      serialize(this.list(4, () => this.block(3))),
      ...this.list(4, this.olderBlock),
    ].join('\n\n');
    for (let damage = this.number(4); damage > 0; damage--) {
      const start = this.number(post.length + 1);
      const end = start + this.number(30);
      const piece = this.pick(['', this.pick(hostile), post.slice(start, end).repeat(2)]);
      post = post.slice(0, start) + piece + post.slice(end);
    }
    return post;
  }
}

/**
 * The words of the text, without tags and comments. In a damaged post it may be open what is a tag,
 * so anything doubtful is left out.
 */
function readWords(post: string): string[] {
  const markup = /<!--[\s\S]*?(-->|$)|<("[^"]*"|'[^']*'|[^'">])*(>|$)/g;
  const shown = parseHTML(post).textContent;
  // A tag without an end may reach into a comment.
  const uncommented = post.replace(/<!--[\s\S]*?(-->|$)/g, ' ');
  return (post.replace(markup, ' ').match(/w\d+x/g) ?? []).filter(
    (word) => shown.includes(word) && uncommented.includes(word),
  );
}

const postCount = Number(process.env.POSTS ?? 300);

test(`reads any post, loses no text, and changes nothing the second time (SEED=${seed})`, {
  timeout: 0,
}, () => {
  const random = new RandomPosts(seed);
  for (let count = 0; count < postCount; count++) {
    const post = random.post();
    const opened = serialize(parse(post));
    expect(serialize(parse(opened)), post).toBe(opened);
    const lost = readWords(post).filter((word) => !opened.includes(word));
    expect(lost, post).toEqual([]);
  }
});
