import { expect, test } from 'vitest';
import {
  type Attributes,
  type Block,
  createBlock,
  parse,
  pasteHandler,
  rawHandler,
  serialize,
  switchToBlockType,
} from '@/content';
import { installBlockSupports } from '@/styles';
import { coreBlocks } from './core-blocks';
import { convertToListItems } from './list-item';
import { initBlock, registerCoreBlocks } from './register-core-blocks';

installBlockSupports();
registerCoreBlocks();
for (const definition of Object.values(coreBlocks)) initBlock(definition);

const block = (name: string, attributes: Attributes, inner: readonly Block[] = []) =>
  createBlock(`core/${name}`, attributes, inner);

const text = (content: string, attributes = {}) => block('paragraph', { content, ...attributes });
const item = (content: string, ...lists: Block[]) => block('list-item', { content }, lists);
const list = (...items: Block[]) => block('list', {}, items);

/** The HTML without delimiters, blank lines and the generated classes. */
const show = (blocks: string | readonly Block[] | null) =>
  typeof blocks === 'string'
    ? blocks
    : serialize(blocks ?? [])
        .replace(/\n*<!-- \/?qz:[\s\S]*?-->\n*/g, '')
        .replace(/ class="qz-block-[a-z]+"/g, '');

const nested = list(item('A', list(item('B'), item('C'))), item('D'));
const quote = (citation: string, ...inner: Block[]) => block('quote', { citation }, inner);

test.each<[string, string, Block | readonly Block[]]>([
  [
    'heading',
    '<h2 class="qz-block-heading has-text-align-center has-red-color has-text-color">A</h2>',
    text('A', { align: 'center', textColor: 'red' }),
  ],
  [
    'paragraph',
    '<p id="a">A</p><p>B</p>',
    [block('heading', { content: 'A', anchor: 'a' }), block('heading', { content: 'B' })],
  ],
  ['list', '<ul><li><b>A</b></li><li><b>B</b></li><li>C</li></ul>', text('<b>A<br>B</b><br>C')],
  [
    'list',
    '<ul><li>A<br>B</li><li>C</li></ul>',
    [text('A<br>B'), block('heading', { content: 'C' })],
  ],
  ['paragraph', '<p>A</p><p>B</p><p>C</p><p>D</p>', nested],
  ['quote', `<blockquote>${show([nested])}</blockquote>`, nested],
  [
    'paragraph',
    '<p>A</p><pre>B</pre><p>C</p>',
    list(item('A'), block('verse', { content: 'B' }), list(item('C'))),
  ],
  ['paragraph', '<p>A</p><ul><li>B</li></ul>', item('A', list(item('B')))],
  [
    'paragraph',
    '<p>A<a id="a"></a></p><pre><code>B\nC</code></pre><p><b>D</b> E</p><p>F</p>',
    item('A<a id="a"></a><pre><code>B\nC</code></pre> <b>D</b> E<p>F</p>'),
  ],
  ['heading', '<h2>A</h2><ul><li>B</li></ul>', list(item('A<ul><li>B</li></ul>'))],
  ['paragraph', '<p>A</p>', item('<h4>A</h4>')],
  ['paragraph', '<p>A</p><p>B</p>', item('<ul><li>A</li><li>B</li></ul>')],
  ['paragraph', '<p>A<br>B</p>', item('<pre>A\nB</pre>')],
  ['*', '<p>A</p><p>B</p><p>Me</p>', quote('Me', text('A'), text('B'))],
  [
    'pullquote',
    '<figure><blockquote><p>A<br>B</p><cite>Me</cite></blockquote></figure>',
    quote('Me', text('A'), text('B')),
  ],
  ['pullquote', '', quote('Me', text('A'), list())],
  ['quote', '', [quote('', text('A')), text('B')]],
  ['quote', '', block('separator', {})],
  [
    'quote',
    '<blockquote><p>A</p><cite>Me</cite></blockquote>',
    block('pullquote', { value: 'A', citation: 'Me' }),
  ],
  ['paragraph', '<p>A</p><p>Me</p>', block('pullquote', { value: 'A', citation: 'Me' })],
  ['heading', '<h2></h2>', block('pullquote', {})],
  [
    'pullquote',
    '<figure id="b"><blockquote><p>A<br>B</p></blockquote></figure>',
    [text('A'), text('B', { anchor: 'b' })],
  ],
  ['paragraph', '<p>One<br>\t two</p>', block('verse', { content: 'One\n\t two' })],
  ['preformatted', '<pre>One<br>two</pre>', text('One<br>two')],
  ['html', '&lt;b&gt;', block('code', { content: '&lt;b&gt;' })],
  ['*', '<p>A</p><p>B</p>', block('columns', {}, [block('column', {}, [text('A')]), text('B')])],
  [
    'columns',
    '<div><div><p>A</p></div><div><p></p></div></div>',
    block('text-columns', { content: [{ children: 'A' }, {}] }),
  ],
])('turns blocks into %s: %s', (name, html, blocks) => {
  const sources = blocks as Block[];
  expect(show(switchToBlockType(sources, name === '*' ? name : `core/${name}`))).toBe(html);
});

test.each([
  ['<h3 style="color:red">A <span>b</span></h3>', '<h3>A b</h3>'],
  [
    '<ol start="3" reversed><li>A<ul><li>B</li></ul></li><li>C</li></ol>',
    '<ol reversed start="3"><li>A<ul><li>B</li></ul></li><li>C</li></ol>',
  ],
  [
    '<blockquote><p>A</p><ul><li>B</li></ul></blockquote>',
    '<blockquote><p>A</p><ul><li>B</li></ul></blockquote>',
  ],
  ['<pre>A\n  b</pre><p>C</p>', '<pre>A\n  b</pre><p>C</p>'],
  ['<pre><code>a[1]</code></pre><p>C</p>', '<pre><code>a&#91;1]</code></pre><p>C</p>'],
  [
    '<p>A</p><!--more Go on--><!--noteaser--><p>B</p><!--nextpage-->',
    '<p>A</p><!--more Go on-->\n<!--noteaser--><p>B</p><!--nextpage-->',
  ],
  [
    '<table><tr><th>A</th><td colspan="2">B</td></tr></table>',
    '<figure><table><tbody><tr><th>A</th><td colspan="2">B</td></tr></tbody></table></figure>',
  ],
  ['<p>A</p><p>[poll id="7"]</p>', '<p>A</p>[poll id="7"]'],
])('makes blocks of pasted %s', (HTML, html) => {
  expect(show(pasteHandler({ HTML, mode: 'BLOCKS' }))).toBe(html);
});

test('keeps the alignment of classic content', () => {
  const HTML = '<h2 style="text-align: center;">A</h2>\n<p id="b" style="text-align:right">B</p>';
  expect(show(rawHandler({ HTML }))).toBe(
    '<h2 class="qz-block-heading has-text-align-center">A</h2><p class="has-text-align-right" id="b">B</p>',
  );
});

test('lets no pasted marker write markup into the post', () => {
  const HTML =
    '<qz-block data-block="core/more" data-custom-text="x--&gt;&lt;img src=y onerror=z&gt;"></qz-block>';
  expect(show(pasteHandler({ HTML, mode: 'BLOCKS' }))).toBe(
    '<!--more x--&gt;<img src=y onerror=z>-->',
  );
});

test('makes list items of whatever can become a list', () => {
  const blocks = [
    block('heading', { content: 'A' }),
    list(item('B'), item('C')),
    item('D'),
    block('separator', {}),
    block('verse', { content: 'E' }),
  ];
  expect(show(convertToListItems(blocks))).toBe(
    '<li>A</li><li>B</li><li>C</li><li>D</li><li>E</li>',
  );
  const forFans = '<!-- qz:paragraph {"readers":"fans"} --><p>A</p><!-- /qz:paragraph -->';
  expect(serialize(convertToListItems(parse(forFans)))).toBe(
    '<!-- qz:list-item {"readers":"fans"} -->\n<li>A</li>\n<!-- /qz:list-item -->',
  );
});
