import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useControlsInSight } from '@/controls';
import { BlockSettingsButton } from '@/panels';
import { useGlobalStyles } from '@/styles/phone';
import { BlockMover } from './block-mover';

interface BlockToolbarStripProps {
  readonly clientId: string;
  /** Of the block in its list. */
  readonly index: number;
  readonly isStackedHorizontally: boolean;
  /** Absent where blocks aren't measured. */
  readonly blockWidth?: number;
  /** The block reaches the edges of the screen. */
  readonly isFullWidth: boolean;
  /** Of the theme's texts. */
  readonly color?: string;
}

/** A block no wider than this has no room for the mover. */
const moverWidth = 150;
const margin = 3;

/** The controls under the selected block. */
export const BlockToolbarStrip = memo(function BlockToolbarStrip({
  clientId,
  index,
  isStackedHorizontally,
  blockWidth = Infinity,
  isFullWidth,
  color,
}: BlockToolbarStripProps) {
  const [width, setWidth] = useState(0);
  // The controls stand on the ground of the container, not of the block.
  const container = useGlobalStyles();
  const hasRoom = Math.min(blockWidth, width - 2 * margin) > moverWidth;
  return (
    <View
      ref={useControlsInSight(index)}
      onLayout={({ nativeEvent }) => setWidth(Math.floor(nativeEvent.layout.width))}
      style={[styles.strip, isFullWidth && styles.fullWidth]}
    >
      {hasRoom && (
        <View style={styles.buttons}>
          <BlockMover
            clientIds={clientId}
            color={container.color ?? color}
            isStackedHorizontally={isStackedHorizontally}
          />
        </View>
      )}
      <View style={styles.end}>
        <BlockSettingsButton.Slot>{(fills) => fills[0]}</BlockSettingsButton.Slot>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', height: 44, marginHorizontal: margin },
  buttons: { flexDirection: 'row' },
  end: { marginStart: 'auto' },
  fullWidth: { paddingHorizontal: 12 },
});
