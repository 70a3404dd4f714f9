// What plug-ins take from the package of keys and keyboard shortcuts.

export * from '@/controls/keyboard-shortcuts/key-codes';
export {
  ALT,
  COMMAND,
  CTRL,
  displayShortcut,
  displayShortcutList,
  isAppleOS,
  isKeyboardEvent,
  modifiers,
  rawShortcut,
  SHIFT,
  shortcutAriaLabel,
} from '@/controls/keyboard-shortcuts/shortcuts';
