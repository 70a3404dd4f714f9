/*
 * Checks the tiled gallery from outside, through parsing, serializing and switching block types.
 * The tests cover which class picks the layout, when the stored comment and widths are rewritten,
 * and what becomes of pictures when blocks are transformed. They share `picture` and `edit`, which
 * build image blocks and imitate an editing session on a stored post.
 */
import { beforeAll, expect, test } from 'vitest';
import {
  type Block,
  createBlock,
  getBlockType,
  parse,
  serialize,
  switchToBlockType,
} from '@/content';
import { registerEveryType } from '../every-type.fixture';
import { getActiveStyleName, LAYOUT_STYLES } from './layout-styles';

// Blocks are created and parsed by type name, so the types have to be registered before a test
// runs.
beforeAll(registerEveryType);

const name = 'vantrel/tiled-gallery';

// The first known style wins: `is-style-square` beats a later circle, and an unknown style is
// passed over. Case counts, so `is-style-Circle` falls back to the first layout, as no class does.
test.each([
  [undefined, 'rectangular'],
  ['wide is-style-circle', 'circle'],
  ['is-style-square is-style-circle', 'square'],
  ['is-style-unknown is-style-columns', 'columns'],
  ['is-style-Circle', 'rectangular'],
])('the classes "%s" mean the layout %s', (className, style) => {
  expect(getActiveStyleName(LAYOUT_STYLES, className)).toBe(style);
});

/**
 * `others` is spread last and can therefore replace the made-up `url`.
 */
const picture = (id: number, others?: object) =>
  createBlock('core/image', { id, url: `https://bay.local/${id}.jpg`, ...others });

/** A stored gallery whose images are blocks now, as while it is edited. */
const edit = (post: string, change: (images: readonly Block[]) => readonly Block[]) => {
  const [gallery] = parse(post);
  // Ids come out of the HTML as text, while image blocks are given numbers.
  const images = gallery!.attributes.images.map(({ id, url, width, height }: any) =>
    picture(Number(id), { url, width, height }),
  );
  // Emptied so that the inner blocks are the one source of pictures.
  const attributes = { ...gallery!.attributes, images: [] };
  return serialize({ ...gallery!, attributes, innerBlocks: change(images) });
};

const widths = (post: string) => post.match(/(?<=flex-basis:)[\d.]+/g);
/**
 * Greedy, from the first brace to the last, so nested braces stay inside the match.
 */
const commentOf = (post: string) => JSON.parse(/\{.*\}/.exec(post)![0]);

test('the comment says what is in the gallery, but only once that has changed', () => {
  const sizes = [
    { width: 1600, height: 1200 },
    { width: 1200, height: 1600 },
  ];
  const images = sizes.map((size, index) => picture(index + 1, size));
  const post = serialize(createBlock(name, { columns: 2 }, images));
  // At equal height, ratios of 4:3 and 3:4 would share the row 64 to 36; the expected widths lie
  // close to that.
  expect(widths(post)).toEqual(['63.97072', '36.02928']);
  expect(commentOf(post)).toEqual({
    columns: 2,
    columnWidths: [['63.97072', '36.02928']],
    ids: [1, 2],
  });
  // As another editor stores it, on a page of another width.
  const stored = post
    .replaceAll('63.97072', '63.95')
    .replaceAll('36.02928', '36.05')
    .replace('[1,2]', '["1","2"]');
  // Nothing was changed, so the slightly different widths and the ids stored as text must survive.
  expect(edit(stored, (images) => images)).toBe(stored);
  // A new order makes the widths be reckoned afresh: 36.02928 comes back, not the stored 36.05.
  const turned = edit(stored, ([first, second]) => [second!, first!]);
  expect(widths(turned)).toEqual(['36.02928', '63.97072']);
  expect(commentOf(turned)).toMatchObject({ ids: [2, 1], columnWidths: [widths(turned)] });
  expect(edit(stored, () => [])).toBe(`<!-- qz:${name} {"columns":2} /-->`);
});

test('pictures and galleries become tiled ones and back', () => {
  const become = (blocks: Block | readonly Block[], type: string) =>
    switchToBlockType(blocks, type)?.map(({ name, attributes, innerBlocks }) => ({
      name,
      ids: attributes.ids ?? attributes.id,
      pictures: (attributes.images ?? innerBlocks.map((block) => block.attributes)).map(
        ({ url }: { url: string }) => url,
      ),
    }));
  const [one, two] = [picture(1), picture(2)];
  const urls = [one, two].map(({ attributes }) => attributes.url);
  const tiled = [{ name, ids: [1, 2], pictures: urls }];
  // The picture without an id is left out; below, where it stands alone, there is no
  // transformation at all.
  expect(become([one, createBlock('core/image', { url: 'x' }), two], name)).toEqual(tiled);
  expect(become([createBlock('core/image', { url: 'x' })], name)).toBeUndefined();
  const cover = createBlock('core/cover', { id: 3, url: 'javascript:a()' });
  // The cover can't join the tiles and follows them as a block of its own.
  expect(become(createBlock('core/gallery', {}, [one, cover, two]), name)).toEqual([
    ...tiled,
    { name: 'core/cover', ids: 3, pictures: [] },
  ]);
  expect(become(createBlock(name, {}, [one, two]), 'core/gallery')).toMatchObject([
    { name: 'core/gallery', pictures: urls },
  ]);
  const [gallery] = switchToBlockType(createBlock(name, {}, [one, two]), 'core/gallery')!;
  expect(getBlockType('core/gallery')!.files!.list(gallery!.attributes)).toEqual([]);
  expect(become(createBlock(name, {}, [one, two]), 'core/image')).toMatchObject([
    { ids: 1 },
    { ids: 2 },
  ]);
  expect(become(createBlock(name), 'core/image')).toMatchObject([{ ids: undefined }]);
});
