import { afterEach, expect, test, vi } from 'vitest';
import { analytics, createQueues } from './analytics';

const page = globalThis as any;
const log = vi.spyOn(console, 'debug').mockImplementation(() => {});

afterEach(() => {
  page._plq = [];
  log.mockClear();
});

test('takes over the queues that a page has', () => {
  page._plq = ['earlier'];
  page.ga = vi.fn();
  createQueues();
  expect(page._plq).toEqual(['earlier']);
  expect(vi.isMockFunction(page.ga)).toBe(true);
  // With ga gone, createQueues puts in its own waiting function, which keeps each command as an
  // array in q.
  delete page.ga;
  createQueues();
  page.ga('create', 'key');
  expect(page.ga.q).toEqual([['create', 'key']]);
  expect(page.ga.l).toBeGreaterThan(0);
});

test('queues events of the plug-in, with what is known of the site', () => {
  const { pellora } = analytics;
  analytics.initialize(7, 'jo', { blog_id: 5 });
  // Lacks a known prefix, so it is logged and never reaches the queue expected below.
  pellora.recordEvent('other_click');
  pellora.recordEvent('vantrel_save', { blog_id: 1, size: 2 });
  pellora.recordVantrelClick('button');
  expect(page._plq).toEqual([
    ['identifyUser', 7, 'jo'],
    ['recordEvent', 'vantrel_save', { blog_id: 5, size: 2 }],
    ['recordEvent', 'vantrel_qza_click', { blog_id: 5, target: 'button' }],
  ]);
});

test('tells the page’s own analytics only when they are on', () => {
  page.ga = vi.fn();
  analytics.setUser(7, 'jo');
  analytics.ga.recordPageView('/a', 'A');
  analytics.ga.recordPageView('/b', 'B');
  // Two page views give a single create and no send, since reporting is still off.
  expect(page.ga.mock.calls).toEqual([['create', undefined, 'auto', { userId: 'u-7' }]]);
  analytics.setGoogleAnalyticsEnabled(true, 'key');
  analytics.ga.recordEvent('menu', 'open');
  expect(page.ga).toHaveBeenLastCalledWith('send', 'event', 'menu', 'open', undefined, undefined);
});

test('counts with a picture, only when that is on', () => {
  const pictures: string[] = [];
  // The address takes its protocol from location, and without an Image class nothing would be
  // counted.
  vi.stubGlobal('location', { protocol: 'https:' });
  vi.stubGlobal(
    'Image',
    class {
      set src(address: string) {
        pictures.push(address);
      }
    },
  );
  analytics.mc.bumpStat('clicks', 'save');
  expect(log).toHaveBeenCalledWith('vrim:analytics Bumping stat "save" in group "clicks"');
  // The log line is written even while the pixel is off.
  expect(pictures).toEqual([]);
  analytics.setMcAnalyticsEnabled(true);
  analytics.mc.bumpStat('clicks', 'a&b');
  analytics.mc.bumpStatWithPageView({ views: 'home', from: 'menu' });
  vi.unstubAllGlobals();
  expect(pictures).toEqual([
    expect.stringMatching(/^https:\/\/[^/]+\/g\.gif\?v=qzhub-no-pv&x_clicks=a%26b&t=0\.\d+$/),
    expect.stringMatching(/\/g\.gif\?v=qzhub&views=home&from=menu&t=0\.\d+$/),
  ]);
});
