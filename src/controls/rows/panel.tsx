import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { usePreferredColorSchemeStyle } from '@/platform/device';
import { TextControl } from './text-control';

/** Hides the line under a panel's last row: it separates rows, not panels. */
const LineCover = () => (
  <View style={usePreferredColorSchemeStyle(styles.cover, styles.coverDark)} />
);

export interface PanelBodyProps {
  readonly title?: string;
  readonly style?: StyleProp<ViewStyle>;
  readonly titleStyle?: StyleProp<TextStyle>;
  readonly children?: ReactNode;
}

/** Rows that belong together, under a title. */
export const PanelBody = ({ title, style, titleStyle, children }: PanelBodyProps) => (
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

export interface PanelAction {
  /** Unique in its list. */
  readonly label: string;
  readonly onPress: () => void;
}

/** What takes away or resets, below a panel's settings. */
export function PanelActions({ actions }: { readonly actions: readonly PanelAction[] }) {
  return (
    <View style={usePreferredColorSchemeStyle(styles.actions, styles.actionsDark)}>
      {actions.map(({ label, onPress }) => (
        <TextControl key={label} label={label} labelStyle={styles.action} onPress={onPress} />
      ))}
      <LineCover />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { paddingHorizontal: 16 },
  title: { color: '#87a6bc', paddingTop: 24, paddingBottom: 8, fontSize: 14, fontWeight: '500' },
  cover: { height: 2, marginTop: -2, backgroundColor: '#fff' },
  coverDark: { backgroundColor: '#2e2e2e' },
  actions: { borderTopWidth: 1, borderTopColor: '#e8eaeb' },
  actionsDark: { borderTopColor: '#3c434a' },
  action: { color: '#d94f4f' },
});
