import type { HostEvents, Subscription } from './events';
import { hostEvents } from './native-module';

/**
 * Events for the editor's screen, which are kept until it listens. Those for blocks aren't: blocks
 * ask the host again.
 */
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

/**
 * Whether an event has to wait for the editor that is starting. An older one may still listen, but
 * isn't meant.
 */
export const isForNextEditor = (event: keyof HostEvents): boolean =>
  subscriptions.length > 0 && screenEvents.includes(event);

function stopKeeping(): void {
  for (const subscription of subscriptions) subscription.remove();
  subscriptions = [];
}

/**
 * Begins to keep events. To be called when the host has asked for an editor: it may send some at
 * once, before anything is drawn that could listen.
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

/** Sends the kept events again, in their order, now that somebody listens. */
export function repeatEarlyEvents(): void {
  stopKeeping();
  for (const emitAgain of kept.splice(0)) emitAgain();
}
