import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { glyphs } from './glyphs';
import { Icon } from './svg';

test('every glyph is a picture of its own and fills its square', async () => {
  const names = Object.keys(glyphs);
  const { container } = await render(
    Object.entries(glyphs).map(([name, icon]) => <Icon key={name} icon={icon} size={48} />),
  );
  const drawings = [...container.querySelectorAll('svg')];
  expect(new Set(drawings.map((drawing) => drawing.innerHTML)).size).toBe(names.length);
  const misplaced = names.filter((_, index) => {
    const { x: left, y: top, width: side } = drawings[index].viewBox.baseVal;
    const { x, y, width, height } = drawings[index].querySelector('path')!.getBBox();
    const isInside = x >= left && y >= top && x + width <= left + side && y + height <= top + side;
    // A third of the square, and about its middle.
    const isBig = Math.max(width, height) >= 8;
    const isCentred = Math.abs(x + width / 2 - left - 12) < 4;
    return !isInside || !isBig || !isCentred;
  });
  expect(misplaced).toEqual([]);
});

test.each([
  ['starEmpty', 'starFilled'],
  ['symbol', 'symbolFilled'],
] as const)('%s and %s differ in nothing but what is filled', async (...names) => {
  const { container } = await render(names.map((name) => <Icon key={name} icon={glyphs[name]} />));
  const [empty, filled] = [...container.querySelectorAll('path')].map((path) => {
    const { x, y, width, height } = path.getBBox();
    return [x, y, width, height];
  });
  expect(filled).toEqual(empty);
});
