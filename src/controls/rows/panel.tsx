import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { createStyles, lineStart } from '@/platform/device';
import type { Action } from '../picker/entry';
import { TextControl } from './text-control';

/** Hides the line under a panel's last row: it separates rows, not panels. */
const LineCover = () => <View style={useStyles().cover} />;

export interface PanelBodyProps {
  readonly title?: string;
  readonly style?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;

  // For plug-ins alone.
  readonly titleStyle?: StyleProp<TextStyle>;
}

/** Rows that belong together, under a title. */
export function PanelBody({ title, style, titleStyle, children }: PanelBodyProps) {
  const styles = useStyles();
  return (
    <View style={[styles.panel, style]}>
      {Boolean(title) && (
        <Text accessibilityRole="header" style={[styles.title, titleStyle]}>
          {title}
        </Text>
      )}
      {children}
      <LineCover />
    </View>
  );
}

/** What takes away or resets, below a panel's settings. */
export function PanelActions({ actions }: { readonly actions: readonly Action[] }) {
  const styles = useStyles();
  return (
    <View style={styles.actions}>
      {actions.map(({ label, onPress }) => (
        <TextControl key={label} label={label} labelStyle={styles.action} onPress={onPress} />
      ))}
      <LineCover />
    </View>
  );
}

const useStyles = createStyles((colors) => ({
  panel: { paddingHorizontal: 16 },
  title: {
    color: colors.groupTitle,
    paddingTop: 24,
    paddingBottom: 8,
    fontSize: 14,
    fontWeight: '500',
    textAlign: lineStart,
  },
  cover: { height: 2, marginTop: -2, backgroundColor: colors.surface },
  actions: { borderTopWidth: 1, borderTopColor: colors.line },
  action: { color: colors.danger },
}));
