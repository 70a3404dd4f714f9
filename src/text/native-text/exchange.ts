import { type FormatList, type RichTextValue, richText } from '@/content';
import { EventCounter } from './event-counter';
import { toNativeSelection } from './native-selection';
import type { OrbikTextProp, TextEvent } from './orbik-view/properties';
import { UndoSteps } from './undo-steps';
import { type TextProps, toHTML, ViewText } from './view-text';

export interface ExchangeProps extends TextProps {
  /** The caller's selection; none while another field has the caret. */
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

/**
 * The editor's side of a text that the text view edits on its own side. Both hold a copy, and what
 * they tell each other crosses on its way.
 *
 * The view's events come in by the methods that end in "FromOrbik", changes of the editor by
 * `onFormatChange`. Both go to the caller, whose answer comes back by `update`: that finds out
 * whether the view has to take it, or has it already.
 */
export class Exchange {
  /** The text with the latest changes; the caller may be yet to answer them. */
  value: string;
  activeFormats = noFormats;
  private selectionStart: number | undefined;
  private selectionEnd: number | undefined;
  /** Where the view has its caret, or the start of its selection. */
  private viewCaret: number | undefined;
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
    this.selectionStart = props.selectionStart;
    this.selectionEnd = props.selectionEnd;
    this.undoSteps = new UndoSteps(
      () => this.value,
      () => this.props.__unstableOnCreateUndoLevel?.(),
    );
  }

  /** The element of each line; nothing in a text of one line. */
  get multilineTag(): string | undefined {
    return this.text.multilineTag;
  }

  /** The text as it is shown, with the caller's selection. */
  getRecord(): RichTextValue {
    const { selectionStart: start, selectionEnd: end } = this.props;
    return { ...this.text.getRecord(), start, end, activeFormats: this.activeFormats };
  }

  /** The text with the latest changes and the selection in the view. */
  createRecord(): RichTextValue {
    const value = this.text.read(this.value);
    const { length } = value.text;
    const { selectionStart = 0, selectionEnd = selectionStart } = this;
    return {
      ...value,
      start: Math.min(selectionStart, length),
      end: Math.min(selectionEnd, length),
    };
  }

  /** For the text view; sent with every render. */
  getTextProperty(linkTextColor: string): OrbikTextProp {
    const { sent, props } = this;
    const { tagName: tag = 'div', selectionStart: start, selectionEnd: end } = props;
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
    const selection =
      !sent && start !== undefined && end !== undefined
        ? toNativeSelection({ start, end }, text, this.getRecord().text.length)
        : undefined;
    this.sent = { text, eventCount, selection, linkTextColor, tag };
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
    const [start, end] = [Math.min(anchor, focus), Math.max(anchor, focus)];
    this.viewCaret = start;
    if (html === this.value && start === this.selectionStart && end === this.selectionEnd) return;
    this.accept(eventCount);
    this.takeText(text, html);
    if (this.props.__unstableIsSelected) this.select(start, end);
    // The focus may be heard of later, and then goes where the caret is.
    this.selectionStart = start;
    this.selectionEnd = end;
    this.isTyping = false;
  };

  /** Takes in Backspace or Delete; gives whether it is not too late for it. */
  acceptDeletion(eventCount: number): boolean {
    if (this.counter.isStale(eventCount, 'handleDelete')) return false;
    this.accept(eventCount);
    return true;
  }

  /** The selection is another one, and the caller hears of it. */
  select(start: number, end: number): void {
    const hasChanged = start !== this.selectionStart || end !== this.selectionEnd;
    this.selectionStart = start;
    this.selectionEnd = end;
    // While typing, the formats stay those that were switched on.
    if (hasChanged && !this.isTyping && toHTML(this.props.value) === this.value) {
      this.readActiveFormats();
      this.draw();
    }
    this.props.onSelectionChange?.(start, end);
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
    this.selectionStart = start;
    this.selectionEnd = end;
    this.props.onChange?.(this.value);
    this.props.onSelectionChange?.(start, end);
    this.undoSteps.end();
    this.isTyping = false;
    this.draw();
  };

  /** After a key that the editor has dealt with. */
  noteInput(): void {
    this.isTyping = true;
  }

  readonly onFocus = (): void => {
    this.counter.isLeft = false;
    this.props.unstableOnFocus?.();
    this.props.onSelectionChange?.(this.selectionStart, this.selectionEnd);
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
    const { selectionStart, selectionEnd } = next;
    const isNews = value !== this.value || selectionStart !== this.selectionStart;
    if (value !== this.value) this.undoSteps.forget();
    this.value = value;

    const hasNewRoot =
      next.tagName !== props.tagName ||
      next.reversed !== props.reversed ||
      next.start !== props.start;
    // A caller who says the same as before may be yet to hear of a caret that a person has moved.
    const isCaretCurrent =
      selectionStart !== props.selectionStart || selectionStart === this.selectionStart;
    const hasNewCaret =
      next.__unstableIsSelected === true &&
      selectionStart !== undefined &&
      selectionStart !== this.viewCaret &&
      isCaretCurrent;
    const isReplaced = hasNewRoot || !this.text.isShown();
    if (!isReplaced && !hasNewCaret && !hasNewMeasure) return;

    if (hasNewRoot) this.text.forget();
    this.counter.forceRefresh(isReplaced);
    this.sent = undefined;
    if (selectionStart === undefined || selectionEnd === undefined) return;
    this.viewCaret = selectionStart;
    this.selectionStart = selectionStart;
    this.selectionEnd = selectionEnd;
    if (isNews) this.readActiveFormats();
  }
}
