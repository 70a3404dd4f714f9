import type { StoreDescriptor } from './descriptor';
import { getDefaultRegistry, type Registry, type RegistryPlugin } from './registry';

/** The default registry's operations, looked up at each call: a plugin may have replaced them. */
export const select: Registry['select'] = (store) => getDefaultRegistry().select(store);
export const resolveSelect: Registry['resolveSelect'] = (store) =>
  getDefaultRegistry().resolveSelect(store);
export const dispatch: Registry['dispatch'] = (store) => getDefaultRegistry().dispatch(store);
export const subscribe: Registry['subscribe'] = (listener, store) =>
  getDefaultRegistry().subscribe(listener, store);
export const register = (descriptor: StoreDescriptor): void =>
  getDefaultRegistry().register(descriptor);
export const use = <Options>(plugin: RegistryPlugin<Options>, options?: Options): Registry =>
  getDefaultRegistry().use(plugin, options);
