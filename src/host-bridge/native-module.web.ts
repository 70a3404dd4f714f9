import { Appearance, DeviceEventEmitter } from 'react-native';
import type { HostModule } from './host-module';

/** A browser has no native modules: whatever plays the host fills in the calls that it answers. */
export const HostBridge = {
  isInitialColorSchemeDark: Appearance.getColorScheme() === 'dark',
} as HostModule;

export const hostEvents = DeviceEventEmitter;
