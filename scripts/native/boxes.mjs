// For each view that the editor draws there is a box: `{ view, props, parent, children, frame, scrolled }`, with its
// `frame` in that of its parent. `props` are the view's, and what the animations have changed of them.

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

/** What the kit gives no view of its own, since it only holds others (`ViewShadowNode::initialize`). */
const formingProps =
  /^(?:accessib(?:le|ilityElementsHidden|ilityViewIsModal)|importantForAccessibility|nativeID|testID|zIndex|elevation|background(?:Color|Image)|border\w*Width|transform|on(?:Touch|Click|Responder|Start|Move|Pointer)\w*)$/;

export function isFormed({ view, props }) {
  if (view.name !== 'RCTView') return true;
  if (props.collapsable === false || props.pointerEvents === 'none') return true;
  if (props.pointerEvents === 'box-only' || props.overflow === 'hidden') return true;
  if ((props.opacity ?? 1) !== 1) return true;
  return Object.keys(props).some((name) => props[name] && formingProps.test(name));
}
