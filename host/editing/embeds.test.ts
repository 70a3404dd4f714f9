import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { block, p, phones, post, test } from '../testing';
import { findResting } from '../testing/hold';

interface Embed {
  readonly url: string;
  readonly type?: string;
  readonly providerNameSlug?: string;
  readonly responsive?: true;
  readonly previewable?: false;
  readonly className?: string;
  /** What a plug-in may note. */
  readonly readers?: string;
}

function embed(attributes: Embed, caption?: string): string {
  const { url, type, providerNameSlug: provider, className } = attributes;
  const classes = [
    'qz-block-embed',
    type && `is-type-${type}`,
    provider && `is-provider-${provider} qz-block-embed-${provider}`,
    className,
  ];
  const figure = `<figure class="${classes.filter(Boolean).join(' ')}"><div class="qz-block-embed__wrapper">
${url}
</div>${caption ? `<figcaption class="qz-element-caption">${caption}</figcaption>` : ''}</figure>`;
  return block('embed', figure, attributes);
}

const film: Embed = {
  url: 'https://www.youtube.com/watch?v=tide',
  type: 'video',
  providerNameSlug: 'youtube',
  responsive: true,
  className: 'qz-embed-aspect-16-9 qz-has-aspect-ratio',
};
const thread: Embed = {
  url: 'https://www.reddit.com/r/tides/1',
  type: 'rich',
  providerNameSlug: 'reddit',
};
const gone: Embed = { url: 'https://gone.example/1', type: 'rich', providerNameSlug: 'gone' };

async function scroll(page: Page, top: number) {
  await page.getByLabel('block-list').evaluate((list, top) => {
    list.scrollTop = top;
  }, top);
  await page.waitForTimeout(100);
}

test.for(phones)(
  'a pasted address becomes an embed, step by step, on %s',
  async (phone, { open }) => {
    const { page, html, press } = await open(phone, p('Before'));
    await page.getByText('Before').click();
    await page.keyboard.press('End');
    await page.keyboard.press('Enter');
    await page.evaluate((url) => navigator.clipboard.writeText(url), film.url);
    await page.keyboard.press('Control+V');
    await page.getByText('Create embed').click();
    await page.locator('iframe').waitFor();
    await expect.poll(html).toBe(post(p('Before'), embed(film)));
    await press('Undo');
    await expect.poll(html).toBe(post(p('Before'), p(film.url)));
    await press('Redo');
    await expect.poll(html).toBe(post(p('Before'), embed(film)));
  },
);

test('looking at embeds changes nothing, whatever their providers answer', async ({ open }) => {
  const { page, content, start } = await open('ios');
  const answers = {
    'shaped.example': { html: '<iframe width="400" height="300"></iframe>', provider_name: 'New' },
    'linked.example': { html: '<a href="https://linked.example/">https://linked.example/</a>' },
    'unknown.example': { html: false },
    'empty.example': null,
    'refused.example': undefined,
    'odd.example': { html: '<p class="qz-embedded-content">', provider_url: null },
    'late.example': 'late',
  };
  await page.evaluate((answers: Record<string, unknown>) => {
    host.answer('fetchRequest', (path) => {
      const { hostname } = new URL(new URLSearchParams(path.split('?')[1]).get('url')!);
      const answer = answers[hostname];
      if (answer === 'late') return new Promise(() => {});
      return answer === undefined ? Promise.reject({ code: '500' }) : Promise.resolve(answer);
    });
  }, answers);
  const embeds = Object.keys(answers).flatMap((name) => [
    embed({ url: `https://${name}/` }),
    embed({ ...gone, url: `https://${name}/` }, 'A caption'),
  ]);
  await start(post(...embeds));
  await expect.poll(() => page.getByText('Unable to embed media').count()).toBeGreaterThan(0);
  for (let top = 0; top < 4000; top += 500) {
    await scroll(page, top);
    expect(await page.getByText('Problem displaying block').count()).toBe(0);
  }
  expect(await content()).toMatchObject({ html: post(...embeds), changed: false });
});

test('an address without a preview can be tried again, and become a link', async ({ open }) => {
  const readers = 'fans';
  const before = embed({ ...gone, readers }, 'It <em>was</em> here');
  const { page, html, press } = await open('android', before);
  const card = page.getByText('Unable to embed media');
  const asked = () =>
    page.evaluate(() => host.calls.filter(({ args }) => `${args[0]}`.includes('gone')).length);
  await press(/^Embed Block/);
  await card.click();
  await page.getByText('Retry').click();
  await expect.poll(asked).toBe(2);
  await card.click();
  await page.getByText('Convert to link').click();
  const link = `<a href="${gone.url}">${gone.url}</a>`;
  const text = `<p>${link}<br />It <em>was</em> here</p>`;
  await expect.poll(html).toBe(block('paragraph', text, { readers }));
});

test('an address that is known only without its slash can be tried again', async ({ open }) => {
  const { page, press, start } = await open('ios');
  await page.evaluate(() => {
    let isReady = false;
    host.answer('fetchRequest', async (path) => {
      const url = new URLSearchParams(path.split('?')[1]).get('url')!;
      if (url.endsWith('/')) return { html: `<a href="${url}">${url}</a>` };
      if (!isReady) {
        isReady = true;
        throw { code: '500' };
      }
      return { html: '<iframe></iframe>', type: 'video', provider_name: 'YouTube' };
    });
  });
  await start(embed({ url: 'https://films.example/1/' }));
  const card = page.getByText('Unable to embed media');
  await press(/^Embed Block/);
  await card.click();
  await page.getByText('Retry').click();
  await page.locator('iframe').waitFor();
});

test('an address can be corrected while the site doesn’t answer', async ({ open }) => {
  const { page, html, press, start } = await open('ios');
  await page.evaluate(() => {
    host.answer('fetchRequest', (path) =>
      path.includes('wrong')
        ? new Promise(() => {})
        : Promise.resolve({ html: '<p>Notes</p>', type: 'rich', provider_name: 'Notes' }),
    );
  });
  const wrong = { url: 'https://me.smugmug.com/wrong', providerNameSlug: 'smugmug' };
  await start(embed({ ...wrong, responsive: true, previewable: false }));
  await press(/^Embed Block/);
  await press('Open Settings');
  await page.getByText('SmugMug link').click();
  await page.keyboard.press('Control+A');
  await page.keyboard.type('notes.example/1');
  await page.keyboard.press('Enter');
  const right = { url: 'http://notes.example/1', type: 'rich', providerNameSlug: 'notes' };
  await expect.poll(html).toBe(embed(right));
});

test('the host shows what isn’t drawn on a phone', async ({ open }) => {
  const { page, press } = await open('ios', embed(thread));
  const previews = () =>
    page.evaluate(() => host.calls.filter(({ name }) => name === 'requestPreview').length);
  const card = page.getByText('Reddit previews not yet available');
  await press(/^Embed Block/);
  for (const [choice, count] of [
    ['Dismiss', 0],
    ['Preview post', 1],
  ] as const) {
    await card.click();
    await page.getByText(choice, { exact: true }).click();
    await page.getByTestId('embed-no-preview-modal').waitFor({ state: 'detached' });
    await expect.poll(previews).toBe(count);
  }
});

test('a page is loaded once while its caption is written, and let go far away', async ({
  open,
}) => {
  const { page, html, press } = await open('ios', post(embed(film), ...Array(60).fill(p('More'))));
  const frame = page.locator('iframe');
  await frame.evaluate((element) => {
    element.addEventListener('load', () => element.setAttribute('data-again', ''));
  });
  await press(/^Embed Block/);
  await page.getByLabel('Embed caption').click();
  await page.keyboard.type('High water');
  await expect.poll(html).toContain('High water</figcaption>');
  expect(await frame.getAttribute('data-again')).toBeNull();
  // The list shows the caret until the keyboard is there.
  await findResting(page.getByLabel('Embed caption'));
  await scroll(page, 9999);
  await expect.poll(() => frame.count()).toBe(0);
});
