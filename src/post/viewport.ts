import { type ComponentType, createElement } from 'react';
import { type ActionsOf, createReduxStore, dispatch, register, useSelect } from '@/platform';

/** The least widths of the window by name, in its own units. */
const breakpoints = {
  huge: 1440,
  wide: 1280,
  large: 960,
  medium: 782,
  small: 600,
  mobile: 480,
};

/** A test of the window's width: "< medium", ">= large", or "large" for the latter. */
export type ViewportQuery = string;

type State = Readonly<Record<ViewportQuery, boolean>>;
type ViewportAction = ActionsOf<{ SET_IS_MATCHING: { readonly values: State } }>;

export const viewportStore = createReduxStore('core/viewport', {
  reducer: (state: State = {}, action: ViewportAction): State =>
    action.type === 'SET_IS_MATCHING' ? action.values : state,
  actions: {
    setIsMatching: (values: State): ViewportAction => ({ type: 'SET_IS_MATCHING', values }),
  },
  selectors: {
    isViewportMatch: (state: State, query: ViewportQuery): boolean =>
      state[query.includes(' ') ? query : `>= ${query}`] ?? false,
  },
});

register(viewportStore);

/** What every query gives at this width of the window. */
const matchWidth = (width: number): State =>
  Object.fromEntries(
    Object.entries(breakpoints).flatMap(([name, from]) => [
      [`< ${name}`, width < from],
      [`>= ${name}`, width >= from],
    ]),
  );

interface WindowWidth {
  readonly read: () => number;
  /** Calls the listener after every change of the window's dimensions. */
  readonly subscribe: (listener: () => void) => unknown;
}

/** Keeps the store in step with the window, for as long as the program runs. */
export function watchViewport({ read, subscribe }: WindowWidth): void {
  const measure = () => dispatch(viewportStore).setIsMatching(matchWidth(read()));
  subscribe(measure);
  measure();
}

const nameOf = (wrapper: string, { displayName, name }: ComponentType<any>) =>
  `${wrapper}(${displayName ?? (name || 'Component')})`;

/** Adds to the component's properties whether each query matches. */
export const withViewportMatch =
  (queries: Readonly<Record<string, ViewportQuery>>) =>
  (Component: ComponentType<any>): ComponentType<any> => {
    const WithViewportMatch = (props: any) => {
      const matches = useSelect(
        (select) =>
          Object.fromEntries(
            Object.entries(queries).map(([property, query]) => [
              property,
              select(viewportStore).isViewportMatch(query),
            ]),
          ),
        [],
      );
      return createElement(Component, { ...props, ...matches });
    };
    WithViewportMatch.displayName = nameOf('withViewportMatch', Component);
    return WithViewportMatch;
  };

/** Draws the component only while the query matches. */
export const ifViewportMatches =
  (query: ViewportQuery) =>
  (Component: ComponentType<any>): ComponentType<any> => {
    const IfViewportMatches = (props: any) =>
      props.isViewportMatch ? createElement(Component, props) : null;
    return Object.assign(withViewportMatch({ isViewportMatch: query })(IfViewportMatches), {
      displayName: nameOf('ifViewportMatches', Component),
    });
  };
