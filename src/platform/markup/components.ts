import * as React from 'react';

/** The values of the context providers around the place that is being written. */
export type Contexts = ReadonlyMap<object, unknown>;
export const noContexts: Contexts = new Map();

type Props = Readonly<Record<string, any>>;
type Write = (node: any, contexts: Contexts) => string;

/**
 * The value that a component gets from a context; without a provider that is the context's default.
 * The framework keeps the default for a second renderer in `_currentValue2`, because
 * `_currentValue` follows the screen that is being drawn right now.
 */
function readContext(context: any, contexts: Contexts): any {
  return contexts.has(context) ? contexts.get(context) : context._currentValue2;
}

/** The contexts around the component that runs right now. */
let currentContexts = noContexts;

const readCurrentContext = (context: object) => readContext(context, currentContexts);
const ignore = () => {};

/** What the framework's hooks do in a component that is written once and never mounted. */
const writingHooks: Readonly<Record<string, unknown>> = {
  use: readCurrentContext,
  useContext: readCurrentContext,
  useState: (initial: unknown) => [typeof initial === 'function' ? initial() : initial, ignore],
  useReducer: (_: unknown, value: unknown, initialise?: (value: unknown) => unknown) => [
    initialise ? initialise(value) : value,
    ignore,
  ],
  useRef: (current: unknown) => ({ current }),
  useMemo: (make: () => unknown) => make(),
  useCallback: (callback: unknown) => callback,
  useSyncExternalStore: (_: unknown, getSnapshot: () => unknown) => getSnapshot(),
  useDeferredValue: (value: unknown) => value,
  useDebugValue: ignore,
  useEffect: ignore,
  useImperativeHandle: ignore,
  useInsertionEffect: ignore,
  useLayoutEffect: ignore,
};

/** Where the framework's hooks look for the renderer at work. */
const hookSlot: { H: unknown } = (React as any)
  .__CLIENT_INTERNALS_DO_NOT_USE_OR_WARN_USERS_THEY_CANNOT_UPGRADE;

function callFunction(component: (props: Props) => unknown, props: Props, contexts: Contexts) {
  // A post may be written while a screen is drawn or another post is written. Those go on
  // afterwards.
  const outerHooks = hookSlot.H;
  const outerContexts = currentContexts;
  hookSlot.H = writingHooks;
  currentContexts = contexts;
  try {
    return component(props);
  } finally {
    hookSlot.H = outerHooks;
    currentContexts = outerContexts;
  }
}

function renderInstance(Component: any, given: Props, contexts: Contexts): unknown {
  const props = { ...Component.defaultProps, ...given };
  const context = Component.contextType && readContext(Component.contextType, contexts);
  const instance = new Component(props, context);
  instance.props = props;
  instance.context = context;
  const derived = Component.getDerivedStateFromProps?.(props, instance.state ?? null);
  if (derived) instance.state = { ...instance.state, ...derived };
  return instance.render();
}

/**
 * Writes what a component gives. Nothing is mounted, so there are no life cycle, effects or
 * references.
 */
export function callComponent(type: any, props: Props, contexts: Contexts, write: Write): string {
  if (typeof type === 'function') {
    const result = type.prototype?.isReactComponent
      ? renderInstance(type, props, contexts)
      : callFunction(type, props, contexts);
    return write(result, contexts);
  }
  // Fragments and other marks of the framework.
  if (typeof type === 'symbol') return write(props.children, contexts);
  switch (type?.$$typeof) {
    case Symbol.for('react.context'):
      return write(props.children, new Map(contexts).set(type, props.value));
    case Symbol.for('react.consumer'):
      return write(props.children(readContext(type._context, contexts)), contexts);
    case Symbol.for('react.memo'):
      return callComponent(type.type, props, contexts, write);
    case Symbol.for('react.forward_ref'):
      return write(callFunction(type.render, props, contexts), contexts);
    default:
      throw new Error(`${String(type)} can't be written as markup.`);
  }
}
