import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { Button } from '../button/button';
import { Dropdown } from './dropdown';
import { DropdownMenu } from './dropdown-menu';

test('opens and closes, and counts as closed once it is gone', async () => {
  const onToggle = vi.fn();
  const screen = await render(
    <Dropdown
      onToggle={onToggle}
      renderContent={({ onClose }) => <Button label="Choose" onClick={onClose} />}
      renderToggle={({ isOpen, onToggle }) => (
        <Button aria-expanded={isOpen} label="Level" onClick={onToggle} />
      )}
    />,
  );
  const toggle = screen.getByRole('button', { name: 'Level' });
  await toggle.click();
  await screen.getByRole('button', { name: 'Choose' }).click();
  await expect.element(toggle).toHaveAttribute('aria-expanded', 'false');
  expect(onToggle.mock.calls).toEqual([[true], [false]]);
  await toggle.click();
  await screen.unmount();
  expect(onToggle.mock.calls.slice(2)).toEqual([[true], [false]]);
});

test('a menu does without what only a condition would draw above it', async () => {
  const screen = await render(
    <DropdownMenu controls={[{ title: 'First' }]} label="Level">
      {false}
    </DropdownMenu>,
  );
  await screen.getByRole('button', { name: 'Level' }).click();
  await expect.element(screen.getByText('First')).toBeVisible();
});
