import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { useColors } from './colors';
import { Dialogs } from './dialog-view';
import { ReadingDirection } from './reading-direction';
import { RootInsetsReporter } from './root-insets';

/**
 * Stands around the editor: gives it its ground, measures the safe area, draws the dialogs that a phone lacks, and has
 * everything run the way the interface's language is read.
 */
export function DeviceRoot({ children }: { readonly children: ReactNode }) {
  // Seen at once, while a phone measures and the post is read.
  const { ground } = useColors();
  return (
    <SafeAreaProvider style={{ backgroundColor: ground }}>
      <RootInsetsReporter />
      <ReadingDirection style={{ flex: 1 }}>{children}</ReadingDirection>
      <Dialogs />
    </SafeAreaProvider>
  );
}
