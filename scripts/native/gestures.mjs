// A gesture that a phone makes out without the editor: a finger takes something along once it has rested there.
import { clearTimeout, setTimeout } from './clock.mjs';

/** The package's own numbers. */
const states = { none: 0, failed: 1, began: 2, active: 4, ended: 5 };

/** Points that a finger may move while it rests. */
export const tremble = 10;

/** `tell` sends an event of a view. Worklets hear of it in `thread`. */
export function createGestures(layout, { engine }, tell) {
  /** By its tag, how the editor wants a gesture. */
  const configs = new Map();
  /** By the same tags, those that follow a finger. */
  const running = new Map();

  /** `area` is the view around what can be taken along. */
  function begin(area, tag, start, onTake) {
    let state = states.none;
    let finger = start;

    function report(name, details) {
      const { x, y } = layout.getPlace(area.children[0]);
      const handlerData = { x: finger.x - x, y: finger.y - y };
      const event = { handlerTag: tag, handlerData, state, ...details };
      tell(area, `topGestureHandlerReanimated${name}`, event);
    }
    function change(next) {
      const oldState = state;
      state = next;
      report('StateChange', { oldState });
    }
    function end(next) {
      clearTimeout(timer);
      running.delete(tag);
      change(next);
    }

    change(states.began);
    const timer = setTimeout(() => {
      onTake();
      change(states.active);
    }, configs.get(tag).activateAfterLongPress);
    running.set(tag, {
      end,
      move(point) {
        finger = point;
        if (state === states.active) report('Event');
        else if (Math.hypot(point.x - start.x, point.y - start.y) > tremble) end(states.failed);
      },
      leave: () => end(state === states.active ? states.ended : states.failed),
    });
  }

  return {
    module: {
      setGestureHandlerConfig: (tag, config) => void configs.set(tag, config),
      dropGestureHandler: (tag) => void configs.delete(tag),
      installUIRuntimeBindings() {
        // Only called to end a gesture: the editor wants nothing taken along there.
        engine.globals._setGestureStateSync = (tag, state) => running.get(tag)?.end(state);
        return true;
      },
    },
    /** A finger has touched; `onTake` is called when it takes something along. */
    begin(touched, finger, onTake) {
      for (let at = touched; at; at = at.parent)
        for (const tag of at.props.handlerTags ?? []) begin(at, tag, finger, onTake);
    },
    move(finger) {
      for (const gesture of running.values()) gesture.move(finger);
    },
    leave() {
      for (const gesture of running.values()) gesture.leave();
    },
  };
}
