import { expect, test } from 'vitest';
import { actions, canvas, find, group, li, open, p, post, ul } from '../canvas.fixture';

/**
 * "Two" is last in its container though "Three" follows in the post, so a disabled down button
 * shows that the container sets the limit.
 */
const containers = [group(p('One'), p('Two|')), ul(li('One'), li('Two|'))];

test.for(containers)('a block can be moved inside its container', async (container) => {
  const screen = await open(post(container, p('Three')));
  const up = screen.getByRole('button', { name: 'Move block up' });
  const down = screen.getByRole('button', { name: 'Move block down' });
  await expect.element(down).toBeDisabled();
  await up.click();
  expect(canvas.getBlockIndex(find('Two'))).toBe(0);
  await expect.element(up).toBeDisabled();

  // A lock on moving takes the button away, where the end of the list only disables it.
  actions.updateBlockAttributes(find('Two'), { lock: { move: true } });
  await expect.element(up).not.toBeInTheDocument();
});
