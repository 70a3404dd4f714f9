// For each view that the editor draws there is a box: `{ view, props, parent, children, frame, slide, scrolled }`, with
// its `frame` in that of its parent, and the `slide` that takes it there, if any. `props` are the view's, and what the
// animations have changed of them.

import { performance } from './clock.mjs';

/** A `Modal`. It covers the whole window, whatever it stands in. */
export const isSheet = ({ view }) => view.name === 'RCTModalHostView';

export function isWithin(box, outer) {
  for (let at = box; at; at = at.parent) if (at === outer) return true;
  return false;
}

/** All that stand in a box, each before those in it. */
export function* getBoxes(among) {
  for (const box of among.children) {
    yield box;
    yield* getBoxes(box);
  }
}

/** Where one sees a box now, in that of its parent. */
export function getShown({ frame, slide }) {
  const left = slide ? (slide.end - performance.now()) / slide.time : 0;
  if (left <= 0) return frame;
  const between = (name) => frame[name] + (slide.from[name] - frame[name]) * left;
  return { x: between('x'), y: between('y'), width: between('width'), height: between('height') };
}

/** How a view is moved and scaled when all is laid out. */
export function readTransform({ transform }) {
  const result = { x: 0, y: 0, scale: 1 };
  for (const step of Array.isArray(transform) ? transform : []) {
    result.x += step.translateX ?? 0;
    result.y += step.translateY ?? 0;
    result.scale *= step.scale ?? 1;
  }
  return result;
}

/** By these properties the kit gives a `View` a view of its own, with all that stands in it. */
const holdingProps =
  /^(?:accessib(?:le|ilityElementsHidden|ilityViewIsModal)|importantForAccessibility|nativeID|zIndex|elevation|shadowColor|transform|on(?:Touch|Click|Responder|Start|Move|Pointer)\w*)$/;

/** By these it has one, too, but what stands in it gets its views beside that. */
const formingProps = /^(?:testID|background(?:Color|Image)|border\w*Width|boxShadow|outlineWidth)$/;

const hasAny = (names, { props }) =>
  Object.keys(props).some((name) => props[name] && names.test(name));

/** Whether what stands in a box has its views in that of the box (`ViewShadowNode::initialize`). */
function isHolding(box) {
  const { view, props, parent } = box;
  if (view.name !== 'RCTView' || parent?.props.collapsableChildren === false) return true;
  if (props.collapsable === false || props.pointerEvents === 'none') return true;
  if (props.pointerEvents === 'box-only' || props.overflow === 'hidden') return true;
  if ((props.opacity ?? 1) !== 1 || props.display === 'none') return true;
  return hasAny(holdingProps, box);
}

/** What merely holds others has no view of its own. */
export const isFormed = (box) => isHolding(box) || hasAny(formingProps, box);

/** The boxes whose views stand in that of a box, in their order. */
export function getFormed(box) {
  const formed = [];
  (function collect({ children }) {
    for (const child of children) {
      if (isFormed(child)) formed.push(child);
      if (!isHolding(child)) collect(child);
    }
  })(box);
  return formed.sort((one, other) => (one.props.zIndex ?? 0) - (other.props.zIndex ?? 0));
}

/** How far down in the view around it that of a box stands; 0 if there is none any more. */
export function getTop(box) {
  if (!box) return 0;
  const { parent } = box;
  return getShown(box).y + (parent && !isHolding(parent) ? getTop(parent) : 0);
}
