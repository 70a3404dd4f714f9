/*
 * Draws toolbars, their groups and their buttons from records or children. `Toolbar` provides a
 * context, and the other components read it to choose their class names and whether a
 * `ToolbarItem` hands them their properties. A group turns each record into a `ToolbarButton`, or
 * gives all of them to one `DropdownMenu` when it is collapsed. A `Toolbar` without a label
 * becomes a plain group and provides no context.
 */
import { clsx } from 'clsx';
import { Children, type ComponentProps, type HTMLAttributes, type Ref, useContext } from 'react';
import { ToolbarContext, toolbarKeys, toSets } from '@/controls';
import { Button, type ButtonProps } from '@/page/controls';
import { deprecated } from '@/platform';
import { DropdownMenu, type DropdownMenuProps, type ToolbarControl } from './dropdown-menu';
import { ToolbarItem } from './toolbar-item';

/**
 * Any value but `undefined` counts as being in a toolbar; what the value holds isn't looked at.
 */
const useIsInToolbar = () => useContext(ToolbarContext) !== undefined;

export interface ToolbarButtonProps extends ToolbarControl {
  /** "has-left-divider" draws a line before the button. */
  readonly containerClassName?: string;
}

export function ToolbarButton(props: ToolbarButtonProps) {
  const { ref, title, isActive, isDisabled, subscript, shortcut, extraProps, ...rest } = props;
  const { containerClassName, className, children, onClick, ...others } = rest;
  const isInToolbar = useIsInToolbar();
  // Later spreads win: `extraProps` replace what is derived here, and the remaining properties
  // replace both. The tooltip joins what there is, so "Bold" and "Ctrl+B" become "Bold Ctrl+B",
  // and "Bold" alone stays as it is.
  const button: ButtonProps = {
    ref,
    label: title,
    title: [title, shortcut].filter(Boolean).join(' '),
    'data-subscript': subscript,
    isPressed: isActive,
    disabled: isDisabled,
    onClick(event) {
      // What lies below the toolbar hasn't been pressed.
      event.stopPropagation();
      // The menu calls the same handler without an event, so a record's `onClick` can't count on
      // one.
      onClick?.(event);
    },
    ...extraProps,
    ...others,
  };
  return (
    <div className={clsx('page-toolbar-cell', containerClassName)}>
      {isInToolbar ? (
        <ToolbarItem {...button} className={clsx('components-toolbar-button', className)}>
          {(item) => <Button {...item}>{children}</Button>}
        </ToolbarItem>
      ) : (
        <Button
          {...button}
          className={clsx('components-toolbar__control', className)}
          data-toolbar-item
        >
          {children}
        </Button>
      )}
    </div>
  );
}

/** A button of a toolbar that opens a menu. */
export function ToolbarDropdownMenu({
  ref,
  ...menu
}: DropdownMenuProps & { readonly ref?: Ref<HTMLButtonElement> }) {
  if (!useIsInToolbar()) return <DropdownMenu {...menu} />;
  // The ref travels with the toggle's properties and so ends up on the button, not on the menu. A
  // `variant` from the caller replaces "toolbar".
  return (
    <ToolbarItem {...menu.toggleProps} ref={ref}>
      {(toggleProps) => (
        <DropdownMenu
          {...menu}
          popoverProps={{ variant: 'toolbar', ...menu.popoverProps }}
          toggleProps={toggleProps}
        />
      )}
    </ToolbarItem>
  );
}

export interface ToolbarGroupProps
  extends ComponentProps<'div'>,
    Pick<DropdownMenuProps, 'controls' | 'icon' | 'toggleProps' | 'popoverProps'> {
  /** Has one button stand for all of them, which opens them as a menu. */
  readonly isCollapsed?: boolean;
  /** What the menu is called. */
  readonly title?: string;
}

/** Buttons made of records, with a line between two sets, then the children. */
export function ToolbarGroup(props: ToolbarGroupProps) {
  const { controls = [], children, className, isCollapsed, title, ...rest } = props;
  const { icon, toggleProps, popoverProps, ...row } = rest;
  const base = useIsInToolbar() ? 'components-toolbar-group' : 'components-toolbar';
  // `toArray` leaves out `null` and booleans, so a group whose only child is a condition that
  // failed draws no empty frame.
  if (!controls.length && !Children.toArray(children).length) return null;
  // The first button of each set but the first gets the divider: set 1, index 0 has it, set 0,
  // index 0 doesn't. A record's own `containerClassName` replaces it.
  return (
    <div {...row} className={clsx('page-toolbar-group', base, className)}>
      {isCollapsed ? (
        <DropdownMenu {...{ controls, icon, toggleProps, popoverProps }} label={title} />
      ) : (
        toSets(controls).flatMap((set, setIndex) =>
          set.map((control, index) => (
            <ToolbarButton
              key={[setIndex, index].join()}
              containerClassName={setIndex && !index ? 'has-left-divider' : undefined}
              {...control}
            />
          )),
        )
      )}
      {children}
    </div>
  );
}

/**
 * One object for all toolbars: a new one at each drawing would make all readers of the context
 * draw again.
 */
const inside = { isInToolbar: true };

export interface ToolbarProps extends ComponentProps<'div'>, Pick<ToolbarGroupProps, 'controls'> {
  readonly label?: string;
}

/** A toolbar with a spoken name. */
export function Toolbar({ label, controls, className, children, ...rest }: ToolbarProps) {
  if (!label) {
    deprecated('Using Toolbar without label prop', {
      since: '5.6',
      alternative: 'ToolbarGroup component',
    });
    return (
      <ToolbarGroup {...rest} className={className} controls={controls}>
        {children}
      </ToolbarGroup>
    );
  }
  // The caller may replace the key handlers, but not the name or the role, which come after
  // `rest`.
  return (
    <div
      {...(toolbarKeys as HTMLAttributes<HTMLElement>)}
      {...rest}
      aria-label={label}
      className={clsx('page-toolbar', 'components-accessible-toolbar', className)}
      role="toolbar"
    >
      <ToolbarContext value={inside}>{children}</ToolbarContext>
    </div>
  );
}
