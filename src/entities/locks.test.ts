/*
 * Checks which locks can be held together and in what order waiting requests are granted. Each
 * test holds one lock, queues others and looks at their promises before and after a release.
 */
import { expect, test } from 'vitest';
import { type Lock, type LockPath, StoreLocks } from './locks';

const media: LockPath = ['entities', 'records', 'root', 'media'];
const reader = (...below: LockPath) => ({ path: [...media, ...below], exclusive: false });
const writer = (...below: LockPath) => ({ path: [...media, ...below], exclusive: true });

/**
 * A request that is already granted wins the race because it comes first; one that still waits
 * loses to the resolved promise, which gives undefined.
 */
async function isGranted(request: Promise<Lock>): Promise<boolean> {
  return (await Promise.race([request, Promise.resolve()])) !== undefined;
}

test.each([
  ['two readers of one record', reader(5), reader('5'), true],
  ['two writers of different records', writer(1), writer(2), true],
  ['a writer below a list that is read', reader(), writer(1), false],
  ['a reader of a list whose record is written', writer(5), reader(), false],
  ['a writer after a reader', reader('5'), writer(5), false],
])('%s', async (_, first, second, isAtOnce) => {
  const locks = new StoreLocks();
  const held = await locks.acquire('core', first.path, first.exclusive);
  const waiting = locks.acquire('core', second.path, second.exclusive);
  expect(await isGranted(waiting)).toBe(isAtOnce);
  // Whether or not the second request had to wait, it must be granted once the first lock is gone.
  locks.release(held);
  expect(await waiting).toMatchObject(second);
});

test('the newest request is granted first', async () => {
  const locks = new StoreLocks();
  const held = await locks.acquire('core', media, true);
  const older = locks.acquire('core', media, true);
  const newer = locks.acquire('core', media, false);
  // The release tries the newer reader first. Its lock then blocks the older writer, which waits
  // for the second release.
  locks.release(held);
  const granted = await newer;
  expect(await isGranted(older)).toBe(false);
  locks.release(granted);
  expect(await isGranted(older)).toBe(true);
});
