import { debounce } from 'es-toolkit';
import { type ComponentType, useSyncExternalStore } from 'react';
import {
  addAction,
  applyFilters,
  callListener,
  createHigherOrderComponent,
  type Wrapper,
} from '@/platform';

/** Many filters come at once: they are applied together. */
const settlingTime = 16;

/** Lets plug-ins replace or wrap a component by the filter of that name. */
export const withFilters = <Props extends object = any>(hookName: string): Wrapper<Props> =>
  createHigherOrderComponent((Original) => {
    const namespace = `core/with-filters/${hookName}`;
    const listeners = new Set<() => void>();
    let filtered: ComponentType<Props> | undefined;

    const filter = (): ComponentType<Props> => applyFilters(hookName, Original);
    const filterAgain = debounce(() => {
      filtered = filter();
      for (const listener of listeners) callListener(listener);
    }, settlingTime);
    function onHookChange(changed: string) {
      if (changed !== hookName) return;
      filterAgain();
      // Whoever is drawn next is drawn with the new filter from the start.
      if (!listeners.size) filterAgain.flush();
    }

    function subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    }
    function getFiltered() {
      if (!filtered) {
        // For good: filters also change while nothing is drawn.
        addAction('hookAdded', namespace, onHookChange);
        addAction('hookRemoved', namespace, onHookChange);
        filtered = filter();
      }
      return filtered;
    }
    return (props) => {
      const Filtered = useSyncExternalStore(subscribe, getFiltered);
      return <Filtered {...props} />;
    };
  }, 'withFilters');
