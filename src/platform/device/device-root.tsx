import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Dialogs } from './dialog-view';
import { ReadingDirection } from './reading-direction';
import { RootInsetsReporter } from './root-insets';

/**
 * Stands around the editor: measures the safe area, draws the dialogs that a phone lacks, and has
 * everything run the way the interface's language is read.
 */
export function DeviceRoot({ children }: { readonly children: ReactNode }) {
  return (
    <SafeAreaProvider>
      <RootInsetsReporter />
      <ReadingDirection style={{ flex: 1 }}>{children}</ReadingDirection>
      <Dialogs />
    </SafeAreaProvider>
  );
}
