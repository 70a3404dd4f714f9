import { isSheet, isWithin } from './boxes.mjs';

/** Where a box stands in one around it. What is scrolled or moved in between doesn't count. */
function getPlaceIn(outer, box) {
  let [x, y] = [0, 0];
  for (let at = box; at && at.props.display !== 'none'; at = at.parent) {
    if (at === outer) return [x, y, box.frame.width, box.frame.height];
    if (isSheet(at)) return undefined;
    [x, y] = [x + at.frame.x, y + at.frame.y];
  }
  return undefined;
}

/** What the renderer answers to somebody who asks where a view stands, and beside which. */
export function createPlaces(layout) {
  const boxOf = ({ tag }) => layout.find(tag);
  const nowhere = { x: 0, y: 0, width: 0, height: 0 };
  const getFrame = ({ frame }) => frame;
  const inWindow = (view) => {
    const box = boxOf(view);
    const { x, y, width, height } = (box && layout.getPlace(box, getFrame)) ?? nowhere;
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
      const place = getPlaceIn(boxOf(ancestor), boxOf(view));
      if (place) answer(...place);
      else fail();
    },
    getParentNode: (view) => boxOf(view)?.parent?.view.handle,
    getChildNodes: (view) => boxOf(view)?.children.map((box) => box.view.handle) ?? [],
    isConnected: (view) => boxOf(view) !== undefined,
    /** By this the kit finds out whether a view contains another. */
    compareDocumentPosition: (view, other) => (isWithin(boxOf(other), boxOf(view)) ? 16 : 0),
  };
}
