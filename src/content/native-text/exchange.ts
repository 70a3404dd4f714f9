import { debounce } from 'es-toolkit';
import { childrenToHTML, type FormatList, type RichTextValue, richText } from '@/content';
import type { ColorPreset } from '@/packages/block-editor/global-styles';
import { EventCounter } from './event-counter';
import { getFormatColors } from './format-colors';
import {
  getHtmlToRender,
  makeSpacesPlain,
  removeRootTagsProducedByOrbik,
  restoreParagraphTags,
} from './native-html';
import { toNativeSelection } from './native-selection';
import type { OrbikTextProp, TextEvent } from './orbik-view/properties';
import { rememberLast } from './remember-last';

/** What the text of a field depends on. */
export interface ExchangeProps {
  /** HTML without the root element; older content has lists of children. */
  readonly value?: string | readonly unknown[];
  /** The caller's selection; none while another field has the caret. */
  readonly selectionStart?: number;
  readonly selectionEnd?: number;
  /** The root element, "div" when absent. */
  readonly tagName?: string;
  /** Of an ordered list. */
  readonly reversed?: boolean;
  readonly start?: number;
  /** Tags that the text view adds and the caller doesn't want. */
  readonly tagsToEliminate?: readonly string[];
  /** The element of each line in a text of several lines; true stands for "p". */
  readonly __unstableMultilineTag?: boolean | string;
  readonly preserveWhiteSpace?: boolean;
  /** Whether this field has the caret. */
  readonly __unstableIsSelected?: boolean;
  readonly colorPalette?: readonly ColorPreset[];

  readonly onChange?: (html: string) => void;
  readonly onSelectionChange?: (start?: number, end?: number) => void;
  readonly unstableOnFocus?: () => void;
  readonly onBlur?: (event: TextEvent) => void;
  /** The changes so far are one undo step. */
  readonly __unstableOnCreateUndoLevel?: () => void;
}

/** A pause in typing that ends an undo step, in milliseconds. */
const pause = 1000;

const toHTML = (value: ExchangeProps['value'] = ''): string =>
  typeof value === 'string' ? value : childrenToHTML(value);

const noFormats: FormatList = [];

/**
 * The editor's side of a text that the text view edits on its own side. Events and properties cross
 * on their way, so both hold a copy, and an event counter tells which is the newer one.
 */
export class Exchange {
  /** The text with the person's latest changes; the caller may be yet to answer them. */
  value: string;
  activeFormats = noFormats;
  readonly multilineTag: string | undefined;
  private selectionStart: number | undefined;
  private selectionEnd: number | undefined;
  private readonly counter = new EventCounter();
  /** The last event was a change of the text, or a key in its place. */
  private isTyping = false;
  private needsSelectionUpdate: boolean;
  /** The editor has put the caret elsewhere, perhaps in an unchanged text. */
  private hasMovedCaret = false;
  /** The caller has put the caret elsewhere, where other formats may be active. */
  private areFormatsOutdated = false;
  /** The editor has changed the text, and the view hasn't answered to that. */
  private isAhead = false;
  private lastHistoryValue: string;
  /** What the view shows as far as the editor knows, and the caller's text that it stands for. */
  private shown: { readonly text: string; readonly value: string; html?: string } | undefined;

  /** `draw` renders the field anew, which also sends the counter back. */
  constructor(
    private props: ExchangeProps,
    private readonly draw: () => void,
  ) {
    const { __unstableMultilineTag: tag, selectionStart, selectionEnd } = props;
    this.multilineTag = tag === true ? 'p' : tag === 'p' || tag === 'li' ? tag : undefined;
    this.value = toHTML(props.value);
    this.lastHistoryValue = this.value;
    this.selectionStart = selectionStart;
    this.selectionEnd = selectionEnd;
    // A field that appears with the caret has to put it somewhere.
    this.needsSelectionUpdate = selectionStart !== undefined && selectionEnd !== undefined;
  }

  private read(html: string): RichTextValue {
    const { multilineTag } = this;
    return richText.create({
      html,
      multilineTag,
      multilineWrapperTags: multilineTag === 'li' ? ['ul', 'ol'] : undefined,
      preserveWhiteSpace: this.props.preserveWhiteSpace,
    });
  }

  private write(value: RichTextValue): string {
    const html = richText.toHTMLString({ value, multilineTag: this.multilineTag });
    return this.withoutRoot(html);
  }

  private withoutRoot(html: string): string {
    const { tagName = 'div', tagsToEliminate } = this.props;
    return removeRootTagsProducedByOrbik(html, tagName, tagsToEliminate);
  }

  private readonly readShown = rememberLast(
    (value: ExchangeProps['value'], palette: ExchangeProps['colorPalette']) => {
      const html = toHTML(value);
      return getFormatColors(html, this.read(html), palette);
    },
  );

  private readonly writeShown = rememberLast((value: RichTextValue) => this.write(value));

  private getShown(): RichTextValue {
    return this.readShown(this.props.value, this.props.colorPalette);
  }

  /** The text as it is shown, with the caller's selection. */
  getRecord(): RichTextValue {
    const { selectionStart: start, selectionEnd: end } = this.props;
    return { ...this.getShown(), start, end, activeFormats: this.activeFormats };
  }

  /** The text as the person has left it, with the selection in the view. */
  createRecord(): RichTextValue {
    const value = this.read(this.value);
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
    const { tagName = 'div', reversed, start, selectionStart = 0, selectionEnd = 0 } = this.props;
    const value = toHTML(this.props.value);
    // What has just come from the view needn't be written anew: it won't be taken.
    if (this.isAhead || value !== this.shown?.value) {
      const html = this.writeShown(this.getShown());
      this.shown = { text: getHtmlToRender(html, { tagName, reversed, start }), value };
    }
    const { text } = this.shown;
    return {
      text,
      eventCount: this.counter.last,
      selection: this.needsSelectionUpdate
        ? toNativeSelection({ start: selectionStart, end: selectionEnd }, text)
        : undefined,
      linkTextColor,
      tag: tagName,
    };
  }

  private clean(text: string): string {
    return this.withoutRoot(makeSpacesPlain(text));
  }

  /** A text that comes back as it was sent has not changed, whatever the way has done to it. */
  private fromOrbik(text: string): string {
    const { shown } = this;
    if (!shown || text === shown.text) return shown?.value ?? this.clean(text);
    shown.html ??= this.clean(shown.text);
    const html = this.clean(text);
    return html === shown.html ? shown.value : html;
  }

  private takeText(html: string): void {
    const previous = this.value;
    this.value = restoreParagraphTags(html, this.multilineTag);
    this.closeUndoLevelLater();
    if (this.value !== previous) this.props.onChange?.(this.value);
  }

  /** Takes in an event of the view. */
  private accept(eventCount: number): void {
    this.counter.last = eventCount;
    this.isAhead = false;
    this.draw();
  }

  readonly onChangeFromOrbik = ({ nativeEvent }: TextEvent): void => {
    if (this.counter.isStale(nativeEvent.eventCount, 'onChange')) return;
    const html = this.fromOrbik(nativeEvent.text);
    if (html === this.value) return;
    this.accept(nativeEvent.eventCount);
    this.takeText(html);
    this.shown = { text: nativeEvent.text, value: this.value, html };
    this.isTyping = true;
  };

  readonly onSelectionChangeFromOrbik = (
    anchor: number,
    focus: number,
    text: string,
    { nativeEvent }: TextEvent,
  ): void => {
    if (this.counter.isStale(nativeEvent.eventCount, 'onSelectionChange')) return;
    const [start, end] = [Math.min(anchor, focus), Math.max(anchor, focus)];
    const html = this.fromOrbik(text);
    if (html === this.value && start === this.selectionStart && end === this.selectionEnd) return;
    this.accept(nativeEvent.eventCount);
    this.takeText(html);
    if (this.props.__unstableIsSelected) this.onSelectionChange(start, end);
    this.isTyping = false;
  };

  /** Takes in Backspace or Delete; gives whether it is too late for it. */
  acceptDeletion(eventCount: number): boolean {
    if (this.counter.isStale(eventCount, 'handleDelete')) return false;
    this.accept(eventCount);
    return true;
  }

  onSelectionChange(start: number, end: number): void {
    const hasChanged = start !== this.selectionStart || end !== this.selectionEnd;
    this.selectionStart = start;
    this.selectionEnd = end;
    // While typing, the formats stay those that were switched on.
    const isUpToDate = !this.isTyping && toHTML(this.props.value) === this.value;
    if (hasChanged && isUpToDate) this.readActiveFormats();
    this.props.onSelectionChange?.(start, end);
  }

  /** The one way for changes that the editor makes. */
  readonly onFormatChange = (record: RichTextValue): void => {
    const { start = 0, end = 0, activeFormats = noFormats, formats, text } = record;
    for (const [name, listener] of Object.entries(this.props))
      if (name.startsWith('format_on_change_functions_')) listener(formats, text);
    this.value = this.write(record);
    this.props.onChange?.(this.value);
    this.activeFormats = activeFormats;
    this.hasMovedCaret = start !== this.selectionStart || end !== this.selectionEnd;
    this.props.onSelectionChange?.(start, end);
    this.selectionStart = start;
    this.selectionEnd = end;
    this.closeUndoLevel();
    this.isTyping = false;
    this.draw();
  };

  insertString(record: RichTextValue, text: string): void {
    this.forceRefresh();
    this.onFormatChange(richText.insert(record, text));
  }

  /** After a key that the editor has dealt with. */
  noteInput(): void {
    this.isTyping = true;
  }

  readonly onFocus = (): void => {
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
    if (text && !this.isAhead) this.takeText(this.fromOrbik(text));
    this.props.onBlur?.(event);
    this.isTyping = false;
  };

  private forceRefresh(): void {
    this.counter.forceRefresh();
    this.isAhead = true;
  }

  private readonly closeUndoLevel = (): void => {
    if (this.value === this.lastHistoryValue) return;
    this.props.__unstableOnCreateUndoLevel?.();
    this.lastHistoryValue = this.value;
  };

  private readonly closeUndoLevelLater = debounce(this.closeUndoLevel, pause);

  /** Whether the view has a text already, perhaps in another spelling. */
  private isShown(value: ExchangeProps['value']): boolean {
    const { shown } = this;
    const html = toHTML(value);
    if (!shown || html === shown.value) return true;
    const isSame = this.write(this.read(html)) === this.write(this.read(shown.value));
    if (isSame) this.shown = { ...shown, value: html };
    return isSame;
  }

  /**
   * Before a render: decides whether the view has to take what it will be sent. What counts is how
   * it differs from what the view has: a render may answer an event of the view and bring a change
   * of the editor's at once.
   */
  update(next: ExchangeProps, hasNewMeasure: boolean): void {
    const { props } = this;
    const { selectionStart, selectionEnd } = next;
    this.props = next;
    if (
      next.tagName !== props.tagName ||
      next.reversed !== props.reversed ||
      next.start !== props.start
    ) {
      this.forceRefresh();
      return;
    }
    const hasSelection = selectionStart !== undefined && selectionEnd !== undefined;
    const hasNewText = !this.isShown(next.value);
    const hasNewCaret =
      hasSelection &&
      next.__unstableIsSelected === true &&
      (this.hasMovedCaret ||
        (selectionStart !== props.selectionStart && selectionStart !== this.selectionStart));
    if (!hasNewText && !hasNewCaret && !hasNewMeasure) return;
    this.forceRefresh();
    if (!hasSelection) return;
    this.needsSelectionUpdate = true;
    this.areFormatsOutdated = !this.hasMovedCaret;
    this.selectionStart = selectionStart;
    this.selectionEnd = selectionEnd;
  }

  /** The render has reached the view. */
  sentUpdate(): void {
    this.needsSelectionUpdate = false;
    this.hasMovedCaret = false;
  }

  /** After an update the caller's text counts. */
  takeCallersValue(): void {
    this.value = toHTML(this.props.value);
    if (this.areFormatsOutdated) this.readActiveFormats();
  }

  private readActiveFormats(): void {
    this.areFormatsOutdated = false;
    this.activeFormats = richText.getActiveFormats(this.createRecord());
    this.draw();
  }
}
