/*
 * Runs the REST client against a real HTTP server on this machine, so that addresses, headers,
 * redirects and failures pass through the actual fetch. A test puts what the server shall say into
 * answer, calls the client, and then looks at asked or at the outcome. Both variables are shared
 * and hold one request at a time, so the tests must not run side by side. The client's roots and
 * nonce are module state as well; a test that changes the root sets it back.
 */
import { createServer, type IncomingMessage } from 'node:http';
import { text } from 'node:stream/consumers';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { vantrelConfigGet, vantrelConfigHas } from './config';
import { siteRestClient as client } from './site-rest-client';

interface Answer {
  readonly status: number;
  readonly body?: string;
  readonly location?: string;
}

/** A site that notes what it is asked, and answers with whatever a test gives it. */
let answer: Answer;
/**
 * What the latest request looked like; the next one overwrites it.
 */
let asked: Pick<IncomingMessage, 'method' | 'url' | 'headers'> & { readonly body: string };
const site = createServer(async (request, response) => {
  // The target of the redirect answers 200 with the same body. With the status of the test it
  // would redirect to itself for ever.
  const { status, body, location } = request.url === '/login' ? { ...answer, status: 200 } : answer;
  const { method, headers } = request;
  // The current time has 13 digits and differs on each run, so it is replaced by a fixed word.
  const url = request.url?.replace(/(?<=_cacheBuster=)\d{13}$/, 'now');
  // The request is noted in full before the answer goes out, so a test that has its answer can
  // rely on asked.
  asked = { method, url, headers, body: await text(request) };
  response.writeHead(status, location ? { location } : {}).end(body);
});
let root: string;

beforeAll(async () => {
  // Port 0 lets the system pick a free one, which is known only once the server listens.
  await new Promise<void>((resolve) => site.listen(0, '127.0.0.1', resolve));
  root = `http://127.0.0.1:${(site.address() as { port: number }).port}/`;
  client.setApiRoot(root);
  client.setQzhubOriginApiUrl(`${root}service/`);
  client.setApiNonce('secret');
});
afterAll(() => site.close());

// Each row has the expected address, the call and the body. A row without a body stands for a GET,
// one with a body for a POST.
test.each<[string, () => Promise<unknown>, object?]>([
  ['/vantrel/v4/module/all?_cacheBuster=now', client.fetchModules],
  [
    '/vantrel/v4/connection/authorize_url?no_iframe=1&redirect_uri=%2Fa%3Fb%26c&_cacheBuster=now',
    () => client.fetchAuthorizationUrl('/a?b&c'),
  ],
  [
    '/vantrel/v4/verify-site/google?_cacheBuster=now',
    () => client.fetchVerifySiteGoogleStatus(null),
  ],
  ['/vantrel/v4/module/a%2Fb%3Fc?_cacheBuster=now', () => client.fetchModule('a/b?c')],
  ['/service/vantrel/v4/search/stats?_cacheBuster=now', client.fetchSearchStats],
  ['/vantrel/v4/module/a/active', () => client.activateModule('a'), { active: true }],
  [
    '/vantrel/v4/connection/register',
    () => client.registerSite('once'),
    { registration_nonce: 'once', no_iframe: true },
  ],
])('asks the site for %s', async (url, ask, body) => {
  answer = { status: 200, body: '{"fine":true}' };
  expect(await ask()).toEqual({ fine: true });
  expect(asked).toMatchObject({
    method: body ? 'POST' : 'GET',
    url,
    headers: { 'x-qz-nonce': 'secret' },
    body: body ? JSON.stringify(body) : '',
  });
});

test('the root can end in an argument', async () => {
  // The root brings its own "?", so the range and the cache buster have to be joined with "&". The
  // answer is still the one from the test above.
  client.setApiRoot(`${root}?route=/`);
  await client.fetchStatsData('a b').finally(() => client.setApiRoot(root));
  expect(asked.url).toBe('/?route=/vantrel/v4/module/stats/data&range=a%20b&_cacheBuster=now');
});

/**
 * fetch follows this to /login and gets a 200 there, so the status check passes and it is the HTML
 * that can't be read. The error then names the address it ended at.
 */
const redirect = { status: 302, location: '/login' };

// JsonParseError comes about in two ways here: a refusal whose body isn't JSON fails in the status
// check, and an empty good answer fails when its body is read.
test.each<[string, Answer, () => Promise<unknown>, object]>([
  [
    'refuses',
    { status: 500, body: '{"message":"Full"}' },
    client.fetchSettings,
    { name: 'ApiError', message: 'Full (Status 500)', response: { message: 'Full' } },
  ],
  ['breaks down', { status: 500, body: '<h1>' }, client.fetchSettings, { name: 'JsonParseError' }],
  ['says nothing', { status: 200 }, client.fetchSettings, { name: 'JsonParseError' }],
  ['lacks the plug-in', { status: 404, body: '{}' }, client.reconnect, { name: 'Api404Error' }],
  [
    'asks for a password',
    { ...redirect, body: '<h1>' },
    client.fetchSettings,
    { name: 'JsonParseAfterRedirectError', message: expect.stringMatching(/\/login$/) },
  ],
])('tells when a site %s', async (_, given, ask, error) => {
  answer = given;
  await expect(ask()).rejects.toMatchObject(error);
});

test('tells when there is no site, and asks nothing that leads elsewhere', async () => {
  client.setApiRoot('http://127.0.0.1:1/');
  // Nothing is expected to listen on port 1. A POST turns that into an error of the connection,
  // while a GET passes on the TypeError of fetch.
  await expect(client.reconnect()).rejects.toMatchObject({ name: 'FetchNetworkError' });
  await expect(client.fetchSettings()).rejects.toThrow(TypeError);
  client.setApiRoot(root);
  // Rejected before any request is made, since the name is checked while the path is built.
  await expect(client.resetOptions('..')).rejects.toThrow('".." is no name.');
});

// Operations with a reader of their own: some take a 403 as a result, others unpack the body or
// sort out figures that failed.
test.each<[string, Answer, () => Promise<unknown>, unknown]>([
  [
    'the answer itself',
    { status: 403 },
    () => client.deactivateModule('a'),
    expect.objectContaining({ status: 403 }),
  ],
  [
    'the body of a refusal',
    { status: 403, body: '{"code":"no"}' },
    client.fetchSiteConnectionData,
    { code: 'no' },
  ],
  [
    'data written as text',
    { status: 200, body: '{"data":"{\\"id\\":1}"}' },
    client.fetchSiteData,
    { id: 1 },
  ],
  [
    'figures',
    { status: 200, body: '{"week":{"views":1}}' },
    () => client.fetchStatsData('week'),
    { week: { views: 1 } },
  ],
  [
    'no figures',
    { status: 200, body: '{"week":{"response":{}}}' },
    () => client.fetchStatsData('week'),
    {},
  ],
])('gives %s', async (_, given, ask, result) => {
  answer = given;
  expect(await ask()).toEqual(result);
});

test('a build without settings says which one is missing', () => {
  expect(vantrelConfigHas('missingConfig')).toBe(true);
  // An inherited name doesn't count as a setting, which a check with "in" would get wrong.
  expect(vantrelConfigHas('toString')).toBe(false);
  expect(() => vantrelConfigGet('consumer_slug')).toThrow(
    /^This app requires the "consumer_slug" /,
  );
});
