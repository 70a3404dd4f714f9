import type { ReactNode } from 'react';
import {
  Dimensions,
  type StyleProp,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { alignmentHelpers, getWideWidth } from './alignment';

const { isFullWidth, isWideWidth } = alignmentHelpers;

/** Lines longer than that are hard to read. */
const readableWidth = 580;
/**
 * Width by height of a window that counts as low: only that of a phone which is held sideways. For
 * blocks, any that is wider than high is one.
 */
const lowWindow = 2;

export interface ReadableContentViewProps {
  readonly align?: string;
  readonly children?: ReactNode;

  // For plug-ins alone.
  /** Lays the children out from the bottom up. */
  readonly reversed?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** Centres its content and keeps it readable; "wide" and "full" content may be wider. */
export function ReadableContentView({
  align,
  reversed,
  style,
  children,
}: ReadableContentViewProps) {
  const window = useWindowDimensions();
  return (
    <View style={{ alignItems: 'center' }}>
      <View
        style={[
          { width: '100%', maxWidth: readableWidth },
          reversed && { flexDirection: 'column-reverse' },
          style,
          isFullWidth(align) && { maxWidth: '100%' },
          isWideWidth(align) && { maxWidth: getWideWidth(window, lowWindow) },
        ]}
      >
        {children}
      </View>
    </View>
  );
}

/** Whether the window is wider than the content. */
ReadableContentView.isContentMaxWidth = (): boolean =>
  Dimensions.get('window').width > readableWidth;
