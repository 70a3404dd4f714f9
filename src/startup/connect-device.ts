import { Dimensions } from 'react-native';
import { connectAnnouncer } from '@/packages/block-editor/state';
import { connectHost, watchViewport } from '@/packages/editor/state';
import { announce, setPreferredColorScheme } from '@/platform/device';
import { HostBridge, subscribePreferredColorScheme } from '@/startup/bridge';

/** Gives the stores, which know no phone, what they need of one. */
export function connectDevice(): void {
  connectAnnouncer(announce);
  connectHost({ speak: announce, editorDidAutosave: () => HostBridge.editorDidAutosave() });
  watchViewport({
    read: () => Dimensions.get('window').width,
    subscribe: (listener) => Dimensions.addEventListener('change', listener),
  });
  subscribePreferredColorScheme((scheme) =>
    setPreferredColorScheme(scheme === 'dark' || scheme === 'light' ? scheme : undefined),
  );
}
