/*
 * Drives the viewport store with a made-up window and checks both the store's answers and the
 * components drawn from them.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { select } from '@/platform';
import { ifViewportMatches, viewportStore, watchViewport, withViewportMatch } from './viewport';

test('views follow the width of the window', async () => {
  // Exactly the least width of "medium", so "medium" matches and "< medium" doesn't.
  let width = 782;
  let changed = () => {};
  watchViewport({
    read: () => width,
    subscribe: (listener) => {
      changed = listener;
    },
  });
  // The last query lacks its space, so it is looked up as ">= <medium", which no breakpoint
  // provides, and gives false.
  const queries = ['medium', '< large', '< medium', 'large', '<medium'];
  const matches = () => queries.map((query) => select(viewportStore).isViewportMatch(query));
  expect(matches()).toEqual([true, true, false, false, false]);

  const Size = withViewportMatch({ isWide: 'large' })(({ isWide }) => (isWide ? 'wide' : 'narrow'));
  const Extra = ifViewportMatches('large')(() => ' with more');
  const screen = await render(
    <p>
      <Size />
      <Extra />
    </p>,
  );
  expect(screen.container.textContent).toBe('narrow');
  width = 960;
  changed();
  await expect.poll(() => screen.container.textContent).toBe('wide with more');
});
