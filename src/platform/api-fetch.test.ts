import { expect, test } from 'vitest';
import { apiFetch, setFetchHandler } from './api-fetch';

test('sends requests through the handler and fails on the record of an HTTP error', async () => {
  await expect(apiFetch({ path: '/a' })).rejects.toBeDefined();
  setFetchHandler(async ({ path, ...rest }) => (path === '/a' ? rest : { code: '404' }));
  await expect(apiFetch({ path: '/a', method: 'POST' })).resolves.toEqual({ method: 'POST' });
  await expect(apiFetch({ path: '/b' })).rejects.toEqual({ code: '404' });
});
