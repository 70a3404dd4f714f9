import { View, type ViewProps } from 'react-native';
import { isRTL } from '@/platform';
import './reading-direction.css';

/** The browser's form of the phone kit takes the direction as a property. */
export const ReadingDirection = (view: ViewProps) => (
  <View {...view} {...{ dir: isRTL() ? 'rtl' : 'ltr' }} />
);
