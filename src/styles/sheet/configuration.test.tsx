/*
 * Tests the hooks that read and change the site's styles by running each in a throwaway component
 * under a context made for the test. Values are read from the merged configuration, while writes
 * land in a separate user configuration that starts empty, so a test sees exactly what a setter
 * added.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import type { GlobalStylesConfig } from '@/styles';
import {
  type SiteStyles,
  SiteStylesContext,
  useGlobalSetting,
  useGlobalStyle,
  useGlobalStylesReset,
} from './configuration';

const palette = { theme: [{ slug: 'ink', color: '#111' }] };

function inGlobalStyles<Result>(useIt: () => Result, merged: GlobalStylesConfig): [Result, any] {
  let user: GlobalStylesConfig = {};
  const context: SiteStyles = {
    user,
    base: merged,
    merged,
    setUserConfig: (update) => {
      user = update(user);
    },
  };
  let result: Result;
  const Reader = () => {
    result = useIt();
    return null;
  };
  // Rendering is synchronous, so `result` is set before the return, and an error thrown by the
  // hook reaches the caller.
  renderToStaticMarkup(
    <SiteStylesContext value={context}>
      <Reader />
    </SiteStylesContext>,
  );
  // The user's configuration comes as a function because setters replace it after this return.
  return [result!, () => user];
}

test("reads a block's setting before the global one and writes the user's", () => {
  const settings = {
    color: { custom: true, text: false },
    blocks: { 'core/paragraph': { color: { custom: false } } },
  };
  const [[value, setValue], getUser] = inGlobalStyles(
    () => useGlobalSetting('color.custom', 'core/paragraph'),
    { settings },
  );
  // The block's false must win over the global true: only null or undefined falls through to the
  // global setting.
  expect(value).toBe(false);
  setValue(true);
  expect(getUser()).toEqual({
    settings: { blocks: { 'core/paragraph': { color: { custom: true } } } },
  });
  // Without a block name the paragraph's override plays no part, and `color.text` is missing
  // because it is false.
  const [[all]] = inGlobalStyles(() => useGlobalSetting(), { settings });
  expect(all).toEqual({ color: { custom: true } });
});

test('resolves references when it reads a style and makes them when it writes one', () => {
  const merged = {
    settings: { color: { palette } },
    styles: { color: { text: 'var:preset|color|ink' } },
  };
  const [[value, setValue], getUser] = inGlobalStyles(() => useGlobalStyle('color.text'), merged);
  expect(value).toBe('#111');
  setValue('#111');
  expect(getUser()).toEqual({ styles: { color: { text: 'var:preset|color|ink' } } });
});

test('refuses a source that it does not know', () => {
  expect(() => inGlobalStyles(() => useGlobalStyle('', '', 'merged' as any), {})).toThrow(
    'Unsupported source',
  );
});

test('empties the configuration of the user', () => {
  const [[canReset, reset], getUser] = inGlobalStyles(() => useGlobalStylesReset(), {});
  // The user's configuration is {} here, which is not deeply equal to one with empty `settings`
  // and `styles`, so a reset is still on offer.
  expect(canReset).toBe(true);
  reset();
  expect(getUser()).toEqual({ settings: {}, styles: {} });
});
