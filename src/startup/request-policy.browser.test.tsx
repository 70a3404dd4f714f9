import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { HostBridge } from '@/host-bridge';
import { addFilter, apiFetch, removeFilter } from '@/platform';
import { type SupportedEndpoints, setupNativeFetch } from './request-policy';

const fetchRequest = vi.fn<(path: string, enableCaching?: boolean) => Promise<unknown>>();
const postRequest = vi.fn<(path: string, data: unknown) => Promise<unknown>>();

beforeEach(() => {
  Object.assign(HostBridge, { fetchRequest, postRequest });
  fetchRequest.mockReset().mockResolvedValue('[1]');
  postRequest.mockReset().mockResolvedValue({ done: true });
  setupNativeFetch();
});
afterEach(() => {
  vi.useRealTimers();
  removeFilter('native.supported_endpoints', 'test');
});

const allowPosts = () =>
  addFilter('native.supported_endpoints', 'test', (endpoints: SupportedEndpoints) => ({
    ...endpoints,
    POST: [...endpoints.POST!, 'qzhub\\/v2\\/(media)\\/.*'],
  }));

test.each([
  ['/qz/v2/media/12?context=edit', true],
  ['/QZ/V2/MEDIA', true],
  ['/qz/v2/blocks/7', false],
  ['/oembed/1.0/proxy?url=x', false],
])('asks the host for %s, caching %s', async (path, caching) => {
  expect(await apiFetch({ path })).toEqual([1]);
  expect(fetchRequest.mock.calls).toEqual([[path, caching]]);
});

test.each([
  [{ path: '/qz/v2/types/post' }, 'Unsupported path for method GET: /qz/v2/types/post'],
  [
    { path: '/qzhub/v2/media/5', method: 'POST' },
    'Unsupported path for method POST: /qzhub/v2/media/5',
  ],
  [{ path: '/qz/v2/media', method: 'get' }, 'Unsupported method: get'],
  [{ path: '/qz/v2/media', method: 'PUT' }, 'Unsupported method: PUT'],
])('refuses %j', async (request, reason) => {
  await expect(apiFetch(request)).rejects.toBe(reason);
  expect(fetchRequest).not.toHaveBeenCalled();
  expect(postRequest).not.toHaveBeenCalled();
});

test.each([404, '503'])('hands the HTTP status %j on at once', async (code) => {
  const failure = { code, message: 'No' };
  fetchRequest.mockRejectedValue(failure);
  await expect(apiFetch({ path: '/qz/v2/media' })).rejects.toBe(failure);
  expect(fetchRequest).toHaveBeenCalledTimes(1);
});

test('sends the same request again after a broken answer, each time later', async () => {
  vi.useFakeTimers();
  allowPosts();
  postRequest.mockResolvedValueOnce('not JSON').mockRejectedValueOnce({ code: 600 });
  const answer = apiFetch({ path: '/qzhub/v2/media/5', method: 'POST', data: { a: 1 } });
  await vi.advanceTimersByTimeAsync(1000);
  expect(postRequest).toHaveBeenCalledTimes(2);
  await vi.advanceTimersByTimeAsync(1999);
  expect(postRequest).toHaveBeenCalledTimes(2);
  await vi.advanceTimersByTimeAsync(1);
  expect(await answer).toEqual({ done: true });
  expect(postRequest.mock.calls).toEqual(Array(3).fill(['/qzhub/v2/media/5', { a: 1 }]));
});

test('a request that was called off isn’t sent again, but may still be answered', async () => {
  const controller = new AbortController();
  const send = () => apiFetch({ path: '/qz/v2/media', signal: controller.signal });
  fetchRequest.mockRejectedValueOnce(new Error('No network'));
  const lost = send();
  const answered = send();
  await vi.waitFor(() => expect(fetchRequest).toHaveBeenCalledTimes(2));
  controller.abort();
  await expect(lost).rejects.toThrow('aborted');
  expect(await answered).toEqual([1]);
  expect(fetchRequest).toHaveBeenCalledTimes(2);
});

test('gives up after twenty-one tries', async () => {
  vi.useFakeTimers();
  const failure = new Error('No network');
  fetchRequest.mockRejectedValue(failure);
  const answer = expect(apiFetch({ path: '/qz/v2/media' })).rejects.toBe(failure);
  await vi.advanceTimersByTimeAsync(210_000);
  await answer;
  expect(fetchRequest).toHaveBeenCalledTimes(21);
});
