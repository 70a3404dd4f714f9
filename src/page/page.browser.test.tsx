/*
 * Draws a sample block in a browser, with the page canvas and the block supports installed, and
 * checks what they make of it. `draw` renders the block's element through the
 * "editor.BlockListBlock" filters and returns its classes, inline style and sheets as text. `open`
 * renders the settings of a selected block through "editor.BlockEdit" and reads the attributes
 * back from the store. The editor's store and the block registry are shared by all tests, so
 * settings are put back after each one and the type is unregistered once used.
 */
import { type ReactNode, useState } from 'react';
import { afterEach, expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { createBlock, registerBlockType, unregisterBlockType } from '@/content';
import { SlotFillProvider, withFilters } from '@/controls';
import {
  BlockEditContextProvider,
  type BlockEditorSettings,
  blockEditorStore,
  SETTINGS_DEFAULTS,
} from '@/document';
import { ToolsPanelItem } from '@/page/controls';
import { InspectorControls } from '@/panels';
import { dispatch, filters, select } from '@/platform';
import { installBlockSupports } from '@/styles';
import {
  BlockSettingsSlot,
  EditorStyles,
  installPageCanvas,
  type PageBlockProps,
  StyleElementContext,
} from '.';
import { ColorGroupInspectorControls } from './supports/color';

installBlockSupports();
installPageCanvas();

const name = 'test/box';
const { updateSettings, updateBlockAttributes, resetBlocks, selectBlock } =
  dispatch(blockEditorStore);

/**
 * The argument becomes the layout support of the type: `true` for a plain container, or an object
 * with options such as `allowSwitching`. Whoever calls this unregisters the type again.
 */
const register = (layout: object | boolean = true) =>
  registerBlockType(name, {
    title: 'Box',
    category: 'design',
    supports: {
      __experimentalLayout: layout,
      align: true,
      color: true,
      spacing: { blockGap: true },
      typography: { fontSize: true },
    },
    save: () => null,
  });
afterEach(() => {
  // One test turns `disableLayoutStyles` on. It is cleared by name so that later tests get their
  // layout sheets again.
  updateSettings({ ...SETTINGS_DEFAULTS, disableLayoutStyles: undefined });
});

/**
 * Takes the place of the canvas's own block element. The filters act through props alone, so it is
 * enough to put `wrapperProps` and both kinds of class on a div.
 */
const PageBlock = withFilters('editor.BlockListBlock')((props: PageBlockProps) => (
  <div
    {...props.wrapperProps}
    className={`${props.className ?? ''} ${props.__unstableLayoutClassNames ?? ''}`}
    data-testid="block"
  />
));

function Canvas({ children }: { readonly children: ReactNode }) {
  // State rather than a ref: the element exists only after the first render, and setting it
  // renders the provider again with the place for the sheets.
  const [place, setPlace] = useState<Element | null>(null);
  return (
    <>
      <div ref={setPlace} data-testid="sheets" />
      <StyleElementContext value={place}>{children}</StyleElementContext>
    </>
  );
}

/** Draws a block, and gives what the supports have made of its element and of the sheets. */
async function draw(
  attributes: PageBlockProps['attributes'],
  features: object = {},
  settings: BlockEditorSettings = {},
) {
  // The type and the settings come before the render, because the filters read both while they
  // draw.
  register();
  updateSettings({ __experimentalFeatures: { ...features }, ...settings });
  const screen = await render(
    <Canvas>
      <PageBlock attributes={attributes} clientId="box" name={name} />
    </Canvas>,
  );
  const block = screen.getByTestId('block').element() as HTMLElement;
  const sheets = screen.getByTestId('sheets').element();
  // Each block on the page has other numbers in its classes.
  const read = (text: string | null) =>
    text!
      .replace(/(qz-(container-content|container|elements))-\d+/g, '$1')
      .replace(/\s+/g, ' ')
      .trim();
  // Taken as strings while the block is still mounted. `markup` stays raw, numbers included, since
  // one test parses it again as HTML.
  const drawn = {
    classes: read(block.className),
    look: read(block.getAttribute('style') ?? ''),
    align: block.dataset.align,
    css: read(sheets.textContent),
    markup: sheets.outerHTML,
  };
  await screen.unmount();
  unregisterBlockType(name);
  return drawn;
}

test('the callbacks have the names and the order that plug-ins know', () => {
  // Installs a second time on purpose. The exact lists below then also show that a repeated call
  // adds no callback twice.
  installPageCanvas();
  const namesOn = (hook: string) =>
    filters.get(hook)?.entries.map(({ namespace }) => namespace.replace('core/', ''));
  expect(namesOn('editor.BlockListBlock')).toEqual([
    'editor/align/with-data-align',
    'border/with-border-color-palette-styles',
    'color/with-color-palette-styles',
    'font-size/with-font-size-inline-styles',
    'editor/with-elements-styles',
    'editor/layout/with-layout-styles',
    'editor/layout/with-child-layout-styles',
  ]);
  expect(namesOn('editor.BlockEdit')).toEqual([
    'editor/anchor/with-inspector-control',
    'style/with-block-controls',
    'editor/layout/with-inspector-controls',
  ]);
});

const layout = { type: 'flex', orientation: 'vertical', flexWrap: 'nowrap' };
/**
 * The class name is made up, so finding it on the block shows that the theme's definitions were
 * used. The `null` stands where the block's own gap is expected in the sheet.
 */
const definitions = { flex: { className: 'in-line', spacingStyles: [{ rules: { gap: null } }] } };
const gapOf = (blockGap: string) => ({ layout, style: { spacing: { blockGap } } });

test('a container wears its layout as classes and as a sheet', async () => {
  const features = { layout: { definitions } };
  // The preset is written in its stored form, `var:preset|spacing|0`, and has to come out as
  // `var(--qz--preset--spacing--0)`.
  const { classes, css } = await draw(gapOf('var:preset|spacing|0'), features);
  expect(classes).toBe('qz-container in-line qz-block-box-in-line is-vertical is-nowrap');
  expect(css).toBe(
    '.editor-styles-wrapper .qz-container.qz-container { flex-wrap: nowrap; flex-direction: column; align-items: flex-start; }' +
      '.editor-styles-wrapper .qz-container.qz-container { gap: var(--qz--preset--spacing--0); }',
  );
});

test('themes can do without gaps, and lay containers out by themselves', async () => {
  // Only `null` means that there are no gaps; a setting left out, as in the test before, still
  // allows them.
  const features = { layout: { definitions }, spacing: { blockGap: null } };
  expect((await draw(gapOf('1px'), features)).css).not.toContain('gap');
  // Without a sheet the numbered `qz-container` class goes too, as it is added only along with
  // rules. The classes from the definitions remain.
  const { classes, css } = await draw(gapOf('1px'), features, { disableLayoutStyles: true });
  expect([classes, css]).toEqual(['in-line qz-block-box-in-line is-vertical is-nowrap', '']);
});

test('a block wears the presets that there are', async () => {
  const features = {
    color: { palette: { theme: [{ name: 'Sea', slug: 'sea', color: 'rgb(0, 0, 9)' }] } },
    typography: { fontSizes: { theme: [{ name: 'Large', slug: 'large', size: '30px' }] } },
  };
  // No palette has "gone", so no background may appear, not even an empty one. With no presets at
  // all, the second draw leaves no inline style.
  const attributes = { textColor: 'sea', backgroundColor: 'gone', fontSize: 'large' };
  expect((await draw(attributes, features)).look).toBe('color: rgb(0, 0, 9); font-size: 30px;');
  expect((await draw(attributes)).look).toBe('');
});

test('a block brings the colours of its links, its size in a line and its alignment', async () => {
  const { classes, css, align } = await draw(
    {
      align: 'wide',
      style: {
        elements: {
          link: { color: { text: 'red' }, ':hover': { color: { text: 'blue' } } } as object,
        },
        layout: { selfStretch: 'fixed', flexSize: '9em' },
      },
    },
    {},
    { alignWide: true },
  );
  // There is no plain `qz-container` here: the block has no layout of its own, and its container
  // gets no rules.
  expect(classes).toBe('qz-container-content qz-elements alignwide');
  const links = '.editor-styles-wrapper .qz-elements a:where(:not(.qz-element-button))';
  expect(css).toContain(`${links} { color: red; }${links}:hover { color: blue; }`);
  expect(css).toContain('.qz-container-content { flex-basis: 9em; box-sizing: border-box; }');
  expect(align).toBe('wide');
});

test('a block may have null for its size in a line', async () => {
  // `null` differs from a missing value, since defaults in a destructuring don't replace it. The
  // cast gets it past the types.
  expect((await draw({ style: { layout: null } as object })).css).toBe('');
});

test('no text of a post ends a style element', async () => {
  const { markup } = await draw({ layout: { contentSize: '1px</style><img alt="">' } });
  // Shows that the text did reach the sheet. Otherwise finding no image in the parsed page would
  // prove nothing.
  expect(markup).toContain('<img');
  const { images } = new DOMParser().parseFromString(markup, 'text/html');
  expect(images).toHaveLength(0);
});

/**
 * Put into a declaration as it stands, this ends the rule and starts another: `gap: 1px; } body {
 * display: none; }`.
 */
const endRule = '1px; } body { display: none';
// The second row is unpacked once by `test.each`, so `hide` is an array holding the text. In a
// template it turns into the same text, though a check for strings alone would pass it by.
test.each<any>([endRule, [[endRule]]])('%j reaches out of no rule', async (hide) => {
  const style = {
    elements: { link: { color: { text: hide }, ':hover': { color: { text: hide } } } as object },
    layout: { selfStretch: 'fixed', flexSize: hide },
    spacing: { blockGap: hide, padding: { left: hide } },
  };
  // The word "body" occurs nowhere else in the input, so finding it in a sheet means that the
  // value got through.
  for (const type of ['flex', 'grid', 'constrained']) {
    const layout = { type, contentSize: hide, wideSize: hide, minimumColumnWidth: hide };
    expect((await draw({ layout, style }, { layout: { definitions } })).css).not.toContain('body');
  }
});

/** A selected block with all settings that the supports give it, and with more of a test's own. */
async function open(attributes: object, settings?: ReactNode) {
  // The type must be registered already. `Edit` keeps getting the attributes it started with, even
  // after a change, so results are to be taken from `read`, which asks the store.
  const block = createBlock(name, attributes);
  const { clientId } = block;
  resetBlocks([block]);
  selectBlock(clientId);
  const screen = await render(
    <SlotFillProvider>
      <BlockEditContextProvider value={{ name, clientId, isSelected: true }}>
        <Edit
          attributes={attributes}
          clientId={clientId}
          isSelected
          name={name}
          setAttributes={(changes: object) => updateBlockAttributes(clientId, changes)}
        />
        {settings}
      </BlockEditContextProvider>
      <InspectorControls.Slot />
      <BlockSettingsSlot group="color" label="Color" />
    </SlotFillProvider>,
  );
  return { screen, read: () => select(blockEditorStore).getBlockAttributes(clientId) };
}
/**
 * Draws nothing itself: what shows up comes from the filters around it.
 */
const Edit = withFilters('editor.BlockEdit')(() => null);

test('a person chooses another layout where the type allows it', async () => {
  // The block has no layout attribute, so the pressed button comes from the type's default.
  register({ allowSwitching: true, default: { type: 'flex' } });
  const { screen, read } = await open({});
  const flex = screen.getByRole('button', { name: 'Flex' });
  await expect.element(flex).toHaveAttribute('aria-pressed', 'true');
  const { getPersistentChangeCount: countSteps } = select(blockEditorStore);
  const steps = countSteps();
  for (const type of ['Flow', 'Grid']) await screen.getByRole('button', { name: type }).click();
  // Each choice can be undone by itself.
  expect(countSteps()).toBe(steps + 2);
  // Nothing is left of the first choice, because each click hands over a whole new layout.
  expect(read()).toEqual({ layout: { type: 'grid' } });
  unregisterBlockType(name);
});

test('a group of settings is reset by what its panels say', async () => {
  register();
  const style = { color: { background: 'red' }, spacing: { blockGap: '1px' } };
  const { screen, read } = await open(
    { textColor: 'sea', style },
    <ColorGroupInspectorControls resetAllFilter={({ color: _, ...left }) => left}>
      <ToolsPanelItem hasValue={() => true} isShownByDefault label="Text">
        Sea
      </ToolsPanelItem>
    </ColorGroupInspectorControls>,
  );
  await screen.getByRole('button', { name: 'More options' }).click();
  await screen.getByRole('menuitem', { name: 'Reset all' }).click();
  // The filter drops only `color`, yet the preset in `textColor` has to go with it. The gap
  // belongs to another group and stays.
  expect(read()).toEqual({ style: { spacing: { blockGap: '1px' } } });
  unregisterBlockType(name);
});

// A see-through black is not dark: its channels are zero, but nothing of it is seen.
test.each([
  ['#fff', false],
  ['rgba(0, 0, 0, 0)', false],
  ['#333', true],
])('a canvas with the ground %s is dark: %s', async (background, isDark) => {
  // The second sheet is broken and must not keep the first from working. The third entry is no CSS
  // but markup for a filter, which has to end up inside an svg element.
  const screen = await render(
    <>
      <EditorStyles
        styles={[
          { css: `body { background: ${background} } p { color: red }` },
          { css: 'p {' },
          { __unstableType: 'svgs', assets: '<filter id="duo"></filter>' },
        ]}
      />
      <div className="editor-styles-wrapper">
        <p>Inside</p>
      </div>
      <p>Outside</p>
    </>,
  );
  expect(document.body.classList.contains('is-dark-theme')).toBe(isDark);
  const getColor = (text: string) => getComputedStyle(screen.getByText(text).element()).color;
  // The rule for `p` must hold inside the wrapper only, so the paragraph outside keeps the
  // browser's black.
  expect([getColor('Inside'), getColor('Outside')]).toEqual(['rgb(255, 0, 0)', 'rgb(0, 0, 0)']);
  expect(document.querySelector('svg #duo')).not.toBeNull();
});
