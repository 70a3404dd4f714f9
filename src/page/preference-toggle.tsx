import { glyphs } from '@/icons';
import { MenuItem, type MenuItemProps } from '@/page/controls';
import { __, speak, sprintf, useDispatch, useSelect } from '@/platform';
import { preferencesStore } from '@/post';

export interface PreferenceToggleMenuItemProps
  extends Pick<MenuItemProps, 'info' | 'shortcut' | 'disabled'> {
  /** Whose preference it is, such as "core/edit-post". */
  readonly scope: string;
  readonly name: string;
  readonly label: string;
  /** What a screen reader says once it is on, and once it is off. */
  readonly messageActivated?: string;
  readonly messageDeactivated?: string;
  /** Called before the change. */
  readonly onToggle?: () => void;
}

/** An item of a menu that switches a preference. */
export function PreferenceToggleMenuItem(props: PreferenceToggleMenuItemProps) {
  const { scope, name, label, messageActivated, messageDeactivated, onToggle, ...item } = props;
  const { toggle } = useDispatch(preferencesStore);
  const isOn = useSelect(
    (select) => Boolean(select(preferencesStore).get(scope, name)),
    [scope, name],
  );
  function change() {
    onToggle?.();
    toggle(scope, name);
    speak(
      isOn
        ? (messageDeactivated ?? sprintf(__('Preference deactivated - %s'), label))
        : (messageActivated ?? sprintf(__('Preference activated - %s'), label)),
    );
  }
  return (
    <MenuItem
      {...item}
      icon={isOn ? glyphs.check : undefined}
      isSelected={isOn}
      onClick={change}
      role="menuitemcheckbox"
    >
      {label}
    </MenuItem>
  );
}
