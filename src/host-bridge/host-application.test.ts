// The page for those who build the phone application has to keep up with the code.
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { getTranslation } from '@/languages';

const read = (path: string) => readFileSync(new URL(`../../${path}`, import.meta.url), 'utf8');
const page = read('host-application.md');

const orbikView = 'src/text/native-text/orbik-view/OrbikViewNativeComponent.ts';

test.each([
  ['call', 'src/host-bridge/host-module.ts', 'HostModule'],
  ['event with a record', 'src/host-bridge/events.ts', 'HostRecords'],
  ['event', 'src/host-bridge/events.ts', 'HostEvents'],
  ['property and event of the text view', orbikView, 'NativeProps'],
])('names every %s', (_kind, path, type) => {
  const [fields] = read(path).split(`interface ${type} `)[1].split(/^}/m);
  const names = Array.from(
    fields.matchAll(/^ {2}(?:readonly )?(\w+)\??[:(]/gm),
    ([, name]) => name,
  );
  expect(names.length).toBeGreaterThan(5);
  expect(names.filter((name) => !page.includes(`\`${name}`))).toEqual([]);
});

test('asks for the packages that the bundles are made with', () => {
  const { packages } = JSON.parse(read('package-lock.json'));
  const listed = Array.from(
    page.matchAll(/[`"]([\w@/-]+)(?:` +\| |": ")(\d+\.\d+\.\d+)/g),
    ([, name, version]) => ({ name, version }),
  );
  expect(listed).toHaveLength(12);
  for (const { name, version } of listed)
    expect([name, version]).toEqual([name, packages[`node_modules/${name}`].version]);
});

test.each([
  ['en-US', undefined],
  ['pt_BR', 'pt-br'],
  ['zh-Hans-CN', 'zh-cn'],
  ['zh-Hant-HK', 'zh-tw'],
  ['zh_TW', 'zh-tw'],
  ['sr-Latn-RS', 'sr'],
  ['es-419', 'es'],
  ['de-AT', 'de'],
  ['iw_IL', 'he'],
  ['in', 'id'],
  ['no', 'nb'],
])('makes of %s what a phone says the code %s', (phoneCode, expected) => {
  const [, code] = page.match(/```js\n(.*?)```/s)!;
  const locale: string = new Function(`${code}; return toLocale('${phoneCode}')`)();
  // The editor leaves out a region that it doesn't know.
  const found = [locale, locale.replace(/-[a-z]+$/, '')].find((code) => getTranslation(code));
  expect(found).toBe(expected);
});
