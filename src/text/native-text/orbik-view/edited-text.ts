import equal from 'fast-deep-equal';
import { type FormatList, type RichTextValue, richText } from '@/content';
import { isShallowEqualArrays } from '@/platform';
import { isAndroid } from '@/platform/device';
import { tell } from './bridge';
import type { OrbikTextProp, OrbikViewProps, TextEvent } from './properties';
import { findEdit, rebase } from './text-edit';

const { create, getActiveFormats, insert, toHTMLString } = richText;

/** Characters that stand for something else in a value; nobody types them. */
const reserved = /[\uFEFF\uFFFC\u2028]/g;

/** The text in its root element, and how its lines are marked. */
interface Frame {
  readonly open: string;
  readonly close: string;
  readonly multilineTag?: string;
}

function takeApart({ text, tag }: OrbikTextProp, isMultiline = false): [string, Frame] {
  const [open, close] = tag ? [`<${tag}>`, `</${tag}>`] : ['', ''];
  const opened = tag && /^[\s>]/.test(text.slice(open.length - 1)) ? text.indexOf('>') + 1 : 0;
  const hasRoot = opened > 0 && text.startsWith(open.slice(0, -1)) && text.endsWith(close);
  const html = hasRoot ? text.slice(opened, -close.length) : text;
  const multilineTag = isMultiline ? (/^<li[\s>]/.test(html) ? 'li' : 'p') : undefined;
  return [html, { open: hasRoot ? text.slice(0, opened) : open, close, multilineTag }];
}

const read = (html: string, { multilineTag }: Frame): RichTextValue =>
  create({
    html,
    multilineTag,
    multilineWrapperTags: ['ul', 'ol'],
    // Blanks that weren't meant have been left out by the editor.
    preserveWhiteSpace: true,
  });

export const readText = (text: OrbikTextProp, isMultiline?: boolean): RichTextValue =>
  read(...takeApart(text, isMultiline));

/**
 * The text of a view that a person edits, kept in step with the editor's. Both change it at any
 * time. What the editor hasn't heard of yet is done again upon the text that it sends.
 */
export class EditedText {
  value: RichTextValue;
  private frame: Frame;
  /** As the editor knows it. */
  private known: RichTextValue;
  /** What the editor is yet to hear, in this order. */
  private readonly unheard: { value: RichTextValue }[] = [];
  private eventCount = 0;
  private received: OrbikTextProp;
  private written: { readonly value: RichTextValue; readonly html: string };

  constructor(private readonly getProps: () => OrbikViewProps) {
    const { text, isMultiline } = getProps();
    const [html, frame] = takeApart(text, isMultiline);
    this.frame = frame;
    this.received = text;
    this.value = { ...read(html, frame), ...text.selection };
    this.known = this.value;
    this.written = { value: this.value, html: text.text };
  }

  /** Takes over what the editor sends, unless it is behind. */
  receive(text: OrbikTextProp): void {
    if (text === this.received) return;
    this.received = text;
    const { eventCount, selection } = text;
    if (eventCount !== undefined && !(isAndroid() && eventCount > this.eventCount)) return;
    this.eventCount = eventCount ?? this.eventCount;
    if (!selection && text.text === this.write(this.known)) return;
    const [html, frame] = takeApart(text, this.getProps().isMultiline);
    this.frame = frame;
    const theirs = { ...read(html, frame), ...selection };
    this.written = { value: theirs, html: text.text };
    this.adopt(theirs);
  }

  /** The editor's caret counts, too, unless the person has done something since. */
  private adopt(theirs: RichTextValue): void {
    const isUpToDate = this.unheard.length === 0 && this.value.text === this.known.text;
    let before = this.known;
    this.known = theirs;
    const latest = { value: this.value };
    for (const state of isUpToDate && theirs.start !== undefined ? [] : [...this.unheard, latest]) {
      const { value } = state;
      theirs = rebase(before, value, theirs);
      state.value = theirs;
      before = value;
    }
    this.value = theirs;
  }

  /** What the person has made of the text, as it stands on the screen. */
  change(text: string, start: number, end: number): void {
    const { value } = this;
    const edit = findEdit(this.text, text, end);
    if (!edit) {
      this.select(start, end);
      return;
    }
    const activeFormats = this.activeFormatsAt(edit.start);
    // A corrected word looks as before; what takes the place of a selection, as the toolbar says.
    const isCorrection = edit.start < edit.end && value.start === value.end;
    const formats = isCorrection ? value.formats[edit.start] : activeFormats;
    const typed = create({ text: edit.text.replace(reserved, '') });
    const changed = insert(
      value,
      formats ? richText.changeFormats(typed, 0, typed.text.length, () => formats) : typed,
      edit.start,
      edit.end,
    );
    const { length } = changed.text;
    const selection = { start: Math.min(start, length), end: Math.min(end, length) };
    const isAtCaret = end === edit.start + edit.text.length;
    this.value = {
      ...changed,
      ...selection,
      activeFormats: isAtCaret ? activeFormats : value.activeFormats,
    };
    this.tellState(true);
  }

  select(start: number, end: number): void {
    const { activeFormats, ...value } = this.value;
    if (value.start === start && value.end === end) return;
    this.value = { ...value, start, end };
    this.tellState(false);
  }

  /** The formats that are switched on at the caret, as far as the editor knows where that is. */
  setTypingFormats(formats: FormatList): void {
    const { start, end } = this.value;
    if (start !== end || this.unheard.length > 0) return;
    const active = getActiveFormats(this.value);
    // The very elements around the caret: another paragraph or list item would tear the text apart.
    const activeFormats = formats.map(
      (format) => active.find((other) => equal(other, format)) ?? format,
    );
    if (!isShallowEqualArrays(activeFormats, active)) this.value = { ...this.value, activeFormats };
  }

  /** As it stands on the screen, where all lines end alike. */
  get text(): string {
    return this.value.text.replaceAll(richText.LINE_SEPARATOR, '\n');
  }

  private activeFormatsAt(offset: number): FormatList {
    const { value } = this;
    return getActiveFormats(
      value.start === undefined || offset === value.start || value.start !== value.end
        ? value
        : { ...value, start: offset, end: offset, activeFormats: undefined },
    );
  }

  /** Reports a key; gives whether the editor has dealt with it, as far as that is known by now. */
  press(keyCode: number, shiftKey: boolean, onAnswer?: () => void): boolean {
    let isHandled = false;
    tell(() => {
      this.eventCount++;
      this.getProps().onKeyDown?.({
        keyCode,
        shiftKey,
        nativeEvent: { eventCount: this.eventCount, firedAfterTextChanged: false },
        get defaultPrevented() {
          return isHandled;
        },
        preventDefault() {
          isHandled = true;
        },
      });
    }, onAnswer);
    return isHandled;
  }

  private tellState(hasChanged: boolean): void {
    const state = { value: this.value };
    this.unheard.push(state);
    tell(() => {
      this.unheard.shift();
      const { value } = state;
      const { onChange, onSelectionChange } = this.getProps();
      this.known = value;
      if (hasChanged) onChange?.(this.toEvent(value, ++this.eventCount));
      const event = this.toEvent(value, ++this.eventCount);
      onSelectionChange?.(value.start!, value.end!, event.nativeEvent.text, event);
    });
  }

  toEvent(value = this.value, eventCount = this.eventCount): TextEvent {
    return { nativeEvent: { text: this.write(value), eventCount } };
  }

  private write(value: RichTextValue): string {
    const { value: last } = this.written;
    if (value.text !== last.text || value.formats !== last.formats) {
      const { open, close, multilineTag } = this.frame;
      this.written = { value, html: open + toHTMLString({ value, multilineTag }) + close };
    }
    return this.written.html;
  }
}
