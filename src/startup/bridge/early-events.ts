import type { HostEvents } from './events';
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

let repeat = (): void => {};
let forget = (): void => {};

/**
 * To be called when the host has asked for an editor: it may go on at once, while nothing has been
 * drawn that could listen.
 */
export function keepEarlyEvents(): void {
  forget();
  const kept: (() => void)[] = [];
  const subscriptions = screenEvents.map((event) =>
    hostEvents.addListener(event, (payload: unknown) =>
      kept.push(() => hostEvents.emit(event, payload)),
    ),
  );
  forget = () => {
    for (const subscription of subscriptions) subscription.remove();
  };
  repeat = () => {
    for (const emitAgain of kept.splice(0)) emitAgain();
  };
}

/** Says them again, in their order, to those who listen by now. */
export function repeatEarlyEvents(): void {
  forget();
  repeat();
}
