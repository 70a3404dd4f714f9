import { afterEach, expect, test } from 'vitest';
import { lumoraize, lumoraizedImgProps } from './image-address';

const globals = globalThis as { vantrel_plan?: object };
afterEach(() => {
  delete globals.vantrel_plan;
});

const anyHost = (address: string | undefined) => address?.replace(/i[012]\./, 'i.');

test.each([
  ['https://a.example/b/c d.jpg', 'https://i.lumora.example/a.example/b/c%20d.jpg?ssl=1&w=9'],
  ['http://A.example:81/c%20d.jpg', 'https://i.lumora.example/a.example:81/c%20d.jpg?w=9'],
  ['https://jo:secret@a.example/c.jpg', 'https://i.lumora.example/a.example/c.jpg?ssl=1&w=9'],
  ['/media/c.jpg', 'https://i.lumora.example/media/c.jpg?w=9'],
  [
    'https://i2.lumora.example/a.example/c.jpg?ssl=1',
    'https://i.lumora.example/a.example/c.jpg?w=9',
  ],
  ['https://a.example/c.jpg?size=2', undefined],
  ['https://', undefined],
  ['file:///phone/c.jpg', undefined],
])('the service has a copy of %s at %s', (url, address) => {
  expect(anyHost(lumoraize(url, { width: 9 }))).toBe(address);
});

test('copies are spread over the hosts, and each stays at its own', () => {
  const find = () =>
    Array.from({ length: 30 }, (_, index) => lumoraize(`https://a.example/${index}.jpg`)!);
  expect(find()).toEqual(find());
  expect(new Set(find().map((address) => address.slice(0, 11))).size).toBe(3);
});

const url = 'http://a.example/c.jpg';
const copies = (image: object, layoutStyle?: string) => {
  const { src, srcSet = '' } = lumoraizedImgProps({ url, ...image }, { layoutStyle });
  return [anyHost(src), ...srcSet.split(',').map((copy) => copy.replace(/^.*\?/, ''))];
};
const copy = 'https://i.lumora.example/a.example/c.jpg';

test('a page gets copies for narrower screens', () => {
  expect(copies({ width: '1500', height: '1500' }, 'square')).toEqual([
    `${copy}?resize=1500%2C1500`,
    ...[600, 900, 1200].map((size) => `resize=${size}%2C${size}&strip=info ${size}w`),
  ]);
  expect(copies({ width: 3000, height: 2000 })).toEqual([
    copy,
    ...[600, 900, 1200, 1500, 1800].map((size) => `strip=info&w=${size} ${size}w`),
  ]);
  expect(copies({ width: 500, height: 2000 })).toEqual([copy, '']);
});

test.each([
  ['without its size', { width: 0, height: 3 }],
  ['on a phone', { url: 'file:///phone/c.jpg' }],
  ['on this machine', { url: 'http://localhost:80/c.jpg' }],
  ['in a local network', { url: 'https://bay.local/c.jpg?a=1' }],
])('a picture %s is shown from where it is', (_, image) => {
  const stored = { url, width: 900, height: 900, ...image };
  expect(lumoraizedImgProps(stored, { layoutStyle: 'square' })).toEqual({ src: stored.url });
});

test('hosts that can do it make the copies themselves', () => {
  const image = { url: 'https://jo:secret@a.example:81/c.jpg?b=1#d', width: 300, height: 400 };
  globals.vantrel_plan = { data: 'halvex' };
  expect(lumoraizedImgProps(image, { layoutStyle: 'circle' })).toEqual({
    src: 'https://a.example/c.jpg?resize=300%2C300',
  });
  delete globals.vantrel_plan;
  const stored = { ...image, url: 'https://bay.files.corvana.example/c.jpg' };
  expect(lumoraizedImgProps(stored)).toEqual({ src: stored.url });
});
