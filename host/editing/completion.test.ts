/*
 * Types the signs that open a list of suggestions, picks or refuses an entry and checks that
 * writing goes on in the text. Suggestions for links come from an answer that the test itself
 * gives in place of the host, so their order and delay are under control. The other lists are
 * reached through the editor's capabilities or its blocks. Pauses and polls matter here, as typing
 * and answers overlap on purpose.
 */
import { expect } from 'vitest';
import { heading, p, phones, post, test } from '../testing';

test.for(phones)('"/" and "[[" complete what is typed on %s', async (phone, { open }) => {
  const { page, html, button, press } = await open(phone, p('One'));
  // The shorter a word, the longer its answer takes.
  await page.evaluate(() =>
    host.answer('fetchRequest', async (path) => {
      const word = new URLSearchParams(path.split('?')[1]).get('search');
      if (!word) return [];
      // "sal" has three letters and waits 1500 ms, while "salt" waits only 50. The answer to the
      // older word thus arrives after the newer one.
      await new Promise((resolve) => setTimeout(resolve, word.length < 4 ? 1500 : 50));
      // The entries differ in form: a title as an object, an escaped "&" that has to be shown as a
      // plain one, and a script address that must not be offered.
      return [
        { title: { rendered: word }, url: 'https://corvana.example/odd' },
        { title: `${word} &amp; one`, url: 'https://corvana.example/one', subtype: 'page' },
        { title: `${word} script`, url: 'javascript:alert(1)' },
        { title: `${word} two`, url: 'https://corvana.example/two' },
      ];
    }),
  );
  await page.getByText('One').click();
  await page.keyboard.press('End');
  await page.keyboard.press('Enter');
  await page.keyboard.type('/hea');
  await button('Heading block').waitFor();
  await page.keyboard.press('Enter');

  await page.keyboard.type('Æther [[sal');
  // The pause lets the search for "sal" start before the "t" follows.
  await page.waitForTimeout(400);
  await page.keyboard.type('t');
  await button('salt & one').waitFor();
  // By now the late answer for "sal" has come, and it must not have replaced the list for "salt".
  await page.waitForTimeout(1500);
  expect(await button('salt script').or(button('sal two')).count()).toBe(0);
  await press('salt two');
  await page.keyboard.type(' on');
  const link = '<a href="https://corvana.example/two">salt two</a>';
  await expect.poll(html).toBe(post(p('One'), heading(`Æther ${link} on`)));

  // On a slow machine, what was typed behind the link is several steps.
  while ((await html()).includes(link)) await press('Undo');
  // Undoing the choice brings back the typed brackets and word, and the heading stays.
  expect(await html()).toContain(heading('Æther [[salt'));
});

test.for(phones)('writing goes on after a list of names on %s', async (phone, { open }) => {
  const capabilities = { mentions: true, xposts: true };
  const { page, press, html, start } = await open(phone, p('One'), { capabilities });
  const hasFocus = () => page.evaluate(() => document.activeElement!.matches('[role=textbox]'));
  await page.getByText('One').tap();
  await page.keyboard.press('End');
  for (const [typed, choice] of [
    // Whoever types quickly goes on while the list comes.
    [' + 1', 'Cancel'],
    [', says @', 'Ada Moss'],
  ] as const) {
    await page.keyboard.type(typed);
    await press(choice);
    await expect.poll(hasFocus).toBe(true);
  }
  await page.keyboard.type('here');
  await expect.poll(html).toBe(p('One + 1, says @ada here'));

  await page.keyboard.type(' @');
  // The post is replaced right after an "@" was typed, so a list that was about to open must not
  // disturb the focus in the new one.
  await start(p('Two'), { capabilities });
  await page.getByText('Two').tap();
  await press('Open Block Actions Menu', 'Copy block');
  await expect.poll(hasFocus).toBe(true);
});

test('a picture that is asked for by its name asks for its file', async ({ open }) => {
  const { page, button } = await open('android', p('One'));
  await page.getByText('One').click();
  await page.keyboard.press('End');
  await page.keyboard.press('Enter');
  await page.keyboard.type('/image');
  await button('Image block').waitFor();
  await page.keyboard.press('Enter');
  // The choice of a source opens without a tap on the new block.
  await page.getByText('Choose from device').waitFor();
});
