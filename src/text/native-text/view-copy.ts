import type { RichTextValue } from '@/content';
import { isIOS } from '@/platform/device';
import {
  fromNativeHTML,
  readColoredText,
  readText,
  type TextProps,
  toHTML,
  toNativeHTML,
  writeText,
} from './native-html';
import { toNativeSelection } from './native-selection';
import type { OrbikTextProp, TextSelection } from './orbik-view/properties';

/**
 * What the text view has, as far as the editor knows: it has said so itself, or has been sent it.
 *
 * The view counts its events, and the editor sends back the last count that it has taken in. That
 * tells which of the two is newer when both change the text at the same time.
 */
export class ViewCopy {
  /** The text in the view's words, and the caller's text that it stands for. */
  private text: { readonly native: string; readonly value: string; html?: string } | undefined;
  selection: TextSelection | undefined;
  /** Nothing until an event has told something new: the view takes whatever it gets then. */
  private lastEvent: number | undefined;
  /** The highest count of an event, which may have told nothing new; -1 before the first. */
  private heardEvent = -1;
  /** The editor has changed the text, and the view hasn't answered to that. */
  isBehind = false;
  /** The latest change has put another text in place, and not only moved the caret. */
  private isReplaced = false;
  /** The caret is in this text. The focus tells so at once, the caller with the next drawing. */
  hasCaret = false;
  /** What the view was sent last; nothing when it has to take what comes next. */
  private sent: OrbikTextProp | undefined;
  private lastRead:
    | { readonly html: string; readonly palette: unknown; readonly record: RichTextValue }
    | undefined;

  constructor(private readonly getProps: () => TextProps) {}

  /** The caller's text, or another. Reading HTML takes long, and most renders bring the same. */
  getRecord(html = toHTML(this.getProps().value)): RichTextValue {
    const props = this.getProps();
    const { colorPalette: palette } = props;
    if (html !== this.lastRead?.html || palette !== this.lastRead.palette)
      this.lastRead = { html, palette, record: readColoredText(html, props) };
    return this.lastRead.record;
  }

  /**
   * Hears an event; gives whether it comes from before a change of the editor's own, which has
   * replaced its text.
   * On iOS no count tells. But nobody types in a text that the caret has left: after a change that
   * took it away, as when Enter splits the text, only a view that has the new text counts.
   */
  isStale(eventCount: number, kind: string, hasNewText = false): boolean {
    this.heardEvent = Math.max(this.heardEvent, eventCount);
    if (isIOS()) return this.isReplaced && !this.hasCaret && !hasNewText;
    if (this.lastEvent === undefined || eventCount > this.lastEvent) return false;
    console.info(
      `Dropping ${kind} from Orbik as its event counter is older than latest sent to the native side. Got ${eventCount}, but lastEventCount is ${this.lastEvent}.`,
    );
    return true;
  }

  accept(eventCount: number): void {
    this.lastEvent = eventCount;
    this.isBehind = false;
    this.isReplaced = false;
  }

  /** The caller's text for one of the view's. A text that comes back as it was sent is the same. */
  read(native: string): string {
    const { text } = this;
    if (native === text?.native) return text.value;
    const html = fromNativeHTML(native, this.getProps());
    if (!text) return html;
    text.html ??= fromNativeHTML(text.native, this.getProps());
    return html === text.html ? text.value : html;
  }

  /** The view has a text of its own, which has become the caller's. */
  note(native: string, value: string): void {
    this.text = { native, value };
  }

  /** Whether the view has the caller's text already, perhaps in another spelling. */
  hasText(): boolean {
    const { text } = this;
    const props = this.getProps();
    const value = toHTML(props.value);
    if (!text || value === text.value) return true;
    const respell = (html: string) => writeText(readText(html, props), props);
    const isSame = respell(value) === respell(text.value);
    if (isSame) this.text = { ...text, value };
    return isSame;
  }

  /** The view has to take text and selection with the next render. */
  replace(selection: TextSelection | undefined, hasNewText: boolean): void {
    this.selection = selection;
    this.isBehind = true;
    this.isReplaced ||= hasNewText;
    const known = Math.max(this.lastEvent ?? -1, this.heardEvent);
    // Far enough ahead of all events that are still on their way.
    this.lastEvent = isIOS() || known < 0 ? undefined : known + 100;
    this.sent = undefined;
  }

  /** The root element is another one. */
  forgetText(): void {
    this.text = undefined;
  }

  /** The text as the view reads it. One that has come from the view needn't be written anew. */
  private toNative(): string {
    const props = this.getProps();
    const value = toHTML(props.value);
    if (value !== this.text?.value)
      this.note(toNativeHTML(writeText(this.getRecord(), props), props), value);
    return this.text!.native;
  }

  /** For the text view; sent with every render. */
  toProperty(linkTextColor: string): OrbikTextProp {
    const { sent, selection, lastEvent: eventCount } = this;
    const { tagName: tag = 'div' } = this.getProps();
    const text = this.toNative();
    // The very same record doesn't reach a phone's view again. On iOS that would take it over what
    // has been typed since.
    if (
      sent?.text === text &&
      sent.eventCount === eventCount &&
      sent.linkTextColor === linkTextColor
    )
      return sent;
    const isTaken = !sent && selection !== undefined;
    this.sent = {
      text,
      eventCount,
      selection: isTaken ? toNativeSelection(selection, this.getRecord(), text) : undefined,
      linkTextColor,
      tag,
    };
    return this.sent;
  }
}
