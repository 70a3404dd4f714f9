import { StyleSheet, Text, View, type ViewProps } from 'react-native';
import { BlockIcon, type BlockIconProps } from '@/inserter';
import { usePreferredColorSchemeStyle } from '@/platform/device';

interface WarningProps extends ViewProps {
  readonly title?: string;
  readonly message?: string;
  readonly icon?: BlockIconProps['icon'];
}

/** Stands where a block can't be shown. */
export function Warning({ title, message, icon, style, ...view }: WarningProps) {
  const box = usePreferredColorSchemeStyle(styles.box, styles.boxDark);
  const text = usePreferredColorSchemeStyle(styles.text, styles.textDark);
  return (
    <View {...view} style={[box, style]}>
      {Boolean(icon) && (
        <View style={styles.icon}>
          <BlockIcon fill={text.color} icon={icon} size={24} />
        </View>
      )}
      {title && <Text style={[text, styles.title]}>{title}</Text>}
      {message && <Text style={[text, styles.message]}>{message}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    borderRadius: 4,
    paddingVertical: 24,
    paddingHorizontal: 8,
    backgroundColor: '#e9eff3',
  },
  boxDark: { backgroundColor: '#1e2327' },
  icon: { width: 24, height: 24, marginBottom: 4 },
  text: { textAlign: 'center', color: '#2e4453' },
  textDark: { color: '#fff' },
  title: { fontSize: 14, fontWeight: '600', marginBottom: 6 },
  message: { fontSize: 12 },
});
