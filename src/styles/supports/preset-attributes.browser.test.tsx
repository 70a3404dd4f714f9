/*
 * Checks the wrappers and hooks that turn a block's preset slugs into values and back, in a real
 * browser. Each test passes a small view to `edit`, which draws it around a block in a store; the
 * view copies what it receives into `shown`. The tests then call the setters and compare both the
 * stored attributes and what the view is handed next.
 */
import type { ComponentType } from 'react';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { type Attributes, createBlock, registerBlockType, unregisterBlockType } from '@/content';
import { BlockEditContextProvider, blockEditorStore } from '@/document';
import { createRegistry, getDefaultRegistry, RegistryProvider, useSelect } from '@/platform';
import { useBlockSettings } from '../theme/block-style-settings';
import { useMobileGlobalStylesColors } from '../theme/palettes';
import {
  useBorderProps,
  useColorProps,
  useGradient,
  withColors,
  withFontSizes,
} from './preset-attributes';

const name = 'test/box';
beforeAll(() => void registerBlockType(name, { supports: { color: { text: true } } }));
afterAll(() => void unregisterBlockType(name));

const dusk = 'linear-gradient(red, blue)';
/**
 * The slug 'red' stands for #f00 in the theme's palette and #e00 in the custom one, and #f00 has
 * two theme slugs. The tests use these overlaps to see which preset wins.
 */
const features = {
  color: {
    text: true,
    palette: {
      theme: [
        { name: 'Red', slug: 'red', color: '#f00' },
        { name: 'Also red', slug: 'scarlet', color: '#f00' },
      ],
      custom: [{ name: 'Mine', slug: 'red', color: '#e00' }],
    },
    gradients: { theme: [{ name: 'Dusk', slug: 'dusk', gradient: dusk }] },
  },
  typography: { fontSizes: { theme: [{ name: 'Big', slug: 'big', size: 20 }] } },
};

/** Draws the view as the edit view of a block; `last` is what it was last drawn with. */
async function edit(View: ComponentType<any>, attributes: Attributes) {
  // Each call makes its own block editor store, so blocks and settings of one test don't reach the
  // next.
  const registry = createRegistry([blockEditorStore], getDefaultRegistry());
  const { updateSettings, resetBlocks, updateBlockAttributes } =
    registry.dispatch(blockEditorStore);
  updateSettings({ __experimentalFeatures: features });
  // The given attributes replace those of the created block altogether, so a test can start from a
  // slug that no preset has.
  const block = { ...createBlock(name), attributes };
  const { clientId } = block;
  resetBlocks([block]);
  const setAttributes = (changes: Attributes) => updateBlockAttributes(clientId, changes);
  // Reads the attributes through a subscription, so a change in the store draws the view again.
  // The extra `colors` prop is there to show that `withColors` doesn't pass it on.
  const Block = () => (
    <View
      attributes={useSelect((select) => select(blockEditorStore).getBlockAttributes(clientId), [])}
      setAttributes={setAttributes}
      colors="of the caller"
    />
  );
  await render(
    <RegistryProvider value={registry}>
      <BlockEditContextProvider value={{ name, clientId, isSelected: true }}>
        <Block />
      </BlockEditContextProvider>
    </RegistryProvider>,
  );
  // `stored` sees a change at once, but the view's props follow only when React draws again. That
  // is why the tests poll `shown` after a setter and read `stored` directly.
  return {
    setAttributes,
    stored: () => registry.select(blockEditorStore).getBlockAttributes(clientId),
  };
}

test('a view gets its colours as records with setters', async () => {
  let shown: any;
  const View = withColors('backgroundColor', { textColor: 'color' })((props) => {
    shown = props;
    return null;
  });
  const { setAttributes, stored } = await edit(View, { backgroundColor: 'red', textColor: 'gone' });
  const mine = { slug: 'red', color: '#e00', class: 'has-red-background-color' };
  expect(shown.backgroundColor).toMatchObject(mine);
  // An unknown slug with no custom value gives neither a colour nor a class.
  expect(shown.textColor).toEqual({ color: undefined, class: undefined });
  expect(shown).not.toHaveProperty('colors');
  expect(shown.colorUtils.getMostReadableColor('#fff')).toBe('#e00');

  // The first preset with the value gives the slug, and the custom attribute is cleared in the
  // same change, so the two never compete.
  shown.setTextColor('#f00');
  expect(stored()).toMatchObject({ textColor: 'red', customTextColor: undefined });
  await expect.poll(() => shown.textColor.class).toBe('has-red-color');
  // Values are compared as written: '#F00' isn't the preset's '#f00', so it is kept as a custom
  // colour.
  shown.setTextColor('#F00');
  expect(stored()).toMatchObject({ textColor: undefined, customTextColor: '#F00' });

  const before = shown.backgroundColor;
  // The colour moves from the slug to a custom value but stays #e00, so the record must remain the
  // same object. Waiting for `note` makes sure that the view was drawn again before identity is
  // checked.
  setAttributes({ backgroundColor: undefined, customBackgroundColor: '#e00', note: 1 });
  await expect.poll(() => shown.attributes.note).toBe(1);
  expect(shown.backgroundColor).toBe(before);
});

test('font sizes and gradients are kept by their slugs', async () => {
  let shown: any;
  const View = withFontSizes('fontSize')((props) => {
    shown = { ...props, ...useGradient() };
    return null;
  });
  const { stored } = await edit(View, { fontSize: 'gone', customFontSize: 18 });
  // The size falls back to the custom 18, while the class still comes from the unknown slug.
  expect(shown.fontSize).toEqual({ size: 18, class: 'has-gone-font-size' });
  // The setter compares sizes as numbers, so '20' finds the preset of 20. '21' finds none and is
  // stored as the string it was.
  shown.setFontSize('20');
  expect(stored()).toMatchObject({ fontSize: 'big', customFontSize: undefined });
  shown.setFontSize('21');
  expect(stored()).toMatchObject({ fontSize: undefined, customFontSize: '21' });
  shown.setGradient(dusk);
  expect(stored()).toMatchObject({ gradient: 'dusk', customGradient: undefined });
  await expect
    .poll(() => [shown.gradientClass, shown.gradientValue])
    .toEqual(['has-dusk-gradient-background', dusk]);
});

test('a slug stands for the person’s own preset before the theme’s', async () => {
  let shown: any;
  const View = () => {
    shown = useMobileGlobalStylesColors().map(({ name }) => name);
    return null;
  };
  await edit(View, {});
  // The custom 'red' hides the theme's 'red'; 'Also red' stays because its slug differs, though
  // its colour is the same as the hidden one's.
  expect(shown).toEqual(['Mine', 'Also red']);
});

test('presets are written out for inner elements', async () => {
  let shown: any;
  const View = ({ attributes }: { attributes: Attributes }) => {
    const settings = useBlockSettings(name);
    shown = [useColorProps(attributes), useBorderProps(attributes), settings.color.text];
    return null;
  };
  const style = { color: { background: '#123' }, border: { width: '1px' } };
  await edit(View, { style, backgroundColor: 'gone', gradient: 'dusk', borderColor: 'red' });
  // The slug 'gone' has no colour, and its undefined overrides the custom #123. The border's 'red'
  // resolves to the theme's #f00 here, not to the custom #e00.
  expect(shown).toEqual([
    {
      className: 'has-dusk-gradient-background has-background',
      style: { backgroundColor: undefined, background: dusk },
    },
    {
      className: 'has-border-color has-red-border-color',
      style: { borderWidth: '1px', borderColor: '#f00' },
    },
    true,
  ]);
});
