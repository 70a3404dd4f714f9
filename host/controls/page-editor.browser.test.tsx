/*
 * Draws a post in the page editor whose first block makes its own view throw. The test checks that
 * a notice takes that block's place, that the paragraph after it still shows, and that the store
 * serializes to the very text that came in.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { serialize } from '@/content';
import { blockEditorStore } from '@/document';
import { doAction, select } from '@/platform';
import { DeviceRoot } from '@/platform/device';
import { ScreenRoot } from '@/screen';
import { setupNativeEditor } from '@/startup';
import { p } from '@/testing';
import { PageEditor } from './page-editor';

// React tells of each view that fails.
vi.spyOn(console, 'error').mockReturnValue();

test('a block that can’t be drawn leaves the others on the page, and the post as it was', async () => {
  setupNativeEditor();
  doAction('native.pre-render', {});
  // The JSON is valid, but turning this contentSize into text throws a TypeError, because its
  // toString is a string and can't be called.
  const layout = '{"type":"constrained","contentSize":{"toString":"x"}}';
  const group = `<!-- qz:group {"layout":${layout}} -->\n<div class="qz-block-group"></div>\n<!-- /qz:group -->`;
  const post = `${group}\n\n${p('One')}`;
  const screen = await render(
    <DeviceRoot>
      <ScreenRoot>
        <PageEditor post={post} report={() => {}} />
      </ScreenRoot>
    </DeviceRoot>,
  );
  await expect.element(screen.getByText('Problem displaying block')).toBeInTheDocument();
  await expect.element(screen.getByText('One')).toBeInTheDocument();
  expect(serialize(select(blockEditorStore).getBlocks())).toBe(post);
});
