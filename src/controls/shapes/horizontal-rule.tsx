import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import { usePreferredColorScheme } from '@/platform/device';

const line: ViewStyle = { flex: 1, height: 2 };
const colors = { light: { backgroundColor: '#c8d7e1' }, dark: { backgroundColor: '#646970' } };

export interface HorizontalRuleProps extends ViewProps {
  readonly lineStyle?: StyleProp<ViewStyle>;
}

/** A line as wide as its place. */
export function HorizontalRule({ lineStyle, style, ...view }: HorizontalRuleProps) {
  const scheme = usePreferredColorScheme();
  return (
    <View {...view} style={[{ flexDirection: 'row' }, style]}>
      <View style={[line, colors[scheme], lineStyle]} />
    </View>
  );
}
