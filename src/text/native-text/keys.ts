import { type RichTextValue, richText } from '@/content';
import { deleteAtLineEdge } from './deletion';
import type { Exchange } from './exchange';
import { BACKSPACE, DELETE, ENTER, KeyCodes } from './orbik-view/key-codes';
import type { KeyEvent } from './orbik-view/properties';
import type { SuggestionOption } from './suggestions';

export interface KeyHandlers {
  readonly onEnter?: (enter: {
    readonly value: RichTextValue;
    readonly onChange: (value: RichTextValue) => void;
    readonly shiftKey?: boolean;
  }) => void;
  /** Backspace at the start of the text, then `isReverse`, or Delete at its end. */
  readonly onDelete?: (deletion: {
    readonly isReverse: boolean;
    readonly value: RichTextValue;
  }) => void;
}

/** Sees every key first, and may keep it from the field by `preventDefault`. */
export type EditableKeyHandler = (event: KeyEvent & { readonly key: string | undefined }) => void;

interface KeyContext extends KeyHandlers {
  readonly suggestions: readonly SuggestionOption[];
  readonly customEditableOnKeyDown?: EditableKeyHandler;
}

export function handleKeyDown(event: KeyEvent, exchange: Exchange, context: KeyContext): void {
  if (event.defaultPrevented) return;
  context.customEditableOnKeyDown?.({
    ...event,
    key: KeyCodes[event.keyCode],
    preventDefault: () => event.preventDefault(),
  });
  if (event.defaultPrevented) return;
  if (event.keyCode === BACKSPACE || event.keyCode === DELETE)
    handleDelete(event, exchange, context);
  else if (event.keyCode === ENTER) handleEnter(event, exchange, context);
  else handleTriggerKeyCodes(event, exchange, context);
}

function handleDelete(event: KeyEvent, exchange: Exchange, { onDelete }: KeyContext): void {
  if (!exchange.acceptDeletion(event.nativeEvent.eventCount)) return;
  const isReverse = event.keyCode === BACKSPACE;
  const value = exchange.createRecord();
  const { text, start = 0, end = start } = value;
  const isWhole = start === 0 && end > 0 && end >= text.length;
  const changed = isWhole
    ? richText.remove(value)
    : exchange.multilineTag && deleteAtLineEdge(value, isReverse);
  if (changed) {
    exchange.onFormatChange(changed);
    event.preventDefault();
  } else if (onDelete && start === end && start === (isReverse ? 0 : text.length)) {
    onDelete({ isReverse, value });
    event.preventDefault();
    exchange.noteInput();
  }
}

function handleEnter({ shiftKey }: KeyEvent, exchange: Exchange, { onEnter }: KeyContext): void {
  if (!onEnter) return;
  onEnter({ value: exchange.createRecord(), onChange: exchange.onFormatChange, shiftKey });
  exchange.noteInput();
}

/** A trigger character opens its picker where a word may begin; elsewhere it is a character. */
function handleTriggerKeyCodes(
  { keyCode }: KeyEvent,
  exchange: Exchange,
  { suggestions }: KeyContext,
): void {
  const option = suggestions.find(({ triggerChar }) => triggerChar.charCodeAt(0) === keyCode);
  if (!option) return;
  const record = exchange.getRecord();
  const { start = 0 } = record;
  const before = richText.getTextContent(richText.slice(record, 0, start)).slice(-1);
  if (before === '' || before === '\n' || before === ' ') option.onClick();
  else exchange.onFormatChange(richText.insert(record, option.triggerChar));
}
