// The phone's keyboard, which is there while a field has the focus. An iPhone's covers the editor; Android takes its
// room from the window, as `adjustResize` asks for.
import { clearTimeout, setTimeout } from './clock.mjs';

/** Points, with the bar of suggestions. */
const keyboardHeight = 336;

/** Milliseconds until Android's has drawn itself: it is another application. */
const drawingTime = 100;
/** Until any other begins to move: by then the editor has drawn again. */
const usualTime = 40;

/**
 * `emit` sends an event to the editor, `resize` gives the windows another height, and `isOnTop` tells whether a
 * field stands in the window on top.
 */
export function createKeyboard({ isAndroid, width, height }, { emit, resize, isOnTop }) {
  let isShown = false;
  let isPutAway = false;
  let focused;
  let isDue = false;
  let timer;

  function move(shows) {
    if (shows === isShown) return;
    isShown = shows;
    const top = height - (shows ? keyboardHeight : 0);
    if (isAndroid) resize(top);
    const endCoordinates = {
      screenX: 0,
      screenY: top,
      width,
      // An iPhone's keeps its height while it leaves.
      height: shows || !isAndroid ? keyboardHeight : 0,
    };
    const event = { endCoordinates, duration: isAndroid ? 0 : 250, easing: 'keyboard' };
    const name = shows ? 'Show' : 'Hide';
    if (!isAndroid) {
      emit('keyboardWillChangeFrame', event);
      emit(`keyboardWill${name}`, event);
    }
    emit(`keyboardDid${name}`, event);
  }

  /** Soon: between two fields the keyboard stays. */
  function look() {
    const shows = focused !== undefined && !isPutAway && isOnTop(focused);
    if (shows === isDue) return;
    isDue = shows;
    clearTimeout(timer);
    timer = setTimeout(move, isAndroid && shows ? drawingTime : usualTime, shows);
  }

  return {
    /** Where on the screen it begins, or the screen ends. */
    getTop: () => height - (isShown ? keyboardHeight : 0),
    /** To be called with each event of a view. */
    hear(box, name) {
      if (name === 'topFocus') [focused, isPutAway] = [box, false];
      else if (name === 'topBlur' && focused === box) focused = undefined;
      else return;
      look();
    },
    /** To be called after each drawing. A field that has gone, or lies below a sheet, needs no keyboard. */
    look,
    /** Android's Back does that first, and the field keeps the focus. */
    putAway() {
      isPutAway = true;
      look();
    },
    /** To be called when a text that has the focus is touched, or told to take it. */
    bringBack() {
      isPutAway = false;
      look();
    },
  };
}
