import { type FormatList, type RichTextValue, richText } from '@/content';
import { EventCounter } from './event-counter';
import { toNativeSelection } from './native-selection';
import type { OrbikTextProp, TextEvent, TextSelection } from './orbik-view/properties';
import { findEdit, moveOffset } from './orbik-view/text-edit';
import { UndoSteps } from './undo-steps';
import { type TextProps, toHTML, ViewText } from './view-text';

export interface ExchangeProps extends TextProps {
  /** The caller's selection; none while another field has the caret, or where the caller keeps none. */
  readonly selectionStart?: number;
  readonly selectionEnd?: number;
  /** Whether this field has the caret. */
  readonly __unstableIsSelected?: boolean;

  readonly onChange?: (html: string) => void;
  readonly onSelectionChange?: (start?: number, end?: number) => void;
  readonly unstableOnFocus?: () => void;
  readonly onBlur?: (event: TextEvent) => void;
  /** The changes so far are one undo step. */
  readonly __unstableOnCreateUndoLevel?: () => void;
}

const noFormats: FormatList = [];

const isSameSelection = (one: TextSelection | undefined, other: TextSelection | undefined) =>
  one?.start === other?.start && one?.end === other?.end;

function getCallersSelection(props: ExchangeProps): TextSelection | undefined {
  const { selectionStart: start, selectionEnd: end = start } = props;
  return start === undefined || end === undefined ? undefined : { start, end };
}

/**
 * The editor's side of a text that the text view edits on its own side. Both hold a copy, and what
 * they tell each other crosses on its way.
 *
 * The view's events come in by the methods that end in "FromOrbik", changes of the editor by
 * `onFormatChange`. Both go to the caller, whose answer comes back by `update`.
 *
 * The caret that a person sees is the one that counts, whoever has put it there: `update` compares
 * text and selection with those that the view has, and where they differ the view is sent both.
 */
export class Exchange {
  /** The text with the latest changes; the caller may be yet to answer them. */
  private value: string;
  /** Nothing until the caret has been in this text; it stays when the focus goes. */
  private selection: TextSelection | undefined;
  /** What the view has selected: it has said so itself, or has been sent it. */
  private viewSelection: TextSelection | undefined;
  activeFormats = noFormats;
  /** The last event was a change of the text, or a key in its place. */
  private isTyping = false;
  /** What the view was sent last; nothing when it has to take what comes next. */
  private sent: OrbikTextProp | undefined;
  private readonly counter = new EventCounter();
  private readonly text: ViewText;
  private readonly undoSteps: UndoSteps;

  /** `draw` renders the field anew, which also sends the counter back. */
  constructor(
    private props: ExchangeProps,
    private readonly draw: () => void,
  ) {
    this.text = new ViewText(() => this.props);
    this.value = toHTML(props.value);
    this.selection = getCallersSelection(props);
    this.viewSelection = this.selection;
    this.undoSteps = new UndoSteps(
      () => this.value,
      () => this.props.__unstableOnCreateUndoLevel?.(),
    );
  }

  /** The element of each line; nothing in a text of one line. */
  get multilineTag(): string | undefined {
    return this.text.multilineTag;
  }

  /** The text as it is shown; with a selection while this field has the caret. */
  getRecord(): RichTextValue {
    const { start, end } = (this.props.__unstableIsSelected && this.selection) || {};
    return { ...this.text.getRecord(), start, end, activeFormats: this.activeFormats };
  }

  /** The text with the latest changes. */
  createRecord(): RichTextValue {
    const value = this.text.read(this.value);
    const { length } = value.text;
    const { start, end } = this.selection ?? { start: 0, end: 0 };
    return { ...value, start: Math.min(start, length), end: Math.min(end, length) };
  }

  /** For the text view; sent with every render. */
  getTextProperty(linkTextColor: string): OrbikTextProp {
    const { sent, props, selection } = this;
    const { tagName: tag = 'div' } = props;
    const text = this.text.toView();
    const eventCount = this.counter.last;
    // The very same record doesn't reach a phone's view again. On iOS that would take it over what
    // has been typed since.
    if (
      sent?.text === text &&
      sent.eventCount === eventCount &&
      sent.linkTextColor === linkTextColor
    )
      return sent;
    this.sent = {
      text,
      eventCount,
      selection:
        !sent && selection
          ? toNativeSelection(selection, text, this.text.getRecord().text.length)
          : undefined,
      linkTextColor,
      tag,
    };
    return this.sent;
  }

  private takeText(text: string, html: string): void {
    const previous = this.value;
    this.value = html;
    this.text.note(text, html);
    this.undoSteps.endAfterPause();
    if (html !== previous) this.props.onChange?.(html);
  }

  /** Takes in an event of the view. */
  private accept(eventCount: number): void {
    this.counter.accept(eventCount);
    this.draw();
  }

  readonly onChangeFromOrbik = ({ nativeEvent: { text, eventCount } }: TextEvent): void => {
    if (this.counter.isStale(eventCount, 'onChange')) return;
    const html = this.text.fromView(text);
    if (html === this.value) return;
    this.accept(eventCount);
    this.takeText(text, html);
    this.isTyping = true;
  };

  readonly onSelectionChangeFromOrbik = (
    anchor: number,
    focus: number,
    text: string,
    { nativeEvent: { eventCount } }: TextEvent,
  ): void => {
    const html = this.text.fromView(text);
    if (this.counter.isStale(eventCount, 'onSelectionChange', html === this.value)) return;
    const selection = { start: Math.min(anchor, focus), end: Math.max(anchor, focus) };
    this.viewSelection = selection;
    if (html === this.value && isSameSelection(selection, this.selection)) return;
    this.accept(eventCount);
    this.takeText(text, html);
    // The focus may be heard of later, and then goes where the caret is.
    if (this.props.__unstableIsSelected) this.select(selection);
    else this.selection = selection;
    this.isTyping = false;
  };

  /** Takes in Backspace or Delete; gives whether it is not too late for it. */
  acceptDeletion(eventCount: number): boolean {
    if (this.counter.isStale(eventCount, 'handleDelete')) return false;
    this.accept(eventCount);
    return true;
  }

  private select(selection: TextSelection): void {
    const hasChanged = !isSameSelection(selection, this.selection);
    this.selection = selection;
    // While typing, the formats stay those that were switched on.
    if (hasChanged && !this.isTyping && toHTML(this.props.value) === this.value) {
      this.readActiveFormats();
      this.draw();
    }
    this.tellSelection();
  }

  private tellSelection(): void {
    this.props.onSelectionChange?.(this.selection?.start, this.selection?.end);
  }

  private readActiveFormats(): void {
    this.activeFormats = richText.getActiveFormats(this.createRecord());
  }

  /** The one way for changes that the editor makes. */
  readonly onFormatChange = (record: RichTextValue): void => {
    const { start = 0, end = 0, activeFormats = noFormats, formats, text } = record;
    for (const [name, listener] of Object.entries(this.props))
      if (name.startsWith('format_on_change_functions_')) listener(formats, text);
    this.value = this.text.write(record);
    this.activeFormats = activeFormats;
    this.selection = { start, end };
    this.props.onChange?.(this.value);
    this.tellSelection();
    this.undoSteps.end();
    this.isTyping = false;
    this.draw();
  };

  /** After a key that the editor has dealt with. */
  noteInput(): void {
    this.isTyping = true;
  }

  /** The editor gives the focus to the view. A text that never had it is gone on with at its end. */
  prepareFocus(): void {
    if (!this.selection) {
      const { length } = this.text.getRecord().text;
      this.selection = { start: length, end: length };
      this.draw();
    }
    this.tellSelection();
  }

  readonly onFocus = (): void => {
    this.counter.isLeft = false;
    this.props.unstableOnFocus?.();
    this.tellSelection();
    this.isTyping = false;
  };

  /**
   * Always heard. Its text is left alone when the editor has changed its own since, as in a merge
   * that took the focus away: whatever was typed after that came in an event before this one.
   */
  readonly onBlur = (event: TextEvent): void => {
    const { text } = event.nativeEvent;
    if (text && !this.counter.isAhead) this.takeText(text, this.text.fromView(text));
    this.props.onBlur?.(event);
    this.isTyping = false;
  };

  /**
   * Before a render: takes in what the caller says, and finds out whether the view has to. What
   * counts is how it differs from what the view has: a render may answer an event of the view and
   * bring a change of the editor's at once.
   */
  update(next: ExchangeProps, hasNewMeasure: boolean): void {
    const { props } = this;
    this.props = next;
    if (props.__unstableIsSelected && !next.__unstableIsSelected) this.counter.isLeft = true;
    const value = toHTML(next.value);
    const selection = getCallersSelection(next) ?? this.moveSelection(value);
    const isNews = value !== this.value || !isSameSelection(selection, this.selection);
    if (value !== this.value) this.undoSteps.forget();
    this.value = value;
    this.selection = selection;

    const hasNewRoot =
      next.tagName !== props.tagName ||
      next.reversed !== props.reversed ||
      next.start !== props.start;
    const isReplaced = hasNewRoot || !this.text.isShown();
    const hasNewSelection =
      next.__unstableIsSelected === true && !isSameSelection(selection, this.viewSelection);
    if (!isReplaced && !hasNewSelection && !hasNewMeasure) return;

    if (hasNewRoot) this.text.forget();
    this.counter.forceRefresh(isReplaced);
    this.sent = undefined;
    this.viewSelection = selection;
    if (isNews && selection) this.readActiveFormats();
  }

  /** Where the selection is in a text that the editor has changed, for callers that keep none. */
  private moveSelection(html: string): TextSelection | undefined {
    const { selection, value } = this;
    if (!selection || html === value) return selection;
    const edit = findEdit(this.text.read(value).text, this.text.read(html).text);
    if (!edit) return selection;
    return { start: moveOffset(selection.start, edit), end: moveOffset(selection.end, edit) };
  }
}
