/*
 * Draws toolbars in a real browser to hold on to what others depend on: the class names inside and
 * outside of a `Toolbar`, and the way of the focus through a menu.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Toolbar, ToolbarDropdownMenu, ToolbarGroup } from './toolbar';

const sets = [[{ title: 'Bold' }, { title: 'Italic' }], [{ title: 'Undo' }]];

test('style sheets find the parts of a toolbar by their class names', async () => {
  // The same element is drawn twice below, once in a toolbar and once on its own, where its class
  // names differ.
  const group = <ToolbarGroup className="own" controls={sets} />;
  const screen = await render(
    <>
      <Toolbar label="Tools">{group}</Toolbar>
      {group}
    </>,
  );
  const count = (selector: string) => screen.container.querySelectorAll(selector).length;
  expect(count('.components-accessible-toolbar > .components-toolbar-group.own')).toBe(1);
  expect(count('.components-accessible-toolbar .components-toolbar-button')).toBe(3);
  expect(count('div > .components-toolbar.own .components-toolbar__control')).toBe(3);
  // Only `Undo` begins a set after the first one, which makes one divider for each of the two
  // groups.
  expect(count('.has-left-divider > [title=Undo]')).toBe(2);
  expect(count('.has-left-divider')).toBe(2);
});

test('a menu of a toolbar is opened and left by keys', async () => {
  const onClick = vi.fn();
  const screen = await render(
    <Toolbar label="Tools">
      <ToolbarGroup controls={[{ title: 'Bold' }]} />
      <ToolbarDropdownMenu
        controls={[{ title: 'Copy' }, { title: 'Remove', onClick }]}
        label="More"
      />
    </Toolbar>,
  );
  (screen.getByRole('button', { name: 'Bold' }).element() as HTMLElement).focus();
  // The keys go from `Bold` to `More`, open the menu, move from `Copy` to `Remove` and choose it.
  await userEvent.keyboard('{ArrowRight}{Enter}{ArrowDown}{Enter}');
  expect(onClick).toHaveBeenCalledTimes(1);
  expect(screen.getByRole('menu').query()).toBe(null);
  // The focus has to return to the button, as the entry that had it is gone.
  expect(document.activeElement?.ariaLabel).toBe('More');
});
