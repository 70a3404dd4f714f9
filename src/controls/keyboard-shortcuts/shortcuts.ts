import { capitalize, mapValues } from 'es-toolkit';
import { __ } from '@/platform';
import { isIOS as isAppleOS } from '@/platform/device';

export { isAppleOS };

export const ALT = 'alt';
export const CTRL = 'ctrl';
export const COMMAND = 'meta';
export const SHIFT = 'shift';

type Modifier = typeof ALT | typeof CTRL | typeof COMMAND | typeof SHIFT;
type AppleTest = () => boolean;
type ModifierSet = (isApple: AppleTest) => readonly Modifier[];

/** The keys to hold, by the name of the set. */
export const modifiers = {
  primary: (isApple) => (isApple() ? [COMMAND] : [CTRL]),
  primaryShift: (isApple) => (isApple() ? [SHIFT, COMMAND] : [CTRL, SHIFT]),
  primaryAlt: (isApple) => (isApple() ? [ALT, COMMAND] : [CTRL, ALT]),
  secondary: (isApple) => (isApple() ? [SHIFT, ALT, COMMAND] : [CTRL, SHIFT, ALT]),
  access: (isApple) => (isApple() ? [CTRL, ALT] : [SHIFT, ALT]),
  ctrl: () => [CTRL],
  alt: () => [ALT],
  ctrlShift: () => [CTRL, SHIFT],
  shift: () => [SHIFT],
  shiftAlt: () => [SHIFT, ALT],
  undefined: () => [],
} satisfies Readonly<Record<string, ModifierSet>>;

/** "page_up" becomes "Page Up"; signs count as letters only where they are named. */
const toCapitalCase = (text: string, dropped: RegExp) =>
  text.replace(dropped, ' ').trim().split(/ +/).map(capitalize).join(' ');

const notShown = /[^\p{L}\d~`,.\\-]/gu;
const notSpoken = /[^\p{L}\d]/gu;

/** As settings have it: "ctrl+k". */
export const rawShortcut = mapValues(
  modifiers,
  (getKeys: ModifierSet) =>
    (character: string, isApple: AppleTest = isAppleOS) =>
      [...getKeys(isApple), character.toLowerCase()].join('+'),
);

const signs: Readonly<Record<Modifier, string>> = { alt: '⌥', ctrl: '⌃', meta: '⌘', shift: '⇧' };
const names: Readonly<Record<Modifier, string>> = {
  alt: 'Alt',
  ctrl: 'Ctrl',
  meta: '⌘',
  shift: 'Shift',
};

/** As keyboards have it, in pieces: ["Ctrl", "+", "K"], on Apple's ["⌘", "K"]. */
export const displayShortcutList = mapValues(
  modifiers,
  (getKeys: ModifierSet) =>
    (character: string, isApple: AppleTest = isAppleOS): readonly string[] => [
      ...getKeys(isApple).flatMap((key) => (isApple() ? [signs[key]] : [names[key], '+'])),
      toCapitalCase(character, notShown),
    ],
);

/** "Ctrl+K", on Apple's "⌘K". */
export const displayShortcut = mapValues(
  displayShortcutList,
  (getList) =>
    (character: string, isApple: AppleTest = isAppleOS) =>
      getList(character, isApple).join(''),
);

const getSpokenNames = (isApple: boolean): Readonly<Record<string, string>> => ({
  [SHIFT]: 'Shift',
  [COMMAND]: isApple ? 'Command' : 'Control',
  [CTRL]: 'Control',
  [ALT]: isApple ? 'Option' : 'Alt',
  ',': __('Comma'),
  '.': __('Period'),
  '`': __('Backtick'),
  '~': __('Tilde'),
});

/** For screen readers: "Control + K", on Apple's "Command K". */
export const shortcutAriaLabel = mapValues(
  modifiers,
  (getKeys: ModifierSet) =>
    (character: string, isApple: AppleTest = isAppleOS) => {
      const spokenNames = getSpokenNames(isApple());
      return [...getKeys(isApple), character]
        .map((key) => toCapitalCase(spokenNames[key] ?? key, notSpoken))
        .join(isApple() ? ' ' : ' + ');
    },
);

export type ShortcutEvent = Pick<
  KeyboardEvent,
  'key' | 'keyCode' | 'code' | 'altKey' | 'ctrlKey' | 'metaKey' | 'shiftKey'
>;

/** What the key is without Shift, on keyboards where Shift gives it another character. */
const unshifted: Readonly<Record<string, string>> = {
  Comma: ',',
  Backslash: '\\',
  IntlRo: '\\',
  IntlYen: '\\',
};

function getKey({ key, keyCode, code, altKey, shiftKey }: ShortcutEvent, character: string) {
  const isOneCharacter = character.length === 1;
  if (shiftKey && isOneCharacter && code in unshifted) return unshifted[code];
  // With Alt the key types a character of its own.
  if (altKey && isOneCharacter) return String.fromCharCode(keyCode).toLowerCase();
  return key.toLowerCase();
}

/** Whether exactly these keys are held; without a character, whether one of them was pressed. */
export const isKeyboardEvent = mapValues(
  modifiers,
  (getKeys: ModifierSet) =>
    (event: ShortcutEvent, character?: string, isApple: AppleTest = isAppleOS) => {
      const expected = getKeys(isApple);
      const held = [ALT, CTRL, COMMAND, SHIFT].filter((key) => event[`${key as Modifier}Key`]);
      if (held.length !== expected.length || !expected.every((key) => held.includes(key)))
        return false;
      if (!character) return expected.includes(event.key.toLowerCase() as Modifier);
      const wanted = character.toLowerCase();
      return getKey(event, character) === (wanted === 'del' ? 'delete' : wanted);
    },
);
