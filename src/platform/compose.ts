import { type ComponentType, createElement, useEffect, useRef, useState } from 'react';

/** Gives a component an extra ability. */
export type Wrapper<Props = any> = (Component: ComponentType<Props>) => ComponentType<Props>;

/** Names what the wrapper makes, for the developer tools: "withNotices(Cover)". */
export const createHigherOrderComponent =
  <Props = any>(wrap: Wrapper<Props>, name: string): Wrapper<Props> =>
  (Component) => {
    const innerName = Component.displayName || Component.name || 'Component';
    return Object.assign(wrap(Component), { displayName: `${name}(${innerName})` });
  };

/** Makes one wrapper of several, the outermost first. */
export const compose =
  (...wrappers: readonly Wrapper[]): Wrapper =>
  (Component) =>
    wrappers.reduceRight((inner, wrap) => wrap(inner), Component);

/** Draws the component only for properties that pass the test. */
export const ifCondition = (isShown: (props: any) => boolean): Wrapper =>
  createHigherOrderComponent(
    (Component) => (props) => (isShown(props) ? createElement(Component, props) : null),
    'ifCondition',
  );

let lastId = 0;

/** A number that no other mounted component has. */
export function useInstanceId(): number {
  const [id] = useState(() => ++lastId);
  return id;
}

/** Hands the component its number as `instanceId`. */
export const withInstanceId = createHigherOrderComponent(
  (Component) => (props) => createElement(Component, { ...props, instanceId: useInstanceId() }),
  'withInstanceId',
);

/** The value that the view was last drawn with; nothing at its first drawing. */
export function usePrevious<Value>(value: Value): Value | undefined {
  const previous = useRef<Value>(undefined);
  useEffect(() => {
    previous.current = value;
  }, [value]);
  return previous.current;
}

/** The last value that was there: a sheet that closes still shows what was removed. */
export function useCachedTruthy<Value>(value: Value): Value {
  const [cached, setCached] = useState(value);
  useEffect(() => {
    if (value) setCached(() => value);
  }, [value]);
  return cached;
}
