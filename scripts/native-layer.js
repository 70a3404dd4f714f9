// What a phone's application puts around the engine before a bundle runs: native modules that note
// their calls, and views that are records. It runs in the same engine as the bundle, which tells plain
// objects by their prototype.
/* global globalThis, createTextViews, isAndroid */
const screen = { width: 390, height: 844, scale: 2, fontScale: 1 };

const constants = {
  DeviceInfo: {
    Dimensions: {
      window: screen,
      screen,
      windowPhysicalPixels: screen,
      screenPhysicalPixels: screen,
    },
  },
  I18nManager: { isRTL: false },
  PlatformConstants: { reactNativeVersion: {} },
  StatusBarManager: { HEIGHT: 24 },
};

/** What modules answer where the bundle can't do with nothing. */
const answers = {
  Appearance: { getColorScheme: () => 'light' },
  HostBridge: { showUserSuggestions: async () => 'jane' },
  // Nothing is laid out here.
  NativeDOMCxx: { getBoundingClientRect: () => [0, 0, 0, 0] },
  NativeMicrotasksCxx: { queueMicrotask: globalThis.queueMicrotask },
  NativePerformanceCxx: { now: Date.now },
  RNGestureHandlerModule: { installUIRuntimeBindings: () => true },
};

/** A record in which every name is a function. */
const withEvery = (createFunction, members = {}) =>
  new Proxy(members, {
    get(_, name) {
      if (typeof name === 'symbol' || name === 'then') return undefined;
      members[name] ??= createFunction(name);
      return members[name];
    },
  });

const calls = [];
const nativeModules = withEvery((module) =>
  withEvery(
    (name) =>
      (...args) => {
        calls.push({ module, name, args });
        return answers[module]?.[name]?.(...args);
      },
    { getConstants: () => constants[module] ?? {} },
  ),
);

let sendViewEvent;
let shown = [];
let drawings = 0;

/** An event takes a moment to reach the editor. */
const texts = createTextViews(isAndroid, (...event) => setTimeout(() => sendViewEvent(...event)));

/** What the main thread does in its next turn. */
const due = [];

function doSoon(task, rank = 1) {
  if (!due.length)
    setTimeout(() => {
      for (const { task } of due.splice(0).sort((one, other) => one.rank - other.rank)) task();
    });
  due.push({ task, rank });
}

/** Objects of a phone's own have every name; by that the animation packages tell that they can't copy them. */
const createView = (view) => new Proxy(view, { has: () => true });

const copy = (view, props, children = view.children) =>
  createView({ ...view, props: { ...view.props, ...props }, children });

const views = {
  createNode(_tag, name, _root, props, handle) {
    // What stands in it is drawn only once the phone has measured it.
    if (name === 'RNCSafeAreaProvider')
      setTimeout(() =>
        sendViewEvent(handle, 'topInsetsChange', {
          insets: { top: 0, right: 0, bottom: 34, left: 0 },
          frame: { x: 0, y: 0, ...screen },
        }),
      );
    return createView({ name, props, handle, children: [] });
  },
  cloneNode: (view) => copy(view),
  cloneNodeWithNewProps: (view, props) => copy(view, props),
  cloneNodeWithNewChildren: (view) => copy(view, {}, []),
  cloneNodeWithNewChildrenAndProps: (view, props) => copy(view, props, []),
  createChildSet: () => [],
  appendChild: (parent, child) => void parent.children.push(child),
  appendChildToSet: (set, child) => void set.push(child),
  completeRoot(_root, children) {
    shown = children;
    drawings++;
    doSoon(() => texts.show(findViews('OrbikView', children)));
  },
  dispatchCommand({ name: module, handle }, name, args) {
    calls.push({ module, name, args });
    // Android may run it before it changes properties.
    if (module === 'OrbikView')
      doSoon(() => texts.command(handle, name), isAndroid && texts.has(handle) ? 0 : 1);
  },
  registerEventHandler(handler) {
    sendViewEvent = handler;
  },
  unstable_DefaultEventPriority: 32,
  unstable_DiscreteEventPriority: 2,
  unstable_ContinuousEventPriority: 8,
  unstable_IdleEventPriority: 268435456,
  unstable_getCurrentEventPriority: () => 32,
};

function readText({ name, props, children }) {
  if (name === 'OrbikView') return props.text.text;
  return name === 'RCTRawText' ? props.text : children.map(readText).join('');
}

const findViews = (name, among = shown) =>
  among.flatMap((view) => [
    ...(view.name === name ? [view] : []),
    ...findViews(name, view.children),
  ]);

/** The host's text view whose text holds these words. */
const findText = (place) =>
  findViews('OrbikView').find(({ props }) => props.text.text.includes(place));

/** Touches a text, and puts the caret at a place in it, at its end without one; or selects words. */
function touch(place, start, end) {
  const { handle } = findText(place);
  const finger = { identifier: 0, pageX: 0, pageY: 0, timestamp: 1 };
  sendViewEvent(handle, 'topTouchStart', { touches: [finger], changedTouches: [finger] });
  sendViewEvent(handle, 'topTouchEnd', { touches: [], changedTouches: [finger] });
  texts.touch(handle, start, end);
}

/** Presses Backspace at the start of a text, and types on without waiting for the editor. */
function eraseAndType(place, letter) {
  const { handle, props } = findText(place);
  const changed = props.text.text.replace('>', `>${letter}`);
  let { eventCount = 0 } = props.text;
  const tell = (name, event) => sendViewEvent(handle, name, { ...event, eventCount: ++eventCount });
  const select = (at, text) =>
    tell('topSelectionChange', { selection: { start: at, end: at }, text });
  select(0, props.text.text);
  tell('topKeyDown', { keyCode: 8 });
  tell('topChange', { text: changed });
  select(1, changed);
}

const callable = {};

Object.assign(globalThis, {
  RN$Bridgeless: true,
  RN$registerCallableModule(name, getModule) {
    callable[name] = getModule;
  },
  __turboModuleProxy: (name) => nativeModules[name],
  nativeModuleProxy: nativeModules,
  nativeFabricUIManager: withEvery(() => () => undefined, views),
  // Stands in for the thread of the animation packages, and accepts every call.
  __workletsModuleProxy: withEvery(() => () => []),
  __reanimatedModuleProxy: withEvery(() => () => []),
  requestAnimationFrame: (draw) => setTimeout(() => draw(Date.now()), 16),
  cancelAnimationFrame: clearTimeout,

  /** For the program that runs the bundle. */
  phone: {
    calls,
    countDrawings: () => drawings,
    readText: () => shown.map(readText).join(''),
    /** Where the editor has put the caret of a text, if it has. */
    readCaret: (place) => findText(place).props.text.selection,
    /** The width and the height that the editor gives a text. */
    readSize(place) {
      const { width, minWidth, minHeight } = findText(place).props;
      return [width ?? minWidth, minHeight];
    },
    touch,
    eraseAndType,
    ...texts.keyboard,
    start: (initialProps) =>
      callable
        .AppRegistry()
        .runApplication('folianter', { rootTag: 1, fabric: true, initialProps }),
    emit: (event, payload) => callable.RCTDeviceEventEmitter().emit(event, payload),
  },
});

// The engine has only a part of the language tools.
for (const name of ['DisplayNames', 'ListFormat', 'PluralRules', 'RelativeTimeFormat', 'Segmenter'])
  delete Intl[name];
