/*
 * Draws a round icon button that places itself at the top right of its parent, which therefore has
 * to be the picture's box. Callers give the icon, texts and press handler; role, place and size
 * are fixed here.
 */
import { View } from 'react-native';
import { keepFocus } from '@/controls';
import { type Glyph, Icon } from '@/icons';
import { createStyles, Touchable, type TouchableProps } from '@/platform/device';

export interface CornerButtonProps
  extends Pick<TouchableProps, 'accessibilityLabel' | 'accessibilityHint' | 'onPress'> {
  readonly icon: Glyph;
}

/** The round button in the corner of a selected picture. */
export function CornerButton({ icon, ...button }: CornerButtonProps) {
  const styles = useStyles();
  return (
    <Touchable
      {...keepFocus}
      {...button}
      accessibilityRole="button"
      hitSlop={2}
      style={styles.corner}
    >
      <View style={styles.disc}>
        <Icon color={styles.glyph.color} icon={icon} size={16} />
      </View>
    </Touchable>
  );
}

/**
 * The disc's 30 less 7 of padding on both sides leaves 16, the icon's size. `glyph` just carries
 * the theme's colour to the icon.
 */
const useStyles = createStyles((colors) => ({
  corner: { position: 'absolute', top: 0, right: 0, zIndex: 2, width: 44, height: 44 },
  disc: {
    position: 'absolute',
    top: 5,
    right: 5,
    width: 30,
    height: 30,
    padding: 7,
    borderRadius: 22,
    backgroundColor: colors.selected,
  },
  glyph: { color: colors.onSelected },
}));
