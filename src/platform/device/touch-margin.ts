import type { PressableProps } from 'react-native';

/** What stands in something to press. A phone itself counts touches that fall beside it, by `hitSlop`. */
export const withTouchMargin = ({ children }: PressableProps) => children;
