import type { ReactNode } from 'react';
import {
  Dimensions,
  type StyleProp,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { ALIGNMENT_BREAKPOINTS, alignmentHelpers } from './alignment';

const { isFullWidth, isWideWidth, isWider } = alignmentHelpers;

/** Lines longer than that are hard to read. */
const readableWidth = 580;
const wideWidth = 1054;

function getWideWidth(width: number, height: number): number {
  if (width / height >= 2 && width < ALIGNMENT_BREAKPOINTS.large) return 662;
  if (!isWider(width, 'small')) return width;
  return width >= ALIGNMENT_BREAKPOINTS.medium && width < ALIGNMENT_BREAKPOINTS.wide
    ? 770
    : wideWidth;
}

export interface ReadableContentViewProps {
  readonly align?: string;
  /** Lays the children out from the bottom up. */
  readonly reversed?: boolean;
  readonly style?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}

/** Centres its content and keeps it readable; "wide" and "full" content may be wider. */
export function ReadableContentView({
  align,
  reversed,
  style,
  children,
}: ReadableContentViewProps) {
  const { width, height } = useWindowDimensions();
  return (
    <View style={{ alignItems: 'center' }}>
      <View
        style={[
          { width: '100%', maxWidth: readableWidth },
          reversed && { flexDirection: 'column-reverse' },
          style,
          isFullWidth(align) && { maxWidth: '100%' },
          isWideWidth(align) && { maxWidth: getWideWidth(width, height) },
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
