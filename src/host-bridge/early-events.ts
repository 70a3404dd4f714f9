import type { HostEvents, Subscription } from './events';
import { hostEvents } from './native-module';

/** What the host asks of the editor's screen; blocks ask for what they have missed. */
const screenEvents: readonly (keyof HostEvents)[] = [
  'requestGetHtml',
  'toggleHTMLMode',
  'updateHtml',
  'replaceBlock',
  'setTitle',
  'setFocusOnTitle',
  'mediaAppend',
  'featuredImageIdNativeUpdated',
  'updateCapabilities',
  'updateEditorSettings',
  'showNotice',
  'showEditorHelp',
];

let subscriptions: readonly Subscription[] = [];
let kept: (() => void)[] = [];

/** An editor that is still there has no part in what the host says to the next one. */
export const isForNextEditor = (event: keyof HostEvents): boolean =>
  subscriptions.length > 0 && screenEvents.includes(event);

function stopKeeping(): void {
  for (const subscription of subscriptions) subscription.remove();
  subscriptions = [];
}

/**
 * To be called when the host has asked for an editor: it may go on at once, while nothing has been
 * drawn that could listen.
 */
export function keepEarlyEvents(): void {
  stopKeeping();
  kept = [];
  subscriptions = screenEvents.map((event) =>
    hostEvents.addListener(event, (payload: unknown) =>
      kept.push(() => hostEvents.emit(event, payload)),
    ),
  );
}

/** Says them again, in their order, to those who listen by now. */
export function repeatEarlyEvents(): void {
  stopKeeping();
  for (const emitAgain of kept.splice(0)) emitAgain();
}
