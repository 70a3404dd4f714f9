import { expect } from 'vitest';
import { phones, test } from '../testing';

const heading = (html: string) =>
  `<!-- qz:heading -->\n<h2 class="qz-block-heading">${html}</h2>\n<!-- /qz:heading -->`;
const paragraph = (html: string) => `<!-- qz:paragraph -->\n<p>${html}</p>\n<!-- /qz:paragraph -->`;

test.for(phones)('"/" and "[[" complete what is typed on %s', async (phone, { open }) => {
  const page = await open(phone);
  const html = async () => (await page.evaluate(() => host.content())).html;
  const offered = (name: string) => page.getByRole('button', { name, exact: true });
  // The shorter a word, the longer its answer takes.
  await page.evaluate(() =>
    host.answer('fetchRequest', async (path) => {
      const word = new URLSearchParams(path.split('?')[1]).get('search');
      if (!word) return [];
      await new Promise((resolve) => setTimeout(resolve, word.length < 4 ? 1500 : 50));
      return [
        { title: `${word} &amp; one`, url: 'https://corvana.example/one', subtype: 'page' },
        { title: `${word} script`, url: 'javascript:alert(1)' },
        { title: `${word} two`, url: 'https://corvana.example/two' },
      ];
    }),
  );
  await page.evaluate((initialData) => host.start({ initialData }), paragraph('One'));
  await page.getByText('One').click();
  await page.keyboard.press('End');
  await page.keyboard.press('Enter');
  await page.keyboard.type('/hea');
  await offered('Heading block').waitFor();
  await page.keyboard.press('Enter');

  await page.keyboard.type('Æther [[sal');
  await page.waitForTimeout(400);
  await page.keyboard.type('t');
  await offered('salt & one').waitFor();
  await page.waitForTimeout(1500);
  expect(await offered('salt script').or(offered('sal two')).count()).toBe(0);
  await offered('salt two').click();
  await page.keyboard.type(' on');
  const link = '<a href="https://corvana.example/two">salt two</a>';
  const result = [paragraph('One'), heading(`Æther ${link} on`)].join('\n\n');
  await expect.poll(html).toBe(result);

  // On a slow machine, what was typed behind the link is several steps.
  while ((await html()).includes(link)) await page.getByRole('button', { name: 'Undo' }).click();
  expect(await html()).toContain(heading('Æther [[salt'));
});
