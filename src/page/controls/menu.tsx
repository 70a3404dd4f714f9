/*
 * Moves the focus through a menu by keyboard and draws its items. The menu listens for keys that
 * bubble up from the items and finds these in the DOM by their role, so they may be nested at any
 * depth and needn't register.
 */
import { clsx } from 'clsx';
import type { ComponentProps, KeyboardEvent, ReactNode } from 'react';
import { AnyIcon, type IconSource } from '@/controls';
import { Button } from './button';

const moves: Readonly<Record<string, (index: number, count: number) => number>> = {
  ArrowDown: (index, count) => (index + 1) % count,
  // The count is added first because % keeps a minus sign: from the first of three items, (0 + 3 -
  // 1) % 3 leads to 2, the last.
  ArrowUp: (index, count) => (index + count - 1) % count,
  Home: () => 0,
  End: (_, count) => count - 1,
};

function moveFocus(event: KeyboardEvent<HTMLElement>) {
  // Collected anew at each key press, so added, removed or disabled items count at once. The
  // prefix also matches the checkbox and radio roles.
  const items = [
    ...event.currentTarget.querySelectorAll<HTMLElement>('[role^=menuitem]:not(:disabled)'),
  ];
  const move = moves[event.key];
  // Keys without a move keep what the browser does with them.
  if (!move) return;
  event.preventDefault();
  // An empty menu gives an index that finds nothing, hence the "?.".
  items[move(items.indexOf(event.target as HTMLElement), items.length)]?.focus();
}

export interface MenuProps {
  readonly label: string;
  readonly children?: ReactNode;
}

/** Holds the items of a menu; the arrow keys go through them. */
export const Menu = ({ label, children }: MenuProps) => (
  <div aria-label={label} className="page-menu" onKeyDown={moveFocus} role="menu">
    {children}
  </div>
);

export interface MenuItemProps extends ComponentProps<'button'> {
  readonly icon?: IconSource;
  readonly role?: 'menuitem' | 'menuitemcheckbox' | 'menuitemradio';
  /** Whether it is chosen, where it can be. */
  readonly isSelected?: boolean;
  /** A second line. */
  readonly info?: ReactNode;
  readonly shortcut?: ReactNode;
}

export function MenuItem(props: MenuItemProps) {
  const {
    icon,
    role = 'menuitem',
    isSelected,
    info,
    shortcut,
    className,
    children,
    ...rest
  } = props;
  // What follows the spread can't be replaced by a caller. Roles that can be checked get an
  // explicit false when nothing is selected.
  return (
    <Button
      {...rest}
      aria-checked={role === 'menuitem' ? undefined : Boolean(isSelected)}
      className={clsx('page-menu-item', className)}
      role={role}
    >
      <span className="page-menu-icon">{icon && <AnyIcon color="currentColor" icon={icon} />}</span>
      <span className="page-block">
        {children}
        {info && <span className="page-help">{info}</span>}
      </span>
      {shortcut && <kbd className="page-help">{shortcut}</kbd>}
    </Button>
  );
}
