import type { KeyboardEvent, KeyboardEventListener, KeyboardEventName } from 'react-native';
import { isIOS } from './phone';
import { createListeners, type Subscription } from './subscription';

/** What the reference host or a test sends to play a keyboard: see the folder's README. */
interface PlayedKeyboard {
  /** 0 hides it. */
  readonly height: number;
  readonly duration?: number;
  readonly easing?: KeyboardEvent['easing'];
}

/** In points. A smaller change of what is visible comes from the browser's own bars. */
const smallestKeyboard = 120;

const listeners = createListeners<{ name: KeyboardEventName; event: KeyboardEvent }>();
let height = 0;

function change({ height: newHeight, duration = 0, easing = 'keyboard' }: PlayedKeyboard): void {
  if (newHeight === height) return;
  const { innerWidth: width, innerHeight } = window;
  const frameOf = (height: number) => ({
    screenX: 0,
    screenY: innerHeight - height,
    width,
    height,
  });
  const event: KeyboardEvent = {
    startCoordinates: frameOf(height),
    endCoordinates: frameOf(newHeight),
    duration,
    easing,
    isEventFromThisApp: true,
  };
  height = newHeight;
  const names: readonly KeyboardEventName[] = height
    ? ['keyboardWillShow', 'keyboardWillChangeFrame', 'keyboardDidShow']
    : ['keyboardWillHide', 'keyboardWillChangeFrame', 'keyboardDidHide'];
  for (const name of isIOS() ? names : names.slice(-1)) listeners.call({ name, event });
}

window.addEventListener('folianter-keyboard', (event) =>
  change((event as CustomEvent<PlayedKeyboard>).detail),
);

/**
 * Height of the browser's own keyboard. Kept apart, so that turning the window doesn't hide a
 * played one.
 */
let ownHeight = 0;

window.visualViewport?.addEventListener('resize', () => {
  const { height: visible, scale } = window.visualViewport!;
  const covered = window.innerHeight - visible * scale;
  const newHeight = covered < smallestKeyboard ? 0 : covered;
  if (newHeight === ownHeight) return;
  ownHeight = newHeight;
  change({ height: newHeight });
});

export const onKeyboard = (
  event: KeyboardEventName,
  listener: KeyboardEventListener,
): Subscription =>
  listeners.add((sent) => {
    if (sent.name === event) listener(sent.event);
  });

export function dismissKeyboard(): void {
  (document.activeElement as HTMLElement | null)?.blur();
  change({ height: 0 });
}
