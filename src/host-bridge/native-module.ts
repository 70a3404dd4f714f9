import { NativeEventEmitter, NativeModules } from 'react-native';
import type { HostModule } from './host-module';

/** The host application's native module of that name. */
export const HostBridge: HostModule = NativeModules.HostBridge;

export const hostEvents = new NativeEventEmitter(NativeModules.HostBridge);
