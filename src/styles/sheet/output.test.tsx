/*
 * Follows a configuration through the hook to the records that a view gets: their order, their
 * text, and that the same ones come back while nothing changes. The block types are registered
 * before the tests run, since the hook takes them from the registry when it makes sheets. The last
 * table tries the nesting of custom CSS alone, without rendering.
 */
import { useState } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { registerBlockType } from '@/content';
import type { GlobalStylesConfig } from '@/styles';
import { type SiteStyles, SiteStylesContext } from './configuration';
import { type GlobalStylesOutput, nestCustomCss, useGlobalStylesOutputWithConfig } from './output';

registerBlockType('core/separator', { title: 'Separator' });
registerBlockType('core/verse', { title: 'Verse' });

/** What a view gets that draws itself twice. */
function getOutputs(config?: GlobalStylesConfig, merged: GlobalStylesConfig = {}) {
  const outputs: GlobalStylesOutput[] = [];
  const Reader = () => {
    const [isAgain, setAgain] = useState(false);
    outputs.push(useGlobalStylesOutputWithConfig(config));
    // Setting state during a render has React run Reader again at once with its memoized values
    // kept. Static markup runs no effects, so the second reading has to come about here; the flag
    // prevents a third.
    if (!isAgain) setAgain(true);
    return null;
  };
  renderToStaticMarkup(
    <SiteStylesContext value={{ merged } as SiteStyles}>
      <Reader />
    </SiteStylesContext>,
  );
  return outputs;
}

const styles = {
  css: 'p { content: "</style>" }',
  blocks: {
    'core/separator': { color: { background: 'red' } },
    'core/verse': { css: 'color: red; & .y { color: blue }' },
  },
};

test('gives a site its style sheets, the same ones while nothing changes', () => {
  const duotone = {
    // What is no preset is passed over.
    theme: [null!, { slug: 'dusk', colors: ['#000', '#fff'] }],
    custom: [{ slug: 'own', colors: ['#000', '#fff'] }],
  };
  const config: GlobalStylesConfig = { settings: { color: { duotone } }, styles };
  const [output, again] = getOutputs(config);
  expect(again).toBe(output);
  const [sheets, settings] = output;
  // These are the settings as given, the null preset included, not the cleaned copy that the
  // sheets are made from.
  expect(settings).toBe(config.settings);
  expect(sheets).toEqual([
    { css: expect.stringMatching(/^body\{--qz--preset--duotone--dusk: /), isGlobalStyles: true },
    {
      css: expect.stringContaining('.qz-block-separator{color: red;background-color: red;}'),
      isGlobalStyles: true,
    },
    { css: 'p { content: "<\\/style>" }', isGlobalStyles: true },
    {
      assets: [expect.stringMatching(/^<svg (?!.*<svg ).*qz-duotone-dusk/)],
      __unstableType: 'svg',
      isGlobalStyles: true,
    },
    {
      css: '.qz-block-verse{color: red; }.qz-block-verse .y { color: blue }',
      isGlobalStyles: true,
    },
  ]);
  expect(styles.blocks['core/separator']).toEqual({ color: { background: 'red' } });
});

test('takes from the site around whether there are gaps', () => {
  const rule = ':where(.qz-site-blocks) > *';
  // Both configs say null here, but only the context decides: with an empty merged configuration
  // the gap isn't null and the rule is written.
  const settings = { spacing: { blockGap: null } as object };
  const config = { settings, styles };
  expect(JSON.stringify(getOutputs(config))).toContain(rule);
  expect(JSON.stringify(getOutputs(config, config))).not.toContain(rule);
});

test.each([undefined, {}, { settings: {} }, { styles: {} }])('makes nothing of %j', (config) => {
  expect(getOutputs(config)[0]).toEqual([]);
});

// In the third case the comment is matched before quotes are, so its apostrophe opens no string.
// It has no brace and gets wrapped like a declaration, while " b { top: 0 } " and " i { }" get the
// selector in front.
test.each([
  ['color: red', '.a', '.a{color: red}'],
  ['background: url(b?c&d) "&"', '.a', '.a{background: url(b?c&d) "&"}'],
  ["/* don't & */ & b { top: 0 } & i { }", '.a', ".a{/* don't & */ }.a b { top: 0 } .a i { }"],
  ['& li { top: 0 }', 'ol,ul', ':is(ol,ul) li { top: 0 }'],
])('%j for %s is %j', (css, selector, nested) => {
  expect(nestCustomCss(css, selector)).toBe(nested);
});
