import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Dialogs } from './dialog-view';
import { RootInsetsReporter } from './root-insets';

/** Stands around the editor: measures the safe area and draws the dialogs that a phone lacks. */
export function DeviceRoot({ children }: { readonly children: ReactNode }) {
  return (
    <SafeAreaProvider>
      <RootInsetsReporter />
      {children}
      <Dialogs />
    </SafeAreaProvider>
  );
}
