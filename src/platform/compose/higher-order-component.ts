import { type ComponentType, createElement } from 'react';

/** Gives a component an extra ability. */
export type Wrapper = (Component: ComponentType<any>) => ComponentType<any>;

/** Names what the wrapper makes, for the developer tools: "withNotices(Cover)". */
export const createHigherOrderComponent =
  (wrap: Wrapper, name: string): Wrapper =>
  (Component) => {
    const innerName = Component.displayName || Component.name || 'Component';
    return Object.assign(wrap(Component), { displayName: `${name}(${innerName})` });
  };

/** One wrapper of several, the outermost first. */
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
