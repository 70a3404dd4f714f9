import { Component, createContext, forwardRef, memo, useContext, useMemo, useState } from 'react';
import { describe, expect, it } from 'vitest';
import { RawHTML } from './raw-html';
import { renderToString } from './render-to-string';

const Colour = createContext('none');

describe('renderToString', () => {
  it.each([
    [
      'attributes in the order of the properties',
      <img key="" src="a.jpg" alt="" className="qz-image-7" width={300} title={undefined} />,
      '<img src="a.jpg" alt="" class="qz-image-7" width="300"/>',
    ],
    [
      'true is bare, false is absent, elements without content are closed',
      <video key="" controls autoPlay={false} playsInline src="v.mp4" />,
      '<video controls playsinline src="v.mp4"></video>',
    ],
    [
      'aria and data attributes say "true"',
      <span key="" aria-hidden data-fullWidth />,
      '<span aria-hidden="true" data-fullWidth="true"></span>',
    ],
    [
      'styles as declarations, bare lengths in pixels',
      <div
        key=""
        style={
          {
            minHeight: 430,
            lineHeight: 1.5,
            margin: 0,
            WebkitMaskImage: 'none',
            '--qz--icon-Color': '#fff',
            color: undefined,
            width: '33.300000000000004%',
          } as object
        }
      />,
      '<div style="min-height:430px;line-height:1.5;margin:0;-webkit-mask-image:none;--qz--icon-Color:#fff;width:33.300000000000004%"></div>',
    ],
    [
      'no empty class or style, single blanks between classes',
      [<p key="1" className="" style={{ color: undefined }} />, <p key="2" className=" a  b " />],
      '<p></p><p class="a b"></p>',
    ],
    [
      'text and values are escaped, markup is not',
      <a key="" href={'/?a=1&b="2"'}>
        {'1 < 2 & '}
        <RawHTML>{'<b>&eacute;</b>'}</RawHTML>
        {3}
        {null}
        {true}
      </a>,
      '<a href="/?a=1&amp;b=&quot;2&quot;">1 &lt; 2 &amp; <b>&eacute;</b>3</a>',
    ],
    [
      'names of table cells and drawings',
      [
        <td key="1" colSpan={2} />,
        <svg key="2" viewBox="0 0 1 1" xmlnsXlink="x" strokeWidth={2} colorInterpolation="auto" />,
      ],
      '<td colspan="2"></td><svg viewBox="0 0 1 1" xmlns:xlink="x" stroke-width="2" color-interpolation="auto"></svg>',
    ],
    [
      'a first line break of preformatted text survives reading',
      <pre key="">{'\na'}</pre>,
      '<pre>\n\na</pre>',
    ],
    [
      'attribute names that would end the tag are left out',
      <i key="" {...{ 'x><script>': '1', 'a b': '2', id: 'c' }} />,
      '<i id="c"></i>',
    ],
  ])('writes %s', (_, element, html) => {
    expect(renderToString(element)).toBe(html);
  });

  it('writes nothing for no element', () => {
    expect([null, undefined, false, '', []].map((node) => renderToString(node))).toEqual(
      Array(5).fill(''),
    );
  });

  it('refuses what has no place in markup', () => {
    const Tag = 'p onclick=x' as 'p';
    expect(() => renderToString(<Tag />)).toThrow();
    expect(() => renderToString({ a: 1 } as never)).toThrow();
  });

  it('writes components without mounting them', () => {
    class Mosaic extends Component<{ readonly size: number }> {
      override state = { rows: this.props.size + 1 };
      override componentDidMount() {
        throw new Error('mounted');
      }
      override render() {
        return <Row rows={this.state.rows} />;
      }
    }
    const Row = memo(
      forwardRef<unknown, { readonly rows: number }>(function Row({ rows }) {
        const [start] = useState(() => 1);
        const colour = useContext(Colour);
        return useMemo(() => <i color={colour}>{start + rows}</i>, [colour, start, rows]);
      }),
    );
    expect(
      renderToString(
        <>
          <Mosaic size={1} />
          <Colour.Provider value="red">
            <Mosaic size={2} />
            <Colour.Consumer>{(colour) => colour}</Colour.Consumer>
          </Colour.Provider>
        </>,
      ),
    ).toBe('<i color="none">3</i><i color="red">4</i>red');
  });
});
