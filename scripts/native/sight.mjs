// What a person sees of the editor, and reaches with a finger.
import { getBoxes, isWithin } from './boxes.mjs';
import { getList, isList } from './scrolling.mjs';
import { readText } from './text-size.mjs';
import { findTouched } from './touches.mjs';

/** What a screen reader calls a box, or a text what it says. */
const getName = ({ view, props }) =>
  props.accessibilityLabel ?? (view.name === 'RCTText' ? readText(view) : undefined);

/** Whether a touch means a box: it is for that, or for what it stands in, as a text in a button. */
const isMeant = (box, touched) =>
  isWithin(touched, box) || (isWithin(box, touched) && isWithin(touched, getList(box) ?? touched));

/**
 * `getWindow` gives the window on top, that of the editor or of a sheet, and `getBottom` where the keyboard begins
 * or the screen ends.
 */
export function createSight(layout, { getWindow, getBottom }) {
  const getNamed = () => [...getBoxes(getWindow())].filter(getName);

  /** What a finger touches at a point of the window. */
  function findAt(point) {
    const window = getWindow();
    const touched =
      point.y < getBottom()
        ? findTouched(window, { ...point, y: point.y - layout.getOrigin(window) })
        : undefined;
    return { point, touched };
  }

  /** Where a finger meets what is called so, if it does. */
  function findPlace(name) {
    for (const box of getNamed().reverse()) {
      const place = getName(box) === name && layout.getPlace(box);
      if (!place) continue;
      // The middle of a high one may be beyond the screen.
      for (const way of [place.height / 2, 20]) {
        const found = findAt({ x: place.x + place.width / 2, y: place.y + way });
        const { touched } = found;
        if (touched && isMeant(box, touched)) return found;
      }
    }
    return undefined;
  }

  /** Whether somebody can bring a box on the screen, and then sees it. */
  function canBeSeen(box) {
    const window = getWindow();
    let { x, y, width, height } = box.frame;
    if (!width || !height) return false;
    const isBeside = (frame) => x < -1 || x + width > frame.width + 1;
    for (let at = box.parent; at !== window; at = at.parent) {
      if (isList(at)) {
        if (at.props.flexDirection !== 'row' && isBeside(at.frame)) return false;
        ({ x, y, width, height } = at.frame);
      } else [x, y] = [x + at.frame.x, y + at.frame.y];
    }
    const bottom = getBottom() - layout.getOrigin(window);
    return !isBeside(window.frame) && y > -1 && y + height < bottom + 1;
  }

  /** How far the list around what is called so would have to scroll for it to stand in the middle. */
  function findWay(name) {
    const box = getNamed().findLast((box) => getName(box) === name);
    const list = box && getList(box);
    if (!list) return undefined;
    const [from, to] = [list, box].map((box) => layout.getPlace(box));
    return { list, way: { x: 0, y: to.y + to.height / 2 - from.y - from.height / 2 } };
  }

  /** On which side a text stands: where one reads from the right, a phone mirrors that itself. */
  function getSide(text) {
    const box = getNamed().findLast(
      ({ view }) => view.name === 'RCTText' && readText(view) === text,
    );
    let outer = box;
    while (outer && !outer.props.direction) outer = outer.parent;
    const side = box.props.textAlign ?? 'left';
    return outer?.props.direction === 'rtl' ? { left: 'right', right: 'left' }[side] : side;
  }

  return {
    findAt,
    getSide,
    findPlace,
    findWay,
    getNames: () => getNamed().map(getName),
    /** What has a name and nobody can see, with its place. */
    findHidden: () =>
      getNamed()
        .filter((box) => !canBeSeen(box))
        .map((box) => [getName(box), layout.getPlace(box)]),
  };
}
