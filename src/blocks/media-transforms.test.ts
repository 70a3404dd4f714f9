/*
 * Switches, pastes and imports blocks with the core types registered, and compares the outcome
 * with short nested arrays. `block` builds the input, `switched` converts it, and `show` reduces
 * the result to names, attributes that differ from the defaults, and inner blocks, so an
 * expectation lists just what a conversion set. The setup registers the types once for all tests.
 * Some tests add a block type, a filter or a store of their own and don't remove them, so the
 * tests below run with these in place.
 */
import { beforeEach, expect, test } from 'vitest';
import {
  type Attributes,
  asBlocks,
  type Block,
  createBlock,
  findTransform,
  getBlockTransforms,
  getPossibleBlockTransformations,
  pasteHandler,
  rawHandler,
  registerBlockType,
  switchToBlockType,
} from '@/content';
import { addFilter, createReduxStore, register } from '@/platform';
import { installBlockSupports } from '@/styles';
import { coreBlocks } from './core-blocks';
import { setGalleryV2Enabled } from './gallery/mode';
import { initBlock, registerCoreBlocks } from './register-core-blocks';
import { getBlobByURL } from './shared/blob-urls';

installBlockSupports();
registerCoreBlocks();
for (const definition of Object.values(coreBlocks)) initBlock(definition);
// One test switches this off. Without the reset, the tests after it would get galleries of the old
// kind.
beforeEach(() => setGalleryV2Enabled(true));

/**
 * Puts `core/` before the name, so a block of another namespace, such as `a/tiles`, has to be made
 * with `createBlock` itself.
 */
const block = (name: string, attributes: Attributes = {}, inner: readonly Block[] = []) =>
  createBlock(`core/${name}`, attributes, inner);

const text = (content: string) => block('paragraph', { content });

/**
 * The names of the blocks, with the attributes that aren't at their defaults and the inner blocks.
 */
const show = (blocks: readonly Block[] | null): unknown =>
  blocks?.map(({ name, attributes, innerBlocks }) => {
    // A fresh block without given attributes supplies the defaults. Cutting off the length of
    // `core/` turns `core/image` into `image`, and works for that namespace alone.
    const defaults = block(name.slice('core/'.length)).attributes;
    // An attribute that was reset to its default or to undefined is left out, just like one that
    // was never set. Objects are compared by identity, so an empty `style: { color: {} }` still
    // shows.
    const given = Object.entries(attributes).filter(
      ([key, value]) => value !== undefined && value !== defaults[key],
    );
    const own = [name.slice('core/'.length), Object.fromEntries(given)];
    // Blocks without inner blocks give two entries instead of three, so an expectation of two
    // entries also says that there are no children.
    return innerBlocks.length ? [...own, show(innerBlocks)] : own;
  });

/**
 * Gives undefined when the switch yields null, that is, when no transform applies. The rows that
 * expect undefined rely on this.
 */
const switched = (blocks: Block | readonly Block[], name: string) =>
  show(switchToBlockType(blocks, `core/${name}`));

const a = { url: 'a.jpg', alt: 'A', id: 1 };
const b = { url: 'b.jpg', id: 2 };
/**
 * The paragraph that a cover gets for an image's caption. Without content, spreading undefined
 * adds no key.
 */
const title = (content?: string) => [
  'paragraph',
  { align: 'center', fontSize: 'large', ...(content && { content }) },
];
const color = { background: '#123456' };

// Each row holds the words for the test's title, the source, the target type and the expected
// blocks. In the first one, the third image has neither address nor id and is dropped, and the
// width of 9 is lost. In the row with `a'(1) ü.jpg`, the quote, the brackets and the space come
// out percent-encoded while `ü` stays, giving `a%27%281%29%20ü.jpg`.
test.each<[string, Block | readonly Block[], string, unknown]>([
  [
    'images',
    [
      block('image', { ...a, align: 'left', sizeSlug: 'large', width: 9, caption: 'One' }),
      block('image', { ...b, sizeSlug: 'large' }),
      block('image', { sizeSlug: 'large' }),
    ],
    'gallery',
    [
      [
        'gallery',
        { linkTo: 'none' },
        [
          ['image', { ...a, align: 'left', sizeSlug: 'large', caption: 'One' }],
          ['image', { ...b, sizeSlug: 'large' }],
        ],
      ],
    ],
  ],
  [
    'a gallery',
    block('gallery', { align: 'wide', caption: 'All' }, [
      block('image', { ...a, width: 9, href: '/' }),
    ]),
    'image',
    [
      ['image', { ...a, align: 'wide', href: '/' }],
      ['paragraph', { content: 'All' }],
    ],
  ],
  [
    'a gallery that still keeps its pictures itself',
    block('gallery', { images: [{ ...a, id: '1' }], sizeSlug: 'medium', linkTo: 'file' }),
    'image',
    [['image', { ...a, sizeSlug: 'medium', href: 'a.jpg', linkDestination: 'media' }]],
  ],
  [
    'an empty gallery',
    block('gallery', { align: 'wide' }),
    'image',
    [['image', { align: 'wide' }]],
  ],
  [
    'an image whose address would end the declaration',
    block('image', { url: "a'(1) ü.jpg", id: 1, caption: 'On it' }),
    'cover',
    [
      [
        'cover',
        { url: 'a%27%281%29%20ü.jpg', id: 1, dimRatio: 50, style: { color: {} } },
        [title('On it')],
      ],
    ],
  ],
  [
    'a cover with a picture',
    block('cover', a, [text('Kept')]),
    'image',
    [
      ['image', { ...a, style: { color: {} } }],
      ['paragraph', { content: 'Kept' }],
    ],
  ],
  ['a cover with a color alone', block('cover', { overlayColor: 'red' }), 'image', undefined],
  [
    'a group around a cover',
    block('group', { backgroundColor: 'red' }, [block('cover', a, [text('A')])]),
    'cover',
    [['cover', a, [['paragraph', { content: 'A' }]]]],
  ],
  [
    'a colored group',
    block('group', { align: 'wide', style: { color: { ...color, text: 'red' } } }, [text('A')]),
    'cover',
    [
      [
        'cover',
        { align: 'wide', customOverlayColor: '#123456' },
        [
          [
            'group',
            { align: 'wide', style: { color: { text: 'red' } } },
            [['paragraph', { content: 'A' }]],
          ],
        ],
      ],
    ],
  ],
  [
    'a cover around a plain group',
    block('cover', { customOverlayColor: '#123456' }, [
      block('group', { style: { color: { text: 'red' } } }, [text('A')]),
    ]),
    'group',
    [['group', { style: { color: { ...color, text: 'red' } } }, [['paragraph', { content: 'A' }]]]],
  ],
  [
    'a cover around a colored group',
    block('cover', { overlayColor: 'red' }, [block('group', { backgroundColor: 'blue' })]),
    'group',
    [['group', { backgroundColor: 'blue' }]],
  ],
  [
    'a cover with a text color',
    block('cover', { customOverlayColor: '#123456', style: { color: { text: 'red' } } }, [
      text('A'),
    ]),
    'media-text',
    [
      [
        'media-text',
        { mediaType: 'image', style: { color: { ...color, text: 'red' } } },
        [['paragraph', { content: 'A' }]],
      ],
    ],
  ],
  [
    'media and text',
    block('media-text', { mediaUrl: 'a.jpg', mediaType: 'image', style: { color } }, [text('A')]),
    'cover',
    [
      [
        'cover',
        { url: 'a.jpg', dimRatio: 50, customOverlayColor: '#123456' },
        [['paragraph', { content: 'A' }]],
      ],
    ],
  ],
  [
    'an image with a link',
    block('image', { ...b, href: '/', linkTarget: '_blank' }),
    'media-text',
    [
      [
        'media-text',
        { mediaUrl: 'b.jpg', mediaId: 2, mediaType: 'image', href: '/', linkTarget: '_blank' },
      ],
    ],
  ],
  [
    'a video',
    block('video', { src: 'v.mp4', id: 3, caption: 'Waves' }),
    'media-text',
    [
      [
        'media-text',
        { mediaUrl: 'v.mp4', mediaId: 3, mediaType: 'video' },
        [['paragraph', { content: 'Waves' }]],
      ],
    ],
  ],
  ['a hosted video', block('video', { guid: 'abc' }), 'cover', undefined],
  ['a hosted video', block('video', { guid: 'abc' }), 'media-text', undefined],
  ['a hosted video', block('video', { guid: 'abc' }), 'file', undefined],
  [
    'a sound with a link in its caption',
    block('audio', { src: 'a.mp3', caption: 'By <a href="/"><b>Ann</b></a>' }),
    'file',
    [['file', { href: 'a.mp3', textLinkHref: 'a.mp3', fileName: 'By <b>Ann</b>' }]],
  ],
  [
    'an image without a caption',
    block('image', { url: 'https://s.example/x/a&lt<b>.jpg?c' }),
    'file',
    [
      [
        'file',
        {
          href: 'https://s.example/x/a&lt<b>.jpg?c',
          textLinkHref: 'https://s.example/x/a&lt<b>.jpg?c',
          fileName: 'a&amp;lt&lt;b&gt;.jpg',
        },
      ],
    ],
  ],
])('turns %s into blocks of another type', (_, source, name, result) => {
  // A file without a caption is named after the last part of its address, without the query and
  // escaped as HTML: `a&lt<b>.jpg?c` gives `a&amp;lt&lt;b&gt;.jpg`. `toEqual` ignores keys whose
  // value is undefined, so a nested color that was set to undefined counts as gone.
  expect(switched(source, name)).toEqual(result);
});

// A site checks the HTML of a post, and not what an attacker writes into a comment.
const hostile = {
  url: 'javascript:a()',
  href: 'javascript:a()',
  caption: '<img src=x onerror=a()>',
};
/**
 * Both cover rows start from this block. The switch still has to produce a block, but with an
 * empty string for the address.
 */
const featured = block('cover', { url: 'javascript:a()', useFeaturedImage: true });
/**
 * None of these is an image, though two carry an address and a caption. The gallery row expects
 * them behind the image exactly as they went in.
 */
const others = [block('embed', hostile), block('file', hostile), text('Kept')];

test.each<[string, Block, string, unknown]>([
  [
    'others than images in a gallery',
    block('gallery', {}, [block('image', a), ...others]),
    'image',
    [['image', a], ...(show(others) as unknown[])],
  ],
  ['a cover', featured, 'image', [['image', { url: '', style: { color: {} } }]]],
  ['a cover', featured, 'media-text', [['media-text', { mediaUrl: '', mediaType: 'image' }]]],
])('takes nothing that runs out of the comment of %s', (_, source, name, result) => {
  expect(switched(source, name)).toEqual(result);
});

test('makes galleries of the kind that the host wants', () => {
  // Overrides the value from `beforeEach` for this test alone.
  setGalleryV2Enabled(false);
  // A gallery of the old kind has no inner blocks and keeps its pictures in attributes. The first
  // id is the number 1 in `ids` but the string `'1'` in `images`; the picture without an id leaves
  // null in `ids`, so both lists keep the same length and order.
  expect(switched([block('image', a), block('image', { url: 'c.jpg' })], 'gallery')).toEqual([
    [
      'gallery',
      {
        ids: [1, null],
        images: [
          { ...a, id: '1' },
          { id: undefined, url: 'c.jpg', alt: '', caption: undefined },
        ],
        linkTo: 'none',
      },
    ],
  ]);
});

test('completes the galleries of plug-ins, and hands them a list of pictures', () => {
  // Filled by the filter below with the attributes of the source block as the switch passes them
  // on.
  let handed: Attributes = {};
  const images = [{ ...a, id: '1', link: '/a', caption: 'One' }];
  // The type converts in both directions, so the test can follow a gallery into a plug-in's block
  // and back.
  registerBlockType('a/tiles', {
    transforms: {
      from: [
        {
          type: 'block',
          blocks: ['core/gallery'],
          transform: (_: Attributes, _inner: readonly Block[]) => createBlock('a/tiles'),
        },
      ],
      to: [
        {
          type: 'block',
          blocks: ['core/gallery'],
          // Returns a gallery in the old shape, with `images` and no inner blocks, which the
          // switch is expected to complete.
          transform: () => block('gallery', { images, ids: [1], linkTo: 'attachment' }),
        },
      ],
    },
  });
  // Just observes: the filter must return `result`, or the switch would lose its block.
  addFilter('blocks.switchToBlockType.transformedBlock', 'test', (result, [source]) => {
    handed = source.attributes;
    return result;
  });
  const gallery = block('gallery', {}, [block('image', a), block('embed', b)]);
  const [tiles] = switchToBlockType(gallery, 'a/tiles')!;
  // This has to come before the second switch, because the filter is still registered and can
  // overwrite `handed`. The embed must not be in the list: `toMatchObject` allows more keys in a
  // picture, but no more entries in an array.
  expect(handed).toMatchObject({ images: [a], ids: [1] });
  // The source block itself must stay as it was; the list of pictures is for the transform and the
  // filter alone.
  expect(gallery.attributes.images).toEqual([]);
  // The entry in `images` becomes an inner image: id `'1'` turns into the number 1, `link` into
  // `href`, and the gallery's `attachment` into the image's `linkDestination`.
  expect(switched(tiles!, 'gallery')).toEqual([
    [
      'gallery',
      { linkTo: 'attachment' },
      [
        [
          'image',
          { ...a, caption: 'One', sizeSlug: 'large', href: '/a', linkDestination: 'attachment' },
        ],
      ],
    ],
  ]);
});

test('offers a file only as what the site says that it is', () => {
  // A function rather than a value, since the answer changes once the store is registered. The
  // list can hold the wildcard `*`, which has no name to read.
  const targets = () =>
    getPossibleBlockTransformations([block('file', { id: 7, href: 'v.mp4' })]).map((type) =>
      type === '*' ? type : type.name,
    );
  // No record of media 7 can be had yet, and the ending `.mp4` in the address isn't enough to
  // offer a video.
  expect(targets()).not.toContain('core/video');
  // Answers with a video for whatever id is asked for.
  const getMedia = (_: unknown, id: number) => ({ id, mime_type: 'video/mp4' });
  register(createReduxStore('core', { reducer: () => ({}), selectors: { getMedia } }));
  expect(targets()).toContain('core/video');
  // The record still says video, so the switch takes place, but the address is judged separately
  // and comes out empty.
  const script = block('file', { id: 7, href: 'javascript:a()' });
  expect(switched(script, 'video')).toEqual([['video', { id: 7, src: '' }]]);
  expect(targets()).not.toContain('core/image');
});

// The words are the types of the dropped files. Each expected pair is a block's name and how many
// files it holds: two pictures share one gallery, two sounds get a block each, and a picture with
// a text becomes two file blocks.
test.each<[string, unknown]>([
  ['image/png', [['image', 1]]],
  ['image/png image/jpeg', [['gallery', 2]]],
  [
    'audio/mpeg audio/ogg',
    [
      ['audio', 1],
      ['audio', 1],
    ],
  ],
  ['video/mp4', [['video', 1]]],
  [
    'image/png text/plain',
    [
      ['file', 1],
      ['file', 1],
    ],
  ],
])('makes blocks of files: %s', (types, expected) => {
  const files = types.split(' ').map((type) => new File(['x'], 'a.x', { type }));
  const transforms = getBlockTransforms('from').filter((transform) => transform.type === 'files');
  // `isMatch` sees the whole list, so one transform handles all the files together. The assertion
  // demands that each transform of this kind has an `isMatch`.
  const found = findTransform(transforms, ({ isMatch }) => isMatch!(files));
  const made = asBlocks(found!.transform(files));
  const counts = made.map(({ name, attributes, innerBlocks }) => {
    // A gallery keeps its files in the inner images; the other blocks hold theirs themselves.
    const holders = innerBlocks.length
      ? innerBlocks.map((inner) => inner.attributes)
      : [attributes];
    // Images keep the address in `url`, sounds and videos in `src`, files in `href`. It counts if
    // a blob is known for it, which shows that the block is tied to a file.
    const known = holders.filter(({ url, src, href }) => getBlobByURL(url ?? src ?? href));
    return [name.slice('core/'.length), known.length];
  });
  expect(counts).toEqual(expected);
});

// Pasting keeps less than the import of classic content below. The figure's alignment and the
// image's id, size and width are expected to be gone, while its link, title and caption stay.
// `<b>` becomes `<strong>`, and an `audio` without a source leaves just its caption, as a
// paragraph.
test.each<[string, unknown]>([
  [
    '[caption caption="On &lt;img src=b onerror=c()&gt;"]<img src="a.jpg">[/caption]',
    ['image', { url: 'a.jpg', caption: 'On <img src="b">' }],
  ],
  [
    '<figure class="alignright"><a href="/x" onclick="y()"><img class="qz-image-5 size-large" src="a.jpg" alt="A" width="9" title="T"></a><figcaption>On <b>it</b></figcaption></figure>',
    [
      'image',
      {
        url: 'a.jpg',
        alt: 'A',
        title: 'T',
        href: '/x',
        linkDestination: 'custom',
        caption: 'On <strong>it</strong>',
      },
    ],
  ],
  [
    '<video autoplay poster="p.jpg"><source src="v.mp4" type="video/mp4"></video>',
    ['video', { src: 'v.mp4', poster: 'p.jpg' }],
  ],
  [
    '<audio src="a.mp3" controls>Not <video src="b.mp4"></video> here</audio>',
    ['audio', { src: 'a.mp3' }],
  ],
  [
    '<figure><audio></audio><figcaption>Waves</figcaption></figure>',
    ['paragraph', { content: 'Waves' }],
  ],
])('makes blocks of pasted %s', (HTML, expected) => {
  // The mode asks for blocks rather than inline text, which the cast relies on. Wrapping
  // `expected` in an array demands exactly one block.
  expect(show(pasteHandler({ HTML, mode: 'BLOCKS' }) as Block[])).toEqual([expected]);
});

// Here the classes count: `alignleft size-medium qz-image-12` gives the alignment, the slug and
// the id 12. In `1, 2,x` the entry that isn't a number is skipped, `link="file"` turns into
// `media`, and `autoplay="0"` doesn't switch anything on.
test.each<[string, unknown]>([
  [
    '<a href="a.jpg"><img class="alignleft size-medium qz-image-12" src="a.jpg" alt="" width="300" height="200" /></a>',
    [
      'image',
      {
        url: 'a.jpg',
        href: 'a.jpg',
        linkDestination: 'media',
        align: 'left',
        sizeSlug: 'medium',
        id: 12,
        width: 300,
        height: 200,
      },
    ],
  ],
  [
    '[caption id="attachment_5" align="aligncenter" width="300"]<img class="qz-image-5" src="a.jpg" /> A <em>boat</em>[/caption]',
    ['image', { url: 'a.jpg', id: 5, align: 'center', caption: 'A <em>boat</em>' }],
  ],
  [
    '[gallery ids="1, 2,x" link="file"]',
    [
      'gallery',
      { columns: 3, linkTo: 'media' },
      [
        ['image', { id: 1 }],
        ['image', { id: 2 }],
      ],
    ],
  ],
  ['[audio mp3="a.mp3" loop="on" autoplay="0"][/audio]', ['audio', { src: 'a.mp3', loop: true }]],
  [
    '[video width="640" mp4="v.mp4" poster="p.jpg" preload="none"][/video]',
    ['video', { src: 'v.mp4', poster: 'p.jpg', preload: 'none' }],
  ],
])('makes blocks of classic content: %s', (HTML, expected) => {
  expect(show(rawHandler({ HTML }))).toEqual([expected]);
});
