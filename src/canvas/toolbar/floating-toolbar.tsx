import { useEffect, useRef, useState } from 'react';
import { Animated, Text, useWindowDimensions, View } from 'react-native';
import { getBlockType } from '@/content';
import { Boundary, easeOut, ToolbarButton } from '@/controls';
import { blockEditorStore } from '@/document';
import { glyphs, Icon } from '@/icons';
import { BlockIcon } from '@/inserter';
import { __, isRTL, useDispatch, useSelect } from '@/platform';
import { createStyles, isIOS, useColors } from '@/platform/device';
import { BlockLabelText, useBlockSummary } from './block-label';

/** The selected block when it holds others or stands in one that does; `parentId` is "" on top. */
const useNestedSelection = () =>
  useSelect((select) => {
    const canvas = select(blockEditorStore);
    const clientId = canvas.getSelectedBlockClientId();
    if (!clientId || !canvas.getBlockCount(canvas.getBlockHierarchyRootClientId(clientId)))
      return undefined;
    return { clientId, parentId: canvas.getBlockRootClientId(clientId) ?? '' };
  }, []);

const height = 44;
const distance = 8;

/**
 * A phone that lies on its side leaves two lines of text beside its keyboard. There the bar is only
 * the way up, at the end of a line.
 */
const useIsSmall = () => useWindowDimensions().height < 500;

/** How much of the post's end has to be kept free for the bar. */
export function useFloatingToolbarRoom(): number {
  const isSmall = useIsSmall();
  return useNestedSelection() && !isSmall ? height + 2 * distance : 0;
}

/** Floats over the post while one is inside a container: says where, and leads out of it. */
export function FloatingToolbar() {
  const selection = useNestedSelection();
  const isSmall = useIsSmall();
  const isDue = selection !== undefined;
  // While it fades, the bar goes on showing the block that it was there for.
  const last = useRef(selection);
  if (selection) last.current = selection;

  const [isDrawn, setDrawn] = useState(false);
  if (isDue && !isDrawn) setDrawn(true);
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    easeOut(progress, isDue ? 1 : 0, { duration: isDue ? 250 : 80 }, () => setDrawn(isDue));
  }, [progress, isDue]);

  const { selectBlock } = useDispatch(blockEditorStore);
  const { onFloating } = useColors();
  const styles = useStyles();
  if (!isDrawn || !last.current) return null;
  const { clientId, parentId } = last.current;
  if (isSmall && !parentId) return null;
  const offset = isIOS() ? distance : -distance;
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [offset, 0] });
  return (
    <View
      pointerEvents={isDue ? 'box-none' : 'none'}
      style={[styles.place, isSmall && styles.atEnd]}
    >
      {/* A finger reaches the post through it, but for the way up. */}
      <Animated.View
        pointerEvents="box-none"
        style={[styles.bar, { opacity: progress, transform: [{ translateY }] }]}
      >
        {parentId !== '' && (
          <View pointerEvents="box-none" style={styles.wayUp}>
            <ToolbarButton
              icon={
                <Icon
                  color={onFloating}
                  icon={isRTL() ? glyphs.navigateUpRTL : glyphs.navigateUp}
                />
              }
              onClick={() => selectBlock(parentId)}
              title={__('Navigate Up')}
            />
            {!isSmall && <View style={styles.divider} />}
          </View>
        )}
        {!isSmall && (
          <Boundary>
            <BlockPath clientId={clientId} parentId={parentId} />
          </Boundary>
        )}
      </Animated.View>
    </View>
  );
}

interface BlockPathProps {
  readonly clientId: string;
  readonly parentId: string;
}

/** The container's picture, and the block's own with what it is called. */
function BlockPath({ clientId, parentId }: BlockPathProps) {
  const parent = useSelect(
    (select) => getBlockType(select(blockEditorStore).getBlockName(parentId) ?? ''),
    [parentId],
  );
  const icon = useBlockSummary(clientId)?.icon;
  const { onFloating, onFloatingWeak } = useColors();
  const styles = useStyles();
  return (
    <View pointerEvents="none" style={[styles.path, parentId !== '' && styles.pathAfterButton]}>
      {parent?.icon && (
        <>
          <BlockIcon fill={onFloating} icon={parent.icon} size={24} />
          <View style={styles.arrow}>
            <Icon
              color={onFloatingWeak}
              icon={isRTL() ? glyphs.subdirectoryRTL : glyphs.subdirectory}
              size={14}
            />
          </View>
        </>
      )}
      {icon && <BlockIcon fill={onFloating} icon={icon} size={24} />}
      <Text maxFontSizeMultiplier={1.25} numberOfLines={1} style={styles.title}>
        <BlockLabelText clientId={clientId} maximumLength={35} />
      </Text>
    </View>
  );
}

const useStyles = createStyles((colors, phone) => ({
  place: {
    position: 'absolute',
    start: 0,
    end: 0,
    zIndex: 100,
    alignItems: 'center',
    padding: distance,
    ...(phone === 'ios' ? { top: -(height + 2 * distance) } : { top: 0 }),
  },
  atEnd: { alignItems: 'flex-end' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height,
    maxWidth: '100%',
    borderRadius: height / 2,
    backgroundColor: colors.floating,
  },
  /** The button is as high as the bar. */
  wayUp: { height, paddingStart: 2, flexDirection: 'row' },
  divider: {
    width: 1,
    height: 28,
    marginStart: 2,
    alignSelf: 'center',
    pointerEvents: 'none',
    backgroundColor: colors.floatingLine,
  },
  path: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minWidth: 100,
    paddingHorizontal: 15,
  },
  pathAfterButton: { minWidth: 0, paddingStart: 5 },
  arrow: { marginTop: -4, marginHorizontal: 4 },
  title: { flexShrink: 1, marginStart: 4, color: colors.onFloating },
}));
