import { clamp } from 'es-toolkit';
import { Text, View } from 'react-native';
import { Path, SVG } from '@/icons';
import { __, sprintf } from '@/platform';
import { colors, createStyles, Touchable } from '@/platform/device';
import { BlockIcon } from './block-icon';
import type { OfferedItem } from './items';

type TileItem = Pick<OfferedItem, 'id' | 'title' | 'icon' | 'isDisabled' | 'isNew'>;

export interface InserterButtonProps<Item> {
  readonly item: Item;
  readonly onSelect: (item: Item) => void;
  /** The width of the picture's box, where there is less room than usual. */
  readonly itemWidth?: number;
  /** The width of the whole tile. */
  readonly maxWidth?: number;
}

/** Points that a letter of a title takes on average, in its usual size. */
const letterWidth = 6.5;

/** How far a title may grow with the phone's letters: by half, unless that breaks its longest word. */
function getGreatestScale(title: string, width: number = modalIconWrapper.width): number {
  const longest = Math.max(...title.split(/\s+/).map(({ length }) => length));
  return clamp(width / (longest * letterWidth), 1, 1.5);
}

/** One of several blocks to choose from. */
export function InserterButton<Item extends TileItem>(props: InserterButtonProps<Item>) {
  const { item, onSelect, itemWidth, maxWidth } = props;
  const styles = useStyles();
  const isCopied = item.id === 'clipboard';
  const title = isCopied ? __('Copied block') : item.title;
  // translators: %s: the name of a block type, such as "Image".
  const name = sprintf(item.isNew ? __('%s block, newly available') : __('%s block'), item.title);
  return (
    <Touchable
      accessibilityLabel={isCopied ? `${title}. ${item.title}` : name}
      accessibilityRole="button"
      disabled={item.isDisabled}
      fades
      onPress={() => onSelect(item)}
      style={[styles.tile, { width: maxWidth }, item.isDisabled && styles.disabled]}
    >
      <View
        style={[
          styles.picture,
          isCopied && styles.copied,
          { width: itemWidth ?? modalIconWrapper.width },
        ]}
      >
        {item.isNew && (
          <View style={styles.mark}>
            <SVG fill={styles.mark.color} height={22} viewBox="0 0 24 24" width={22}>
              <Path d="M9 3l1.9 5.1L16 10l-5.1 1.9L9 17l-1.9-5.1L2 10l5.1-1.9zM18 2l.9 2.1L21 5l-2.1.9L18 8l-.9-2.1L15 5l2.1-.9zM18 14l1.1 2.9L22 18l-2.9 1.1L18 22l-1.1-2.9L14 18l2.9-1.1z" />
            </SVG>
          </View>
        )}
        <BlockIcon icon={item.icon} size={32} />
      </View>
      <Text
        maxFontSizeMultiplier={getGreatestScale(title, maxWidth)}
        numberOfLines={3}
        style={[styles.title, { maxWidth }]}
      >
        {title}
      </Text>
    </Touchable>
  );
}

/** The tile and its picture's box, by which others size their grids. */
InserterButton.Styles = {
  modalItem: { alignItems: 'center', paddingLeft: 8, paddingRight: 8 },
  modalIconWrapper: {
    width: 104,
    height: 64,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.light.tile,
  },
} as const;

const { modalItem, modalIconWrapper } = InserterButton.Styles;

const useStyles = createStyles((colors) => ({
  tile: { ...modalItem, borderRadius: 8 },
  disabled: { opacity: 0.3 },
  picture: { ...modalIconWrapper, backgroundColor: colors.tile },
  copied: { backgroundColor: 'transparent', borderWidth: 1, borderColor: colors.line },
  mark: { position: 'absolute', top: 6, start: 6, color: colors.stars },
  title: {
    // Long names need all of the tile where three of them share a small screen.
    marginHorizontal: -modalItem.paddingLeft,
    paddingTop: 4,
    paddingHorizontal: 2,
    fontSize: 12,
    textAlign: 'center',
    color: colors.text,
  },
}));
