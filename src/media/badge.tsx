import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { createStyles } from '@/platform/device';

export interface BadgeProps {
  readonly label: string;
  readonly show?: boolean;
  readonly children?: ReactNode;
}

/** Lays a short text over the corner of a picture. */
export const Badge = ({ label, show = true, children }: BadgeProps) => {
  const styles = useStyles();
  return (
    <View>
      {children}
      {show && (
        <View style={styles.tag}>
          <Text style={styles.label}>{label}</Text>
        </View>
      )}
    </View>
  );
};

const useStyles = createStyles((colors) => ({
  tag: {
    position: 'absolute',
    top: 8,
    left: 8,
    zIndex: 2,
    paddingVertical: 3,
    paddingHorizontal: 6,
    borderRadius: 3,
    backgroundColor: colors.selected,
    pointerEvents: 'none',
  },
  label: { fontSize: 12, color: colors.onSelected },
}));
