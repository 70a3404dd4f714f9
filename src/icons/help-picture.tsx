import { lazy, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { useColors } from '@/platform/device';
import type { HelpDrawingProps } from './help-drawings';

/** The drawings, which are loaded when the help opens for the first time. */
const HelpDrawing = lazy(() => import('./help-drawings'));

/** A picture of the editor's help, as wide as there is room. */
export function HelpPicture(drawing: HelpDrawingProps) {
  const { helpPicture: backgroundColor } = useColors();
  return (
    <View style={[styles.picture, { backgroundColor }]}>
      <Suspense>
        <HelpDrawing {...drawing} />
      </Suspense>
    </View>
  );
}

const styles = StyleSheet.create({ picture: { width: '100%', aspectRatio: 9 / 5 } });
