/*
 * Runs the connection hooks in a real browser, each in a registry of its own, with the site's
 * state, fetch and the platform's fetch handler replaced by the test. The hooks act by themselves
 * after drawing, so the tests poll for the outcome before they look at the requests or at the
 * page's queue. Globals are put back and the queue is emptied after each test.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { createRegistry, RegistryProvider, setFetchHandler } from '@/platform';
import { connectSite } from '.';
import { connectionStore } from './store';
import { useAnalytics } from './use-analytics';
import { useConnection } from './use-connection';
import { useModuleStatus } from './use-module-status';

const page = window as any;

/** Draws a hook in an editor whose page tells this of the site. */
function renderAt<Result>(site: object, hook: () => Result) {
  // Has to come before the store is made and the hook drawn, since the state of the site is read
  // from this global.
  vi.stubGlobal('VT_CONNECTION_INITIAL_STATE', site);
  const value = createRegistry([connectionStore]);
  return renderHook(hook, {
    wrapper: ({ children }) => <RegistryProvider value={value}>{children}</RegistryProvider>,
  });
}

beforeAll(() => {
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  // Makes the queues that analytics pushes to; without them the first event would throw.
  connectSite();
});
afterEach(() => {
  vi.unstubAllGlobals();
  page._plq = [];
});

test('registers a site by itself, without connecting the user', async () => {
  const fetch = vi.fn(async () => Response.json({ authorizeUrl: 'https://hub.example' }));
  vi.stubGlobal('fetch', fetch);
  const site = { apiRoot: 'https://a.org/', apiNonce: 'secret', registrationNonce: 'once' };
  const { result, act } = await renderAt(site, () =>
    useConnection({ autoTrigger: true, skipUserConnection: true }),
  );
  // Nobody calls the hook here: autoTrigger alone starts the registration.
  await expect.poll(() => result.current.isRegistered).toBe(true);
  // One request in all, so the user isn't sent on to connect. The body has no redirect_uri because
  // JSON leaves out undefined values.
  expect(fetch.mock.calls).toEqual([
    [
      'https://a.org/vantrel/v4/connection/register',
      expect.objectContaining({
        headers: expect.objectContaining({ 'X-QZ-Nonce': 'secret' }),
        body: '{"registration_nonce":"once","no_iframe":true}',
      }),
    ],
  ]);
  const event = { preventDefault: vi.fn() };
  // A click on a site that is registered by now still has its default prevented, but sends no
  // second request.
  await act(() => result.current.handleRegisterSite(event));
  expect(event.preventDefault).toHaveBeenCalled();
  expect(fetch).toHaveBeenCalledTimes(1);
});

test('tells whether a module is active, and switches it', async () => {
  const handler = vi.fn(async ({ method }: { method?: string }): Promise<object> => {
    // A POST is refused until a test step says otherwise, while other requests get the list of
    // modules.
    if (method === 'POST') throw 'refused';
    return { stats: { activated: true }, search: { activated: false } };
  });
  setFetchHandler(handler);
  const { result, act } = await renderAt({}, () => useModuleStatus('stats'));
  await expect.poll(() => result.current.isLoadingModules).toBe(false);
  expect(result.current.isModuleActive).toBe(true);

  // The module is active already, so asking for the same status sends nothing; the one call
  // counted is the loading of the list.
  await act(() => result.current.changeStatus(true));
  expect(handler).toHaveBeenCalledTimes(1);
  await act(() => result.current.changeStatus(false));
  // After the refusal the module still counts as active, and the hook is no longer busy.
  expect(result.current).toMatchObject({ isModuleActive: true, isChangingStatus: false });

  // Holds for the next call alone, which is the POST that now succeeds.
  handler.mockResolvedValueOnce({});
  await act(() => result.current.changeStatus(false));
  expect(handler).toHaveBeenLastCalledWith({
    path: '/vantrel/v4/module/stats/active',
    method: 'POST',
    data: { active: false },
  });
  expect(result.current.isModuleActive).toBe(false);
});

test('a site of the service itself has its modules without being asked', async () => {
  // On a site of this type the module counts as active with no request at all.
  vi.stubGlobal('_currentSiteType', 'simple');
  const handler = vi.fn();
  setFetchHandler(handler);
  const { result } = await renderAt({}, () => useModuleStatus('stats'));
  await expect.poll(() => result.current.isModuleActive).toBe(true);
  expect(handler).not.toHaveBeenCalled();
});

/**
 * The blogId given here comes back as blog_id in the recorded event.
 */
const user = { currentUser: { blogId: 5, qzhubUser: { ID: 7, login: 'jo' } } };

// The last column is how many page views are expected: one takes both a registered site and a
// connected user.
test.each([
  ['a connected user', { isRegistered: true, isUserConnected: true }, 1],
  ['nobody else', { isRegistered: true }, 0],
  ['nobody on an unregistered site', { isUserConnected: true }, 0],
])('notes once that %s saw a view', async (_, connectionStatus, views) => {
  const site = { connectionStatus, userConnectionData: user };
  const { rerender } = await renderAt(site, () => useAnalytics({ pageViewEventName: 'map' }));
  // Drawing again must not record the view a second time.
  await rerender();
  // The queue holds other commands too, such as the one that identifies the user, so these are
  // filtered out.
  const events = page._plq.filter(([command]: string[]) => command === 'recordEvent');
  expect(events).toEqual(
    Array(views).fill(['recordEvent', 'vantrel_map_page_view', { blog_id: 5 }]),
  );
});
