/*
 * Checks the played host with a real editor: that a post opens and can be read back, that a second
 * one replaces it, and that the page around the phone follows both the script and its own
 * controls. The list of calls serves as evidence of what the editor did and in which order. The
 * last test looks at the pages before any script has run.
 */
import { expect } from 'vitest';
import { p, phones, test } from '../testing';

test.for(phones)('opens a post on %s, and another one in its place', async (phone, { open }) => {
  const { page, content } = await open(phone, p('One and two'), { initialTitle: 'First' });
  await expect.poll(() => page.getByText('One and two').isVisible()).toBe(true);
  // "One and two" has 11 characters, its two spaces included, and three words.
  expect(await content()).toEqual({
    html: p('One and two'),
    title: 'First',
    changed: false,
    counts: { characterCount: 11, wordCount: 3, paragraphCount: 1, blockCount: 1 },
  });

  await page.evaluate(() => host.start({ initialTitle: 'Second' }));
  expect(await page.getByText('First').count()).toBe(0);
  const calls = await page.evaluate(() => host.calls.map(({ name }) => name));
  // The one request for the HTML comes from content() above; starting the second post adds a mount
  // and no other.
  expect(calls.filter((name) => /DidMount|Html/.test(name))).toEqual([
    'editorDidMount',
    'provideToNative_Html',
    'editorDidMount',
  ]);
});

test('the page around the phone chooses what it shows, and saves', async ({ visit }) => {
  const page = await visit('ios');
  await page.setViewportSize({ width: 1280, height: 800 });
  await page.goto('.?start=manual');
  const phone = page.frameLocator('iframe');
  // The platform given here wins over the phone that was shown, and the page's button has to
  // follow.
  await page.evaluate(() => host.start({ initialTitle: 'By hand' }, { platform: 'android' }));
  await phone.getByText('By hand').waitFor();
  await page.getByRole('button', { name: 'Android', pressed: true }).waitFor();

  await page.getByLabel('Post').selectOption('The upper path');
  await phone.getByText('The upper path', { exact: true }).waitFor();
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByText('<b>bold</b>').waitFor();
  // The arguments are the HTML, the title, whether anything changed, and the counts; the slice
  // takes the second and third. A post that was merely opened must not count as changed.
  expect(await page.evaluate(() => host.calls.at(-1)?.args.slice(1, 3))).toEqual([
    'The upper path',
    false,
  ]);
});

test.for(['index', 'phone', 'controls'])('%s.html never starts white', async (name, { visit }) => {
  const page = await visit('ios');
  // With the scripts blocked, the ground can come only from the HTML and its styles.
  await page.route('**/assets/*.js', (route) => route.abort());
  await page.goto(`${name}.html?scheme=dark`);
  const ground = await page.evaluate(
    () => getComputedStyle(document.documentElement).backgroundColor,
  );
  // The first number of the colour is its red part, from 0 to 255; white would give 255.
  const [red] = ground.match(/\d+/)!;
  expect(Number(red)).toBeLessThan(40);
});
