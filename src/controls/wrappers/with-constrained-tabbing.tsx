import { View } from 'react-native';
import { createHigherOrderComponent } from '@/platform';
import { keepTabInside } from './keep-tab-inside';

/** Has the Tab key of a keyboard go round inside the component. */
export const withConstrainedTabbing = createHigherOrderComponent(
  (Component) => (props) => (
    <View {...keepTabInside} tabIndex={-1}>
      <Component {...props} />
    </View>
  ),
  'withConstrainedTabbing',
);
