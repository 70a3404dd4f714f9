export * from './calls';
export { keepEarlyEvents, repeatEarlyEvents } from './early-events';
export * from './events';
export { type FieldChecks, optional, readRecord } from './foreign-record';
export type * from './host-module';
export { HostBridge } from './native-module';
