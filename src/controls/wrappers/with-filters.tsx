import { debounce } from 'es-toolkit';
import { type ComponentType, useSyncExternalStore } from 'react';
import {
  addAction,
  applyFilters,
  createHigherOrderComponent,
  removeAction,
  type Wrapper,
} from '@/platform';

/** Many filters come at once: they are applied together. */
const settlingTime = 16;

/** Lets plug-ins replace or wrap a component by the filter of that name. */
export const withFilters = (hookName: string): Wrapper =>
  createHigherOrderComponent((Original) => {
    const namespace = `core/with-filters/${hookName}`;
    const listeners = new Set<() => void>();
    let filtered: ComponentType<any> | undefined;

    const filter = (): ComponentType<any> => applyFilters(hookName, Original);
    const filterAgain = debounce(() => {
      filtered = filter();
      for (const listener of listeners) listener();
    }, settlingTime);
    const onHookChange = (changed: string) => {
      if (changed === hookName) filterAgain();
    };

    function subscribe(listener: () => void) {
      if (!listeners.size) {
        addAction('hookAdded', namespace, onHookChange);
        addAction('hookRemoved', namespace, onHookChange);
      }
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
        if (listeners.size) return;
        removeAction('hookAdded', namespace);
        removeAction('hookRemoved', namespace);
      };
    }
    function getFiltered() {
      filtered ??= filter();
      return filtered;
    }

    return (props) => {
      const Filtered = useSyncExternalStore(subscribe, getFiltered);
      return <Filtered {...props} />;
    };
  }, 'withFilters');
