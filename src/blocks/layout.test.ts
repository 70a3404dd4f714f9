import { colord, extend } from 'colord';
import a11y from 'colord/plugins/a11y';
import { afterEach, beforeAll, expect, test } from 'vitest';
import {
  type Block,
  createBlock,
  createBlocksFromInnerBlocksTemplate,
  getBlockType,
  getBlockTypes,
  getBlockVariations,
  parse,
  serialize,
  switchToBlockType,
} from '@/content';
import { resetLocaleData, setLocaleData } from '@/platform';
import { installBlockSupports } from '@/styles';
import { changeColumnCount } from './columns/column-widths';
import { registerCoreBlocks } from './register-core-blocks';
import {
  getColorsBySite,
  getIconBySite,
  getNameBySite,
  socialLinksTemplate,
  socialLinkTypes,
  socialServices,
} from './social-links/social-services';

beforeAll(() => {
  installBlockSupports();
  registerCoreBlocks();
});

const paragraph = (content: string, attributes?: object) =>
  createBlock('core/paragraph', { content, ...attributes });

/** The names of the blocks with what the test is about. Inner blocks stand in brackets. */
const outline = (blocks: readonly Block[] | null): string =>
  (blocks ?? [])
    .map(({ name, attributes: { content, text, url }, innerBlocks }) =>
      [name.slice(5), content ?? text, url, innerBlocks.length && `[${outline(innerBlocks)}]`]
        .filter(Boolean)
        .join(' '),
    )
    .join(', ');

test('groups blocks as wide as the widest, and gives them back', () => {
  const blocks = [
    createBlock('core/heading', { content: 'a', align: 'wide' }),
    createBlock('core/columns', { align: 'full' }),
    paragraph('b', { align: 'left' }),
  ];
  const [group] = switchToBlockType(blocks, 'core/group')!;
  expect(group.attributes).toMatchObject({ align: 'full', layout: { type: 'constrained' } });
  expect(outline([group])).toBe('group [heading a, columns, paragraph b]');
  expect(group.innerBlocks[0].clientId).not.toBe(blocks[0].clientId);
  expect(outline(switchToBlockType(group, '*'))).toBe('heading a, columns, paragraph b');
  const [narrow] = switchToBlockType([paragraph('b', { align: 'left' })], 'core/group')!;
  expect(narrow.attributes.align).toBeUndefined();
});

test('puts blocks into columns, and takes them out', () => {
  const [columns] = switchToBlockType([paragraph('a'), paragraph('b')], 'core/columns')!;
  expect(outline([columns])).toBe('columns [column [paragraph a], column [paragraph b]]');
  expect(outline(switchToBlockType(columns, '*'))).toBe('paragraph a, paragraph b');
});

test.each([
  [['33.33%', '66.66%'], 3, ['22.22%', '44.45%', '33.33%']],
  [['25%', '50%', '25%'], 2, ['33.33%', '66.67%']],
  [['200px', undefined], 3, ['200px', undefined, undefined]],
  [[], 2, ['50%', '50%']],
  [['50%', '50%'], 4, ['25%', '25%', '25%', '25%']],
])('makes of columns of %j %d', (widths, count, expected) => {
  const columns = widths.map((width) => createBlock('core/column', { width }));
  const changed = changeColumnCount(columns, count, 'top');
  expect(changed.map(({ attributes }) => attributes.width)).toEqual(expected);
  expect(changed[0].clientId === columns[0]?.clientId).toBe(columns.length > 0);
  expect(changed.at(-1)!.attributes.verticalAlignment).toBe(
    count > columns.length ? 'top' : undefined,
  );
});

test.each([
  [['Home', 'About <b>us</b>'], 'buttons [button Home, button About us]'],
  [['Read <a href="/a">a &lt;b&gt;</a>'], 'buttons [button Read a &lt;b&gt; /a]'],
  [['Two<br>lines'], 'buttons [button Two\nlines]'],
  [['Home', 'A text of more than thirty characters'], ''],
  [['<a href="/a">a</a> <a href="/b">b</a>'], ''],
  [['<img src="a.jpg">'], ''],
])('makes buttons of %j', (contents, expected) => {
  const blocks = contents.map((content) => paragraph(content));
  expect(outline(switchToBlockType(blocks, 'core/buttons'))).toBe(expected);
});

test('merges a button into the one before', () => {
  const { merge } = getBlockType('core/button')!;
  expect(merge!({ text: 'Hello', url: '/a', width: 50 }, { text: ' world', url: '/b' })).toEqual({
    text: 'Hello world',
    url: '/a',
    width: 50,
  });
  expect(merge!({}, { text: 'b' })).toEqual({ text: 'b' });
});

test.each(['br', 'script', 'a b', '', 'template'])(
  'keeps what stands in a group of the impossible element "%s"',
  (tagName) => {
    const post = serialize(createBlock('core/group', { tagName }, [paragraph('Kept')]));
    expect(post).toContain('<div class="qz-block-group">');
    expect(outline(parse(post))).toBe('group [paragraph Kept]');
  },
);

test('has a type for each social service', () => {
  const services = getBlockTypes().filter(({ name }) => name.startsWith('core/social-link-'));
  expect(services.map(({ name }) => name).sort()).toEqual([...socialLinkTypes].sort());
  const icons = createBlocksFromInnerBlocksTemplate(socialLinksTemplate);
  expect(serialize(icons.slice(1))).toBe(
    ['facebook', 'twitter', 'instagram']
      .map((service) => `<!-- qz:social-link-${service} {"service":"${service}"} /-->`)
      .join('\n\n'),
  );
  expect([getNameBySite('github'), getIconBySite('github')]).toEqual(['GitHub', 'GitHubIcon']);
  expect([getNameBySite('nowhere'), getIconBySite(undefined)]).toEqual([
    'Social Icon',
    'ChainIcon',
  ]);
});

test('draws the glyph of each social service in a colour that shows on its ground', () => {
  extend([a11y]);
  const colors = socialServices.map(({ name }) => [name, getColorsBySite(name)] as const);
  const hidden = colors.filter(([, own]) => colord(own.color).contrast(own.backgroundColor) < 3);
  expect(hidden).toEqual([]);
});

afterEach(() => resetLocaleData());

test('shows variations in the language of the moment', () => {
  setLocaleData({
    Search: ['Suche'],
    'single horizontal line\u0004Row': ['Reihe'],
    'Embed a tweet.': ['Ein Tweet.'],
    'One column': ['Eine Spalte'],
  });
  const [search] = getBlockVariations('core/search', 'inserter');
  expect(serialize(createBlock('core/search', search.attributes))).toBe(
    '<!-- qz:search {"label":"Suche","buttonText":"Suche"} /-->',
  );
  expect([
    getBlockVariations('core/group')[1].title,
    getBlockVariations('core/embed')[0].description,
    getBlockVariations('core/columns', 'block')[0].description,
  ]).toEqual(['Reihe', 'Ein Tweet.', 'Eine Spalte']);
});
