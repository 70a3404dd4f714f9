/*
 * Makes two controls that open and close an area of the screen: a button, and a menu item that is
 * sent to the slot of its scope's menu. Both get identifier and icon from `withAreaIdentity` and
 * share one hook, so they show the same state, which is kept in the interface store and not in the
 * components.
 */
import type { ComponentType } from 'react';
import type { IconSource } from '@/controls';
import { glyphs } from '@/icons';
import { Button, type ButtonProps, MenuItem, type MenuItemProps } from '@/page/controls';
import { useDispatch, useSelect } from '@/platform';
import { interfaceStore } from '@/post';
import { ActionFillButton } from './action-fill-button';
import { type AreaIdentity, withAreaIdentity } from './area-identity';

/** Whether an area is open, and what opens and closes it. */
function useAreaToggle(scope: string, identifier: string | undefined) {
  const { enableComplementaryArea, disableComplementaryArea } = useDispatch(interfaceStore);
  // An area without an identifier never counts as open. Otherwise a missing one could equal the
  // missing active area of a scope where nothing is open.
  const isOpen = useSelect(
    (select) =>
      Boolean(identifier) &&
      select(interfaceStore).getActiveComplementaryArea(scope) === identifier,
    [scope, identifier],
  );
  // Opening needs the identifier, but closing just the scope, whose active area is this one
  // whenever `isOpen` holds.
  const toggle = () =>
    isOpen ? disableComplementaryArea(scope) : enableComplementaryArea(scope, identifier);
  return { isOpen, toggle };
}

export interface AreaToggleButtonProps extends AreaIdentity, Omit<ButtonProps, 'name' | 'icon'> {
  readonly as?: ComponentType<any>;
  readonly scope: string;
  /** While the area is open. */
  readonly selectedIcon?: IconSource;
}

export const AreaToggleButton = withAreaIdentity((props: AreaToggleButtonProps) => {
  // `name` is taken out so that it doesn't reach the button; the identifier has been made from it
  // by now.
  const { as: View = Button, scope, identifier, icon, selectedIcon, name, ...others } = props;
  const { isOpen, toggle } = useAreaToggle(scope, identifier);
  // An open area without a `selectedIcon` keeps its usual icon.
  return <View {...others} icon={(isOpen && selectedIcon) || icon} onClick={toggle} />;
});

interface AreaMenuToggleItemProps extends AreaIdentity, Omit<MenuItemProps, 'name' | 'icon'> {
  readonly scope: string;
  readonly isExplicit?: boolean;
}

const MenuToggle = withAreaIdentity((props: AreaMenuToggleItemProps) => {
  const { scope, identifier, icon, name, ...others } = props;
  const { isOpen, toggle } = useAreaToggle(scope, identifier);
  // With scope "s" and name "notes", the item leads to "s/notes" and is drawn in the slot
  // "s/plugin-more-menu". `name` means the slot here, so the area's own name goes on only within
  // `leadsTo`.
  return (
    <ActionFillButton
      {...others}
      leadsTo={`${scope}/${name}`}
      as={MenuItem}
      icon={isOpen ? glyphs.check : icon}
      isSelected={isOpen}
      name={`${scope}/plugin-more-menu`}
      onClick={toggle}
      role="menuitemcheckbox"
    />
  );
});

/** Opens and closes an area from the menu of the screen. `target` is the area's name in its plug-in. */
export const AreaMenuToggleItem = ({
  target,
  ...others
}: Omit<AreaMenuToggleItemProps, 'name'> & { readonly target: string }) => (
  <MenuToggle {...others} name={target} />
);
