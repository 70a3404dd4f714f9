import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SlotFillProvider, Tooltip } from '@/controls';

/** What views rely on around them: gestures, places that others fill, and tooltips above all. */
export const ScreenRoot = ({ children }: { readonly children: ReactNode }) => (
  <GestureHandlerRootView style={styles.root}>
    <SlotFillProvider>
      <Tooltip.Slot>{children}</Tooltip.Slot>
    </SlotFillProvider>
  </GestureHandlerRootView>
);

const styles = StyleSheet.create({ root: { flex: 1 } });
