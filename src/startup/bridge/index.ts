export * from './calls';
export * from './events';
export type * from './host-module';
export { HostBridge } from './native-module';
