// A phone's application without a phone: a bundle runs on it, draws its views, and is written in and touched.
import { readFileSync } from 'node:fs';
import { createLayout } from './layout.mjs';
import { createModules, withEvery } from './modules.mjs';
import { createPlaces } from './places.mjs';
import { createRealm } from './realm.mjs';
import { readText } from './text-size.mjs';
import { createTextViews } from './text-view.mjs';
import { createRenderer } from './views.mjs';

/** The application has a bar above the editor. */
const screen = { width: 390, height: 844, top: 98 };

export function createPhone(platform, bundle) {
  const isAndroid = platform === 'android';
  const realm = createRealm();
  const layout = createLayout(screen);
  const places = createPlaces(layout);
  const { calls, modules } = createModules(
    { ...realm, ...screen, isAndroid },
    { NativeDOMCxx: places },
  );
  const renderer = createRenderer(realm, { draw, command });
  const tell = ({ view }, name, payload) => renderer.send(view, name, payload);
  const texts = createTextViews(isAndroid, tell);
  let drawings = 0;

  /** What the main thread does in its next turn. */
  const due = [];

  function doSoon(task, rank = 1) {
    if (!due.length)
      setTimeout(() => {
        for (const { task } of due.splice(0).sort((one, other) => one.rank - other.rank)) task();
      });
    due.push({ task, rank });
  }

  function* getBoxes(among = layout.root) {
    for (const box of among.children) {
      yield box;
      yield* getBoxes(box);
    }
  }
  const findBoxes = (test) => [...getBoxes()].filter(test);
  const isNamed = (name) => (box) => box.view.name === name;

  /** Each view that asks for it hears where it stands, at first and when that changes. */
  function tellPlaces(boxes) {
    for (const box of boxes) if (box.props.onLayout) tell(box, 'topLayout', { layout: box.frame });
  }

  function draw(views) {
    const moved = layout.draw(views);
    drawings++;
    tellPlaces(moved);
    for (const box of moved.filter(isNamed('RNCSafeAreaProvider')))
      tell(box, 'topInsetsChange', {
        insets: { top: 0, right: 0, bottom: 34, left: 0 },
        frame: box.frame,
      });
    doSoon(() => texts.show(findBoxes(isNamed('OrbikView'))));
  }

  function command(view, name, args) {
    calls.push({ module: view.name, name, args });
    const box = layout.find(view.tag);
    // Android may run it before it changes properties.
    if (view.name === 'OrbikView')
      doSoon(() => texts.command(box, name), isAndroid && texts.has(box) ? 0 : 1);
  }

  const callable = {};
  Object.assign(realm.globals, {
    RN$Bridgeless: true,
    RN$registerCallableModule(name, getModule) {
      callable[name] = getModule;
    },
    __turboModuleProxy: (name) => modules[name],
    nativeModuleProxy: modules,
    // Views that aren't made for this renderer.
    RN$LegacyInterop_UIManager_getConstants: () => realm.copy({ RCTVideo: { NativeProps: {} } }),
    nativeFabricUIManager: withEvery(() => () => undefined, renderer.manager),
    // Stands in for the thread of the animation packages, and accepts every call.
    __workletsModuleProxy: withEvery(() => () => []),
    __reanimatedModuleProxy: withEvery(() => () => []),
    requestAnimationFrame: (draw) => setTimeout(() => draw(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
  });
  realm.run(readFileSync(bundle, 'utf8'), bundle);

  /** The host's text view whose text holds these words. */
  const findText = (words) =>
    findBoxes(isNamed('OrbikView')).find(({ view }) => view.props.text.text.includes(words));

  return {
    calls,
    countDrawings: () => drawings,
    readText: () =>
      findBoxes(() => true)
        .map(({ view }) => {
          if (view.name === 'OrbikView') return view.props.text.text;
          return view.name === 'RCTText' ? readText(view) : '';
        })
        .join(''),
    findBoxes,
    /** Where the editor has put the caret of a text, if it has. */
    readCaret: (words) => findText(words).view.props.text.selection,
    /** The width and the height that the editor gives a text. */
    readSize(words) {
      const { width, minWidth, minHeight } = findText(words).view.props;
      return [width ?? minWidth, minHeight];
    },
    /** Touches a text, and puts the caret at a place in it, at its end without one; or selects words. */
    touch(words, start, end) {
      const box = findText(words);
      const finger = { identifier: 0, pageX: 0, pageY: 0, timestamp: 1 };
      tell(box, 'topTouchStart', { touches: [finger], changedTouches: [finger] });
      tell(box, 'topTouchEnd', { touches: [], changedTouches: [finger] });
      texts.touch(box, start, end);
    },
    /** Presses Backspace at the start of a text, and types on without waiting for the editor. */
    eraseAndType(words, letter) {
      const box = findText(words);
      const { text } = box.view.props;
      const changed = text.text.replace('>', `>${letter}`);
      let { eventCount = 0 } = text;
      const report = (name, event) => tell(box, name, { ...event, eventCount: ++eventCount });
      const select = (at, text) =>
        report('topSelectionChange', { selection: { start: at, end: at }, text });
      select(0, text.text);
      report('topKeyDown', { keyCode: 8 });
      report('topChange', { text: changed });
      select(1, changed);
    },
    ...texts.keyboard,
    layout,
    start: (initialProps) =>
      callable
        .AppRegistry()
        .runApplication('folianter', { rootTag: 1, fabric: true, initialProps }),
    emit: (event, payload) => callable.RCTDeviceEventEmitter().emit(event, realm.copy(payload)),
  };
}
