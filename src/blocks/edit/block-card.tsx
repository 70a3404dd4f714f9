import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { createStyles } from '@/platform/device';

interface BlockCardProps {
  readonly icon: ReactNode;
  readonly title?: string;
  readonly description?: string;
  /** Text for what a press on the card does. */
  readonly action?: string;
  /** Whether the description says what has gone wrong. */
  readonly isError?: boolean;
}

/** A card in the place of a block whose content can't be shown in the post. */
export function BlockCard({ icon, title, description, action, isError }: BlockCardProps) {
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <View style={styles.icon}>{icon}</View>
      {title && <Text style={styles.title}>{title}</Text>}
      {description && (
        <Text style={[styles.description, isError && styles.error]}>{description}</Text>
      )}
      {action && <Text style={styles.action}>{action}</Text>}
    </View>
  );
}

const useStyles = createStyles((colors) => ({
  card: {
    flexGrow: 1,
    minHeight: 142,
    padding: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: colors.card,
  },
  icon: { marginBottom: 4 },
  title: { textAlign: 'center', fontSize: 14, fontWeight: '500', color: colors.text },
  description: { marginTop: 4, textAlign: 'center', fontSize: 14, color: colors.textWeak },
  error: { color: colors.danger },
  action: {
    width: '100%',
    marginTop: 8,
    textAlign: 'center',
    fontSize: 14,
    fontWeight: '500',
    color: colors.action,
  },
}));
