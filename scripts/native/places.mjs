import { isWithin } from './boxes.mjs';

/** What the renderer answers to somebody who asks where a view stands, and beside which. */
export function createPlaces(layout) {
  const boxOf = ({ tag }) => layout.find(tag);
  const nowhere = { x: 0, y: 0, width: 0, height: 0 };
  const inWindow = (view) => {
    const box = boxOf(view);
    const { x, y, width, height } = (box && layout.getPlace(box)) ?? nowhere;
    return [x, y, width, height];
  };

  return {
    getBoundingClientRect: inWindow,
    measureInWindow: (view, answer) => answer(...inWindow(view)),
    /** Touches are counted from the same corner. */
    measure(view, answer) {
      const [left, top, width, height] = inWindow(view);
      const { x, y } = boxOf(view)?.frame ?? nowhere;
      answer(x, y, width, height, left, top - layout.getOrigin(boxOf(view)));
    },
    measureLayout(view, ancestor, fail, answer) {
      const place = boxOf(view) && boxOf(ancestor) && layout.getPlace(boxOf(view), boxOf(ancestor));
      if (place) answer(place.x, place.y, place.width, place.height);
      else fail();
    },
    getParentNode: (view) => boxOf(view)?.parent?.view.handle,
    getChildNodes: (view) => boxOf(view)?.children.map((box) => box.view.handle) ?? [],
    isConnected: (view) => boxOf(view) !== undefined,
    /** By this the kit finds out whether a view contains another. */
    compareDocumentPosition: (view, other) => (isWithin(boxOf(other), boxOf(view)) ? 16 : 0),
  };
}
