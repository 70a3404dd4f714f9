/*
 * Checks the supports of blocks in a real browser, as the cover over a block has to be measured
 * and scrolled. `Block` registers its element under an id, and `Page` puts two of them and a
 * popover into one scrolling box. The other tests call the conversions of fonts and colours, and
 * the former hooks, without drawing anything.
 */
import { useRef } from 'react';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { registerBlockType, unregisterBlockType } from '@/content';
import { useBlockRefProvider } from './block-elements';
import { BlockAnchoredPopover } from './block-popover';
import { useCustomSides, useIsDimensionsSupportValid } from './custom-sides';
import { slugFromColorPreset } from './preset-styles';
import { fontAttributesToStyle, fontStyleToAttributes } from './typography';

test('presets of texts are kept by their names', () => {
  // The `9px` competes with the preset `large`, which is written over it; `lineHeight` passes
  // through unchanged.
  const style = { color: { text: 'red' }, typography: { fontSize: '9px', lineHeight: 2 } };
  const shown = fontAttributesToStyle({ fontSize: 'large', fontFamily: 'book', style });
  expect(shown.typography).toEqual({
    fontFamily: 'var:preset|font-family|book',
    fontSize: 'var:preset|font-size|large',
    lineHeight: 2,
  });
  // On the way back the prefixes are cut off and both members leave `typography`, so just
  // `lineHeight` stays there.
  expect(fontStyleToAttributes(shown)).toEqual({
    fontFamily: 'book',
    fontSize: 'large',
    style: { color: { text: 'red' }, typography: { lineHeight: 2 } },
  });
  // A size that is no preset stays in the style. Both slugs are `undefined` then, which `toEqual`
  // treats like missing keys.
  expect(fontStyleToAttributes({ typography: { fontSize: '9px' } })).toEqual({
    style: { typography: { fontSize: '9px' } },
  });
});

test.each([
  ['var:preset|color|sea', 'sea'],
  ['var:preset|color|', undefined],
  ['#0088aa', undefined],
  [undefined, undefined],
])('the colour %s is the preset %s', (color, slug) =>
  expect(slugFromColorPreset(color)).toBe(slug),
);

function Block({ id, height }: { readonly id: string; readonly height: number }) {
  return <div ref={useBlockRefProvider(id)} data-testid={id} style={{ height, width: 90 }} />;
}

/**
 * At first the box shows 80 of 450 pixels, so there is enough to scroll.
 */
function Page({ height = 50, last }: { readonly height?: number; readonly last?: string }) {
  const content = useRef<HTMLDivElement>(null);
  return (
    <div ref={content} data-testid="content" style={{ height: 80, overflow: 'auto' }}>
      <Block height={height} id="one" />
      <Block height={400} id="two" />
      <BlockAnchoredPopover contentRef={content} isCover bottomClientId={last} clientId="one">
        <div data-testid="cover" style={{ height: '100%' }} />
      </BlockAnchoredPopover>
    </div>
  );
}

test('something over a block grows with it, and lets the wheel through', async () => {
  const screen = await render(<Page />);
  const cover = screen.getByTestId('cover');
  const getHeight = () => cover.element().getBoundingClientRect().height;
  await expect.poll(getHeight).toBe(50);
  await screen.rerender(<Page height={70} />);
  await expect.poll(getHeight).toBe(70);
  // A dispatched event doesn't scroll anything by itself: the 30 pixels have to come from a
  // handler that passes `deltaY` on.
  cover.element().dispatchEvent(new WheelEvent('wheel', { bubbles: true, deltaY: 30 }));
  expect(screen.getByTestId('content').element().scrollTop).toBe(30);
  // No block is registered as `lost`, so the cover has no lower end and isn't drawn.
  await screen.rerender(<Page last="lost" />);
  expect(cover.query()).toBeNull();
  await screen.unmount();
});

test('former hooks for sides still answer', () => {
  registerBlockType('test/sides', {
    title: 'Sides',
    category: 'design',
    save: () => null,
    supports: {
      spacing: {
        blockGap: ['top'],
        margin: ['top', 'bottom'],
        padding: { sides: ['vertical', 'top'] },
      },
    },
  });
  // This runs outside of a component, where React's own hooks would throw.
  const isValid = (feature: string) => useIsDimensionsSupportValid('test/sides', feature);
  // `padding` mixes an axis with a single side and is refused; `other` isn't declared at all and
  // counts as valid.
  expect(['blockGap', 'margin', 'padding', 'other'].map(isValid)).toEqual([
    false,
    true,
    false,
    true,
  ]);
  expect(useCustomSides()).toBe(undefined);
  unregisterBlockType('test/sides');
});
