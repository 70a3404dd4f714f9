import { Appearance, DeviceEventEmitter } from 'react-native';
import type { HostModule } from './host-module';

/** A browser has no native modules. The reference host, or a test, fills in the calls. */
export const HostBridge = {
  isInitialColorSchemeDark: Appearance.getColorScheme() === 'dark',
} as HostModule;

export const hostEvents = DeviceEventEmitter;
