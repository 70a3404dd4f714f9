/*
 * Checks which of the plug-in's blocks a host gets offered, and that stored ones survive whatever
 * it says. One process opens post after post with different properties, so each case also shows
 * that the block types and settings of the post before have been taken back or brought back. The
 * results are read from the inserter's list, from the unsupported blocks reported at mounting, and
 * from the copied blocks.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { createBlock } from '@/content';
import { getCopiedBlocks, setClipboard } from '@/inserter';
import { applyFilters } from '@/platform';
import type { HostProps } from './host-props';
import { bridge, canvas, content, open, shown } from './played-host.fixture';

const name = 'vantrel/contact-info';
const contactInfo = `<!-- qz:${name} -->
<div class="qz-block-vantrel-contact-info"><!-- qz:vantrel/phone {"phone":"555"} -->
<div class="qz-block-vantrel-phone"><a href="tel:555">555</a></div>
<!-- /qz:vantrel/phone --></div>
<!-- /qz:${name} -->`;

const isOffered = () => shown.getInserterItems().some((item) => item.name === name);
/**
 * Runs the filter as the view of a missing block would; null stands for no detail at all.
 */
const getDetail = (blockName: string) =>
  applyFilters('native.missing_block_detail', 'A reason', blockName);

const editable = { unsupported: [], detail: 'A reason' };
/**
 * The block is unsupported and keeps the usual detail; only a host that wants the core alone
 * replaces that by null.
 */
const unknown = { unsupported: [name], isOffered: false, detail: 'A reason' };

// One process opens them all, the first one as the first post of all.
test.each<[string, object, object]>([
  ['can help', { capabilities: { contactInfoBlock: true } }, { ...editable, isOffered: true }],
  [
    'wants the core alone',
    { capabilities: { contactInfoBlock: true, onlyCoreBlocks: true } },
    { ...unknown, detail: null },
  ],
  ['says nothing', {}, { ...editable, isOffered: false }],
  [
    'has a site without the plug-in',
    { vantrelState: { isVantrelActive: false }, capabilities: { contactInfoBlock: true } },
    unknown,
  ],
  [
    'sends a damaged state',
    { vantrelState: 'active', capabilities: { contactInfoBlock: true } },
    { ...editable, isOffered: true },
  ],
  ['means something else by 1', { capabilities: { onlyCoreBlocks: 1 } }, unknown],
  ['nearly says yes', { capabilities: { contactInfoBlock: 1 } }, { ...editable, isOffered: false }],
])('contact details are kept by a host that %s', async (_, props, expected) => {
  await open({ initialData: contactInfo, ...props } as HostProps);
  // Three separate things are compared at once, since a block can be editable without being
  // offered, as with a host that says nothing.
  expect({
    unsupported: bridge.editorDidMount.mock.lastCall![0],
    isOffered: isOffered(),
    detail: getDetail(name),
  }).toEqual(expected);
  expect(getDetail('core/paragraph')).toBe('A reason');
  // Even as an unsupported block the contact details must come back letter for letter.
  expect(content()).toMatchObject({ html: contactInfo, changed: false });
});

test('Instagram stands in the list of blocks where the site can embed it', async () => {
  const capabilities = { instagramEmbed: true };
  const listed = [];
  for (const props of [
    { capabilities },
    { capabilities, vantrelState: { isVantrelActive: false } },
    { capabilities: { ...capabilities, onlyCoreBlocks: true } },
    { capabilities },
    {},
  ]) {
    // The fourth post repeats the first, so the embed has to return after two posts without it.
    await open(props);
    listed.push(shown.getInserterItems().some(({ id }) => id === 'core/embed/instagram'));
  }
  expect(listed).toEqual([true, false, false, true, false]);
});

test('what was copied on one site is offered on another where that has such blocks', async () => {
  const withPlugin = { capabilities: { contactInfoBlock: true } };
  const withoutPlugin = { vantrelState: { isVantrelActive: false } };
  const names = [];
  await open(withPlugin);
  for (const copy of [
    contactInfo,
    `<!-- qz:group -->\n<div class="qz-block-group">${contactInfo}</div>\n<!-- /qz:group -->`,
  ]) {
    // Copied once for both sites, so what is offered depends on the site that is open when it is
    // read.
    setClipboard(copy);
    for (const props of [withoutPlugin, withPlugin]) {
      await open(props);
      const [block] = getCopiedBlocks();
      names.push([block?.name, block?.innerBlocks[0]?.name]);
    }
  }
  // Alone, the contact details are not offered without the plug-in. Inside a group they are, with
  // a missing block in their place, and the next site makes real ones of the same text.
  expect(names).toEqual([
    [undefined, undefined],
    [name, 'vantrel/phone'],
    ['core/group', 'core/missing'],
    ['core/group', name],
  ]);
});

test('contact details that lost all their parts can get others', async () => {
  await open({ initialData: '', capabilities: { contactInfoBlock: true } });
  const block = createBlock(name);
  canvas.insertBlock(block);
  const parts = () => shown.getBlockOrder(block.clientId);
  // The three parts are polled for, as they need not be there right after the insertion.
  await expect.poll(() => parts().length).toBe(3);
  canvas.removeBlocks(parts());
  await expect.element(page.getByTestId('appender-button')).toBeVisible();
});
