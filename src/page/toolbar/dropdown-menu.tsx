import { clsx } from 'clsx';
import type { ReactNode } from 'react';
import { type ControlSets, type IconSource, toSets } from '@/controls';
import { glyphs } from '@/icons';
import {
  Button,
  type ButtonProps,
  Dropdown,
  type DropdownProps,
  Menu,
  MenuItem,
} from '@/page/controls';

/** Describes a button of a toolbar or an entry of its menus; further properties are those of `Button`. */
export interface ToolbarControl extends Omit<ButtonProps, 'onClick'> {
  readonly title?: string;
  readonly isActive?: boolean;
  readonly isDisabled?: boolean;
  /** A short text at the icon's foot, such as the level of a heading. */
  readonly subscript?: string | number;
  readonly shortcut?: string;
  readonly extraProps?: Partial<ButtonProps>;
  /** A menu calls it without an event. */
  readonly onClick?: (event?: Parameters<NonNullable<ButtonProps['onClick']>>[0]) => void;
}

export interface DropdownMenuProps extends Pick<DropdownProps, 'className' | 'popoverProps'> {
  readonly controls?: ControlSets<ToolbarControl>;
  /** Draws something above the entries. */
  readonly children?: (menu: { readonly onToggle: () => void }) => ReactNode;
  readonly icon?: IconSource;
  /** What the button and the menu are called. */
  readonly label?: string;
  readonly toggleProps?: ButtonProps;
}

/** A button that opens a menu of actions, of which some may be marked. */
export function DropdownMenu(props: DropdownMenuProps) {
  const { controls = [], children, icon = glyphs.menu, label = '', className, toggleProps } = props;
  if (!controls.length && !children) return null;
  return (
    <Dropdown
      className={clsx('components-dropdown-menu', className)}
      popoverProps={props.popoverProps}
      renderContent={({ onToggle, onClose }) => (
        <Menu label={label}>
          {children?.({ onToggle })}
          {toSets(controls).map((set, setIndex) => (
            <div key={set[0]?.title ?? setIndex} className="page-menu-set" role="presentation">
              {set.map(({ title, icon, isActive, isDisabled, shortcut, onClick }) => (
                <MenuItem
                  key={title}
                  disabled={isDisabled}
                  icon={icon}
                  isSelected={isActive}
                  onClick={() => {
                    onClose();
                    onClick?.();
                  }}
                  role={isActive === undefined ? 'menuitem' : 'menuitemcheckbox'}
                  shortcut={shortcut}
                >
                  {title}
                </MenuItem>
              ))}
            </div>
          ))}
        </Menu>
      )}
      renderToggle={({ isOpen, onToggle }) => (
        <Button
          {...toggleProps}
          aria-expanded={isOpen}
          aria-haspopup="menu"
          icon={icon}
          label={label}
          onClick={(event) => {
            onToggle();
            toggleProps?.onClick?.(event);
          }}
        />
      )}
    />
  );
}
