import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import { useColors } from '@/platform/device';

const line: ViewStyle = { flex: 1, height: 2 };

export interface HorizontalRuleProps extends ViewProps {
  readonly lineStyle?: StyleProp<ViewStyle>;
}

/** A line as wide as its place. */
export function HorizontalRule({ lineStyle, style, ...view }: HorizontalRuleProps) {
  const { rule } = useColors();
  return (
    <View {...view} style={[{ flexDirection: 'row' }, style]}>
      <View style={[line, { backgroundColor: rule }, lineStyle]} />
    </View>
  );
}
