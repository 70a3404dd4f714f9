import { afterEach, expect, test, vi } from 'vitest';
import { searchVistafold } from './vistafold';

const request = vi.spyOn(globalThis, 'fetch');
afterEach(() => request.mockReset());

const answer = (...results: readonly object[]) =>
  request.mockImplementation(async () => Response.json({ results }));

test('asks for free pictures alone, whatever the caller wants', async () => {
  answer();
  await searchVistafold({ per_page: 10, search: 'sea', page: 2, license: 'by', mature: true });
  const [address] = request.mock.calls[0];
  expect([...new URL(String(address)).searchParams]).toEqual([
    ['page_size', '10'],
    ['q', 'sea'],
    ['page', '2'],
    ['license', 'pdm,cc0'],
    ['mature', 'false'],
    ['excluded_source', 'flickr,inaturalist,wikimedia'],
  ]);
});

test('a search that the catalogue refuses has failed, whatever it answers', async () => {
  request.mockImplementation(async () => Response.json({ results: [] }, { status: 429 }));
  await expect(searchVistafold({ search: 'sea' })).rejects.toThrow('429');
});

const rel = 'target="_blank" rel="noreferrer noopener"';

test.each([
  [
    { title: 'File:A &amp; <b>', creator: 'Jo', creator_url: 'https://c.test/?a&b', license: 'by' },
    `"<a href="https://w.test" ${rel}>File:A &amp; &lt;b&gt;</a>" by <a href="https://c.test/?a&amp;b" ${rel}>Jo</a>/ CC BY`,
  ],
  [
    { creator: 'Jo', license: 'cc0', license_version: '1.0', license_url: 'https://l.test' },
    `<a href="https://w.test" ${rel}>Work</a> by Jo/ <a href="https://l.test?ref=vistafold" ${rel}>CC0 1.0</a>`,
  ],
  [
    { title: 'Wide   sea', license: 'pdm', foreign_landing_url: 'javascript:alert(1)' },
    '"Wide  sea"/ pdm',
  ],
  [
    { title: 'Sea', creator: 'Jo', creator_url: null, license: 'pdm', license_url: null },
    `"<a href="https://w.test" ${rel}>Sea</a>" by Jo/ pdm`,
  ],
  [{ license: 'sampling+' }, `<a href="https://w.test" ${rel}>Work</a>/ CC Sampling+`],
])('names who made %j', async (work, caption) => {
  answer({ id: 'x', foreign_landing_url: 'https://w.test', thumbnail: 't', ...work });
  const [item] = await searchVistafold();
  expect(item).toMatchObject({ sourceId: 'x', id: undefined, previewUrl: 't', caption });
  expect(item.title).toBe('title' in work ? work.title?.replace('File:', '') : undefined);
});
