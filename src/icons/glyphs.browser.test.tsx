import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { coreBlocks, registerVantrelBlocks } from '@/blocks';
import { type BlockVariation, getBlockTypes, getCategories, normalizeIconObject } from '@/content';
import { setupVantrelEditor } from '@/vantrel';
import { glyphs } from './glyphs';
import { HelpPicture } from './help-picture';
import { verticalAlignmentGlyphs } from './layout-glyphs';
import { mediaGlyphs } from './media-glyphs';
import { Icon } from './svg';

test('every glyph is a picture of its own and fills its square', async () => {
  const names = { ...glyphs, ...mediaGlyphs, ...verticalAlignmentGlyphs };
  // Each picture counts once, since some have several names.
  const pictures = new Map(Object.entries(names).map(([name, icon]) => [icon, name]));
  const { container } = await render(
    [...pictures].map(([icon, name]) => <Icon icon={icon} key={name} size={48} />),
  );
  const drawings = [...container.querySelectorAll('svg')];
  expect(new Set(drawings.map((drawing) => drawing.innerHTML)).size).toBe(pictures.size);
  const misplaced = drawings.filter((drawing) => {
    const { x: left, y: top, width: side } = drawing.viewBox.baseVal;
    const { x, y, width, height } = drawing.getBBox();
    const isInside = x >= left && y >= top && x + width <= left + side && y + height <= top + side;
    const isBig = Math.max(width, height) >= side / 3;
    const isCentred = Math.abs(x + width / 2 - left - side / 2) < side / 6;
    return !isInside || !isBig || !isCentred;
  });
  expect(misplaced.map((drawing) => drawing.outerHTML)).toEqual([]);
});

test('every picture that a block type, a variation or a category names is there', () => {
  setupVantrelEditor(undefined, 'ios');
  registerVantrelBlocks({});
  const types = [
    ...Object.values(coreBlocks).map((definition) => definition!.settings),
    ...getBlockTypes(),
  ];
  const variations = types.flatMap((type): readonly BlockVariation[] => type.variations ?? []);
  const names = [...types, ...variations, ...getCategories()].flatMap(({ icon }) =>
    icon ? [String(normalizeIconObject(icon).src)] : [],
  );
  expect(names).toEqual(expect.arrayContaining(['embedTwitterIcon', 'VantrelLogo']));
  expect(names.filter((name) => !(name in glyphs))).toEqual([]);
});

test('each picture of the help is loaded and drawn', async () => {
  const names = ['add', 'blockLayoutCollage', 'buildLayouts', 'dragAndDrop', 'embedMedia'] as const;
  const ofBlock = ['move', 'options', 'richText', 'settings'] as const;
  const { container } = await render(
    [...names, ...ofBlock].map((name) => <HelpPicture key={name} label={name} name={name} />),
  );
  const drawings = () => [...container.querySelectorAll('svg')].map((svg) => svg.innerHTML);
  await expect.poll(() => new Set(drawings()).size).toBe(9);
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
