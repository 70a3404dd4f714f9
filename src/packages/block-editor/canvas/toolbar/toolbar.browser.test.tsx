import { expect, test } from 'vitest';
import { actions, canvas, find, group, open, p, post } from '../canvas.fixture';

test('the selected block can be moved inside its container, as far as that goes', async () => {
  const screen = await open(post(group(p('One'), p('Two|')), p('Three')));
  const up = screen.getByRole('button', { name: 'Move block up' });
  const down = screen.getByRole('button', { name: 'Move block down' });
  await expect.element(down).toBeDisabled();
  await up.click();
  expect(canvas.getBlockIndex(find('Two'))).toBe(0);
  await expect.element(up).toBeDisabled();

  actions.updateBlockAttributes(find('Two'), { lock: { move: true } });
  await expect.element(up).not.toBeInTheDocument();
});
