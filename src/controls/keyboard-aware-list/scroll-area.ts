import { createContext, createRef, type RefObject } from 'react';
import type { View } from 'react-native';
import { isShallowEqualObjects } from '@/platform';
import {
  afterTouch,
  coverLastTouch,
  createListeners,
  getLastTouch,
  isKeyboardBorrowed,
  type Place,
  repeatTime,
} from '@/platform/device';
import type { Happening, Stretch } from './follow';
import type { Span } from './row-range';
import type { RowWindow } from './row-window';
import { sheetCover } from './sheet-cover';

/** How much of a list's ends is covered by bars. */
export interface Insets {
  readonly topInset: number;
  readonly bottomInset: number;
}

interface VisiblePart extends Span, Insets {
  /** The height of what stands above the first row. */
  readonly headerHeight: number;
  /** Above everything: see `useScrolling`. */
  readonly room: number;
}

export type Box = Pick<View, 'getBoundingClientRect'>;

/** Where a list scrolls by itself. */
export interface OwnScroll {
  /** From the start of the list; beyond its ends there will be room. */
  readonly top: number;
  readonly slides: boolean;
}

/** What the list has to scroll to when one edits what it belongs to. */
export interface FollowedControl {
  readonly view: RefObject<View | null>;
  /** How far out of sight it may be; less, where a touch has just brought it. */
  readonly getReach: (isByTouch: boolean) => number;
  /** The touch with which it has appeared, if any. */
  readonly touch: Place | undefined;
}

/** What a list scrolls: its own rows, and the lists inside them. */
export function createScrollArea(rowWindow: RowWindow, insets: Insets) {
  let visible: VisiblePart = { ...rowWindow.getVisiblePart(), headerHeight: 0, room: 0, ...insets };
  let isTouched = false;
  /** From the start of the list. */
  let touched: Place | undefined;
  /** What a finger has touched, and where in its height: from 0 to 1, since a turned phone breaks texts anew. */
  let held: { readonly view: Box; readonly touch: Place; readonly share: number } | undefined;
  let heldBefore: typeof held;
  /** The same place will be touched again: to move a block on, or to write inside the touched one. */
  let isAwaited = false;
  let timer: ReturnType<typeof setTimeout>;
  const changes = createListeners();
  const happenings = createListeners<Happening>();
  const scrolls = createListeners<OwnScroll>();
  const grips = createListeners<Box | undefined>();
  const start = createRef<View>();
  const frame = createRef<View>();
  const area = {
    /** Stands at the top of everything that is scrolled. */
    start,
    /** Stands around it. */
    frame,
    /** What is to be seen with what is edited. */
    controls: new Set<FollowedControl>(),
    /** The part on the screen, from there. */
    getVisiblePart: () => visible,
    /** Where the list's own rows stand, below what is above the first. */
    getRows: rowWindow.getPositions,
    /** To be called whenever another part is visible. */
    change(change: Partial<VisiblePart>) {
      const next = { ...visible, ...change };
      if (isShallowEqualObjects(next, visible)) return;
      visible = next;
      const { top, height, headerHeight } = visible;
      rowWindow.setVisiblePart({ top: top - headerHeight, height });
      changes.call();
    },
    subscribe: (listener: () => void) => changes.add(listener).remove,
    /** Whether the list keeps a row still by itself: close to its top, it may have too little above to scroll to. */
    keepsRows: () => visible.top > 100,
    /** To be called with all that may have the list scroll by itself. */
    tell(happening: Happening) {
      isAwaited ||= happening === 'moved';
      happenings.call(happening);
    },
    onHappening: (listener: (happening: Happening) => void) => happenings.add(listener).remove,
    /** The part that no bar or sheet covers. */
    getUncovered(): Stretch {
      const { top } = frame.current!.getBoundingClientRect();
      const { height, topInset, bottomInset } = visible;
      const bottom = Math.min(top + height - bottomInset, area.getLowestTouch());
      return { top: top + topInset, bottom };
    },
    /** How far down a finger reaches the list, if only beside a bar. */
    getLowestTouch(): number {
      const { top } = frame.current!.getBoundingClientRect();
      return Math.min(top + visible.height, sheetCover.getEdge() ?? Infinity);
    },
    /** How far the list is scrolled, also before it has told of it; less than 0 with room above. */
    getScrolled: () =>
      frame.current!.getBoundingClientRect().top - start.current!.getBoundingClientRect().top,
    /** Scrolls down by a distance; what moves only after a touch slides. */
    scrollBy(distance: number, slides: boolean) {
      if (slides) coverLastTouch(distance);
      scrolls.call({ top: area.getScrolled() + distance, slides });
    },
    onScroll: (listener: (scroll: OwnScroll) => void) => scrolls.add(listener).remove,
    /** To be called when a finger touches anything in the list, with where in the window. */
    touch({ x, y }: Place) {
      isTouched = true;
      isAwaited = false;
      clearTimeout(timer);
      const { left, top } = start.current!.getBoundingClientRect();
      touched = { x: x - left, y: y - top };
      afterTouch(() => {
        timer = setTimeout(release, isAwaited ? repeatTime : 0);
      });
      area.tell('touched');
    },
    /** To be called when what has been touched leaves the next touch to what is in it. */
    awaitTouch() {
      isAwaited = true;
    },
    /** To be called by what a finger touches: it stays under it. The innermost hears of a touch first. */
    hold(view: Box) {
      // A sheet passes its touches on to the text that has opened it.
      if (isKeyboardBorrowed()) return;
      const touch = getLastTouch()!;
      if (touch === held?.touch) return;
      const { top, height } = view.getBoundingClientRect();
      heldBefore = held;
      held = { view, touch, share: (touch.y - top) / height };
      grips.call(view);
    },
    /** To be called when the finger drags the list: what it has touched goes along, and gets no caret. */
    letGo() {
      if (held?.touch === getLastTouch()) held = heldBefore;
      grips.call(undefined);
    },
    /** Hears of what a finger touches, and of nothing when it lets go. */
    onHold: (listener: (view?: Box) => void) => grips.add(listener).remove,
    /** How far down everything that is scrolled a view stands. */
    getTop: (view: Box) =>
      view.getBoundingClientRect().top - start.current!.getBoundingClientRect().top,
    /** How far down in the window that stands which was touched last. Buttons get no caret, and don't count. */
    getTouchedY() {
      if (!held || [...area.controls].some(({ view }) => view.current === held?.view))
        return undefined;
      const { top, height } = held.view.getBoundingClientRect();
      return top + held.share * height;
    },
    /** What was touched last, from the start of the list. */
    getTouchedPlace: () => touched,
    /** Whether a finger is on the list, or may come back at once. */
    isTouched: () => isTouched,
  };
  function release() {
    isTouched = false;
    area.tell('released');
  }
  return area;
}

export type ScrollArea = ReturnType<typeof createScrollArea>;

export const ScrollAreaContext = createContext<ScrollArea | undefined>(undefined);
