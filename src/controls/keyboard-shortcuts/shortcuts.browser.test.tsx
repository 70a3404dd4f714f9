import { expect, test } from 'vitest';
import {
  displayShortcut,
  isKeyboardEvent,
  rawShortcut,
  type ShortcutEvent,
  shortcutAriaLabel,
} from './shortcuts';

const apple = () => true;
const other = () => false;

test.each([
  [rawShortcut.primary, 'k', 'meta+k', 'ctrl+k'],
  [rawShortcut.access, 'Z', 'ctrl+alt+z', 'shift+alt+z'],
  [displayShortcut.primaryShift, 'z', '⇧⌘Z', 'Ctrl+Shift+Z'],
  [displayShortcut.secondary, 'm', '⇧⌥⌘M', 'Ctrl+Shift+Alt+M'],
  [displayShortcut.primary, ',', '⌘,', 'Ctrl+,'],
  [displayShortcut.undefined, 'k', 'K', 'K'],
  [shortcutAriaLabel.primary, 'k', 'Command K', 'Control + K'],
  [shortcutAriaLabel.primaryAlt, ',', 'Option Command Comma', 'Control + Alt + Comma'],
])('writes a shortcut: %s', (write, character, onApple, elsewhere) => {
  expect([write(character, apple), write(character, other)]).toEqual([onApple, elsewhere]);
});

const press = (event: Partial<ShortcutEvent>): ShortcutEvent => ({
  key: '',
  keyCode: 0,
  code: '',
  altKey: false,
  ctrlKey: false,
  metaKey: false,
  shiftKey: false,
  ...event,
});

test.each([
  [true, 'primary', press({ key: 'K', ctrlKey: true }), 'k'],
  [false, 'primary', press({ key: 'K', ctrlKey: true, shiftKey: true }), 'k'],
  [false, 'primary', press({ key: 'k' }), 'k'],
  [true, 'primary', press({ key: 'Delete', ctrlKey: true }), 'del'],
  // Alt typed a character of its own.
  [true, 'primaryAlt', press({ key: '˚', keyCode: 75, ctrlKey: true, altKey: true }), 'k'],
  [true, 'primaryShift', press({ key: '<', code: 'Comma', ctrlKey: true, shiftKey: true }), ','],
  [true, 'shift', press({ key: 'Shift', shiftKey: true }), undefined],
] as const)('answers %s for %s with %o', (expected, set, event, character) => {
  expect(isKeyboardEvent[set](event, character, other)).toBe(expected);
});
