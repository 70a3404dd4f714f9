/*
 * Joins the stores to the phone in one call: spoken messages, word of an autosave, the window's
 * width and the preferred colour scheme.
 */
import { Dimensions } from 'react-native';
import { HostBridge, subscribePreferredColorScheme } from '@/host-bridge';
import { connectScreenReader } from '@/platform';
import { announce, setPreferredColorScheme } from '@/platform/device';
import { connectHost, watchViewport } from '@/post';

/** Gives the stores, which know no phone, what they need of one. */
export function connectDevice(): void {
  connectScreenReader(announce);
  connectHost({ editorDidAutosave: () => HostBridge.editorDidAutosave() });
  watchViewport({
    read: () => Dimensions.get('window').width,
    subscribe: (listener) => Dimensions.addEventListener('change', listener),
  });
  // Any value but these two, a missing one included, takes back an earlier choice.
  subscribePreferredColorScheme((scheme) =>
    setPreferredColorScheme(scheme === 'dark' || scheme === 'light' ? scheme : undefined),
  );
}
