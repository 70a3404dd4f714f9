import { memo, useCallback } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useBlockInSight, useControlsInSight } from '@/controls';
import { blockEditorStore } from '@/document';
import { coreStore } from '@/entities';
import { BlockSettingsButton } from '@/panels';
import { useRegistry, useSelect } from '@/platform';
import { isTextFocused } from '@/platform/device';
import { useGlobalStyles } from '@/styles/phone';
import { getTouchProps } from '../dragging/touched';
import { BlockMover } from './block-mover';
import { BlockOptionsMenu } from './block-options-menu';

interface BlockToolbarStripProps {
  readonly clientId: string;
  /** The block's place in its list. */
  readonly index: number;
  readonly isStackedHorizontally: boolean;
  /** How wide the block is. */
  readonly room: number;
  /** The block reaches the edges of the screen. */
  readonly isFullWidth: boolean;
  /** The colour of the theme's texts. */
  readonly color?: string;
  /** Removes the block, where it doesn't go alone. */
  readonly onDelete?: () => void;
}

/** A block no wider than this has no room for the mover. */
const moverWidth = 150;
/** From this width on there is room for the settings' button. */
const settingsWidth = 65;
/** Out of sight by as much: the buttons with the room around them, behind the bar over the post. */
const nearby = 136;

/** The controls under the selected block. */
export const BlockToolbarStrip = memo(function BlockToolbarStrip({
  clientId,
  index,
  isStackedHorizontally,
  room,
  isFullWidth,
  color,
  onDelete,
}: BlockToolbarStripProps) {
  // The controls stand on the ground of the container, not of the block.
  const container = useGlobalStyles();
  const ink = container.color ?? color;
  const { getBlockCount } = useRegistry().select(blockEditorStore);
  const getReach = useCallback(
    (isNewByTouch: boolean) => {
      if (!isNewByTouch || isTextFocused()) return Infinity;
      // The next touch is for what is in it.
      return getBlockCount(clientId) ? 0 : nearby;
    },
    [getBlockCount, clientId],
  );
  // Whoever undoes sees what becomes of it.
  const undoneCount = useSelect((select) => select(coreStore).getUndoneCount(), []);
  const controls = useControlsInSight(getReach);
  useBlockInSight(index, undoneCount);
  return (
    <View
      {...controls}
      style={[styles.strip, isFullWidth && styles.fullWidth]}
      testID="draggable-trigger-mobile-toolbar"
    >
      {room > moverWidth && (
        <Buttons>
          <BlockMover
            clientIds={clientId}
            color={ink}
            isStackedHorizontally={isStackedHorizontally}
          />
        </Buttons>
      )}
      <BlockSettingsButton.Slot fillProps={{ color: ink }}>
        {(fills) => (
          <Buttons style={styles.atEnd}>
            {room >= settingsWidth && fills[0]}
            <BlockOptionsMenu
              clientId={clientId}
              color={ink}
              isStackedHorizontally={isStackedHorizontally}
              onDelete={onDelete}
              wrapBlockMover={room <= moverWidth}
              wrapBlockSettings={room < settingsWidth && fills.length > 0}
            />
          </Buttons>
        )}
      </BlockSettingsButton.Slot>
    </View>
  );
});

const ownTouches = getTouchProps();

/** Holding a button has its own meaning, so only the gaps between buttons start a drag. */
const Buttons = ({ style, children }: Pick<ViewProps, 'style' | 'children'>) => (
  <View {...ownTouches} style={[styles.buttons, style]}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  /** Reaches into the block's margins, so that the buttons stand close to the edges of the screen. */
  strip: { flexDirection: 'row', height: 44, marginHorizontal: -13 },
  buttons: { flexDirection: 'row' },
  atEnd: { marginStart: 'auto' },
  fullWidth: { paddingHorizontal: 12 },
});
