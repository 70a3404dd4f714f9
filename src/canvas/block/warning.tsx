import { Text, View, type ViewProps } from 'react-native';
import { BlockIcon, type BlockIconProps } from '@/inserter';
import { createStyles } from '@/platform/device';

interface WarningProps extends ViewProps {
  readonly title?: string;
  readonly message?: string;
  readonly icon?: BlockIconProps['icon'];
}

/** Stands where a block can't be shown. */
export function Warning({ title, message, icon, style, ...view }: WarningProps) {
  const styles = useStyles();
  return (
    <View {...view} style={[styles.box, style]}>
      {Boolean(icon) && (
        <View style={styles.icon}>
          <BlockIcon fill={styles.text.color} icon={icon} size={24} />
        </View>
      )}
      {title && <Text style={[styles.text, styles.title]}>{title}</Text>}
      {message && <Text style={[styles.text, styles.message]}>{message}</Text>}
    </View>
  );
}

const useStyles = createStyles((colors) => ({
  box: {
    alignItems: 'center',
    borderRadius: 4,
    paddingVertical: 24,
    paddingHorizontal: 8,
    backgroundColor: colors.card,
  },
  icon: { width: 24, height: 24, marginBottom: 4 },
  text: { textAlign: 'center', color: colors.text },
  title: { fontSize: 14, fontWeight: '600', marginBottom: 6 },
  message: { fontSize: 12 },
}));
