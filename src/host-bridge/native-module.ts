import { NativeEventEmitter, NativeModules } from 'react-native';
import type { HostModule } from './host-module';

if (!NativeModules.HostBridge)
  throw new Error('The host application lacks the native module "HostBridge".');

/** The host application's native module of that name. */
export const HostBridge: HostModule = NativeModules.HostBridge;

export const hostEvents = new NativeEventEmitter(NativeModules.HostBridge);
