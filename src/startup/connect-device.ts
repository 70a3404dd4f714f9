import { Dimensions } from 'react-native';
import { connectHost, watchViewport } from '@/packages/editor/state';
import { connectScreenReader } from '@/platform';
import { announce, setPreferredColorScheme } from '@/platform/device';
import { HostBridge, subscribePreferredColorScheme } from '@/startup/bridge';

/** Gives the stores, which know no phone, what they need of one. */
export function connectDevice(): void {
  connectScreenReader(announce);
  connectHost({ editorDidAutosave: () => HostBridge.editorDidAutosave() });
  watchViewport({
    read: () => Dimensions.get('window').width,
    subscribe: (listener) => Dimensions.addEventListener('change', listener),
  });
  subscribePreferredColorScheme((scheme) =>
    setPreferredColorScheme(scheme === 'dark' || scheme === 'light' ? scheme : undefined),
  );
}
