import { useMemo } from 'react';
import { STORE_NAME, storeConfig } from '@/document';
import {
  createHigherOrderComponent,
  createReduxStore,
  createRegistry,
  RegistryProvider,
  type StoreDescriptor,
  useRegistry,
} from '@/platform';

/** Without the slices that the program's own editor keeps from run to run. */
const blockEditorStore = createReduxStore(STORE_NAME, storeConfig);

/**
 * Makes the component an editor of its own, with its own blocks and selection and with its own of
 * the given stores; what it lacks it finds around it. With `useSubRegistry` false it works on the
 * stores around it.
 */
export const withRegistryProvider = (stores: readonly StoreDescriptor[] = []) =>
  createHigherOrderComponent(
    (Component) =>
      ({ useSubRegistry = true, ...props }) => {
        const parent = useRegistry();
        const registry = useMemo(
          () => (useSubRegistry ? createRegistry([blockEditorStore, ...stores], parent) : parent),
          [parent, useSubRegistry],
        );
        return (
          <RegistryProvider value={registry}>
            <Component {...props} />
          </RegistryProvider>
        );
      },
    'withRegistryProvider',
  );
