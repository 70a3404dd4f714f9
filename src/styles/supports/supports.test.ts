/*
 * Takes block supports from registration to markup and compares the outcome with exact strings and
 * records. A table of cases registers a type with certain `supports`, saves it with some
 * attributes and reads the root element; the other cases look at the registered type, its wrapper
 * in the editor and blocks made by a transform. The supports must be installed before the first
 * registration, since they act through hooks that registering, saving and transforming run. The
 * types stay registered side by side, so each needs a name of its own.
 */
import { createElement } from 'react';
import { beforeAll, describe, expect, test } from 'vitest';
import {
  type Attributes,
  type Block,
  type BlockSettings,
  createBlock,
  getBlockInnerHTML,
  getBlockProps,
  getSaveContent,
  parse,
  registerBlockType,
} from '@/content';
import { applyFilters } from '@/platform';
import { installBlockSupports } from './install';

beforeAll(() => {
  installBlockSupports();
  // Every expectation below is met with the supports installed a second time, so a repeated call
  // must not double a class or change a result in any other way.
  installBlockSupports();
});

/**
 * Makes the default names: 97 is the code of `a`, so they run `test/xa`, `test/xb` and so on. A
 * default is worked out only when no name is passed, so `core/heading` uses up no letter. The
 * cases here take 26 of them, which ends at `test/xz`; one more would put `{` after the `x`.
 */
let count = 0;

/** Registers a type of its own for each case. */
function register(settings: BlockSettings, name = `test/x${String.fromCharCode(97 + count++)}`) {
  return registerBlockType(name, { title: 'Test', ...settings })!;
}

const everything = {
  align: true,
  anchor: true,
  __experimentalBorder: { color: true },
  color: { gradients: false, link: true },
  typography: { fontSize: true, __experimentalFontFamily: true },
  spacing: { padding: true },
};
/**
 * Mixes presets with styles of three supports, so that what a case leaves out stands out: with
 * colour and padding skipped, only `border-radius:2px` remains.
 */
const looks = {
  textColor: 'vivid-red',
  backgroundColor: 'accent1',
  style: { color: { text: '#111' }, border: { radius: '2px' }, spacing: { padding: '1em' } },
};

describe('the saved root element', () => {
  // A row gives supports, attributes, the text expected inside the root's tag and, where needed,
  // the props that the save sets itself. Attribute order counts, because the props are completed
  // in place: a save with its own `style` prints it before `class`. Where classes are given twice,
  // `b a` from the save and `a b` from the block join with the font size to `b a a b
  // has-small-font-size`, of which `uniqueClasses` keeps the first of each. An empty anchor
  // removes even the `id` that the save set.
  test.each<[case_: string, supports: object, attributes: Attributes, root: string, own?: object]>([
    ['has its default class', {}, {}, 'class="qz-block-NAME"'],
    [
      'has its classes in the order of stored posts',
      everything,
      {
        align: 'wide',
        anchor: 'intro',
        className: 'lead big',
        borderColor: 'pale-pink',
        textColor: 'vivid-red',
        backgroundColor: 'accent1',
        gradient: 'accent1',
        fontSize: 'xLarge',
        fontFamily: 'serif',
        style: { elements: { link: { color: { text: 'red' } } }, spacing: { padding: '1em' } },
      },
      'class="qz-block-NAME alignwide own lead big ' +
        'has-border-color has-pale-pink-border-color ' +
        'has-vivid-red-color has-accent-1-gradient-background has-accent-1-background-color ' +
        'has-text-color has-background has-link-color ' +
        'has-x-large-font-size has-serif-font-family" id="intro" style="padding:1em"',
      { className: 'own' },
    ],
    [
      'has a class once, however often it was given',
      { ...everything, className: false },
      { className: 'a b', fontSize: 'small' },
      'class="b a has-small-font-size"',
      { className: 'b a' },
    ],
    ['has no class when its type wants none', { className: false }, {}, ''],
    [
      'takes no custom class then either',
      { className: false, customClassName: false },
      { className: 'a' },
      '',
    ],
    [
      'has the anchor alone as its id',
      everything,
      { anchor: '' },
      'class="qz-block-NAME"',
      { id: 'x' },
    ],
    [
      'has an alignment that its type takes',
      { align: ['left'] },
      { align: 'full' },
      'class="qz-block-NAME"',
    ],
    [
      'takes wide alignments only from a type that has room for them',
      { align: true, alignWide: false },
      { align: 'wide' },
      'class="qz-block-NAME"',
    ],
    [
      'says that it has a colour of its own',
      { color: true, className: false },
      { style: { color: { text: '#abb8c3' } } },
      'class="has-text-color" style="color:#abb8c3"',
    ],
    [
      'shows a custom gradient in place of a background colour',
      { color: { gradients: true }, className: false },
      { backgroundColor: 'a', style: { color: { gradient: 'none' } } },
      'class="has-background" style="background:none"',
    ],
    [
      'has no border class for sides of different colours',
      { __experimentalBorder: true, className: false },
      { style: { border: { top: { color: 'red' } } } },
      'style="border-top-color:red"',
    ],
    [
      'leaves out what the save writes itself',
      {
        className: false,
        color: { __experimentalSkipSerialization: true },
        spacing: { __experimentalSkipSerialization: ['padding'] },
        __experimentalBorder: true,
      },
      looks,
      'style="border-radius:2px"',
    ],
    [
      'leaves out single features',
      { className: false, color: { gradients: true, __experimentalSkipSerialization: ['text'] } },
      { ...looks, style: { color: { gradient: 'none' } } },
      'class="has-background" style="background:none"',
    ],
    [
      'keeps the inline style of the save itself',
      { className: false, color: true, spacing: true },
      looks,
      'style="border-radius:2px;color:blue;padding:1em" ' +
        'class="has-vivid-red-color has-accent-1-background-color has-text-color has-background"',
      { style: { color: 'blue' } },
    ],
    [
      'keeps its label',
      { ariaLabel: true, className: false },
      { ariaLabel: 'A' },
      'aria-label="A"',
    ],
    ['is left alone without supports', { className: false }, looks, ''],
  ])('%s', (_, supports, attributes, root, own) => {
    const type = register({ supports, save: () => createElement('div', own) });
    // The default class has a hyphen for the slash of the name: `test/xa` gives
    // `qz-block-test-xa`. Replacing once is enough, as a row holds `NAME` at most once.
    const expected = root.replace('NAME', type.name.replace('/', '-'));
    // An empty `expected` must not leave a space in the tag, hence the condition around it.
    expect(getSaveContent(type, attributes)).toBe(`<div${expected && ` ${expected}`}></div>`);
  });
});

test('hands a save its inline style, also when there is none', () => {
  const save = () => {
    const { style } = getBlockProps() as { style: { color?: string } };
    // Reading `style.color` would throw if `style` were undefined, so the case without attributes
    // also proves that a record is handed over. The title carries the colour into the markup,
    // where it can be compared.
    return createElement('div', { title: style.color ?? 'plain' });
  };
  const type = register({ apiVersion: 2, supports: { color: true }, save });
  expect(getSaveContent(type, {})).toBe('<div title="plain"></div>');
  expect(getSaveContent(type, looks)).toBe('<div title="#111"></div>');
});

test('gives a newly chosen preset the class that sites know, and leaves the others as they were', () => {
  const { name } = register({
    supports: { color: true, className: false },
    // A bare paragraph, so the classes expected below can only come from the colour support.
    save: () => createElement('p'),
  });
  const [read] = parse(
    `<!-- qz:${name} {"textColor":"2nd"} --><p class="has-2-nd-color has-text-color"></p><!-- /qz:${name} -->`,
  );
  // Only the attributes change; whatever else `parse` put into the block is carried along. The
  // text colour wasn't touched and must keep its stored `2-nd` class, while the new background
  // colour gets `2nd` as it is written in the slug.
  const edited = { ...read, attributes: { ...read.attributes, backgroundColor: '2nd' } };
  expect(getBlockInnerHTML(edited)).toBe(
    '<p class="has-2-nd-color has-2nd-background-color has-text-color has-background"></p>',
  );
});

describe('a registered type', () => {
  // `Object.keys` follows the order of declaration, so the lists below check order as well as
  // presence. `lock` is dropped because it comes with no support in particular.
  const added = (supports: object, attributes = {}) =>
    Object.keys(register({ supports, attributes }).attributes).filter((name) => name !== 'lock');

  test('declares the attributes of its supports, in the order in which they are written', () => {
    expect(added({ ...everything, __experimentalLayout: true, ariaLabel: true })).toEqual([
      'align',
      'anchor',
      'className',
      'borderColor',
      'backgroundColor',
      'textColor',
      'gradient',
      'fontSize',
      'fontFamily',
      'style',
      'layout',
      'ariaLabel',
    ]);
    expect(added({ color: true })).toEqual(['className', 'backgroundColor', 'textColor', 'style']);
    // With both features off the colour support is still an object, and that is enough to bring
    // `style`.
    expect(added({ customClassName: false, color: { text: false, background: false } })).toEqual([
      'style',
    ]);
  });

  test('keeps its own declarations', () => {
    // Has a `type`, so it holds against `declareAttribute` and `declareTypedAttribute` alike,
    // default included.
    const own = { type: 'string', default: 'a' } as const;
    const { attributes } = register({
      supports: everything,
      attributes: { anchor: own, align: own },
    });
    expect(attributes).toMatchObject({ anchor: own, align: own });
  });

  test('has no default from a declaration without a type, where stored posts have none', () => {
    const untyped = { default: 'center' };
    const { attributes } = register({
      supports: everything,
      attributes: { anchor: untyped, align: untyped, textColor: untyped },
    });
    // A declaration without a `type` is replaced here, as `declareTypedAttribute` does it, and its
    // default `center` goes with it.
    expect(attributes.anchor).not.toHaveProperty('default');
    expect(attributes.align).not.toHaveProperty('default');
    // The preset colour follows the rule of `declareAttribute` instead: any declaration under the
    // name counts, so this one stays whole.
    expect(attributes.textColor).toEqual(untyped);
  });

  test('offers a heading no wide alignment but keeps a stored one', () => {
    const heading = register({ supports: { align: ['wide', 'full'] } }, 'core/heading');
    expect(heading.supports).toMatchObject({ align: [], alignWide: false });
    expect(heading.attributes.align.enum).toContain('wide');
    // The heading was registered without a save, so a copy gets one; name, supports and attributes
    // stay the same.
    const type = { ...heading, save: () => createElement('h2') };
    expect(getSaveContent(type, { align: 'wide' })).toBe(
      '<h2 class="qz-block-heading alignwide"></h2>',
    );
  });

  test('gives its wrapper in the editor the same look', () => {
    const type = register({
      supports: everything,
      getEditWrapperProps: () => ({ className: 'own' }),
    });
    // The type's own callback runs first, so its class `own` leads. The styles remain a record
    // with React's names, `borderRadius` for the radius, and the default class of the saved
    // element is absent.
    expect(type.getEditWrapperProps!(looks)).toEqual({
      className:
        'own has-vivid-red-color has-accent-1-background-color has-text-color has-background',
      style: { color: '#111', borderRadius: '2px', padding: '1em' },
    });
  });
});

describe('a transformed block', () => {
  // Runs the hook with its arguments in the order that the `transforms` callbacks take them. The
  // defaults stand for a transform with a single result.
  const transformed = (result: Block, source: readonly Block[], results = [result], index = 0) =>
    applyFilters(
      'blocks.switchToBlockType.transformedBlock',
      result,
      source,
      index,
      results,
    ) as Block;

  test('carries over the looks that its type supports', () => {
    const plain = register({ supports: {} });
    const colored = register({ supports: { color: true, typography: { fontSize: true } } });
    const make = (type: { name: string }, attributes: Attributes, inner: Block[] = []) =>
      createBlock(type.name, attributes, inner);
    const red = make(colored, { textColor: 'red', style: { typography: { fontSize: '2em' } } });
    const blue = make(colored, { textColor: 'blue' });

    // One source against no inner blocks is not a wrapper, so the looks come from `source[0]`: the
    // preset `red` and, by its path in `style`, the custom size `2em`.
    expect(transformed(make(colored, {}), [red]).attributes).toMatchObject(red.attributes);
    expect(transformed(make(plain, {}), [red]).attributes).not.toHaveProperty('textColor');

    const results = [make(colored, {}), make(colored, {})];
    // With several results and several sources, each result takes from the source at its own
    // index: 1 is the blue block, where 0 would give red.
    const second = transformed(results[1], [red, blue], results, 1);
    expect(second.attributes).toMatchObject({ textColor: 'blue' });

    // A single result with as many inner blocks as there are sources counts as their wrapper. The
    // sources keep their looks inside it, so the very same record must come back.
    const container = make(colored, {}, [red, blue]);
    expect(transformed(container, [red, blue])).toBe(container);
  });
});
