import { isIOS } from '@/platform/device';

/**
 * Keeps the editor and the text view in step, which change the same text at the same time. The view
 * counts its events, and the editor sends back the last counter that it has taken in.
 */
export class EventCounter {
  /** Nothing until an event has told something new: the text view takes whatever it gets then. */
  last: number | undefined;
  /** Of the latest event, which may have told nothing new. */
  private heard: number | undefined;
  /** The editor has changed the text, and the view hasn't answered to that. */
  isAhead = false;
  /** That has put another text in place, and not only moved the caret. */
  private isReplaced = false;
  /** The caret has gone to another text, and not come back. */
  isLeft = false;

  accept(eventCount: number): void {
    this.last = eventCount;
    this.isAhead = false;
    this.isReplaced = false;
  }

  /**
   * Hears an event; gives whether it comes from before a change of the editor's own, which has
   * replaced its text.
   * On iOS no counter tells. But nobody types in a text that the caret has left: after a change that
   * took it away, as when Enter splits the text, only a view that has the new text counts.
   */
  isStale(eventCount: number, kind: string, hasNewText = false): boolean {
    this.heard = eventCount;
    if (isIOS()) return this.isReplaced && this.isLeft && !hasNewText;
    if (this.last === undefined || eventCount > this.last) return false;
    console.info(
      `Dropping ${kind} from Orbik as its event counter is older than latest sent to the native side. Got ${eventCount}, but lastEventCount is ${this.last}.`,
    );
    return true;
  }

  /** Makes the text view take the next text, though it didn't come from there, or the caret alone. */
  forceRefresh(isReplaced: boolean): void {
    this.isAhead = true;
    this.isReplaced ||= isReplaced;
    const known = isIOS() ? undefined : (this.last ?? this.heard);
    // Far enough ahead of all events that are still on their way.
    this.last = known === undefined ? undefined : known + 100;
  }
}
