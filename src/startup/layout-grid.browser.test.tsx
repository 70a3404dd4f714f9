/*
 * Opens the same post under different capabilities and compares three signs of the layout grid:
 * the blocks reported as unsupported, the inserter's items and the detail for a missing block. The
 * grid comes, goes and comes back between the cases, so a leftover from an earlier start would
 * show.
 */
import { expect, test } from 'vitest';
import { applyFilters } from '@/platform';
import { bridge, content, open, shown } from './played-host.fixture';

const name = 'vantrel/layout-grid';
const grid = `<!-- qz:${name} -->
<div class="qz-block-vantrel-layout-grid alignfull"></div>
<!-- /qz:${name} -->`;

const offered = { unsupported: [], isOffered: true, detail: 'A reason' };
const unknown = { unsupported: [name], isOffered: false, detail: 'A reason' };

// One process opens them all, one after the other.
test.each([
  [{ layoutGridBlock: true }, offered],
  [
    { layoutGridBlock: true, onlyCoreBlocks: true },
    { ...unknown, detail: null },
  ],
  [{ layoutGridBlock: true, onlyCoreBlocks: false }, offered],
  [undefined, unknown],
])('with %j a host has this of the layout grid: %j', async (capabilities, expected) => {
  // Said outright, because the plug-in counts as active when a host says nothing.
  const vantrelState = { isVantrelActive: false };
  await open({ initialData: grid, capabilities, vantrelState });
  expect({
    unsupported: bridge.editorDidMount.mock.lastCall![0],
    isOffered: shown.getInserterItems().some((item) => item.name === name),
    detail: applyFilters('native.missing_block_detail', 'A reason', name),
  }).toEqual(expected);
  // Even a host without the grid gets its markup back untouched.
  expect(content()).toMatchObject({ html: grid, changed: false });
});
