// What worklets do to the editor's views, and hear of them.
import { createRequire } from 'node:module';
import { performance } from './clock.mjs';
import { getCopy } from './copies.mjs';
import { withEvery } from './modules.mjs';

const require = createRequire(import.meta.url);
const flags = require('react-native-reanimated/src/featureFlags/staticFlags.json');

/** `change` gives a view other properties, and `command` tells it to do something. */
export function createAnimations(editor, { engine }, { change, command }) {
  /** By their numbers, the worklets that listen, each with the tag of a view and the name of an event. */
  const listeners = new Map();
  let lastId = 0;

  Object.assign(engine.globals, {
    _getAnimationTimestamp: () => performance.now(),
    _dispatchCommand: command,
    _updateProps(updates) {
      for (const { shadowNodeWrapper: view, updates: props } of updates) change(view, props);
    },
    // They have been changed at once.
    _maybeFlushUIUpdatesQueue() {},
  });

  /** It accepts every call: what changes a style step by step, such as a transition, is at its end at once. */
  const proxy = withEvery(() => () => undefined, {
    getStaticFeatureFlag: (name) => flags[name],
    registerEventHandler(worklet, name, tag) {
      listeners.set(++lastId, { worklet, name, tag });
      return lastId;
    },
    unregisterEventHandler: (id) => void listeners.delete(id),
    // A phone has the editor itself draw what animations left a second ago. Here it stays without that.
    getSettledUpdates: () => editor.copy([]),
  });

  return {
    module: {
      installTurboModule() {
        editor.globals.__reanimatedModuleProxy = proxy;
        return true;
      },
    },
    /** To be called with an event of a view before the editor hears of it. */
    hear({ tag }, name, payload) {
      const eventName = name.replace('top', 'on');
      for (const listener of listeners.values()) {
        if (listener.tag !== tag || listener.name !== eventName) continue;
        const listen = getCopy(listener.worklet)(engine);
        listen(performance.now(), engine.copy({ ...payload, eventName }));
      }
    },
  };
}
