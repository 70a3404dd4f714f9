import { flushSync } from 'react-dom';
import { richText } from '@/content';
import { isKeyboardBorrowed } from '@/platform/device';
import { isAnswerDue, tell } from './bridge';
import type { EditedText } from './edited-text';
import {
  BACKSPACE,
  DELETE,
  ENTER,
  KeyCodes,
  type OrbikViewProps,
  type PasteEvent,
} from './properties';

/** A text that a person edits. */
export interface InputTarget {
  readonly element: HTMLElement;
  readonly text: EditedText;
  readonly getProps: () => OrbikViewProps;
  /** Takes note of a caret that has moved since the browser last said so. */
  readonly syncSelection: () => void;
}

type Act = (target: InputTarget) => void;

/** The text that has the focus. */
let target: InputTarget | undefined;

/**
 * What a person does waits here until the editor has said where it goes, or until the text is there
 * that it is for: after Enter the next paragraph may appear a little later.
 */
const held: Act[] = [];

/** How long a text may take to appear, in milliseconds. */
const patience = 1000;

let stopExpecting = () => {};

/** Gives whether it has to wait. Otherwise it is left to the caller. */
function hold(act: Act): boolean {
  if (held.length === 0 && !isAnswerDue()) return false;
  held.push(act);
  return true;
}

/** Does what has waited, as far as that can be done by now. */
function release(): void {
  while (held.length > 0 && target && !isAnswerDue()) {
    const act = held.shift()!;
    flushSync(() => act(target!));
  }
}

/** As soon as it can be, after all that waits already. Browsers edit nothing within an edit. */
function doInTurn(act: Act): void {
  held.push(act);
  setTimeout(release);
}

/** The text has the focus until the signal comes. */
export function takeInput(focused: InputTarget, signal: AbortSignal): void {
  target = focused;
  signal.addEventListener('abort', () => {
    if (target === focused) target = undefined;
  });
  stopExpecting();
  // Once the editor knows of the focus.
  if (held.length > 0) setTimeout(release);
}

/** While neither a text nor something over the editor has the focus, keys are for the next text. */
function waitForText(read: (event: KeyboardEvent) => Act | undefined): void {
  if (target) return;
  stopExpecting();
  const expecting = new AbortController();
  const { signal } = expecting;
  const giveUp = () => {
    stopExpecting();
    held.length = 0;
  };
  const onKeyDown = (event: KeyboardEvent) => {
    // The key that has made the editor do this is still on its way up.
    if (event.defaultPrevented || document.activeElement !== document.body) return;
    if (isKeyboardBorrowed()) return;
    const act = read(event);
    if (!act) return;
    held.push(act);
    event.preventDefault();
  };
  // Whoever touches something means that from now on. Keys on the screen keep the touch to themselves.
  const onPointerDown = (event: PointerEvent) => event.defaultPrevented || giveUp();
  document.addEventListener('keydown', onKeyDown, { signal });
  document.addEventListener('pointerdown', onPointerDown, { signal });
  const timer = setTimeout(giveUp, patience);
  stopExpecting = () => {
    expecting.abort();
    clearTimeout(timer);
  };
}

/** Changes of how the text looks, and of where it stands. */
const isEditorsBusiness =
  /^(?:format|insert(?:From(?:Drop|Paste)|Link|.*List|HorizontalRule)|deleteByDrag)/;

/** What a person does with a keyboard or the clipboard. */
type Input =
  | { readonly text: string }
  | { readonly key: string; readonly shiftKey: boolean }
  | { readonly step: 'undo' | 'redo' }
  | { readonly paste: PasteEvent['nativeEvent'] };

const keyCodes = new Map(Object.entries(KeyCodes).map(([code, name]) => [name, Number(code)]));

/** What the keys do that only move the caret. */
const moves: Readonly<Record<string, readonly [direction: string, unit: string]>> = {
  ArrowLeft: ['left', 'character'],
  ArrowUp: ['backward', 'line'],
  ArrowRight: ['right', 'character'],
  ArrowDown: ['forward', 'line'],
  Home: ['backward', 'lineboundary'],
  End: ['forward', 'lineboundary'],
};

/** Gives whether the browser has to keep out of it, since the editor acts. */
function handOver(input: Input, { text, getProps }: InputTarget): boolean {
  if ('step' in input) {
    tell(() => getProps().onHistoryKey?.(input.step), release);
    return true;
  }
  if ('paste' in input) {
    const event = { nativeEvent: input.paste, preventDefault() {} };
    tell(() => getProps().onPaste?.(event), release);
    return true;
  }
  if ('text' in input) {
    if (!getProps().triggerKeyCodes?.includes(input.text)) return false;
    text.press(input.text.charCodeAt(0), false, release);
    return true;
  }
  const keyCode = keyCodes.get(input.key);
  if (keyCode === undefined) return false;
  const isEditors = keyCode === ENTER || isAtEdge(keyCode, text);
  return text.press(keyCode, input.shiftKey, isEditors ? release : undefined) || isEditors;
}

/** Whether there is nothing to delete in this line. */
function isAtEdge(keyCode: number, { value }: EditedText): boolean {
  const { text, start = 0, end = start } = value;
  if (start !== end) return false;
  const isEnd = (character: string | undefined) =>
    character === undefined || character === richText.LINE_SEPARATOR;
  return (
    (keyCode === BACKSPACE && isEnd(text[start - 1])) || (keyCode === DELETE && isEnd(text[end]))
  );
}

/** Does what the browser would have done, had the input not been held back. */
const perform = (input: Input) => (target: InputTarget) => {
  target.syncSelection();
  if (handOver(input, target)) return;
  if ('text' in input) document.execCommand('insertText', false, input.text);
  if (!('key' in input)) return;
  const { key, shiftKey } = input;
  if (key === 'Backspace') document.execCommand('delete');
  else if (key === 'Delete') document.execCommand('forwardDelete');
  else if (moves[key]) getSelection()!.modify(shiftKey ? 'extend' : 'move', ...moves[key]);
};

/** Types a text that came before its time. */
export const typeWhenAnswered = (text: string): void => doInTurn(perform({ text }));

/** Dictated text may come with its ends of lines, two for a new paragraph: they stand for one key. */
function typeLines(text: string): void {
  for (const part of text.split(/(\n+)/)) {
    if (part.startsWith('\n')) doInTurn(perform({ key: 'Enter', shiftKey: false }));
    else if (part) typeWhenAnswered(part);
  }
}

/** A pressed key; nothing for one that belongs to an input method or to somebody else. */
function toInput(event: KeyboardEvent): Input | undefined {
  const { key, shiftKey } = event;
  if (event.isComposing || event.keyCode === 229) return undefined;
  if (keyCodes.has(key) || key in moves) return { key, shiftKey };
  const isCommand = event.ctrlKey || event.metaKey;
  if (isCommand && /^[zy]$/i.test(key))
    return { step: shiftKey || /y/i.test(key) ? 'redo' : 'undo' };
  return !isCommand && key.length === 1 ? { text: key } : undefined;
}

/** The editor has taken the focus from a text; keys pressed now are for the next one. */
export const expectText = (): void =>
  waitForText((event) => {
    const input = toInput(event);
    return input && perform(input);
  });

/** Listens until the signal comes. */
export function listenToInput(listening: InputTarget, signal: AbortSignal): void {
  const { element, text, syncSelection } = listening;

  const offer = (input: Input, event: Event) => {
    syncSelection();
    if (hold(perform(input)) || handOver(input, listening)) event.preventDefault();
  };

  /** A key goes to the editor once, though the browser tells of it again before it acts. */
  let isKeyKnown = false;

  const onKeyDown = (event: KeyboardEvent) => {
    const input = toInput(event);
    isKeyKnown = input !== undefined && 'key' in input;
    if (input) offer(input, event);
  };

  // Keyboards of phones name no keys: they are understood by what they are about to do.
  const onBeforeInput = (event: InputEvent) => {
    const { inputType, data } = event;
    if (!event.cancelable || (isKeyKnown && inputType.startsWith('delete'))) return;
    if (inputType === 'insertParagraph' || inputType === 'insertLineBreak')
      offer({ key: 'Enter', shiftKey: inputType === 'insertLineBreak' }, event);
    else if (/^delete.*Backward$/.test(inputType))
      offer({ key: 'Backspace', shiftKey: false }, event);
    else if (/^delete.*Forward$/.test(inputType)) offer({ key: 'Delete', shiftKey: false }, event);
    else if (inputType === 'insertText' && data?.includes('\n')) {
      event.preventDefault();
      typeLines(data);
    } else if (inputType === 'insertText' && data) offer({ text: data }, event);
    else if (inputType.startsWith('history'))
      offer({ step: inputType === 'historyRedo' ? 'redo' : 'undo' }, event);
    else if (isEditorsBusiness.test(inputType)) event.preventDefault();
  };

  const onPaste = (event: ClipboardEvent) => {
    event.preventDefault();
    offer({ paste: readClipboard(event.clipboardData!) }, event);
  };

  const onCopy = (event: ClipboardEvent) => {
    event.preventDefault();
    syncSelection();
    const { start, end } = text.value;
    if (start === end) return;
    const selected = richText.slice(text.value);
    event.clipboardData!.setData('text/plain', richText.getTextContent(selected));
    event.clipboardData!.setData('text/html', richText.toHTMLString({ value: selected }));
    if (event.type === 'cut') document.execCommand('delete');
  };

  element.addEventListener('keydown', onKeyDown, { signal });
  element.addEventListener('beforeinput', onBeforeInput, { signal });
  element.addEventListener('paste', onPaste, { signal });
  element.addEventListener('copy', onCopy, { signal });
  element.addEventListener('cut', onCopy, { signal });
  // Text is moved by cutting and pasting; a dropped file would replace the page.
  for (const name of ['dragstart', 'drop'])
    element.addEventListener(name, (event) => event.preventDefault(), { signal });
}

function readClipboard(data: DataTransfer): PasteEvent['nativeEvent'] {
  const pastedText = data.getData('text/plain');
  const pastedHtml = data.getData('text/html');
  // A copied picture comes as its own markup, too, which says more.
  const files = pastedHtml ? [] : Array.from(data.files, (file) => URL.createObjectURL(file));
  return { pastedText, pastedHtml, files };
}
