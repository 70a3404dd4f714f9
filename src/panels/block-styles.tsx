/*
 * Shows the styles of a block's type as a row of tiles and writes the chosen one into the block's
 * `className`. The store gives the declared styles and the classes; from these come the offered
 * styles and the active one. A press on a tile replaces the active style's class, and the changed
 * attribute then comes back through `useSelect` and moves the outline. Nothing is drawn if no
 * style is offered.
 */
import { useState } from 'react';
import { Animated, Easing, Image, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { type BlockStyle, blocksStore } from '@/content';
import { BottomSheet, easeOut, getChoiceProps, useSettled } from '@/controls';
import { blockEditorStore } from '@/document';
import { useDispatch, useSelect } from '@/platform';
import { createStyles, Touchable } from '@/platform/device';
import { getActiveStyle, getRenderedStyles, replaceActiveStyle } from './style-classes';

/**
 * Shared, so that a type without styles gives the same array each time and a comparison by
 * identity sees no change.
 */
const noStyles: readonly BlockStyle[] = [];

export interface BlockStylesProps {
  readonly clientId: string;
  /** The address of the picture on every tile. */
  readonly url?: string;
}

/** The looks that a block's type has, side by side. The chosen one stands in the block's classes. */
export function BlockStyles({ clientId, url }: BlockStylesProps) {
  const { declared, className } = useSelect(
    (select) => {
      const { getBlockName, getBlockAttributes } = select(blockEditorStore);
      return {
        declared: select(blocksStore).getBlockStyles(getBlockName(clientId) ?? '') ?? noStyles,
        className: getBlockAttributes(clientId)?.className ?? '',
      };
    },
    [clientId],
  );
  const { updateBlockAttributes } = useDispatch(blockEditorStore);
  const offered = getRenderedStyles(declared);
  // It is compared with `===` below, so it has to be one of the objects in `offered`, not a copy.
  const active = getActiveStyle(offered, className);
  if (!offered.length) return null;
  return (
    <ScrollView
      contentContainerStyle={{ paddingHorizontal: 16 }}
      horizontal
      showsHorizontalScrollIndicator={false}
    >
      {offered.map((style) => (
        <BlockStylePreview
          isActive={style === active}
          key={style.name}
          onPress={() =>
            updateBlockAttributes(clientId, {
              className: replaceActiveStyle(className, active, style),
            })
          }
          style={style}
          url={url}
        />
      ))}
    </ScrollView>
  );
}

interface BlockStylePreviewProps {
  readonly style: BlockStyle;
  readonly isActive: boolean;
  readonly onPress: () => void;
  readonly url?: string;
}

/** Has half a tile stand at the edge of the sheet, which shows that there are more. */
function useTileWidth(): number {
  // Called for its effect alone: it draws the tile again when the window changes, since `getWidth`
  // is a plain call that announces nothing.
  useWindowDimensions();
  const sheet = BottomSheet.getWidth();
  // A sheet of 360 holds three tiles of 120; divided by 3.5 instead, each gets about 103, and the
  // fourth is cut in half.
  return sheet / (Math.floor(sheet / 120) + 0.5);
}

function BlockStylePreview({ style, isActive, onPress, url }: BlockStylePreviewProps) {
  // Begins at 1, so the tile that is active when the sheet opens has its outline without a fade.
  const [opacity] = useState(() => new Animated.Value(1));
  const settled = useSettled();
  const width = useTileWidth();
  const styles = useStyles();
  // Only the style with this very name gets round corners; for others it is `false`, which React
  // Native skips in a list of styles.
  const shape = style.name === 'rounded' && styles.rounded;

  // The change has to be made before `settled` is called, so that it belongs to what is concluded.
  // Then the outline fades in from 0 within 100 milliseconds, also on a tile that was active
  // already.
  function choose() {
    onPress();
    settled();
    opacity.setValue(0);
    easeOut(opacity, 1, { duration: 100, easing: Easing.linear });
  }
  return (
    <Touchable
      {...getChoiceProps(isActive)}
      accessibilityLabel={style.label}
      onPress={choose}
      style={[styles.tile, { width }]}
    >
      <View style={[styles.picture, shape]}>
        <Image source={{ uri: url }} style={styles.image} />
        {isActive && (
          <>
            <Animated.View style={[styles.outline, shape, { opacity }]} />
            <Animated.View style={[styles.inline, shape, { opacity }]} />
          </>
        )}
      </View>
      <Text maxFontSizeMultiplier={1.5} style={[styles.label, isActive && styles.activeLabel]}>
        {style.label}
      </Text>
    </Touchable>
  );
}

/**
 * The radius of 32 is half the picture's height of 64, which makes its ends semicircles. `inline`
 * begins at 1, just where the border of `outline` ends, and parts it from the picture.
 */
const useStyles = createStyles((colors) => ({
  tile: { paddingTop: 8, paddingEnd: 8, paddingBottom: 4 },
  picture: { height: 64, marginBottom: 4, overflow: 'hidden' },
  rounded: { borderRadius: 32 },
  image: { height: 64 },
  outline: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    borderWidth: 1,
    borderColor: colors.accent,
  },
  inline: {
    position: 'absolute',
    top: 1,
    right: 1,
    bottom: 1,
    left: 1,
    borderWidth: 2,
    borderColor: colors.surface,
  },
  label: { textAlign: 'center', color: colors.text },
  activeLabel: { color: colors.accent },
}));
