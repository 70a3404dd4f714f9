import { View } from 'react-native';
import { glyphs, Icon } from '@/icons';
import { isRTL } from '@/platform';

const mirrored = { transform: [{ scaleX: -1 }] };

/** Stands at the end of a row that leads to another page. */
export const RowArrow = () => (
  <View style={isRTL() && mirrored}>
    <Icon icon={glyphs.chevronRight} />
  </View>
);
