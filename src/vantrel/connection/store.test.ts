/*
 * Runs the connection store against a stubbed page and network, with a fresh registry for each
 * test that connects. `connect` merges the store's selectors and actions into one object, so a
 * test changes and reads the same state through it, while `playSite` queues the answers that
 * requests will get. A later stub of `fetch` replaces the earlier one, which is how a site goes
 * from offline to answering, or back, within one test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { createRegistry } from '@/platform';
import { connectionStore } from './store';

/** A site that gives these answers one after the other. */
function playSite(...answers: readonly unknown[]) {
  // Once the queued answers are used up the mock returns undefined instead of a response, so a
  // test queues one answer for each request it expects.
  const fetch = vi.fn();
  for (const answer of answers) fetch.mockResolvedValueOnce(Response.json(answer));
  vi.stubGlobal('fetch', fetch);
  return fetch;
}

function connect(initialState?: object) {
  // Has to be set before the registry is created, because the store reads its initial state while
  // it is being registered.
  vi.stubGlobal('VT_CONNECTION_INITIAL_STATE', initialState);
  const registry = createRegistry([connectionStore]);
  return { ...registry.select(connectionStore), ...registry.dispatch(connectionStore), registry };
}

afterEach(() => vi.unstubAllGlobals());

test('knows nothing where the page tells nothing', () => {
  const site = connect();
  expect(site.getConnectionStatus()).toEqual({});
  expect(site.getConnectedPlugins()).toEqual({});
  expect(site.getRegistrationError()).toBe(false);
  expect(site.getQzhubUser()).toBeUndefined();
  // Until now the empty record of the initial state was returned; noting undefined removes it, so
  // the selector falls back to its empty list and {} becomes [].
  site.setConnectedPlugins(undefined);
  expect(site.getConnectedPlugins()).toEqual([]);
});

test('a user who leaves leaves a registered site', () => {
  const site = connect({ connectionStatus: { isRegistered: true, isUserConnected: true } });
  site.disconnectUserSuccess();
  expect(site.getConnectionStatus()).toEqual({ isRegistered: true, isUserConnected: false });
});

test('registers the site, and says why it couldn’t', async () => {
  const site = connect({ connectionStatus: { hasConnectedOwner: false } });
  const registering: boolean[] = [];
  // The flag is true only while the request runs and false again once the promise settles, so each
  // change is noted to prove that it went up in between.
  site.registry.subscribe(() => registering.push(site.getSiteIsRegistering()));

  vi.stubGlobal('fetch', () => Promise.reject('offline'));
  const error = await site.registerSite({ registrationNonce: 'once' }).catch((fault) => fault);
  expect(error.name).toBe('FetchNetworkError');
  expect(site.getRegistrationError()).toBe(error);
  // A failed registration leaves the status as it was, without an `isRegistered` of false.
  expect(site.getConnectionStatus()).toEqual({ hasConnectedOwner: false });
  expect(registering).toContain(true);
  expect(site.getSiteIsRegistering()).toBe(false);

  playSite({ authorizeUrl: 'https://hub.example/allow' });
  await site.registerSite({ registrationNonce: 'once' });
  expect(site.getRegistrationError()).toBe(false);
  expect(site.getConnectionStatus()).toEqual({ hasConnectedOwner: false, isRegistered: true });
  expect(site.getAuthorizationUrl()).toBe('https://hub.example/allow');
});

test('leads the user to the hosted service', async () => {
  const fetch = playSite();
  const redirectFunc = vi.fn();
  const site = connect({ authorizationUrl: 'https://hub.example/allow?a=1&from=x' });
  await site.connectUser({ from: 'a/b', redirectFunc, redirectUri: 'https://a.org' });
  // "a/b" becomes "a%2Fb" and then, as a query argument, "a%252Fb"; it replaces the `from=x` that
  // the address already had.
  expect(redirectFunc.mock.calls).toEqual([['https://hub.example/allow?a=1&from=a%252Fb']]);
  // The initial state held an address, so the resolver counted as fulfilled and asked for nothing.
  expect(fetch).not.toHaveBeenCalled();
});

test('asks for the address again after a failure, and follows it to the web alone', async () => {
  const redirectFunc = vi.fn();
  const site = connect();
  vi.stubGlobal('fetch', () => Promise.reject(new Error('offline')));
  await expect(site.connectUser({ redirectFunc })).rejects.toThrow('offline');

  const fetch = playSite({ authorizeUrl: 'javascript:alert(1)' });
  await expect(site.connectUser({ redirectFunc })).rejects.toThrow('no web address');
  // One request proves that the second try asked again instead of reusing the remembered failure.
  expect(fetch).toHaveBeenCalledTimes(1);
  expect(redirectFunc).not.toHaveBeenCalled();
});

test('keeps the connected plug-ins when new ones can’t be had', async () => {
  const site = connect();
  playSite([{ slug: 'stats' }]);
  expect(await site.refreshConnectedPlugins()).toEqual([{ slug: 'stats' }]);
  vi.stubGlobal('fetch', () => Promise.reject(new Error('offline')));
  await expect(site.refreshConnectedPlugins()).rejects.toThrow('offline');
  expect(site.getConnectedPlugins()).toEqual([{ slug: 'stats' }]);
});
