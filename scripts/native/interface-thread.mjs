// The second engine of a phone. Worklets run in it: functions that change views between the editor's drawings.
import { performance, setTimeout } from './clock.mjs';
import { createCopier, getCopy } from './copies.mjs';
import { createRealm } from './realm.mjs';

/** `editor` is the engine in which the editor runs. */
export function createInterfaceThread(editor) {
  const engine = createRealm({
    ...{ _WORKLET: true, __RUNTIME_KIND: 2, __RUNTIME_NAME: 'UI', __DEV__: false },
    performance: { now: () => performance.now() },
    __nativeRequestAnimationFrame: (draw) => setTimeout(() => draw(performance.now()), 16),
  });
  engine.globals.global = engine.globals;
  /** The package's own code for what comes from the other engine. */
  const unpackers = [];

  const proxy = {
    ...createCopier(editor),
    getUIRuntimeHolder: () => ({}),
    getUISchedulerHolder: () => ({}),
    /** For each unpacker its code, its place and a source map. */
    loadUnpackers: (...parts) =>
      void unpackers.push(...parts.filter((_part, index) => index % 3 === 0)),
    scheduleOnUI(worklets) {
      setTimeout(() => {
        for (const run of getCopy(worklets)(engine)) run();
        engine.globals.__callMicrotasks();
      });
    },
    runOnUISync: (worklet) => getCopy(getCopy(worklet)(engine)())(editor),
  };

  return {
    engine,
    /** By this native module, the package starts the thread. */
    module: {
      installTurboModule() {
        editor.globals.__workletsModuleProxy = proxy;
      },
      start() {
        const copier = createCopier(engine);
        for (const [name, copy] of Object.entries(copier)) engine.globals[`_${name}`] = copy;
        engine.globals.__workletsModuleProxy = {
          ...copier,
          scheduleOnRN(call, values) {
            const [run, copyValues] = [call, values].map(getCopy);
            setTimeout(() => run(editor)(...(copyValues(editor) ?? [])));
          },
        };
        for (const code of unpackers) engine.run(`(${code})()`);
      },
    },
  };
}
