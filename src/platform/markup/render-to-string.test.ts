import {
  Component,
  createContext,
  forwardRef,
  createElement as h,
  memo,
  useContext,
  useMemo,
  useState,
} from 'react';
import { expect, test } from 'vitest';
import { RawHTML, renderToString } from './render-to-string';

test.each([
  [
    'attributes in the order of the properties',
    h('img', { src: 'a.jpg', alt: '', className: 'qz-image-7', width: 300, title: undefined }),
    '<img src="a.jpg" alt="" class="qz-image-7" width="300"/>',
  ],
  [
    'true bare and false not at all, elements without content closed',
    h('video', { controls: true, autoPlay: false, playsInline: true, src: 'v.mp4' }),
    '<video controls playsinline src="v.mp4"></video>',
  ],
  [
    'the word "true" where it counts',
    h('span', { 'aria-hidden': true, 'data-fullWidth': true }),
    '<span aria-hidden="true" data-fullWidth="true"></span>',
  ],
  [
    'styles as declarations, bare lengths in pixels',
    h('div', {
      style: {
        minHeight: 430,
        lineHeight: 1.5,
        margin: 0,
        WebkitMaskImage: 'none',
        '--qz--icon-Color': '#fff',
        color: undefined,
        width: '33.300000000000004%',
      } as object,
    }),
    '<div style="min-height:430px;line-height:1.5;margin:0;-webkit-mask-image:none;--qz--icon-Color:#fff;width:33.300000000000004%"></div>',
  ],
  [
    'no empty class or style, single blanks between classes',
    [h('p', { className: '', style: { color: undefined } }), h('p', { className: ' a  b ' })],
    '<p></p><p class="a b"></p>',
  ],
  [
    'text and values escaped, markup as it stands',
    h('a', { href: '/?a=1&b="2"' }, '1 < 2 & ', h(RawHTML, null, '<b>&eacute;</b>'), 3, null, true),
    '<a href="/?a=1&amp;b=&quot;2&quot;">1 &lt; 2 &amp; <b>&eacute;</b>3</a>',
  ],
  [
    'the names of table cells and drawings',
    [
      h('td', { colSpan: 2 }),
      h('svg', { viewBox: '0 0 1 1', xmlnsXlink: 'x', strokeWidth: 2, colorInterpolation: 'auto' }),
    ],
    '<td colspan="2"></td><svg viewBox="0 0 1 1" xmlns:xlink="x" stroke-width="2" color-interpolation="auto"></svg>',
  ],
  [
    'a first line break of preformatted text so that it can be read again',
    h('pre', null, '\na'),
    '<pre>\n\na</pre>',
  ],
  [
    'style sheets that stay style sheets',
    h('style', null, 'a > b {} </style>'),
    '<style>a > b {} <\\/style></style>',
  ],
  [
    'no attribute whose name would end the tag',
    h('i', { 'x><script>': '1', 'a b': '2', id: 'c' } as object),
    '<i id="c"></i>',
  ],
  ['nothing for nothing', [null, undefined, false, '', []], ''],
])('writes %s', (_, element, html) => {
  expect(renderToString(element)).toBe(html);
});

test.each<[unknown, boolean]>([
  ['red', true],
  ['red;', true],
  ['red;position:fixed', false],
  [['red;position:fixed'], false],
  ['url(data:image/png;base64,aA/+=)', true],
  ['url(a);position:fixed;x:url(b)', false],
  // Behind a value that ends in "/*" or a quote, these would be what they seem to hide.
  ['url(*/;position:fixed;x:b)', false],
  ['url(";position:fixed;x:")', false],
])('writes the background %j: %s', (background, isWritten) => {
  const style = { color: 'red', background } as object;
  const rest = isWritten ? `;background:${background}` : '';
  expect(renderToString(h('i', { style }))).toBe(`<i style="color:red${rest}"></i>`);
});

test('refuses what has no place in markup', () => {
  expect(() => renderToString(h('p onclick=x'))).toThrow();
  expect(() => renderToString({ a: 1 } as never)).toThrow();
});

test('writes components without mounting them', () => {
  const Colour = createContext('none');
  const Row = memo(
    forwardRef<unknown, { readonly rows: number }>((props, _ref) => {
      const [start] = useState(() => 1);
      const color = useContext(Colour);
      return useMemo(() => h('i', { color }, start + props.rows), [color, start, props.rows]);
    }),
  );
  class Mosaic extends Component<{ readonly size: number }> {
    override state = { rows: this.props.size + 1 };
    override componentDidMount() {
      throw new Error('mounted');
    }
    override render() {
      return h(Row, { rows: this.state.rows });
    }
  }
  const readColour = { children: (color: string) => color };
  const inRed = h(
    Colour.Provider,
    { value: 'red' },
    h(Mosaic, { size: 2 }),
    h(Colour.Consumer, readColour),
  );
  expect(renderToString([h(Mosaic, { size: 1 }), inRed])).toBe(
    '<i color="none">3</i><i color="red">4</i>red',
  );
});
