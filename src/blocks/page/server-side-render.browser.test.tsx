import './views.css';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { registerBlockType } from '@/content';
import { setFetchHandler } from '@/platform';
import { ServerSideRenderFetchView } from './server-side-render';

registerBlockType('test/events', {
  title: 'Events',
  attributes: { month: { type: 'string', default: 'May' } },
  save: () => null,
});

/** What the view has asked the site for. The test answers. */
let requests: {
  readonly path?: string;
  readonly answer: (record: unknown) => void;
  readonly fail: (record: unknown) => void;
}[];

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  requests = [];
  setFetchHandler(
    ({ path }) => new Promise((answer, fail) => requests.push({ path, answer, fail })),
  );
});
afterEach(() => void vi.useRealTimers());

async function open() {
  const draw = (month?: string) => (
    <ServerSideRenderFetchView attributes={{ month, unknown: 1 }} block="test/events" />
  );
  const { container, rerender } = await render(draw());
  return {
    container,
    show: (month: string) => rerender(draw(month)),
    getText: () => container.textContent,
    getPage: () => container.querySelector('iframe')?.srcdoc,
    isBusy: () => Boolean(container.querySelector('[aria-busy=true]')),
  };
}

test('the site is asked once for what has changed, and only its latest answer counts', async () => {
  const { show, getPage, getText } = await open();
  for (const month of ['June', 'July', 'July']) {
    await show(month);
    vi.advanceTimersByTime(200);
  }
  expect(requests).toHaveLength(1);
  vi.advanceTimersByTime(100);
  expect(requests.map(({ path }) => path)).toEqual(
    ['May', 'July'].map(
      (month) => `/qz/v2/block-renderer/test/events?context=edit&attributes%5Bmonth%5D=${month}`,
    ),
  );
  requests[1].answer({ rendered: 'Fair in July' });
  requests[0].answer({ rendered: 'Fair in May' });
  await expect.poll(getPage).toContain('Fair in July');
  await show('August');
  vi.advanceTimersByTime(500);
  requests[2].fail({ code: 500, message: 'No fairs.' });
  await expect.poll(getText).toBe('Error loading block: No fairs.');
});

test('a person is told of an answer that takes long', async () => {
  const { show, isBusy, getText } = await open();
  vi.advanceTimersByTime(999);
  await new Promise(requestAnimationFrame);
  expect(isBusy()).toBe(false);
  vi.advanceTimersByTime(1);
  await expect.poll(isBusy).toBe(true);
  requests[0].answer({ rendered: '' });
  await expect.poll(getText).toBe('Block rendered as empty.');
  expect(isBusy()).toBe(false);
  // The next one is known to take long.
  await show('June');
  vi.advanceTimersByTime(500);
  await expect.poll(isBusy).toBe(true);
});

test('what is below the block moves once, when the site’s page has its height', async () => {
  const { container } = await open();
  const heights: number[] = [];
  new ResizeObserver(() => heights.push(container.offsetHeight)).observe(container);
  requests[0].answer({ rendered: '<div style="height: 60px"></div>' });
  await expect.poll(() => heights.at(-1)).toBe(60);
  expect(heights).toEqual([24, 60]);
});
