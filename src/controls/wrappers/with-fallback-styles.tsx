import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { createHigherOrderComponent, isShallowEqual, type Wrapper } from '@/platform';

type Styles = Readonly<Record<string, unknown>>;

/**
 * Hands a component what its drawn node looks like, as `mapNodeToProps` reads it there: until each of
 * the values is known, after every drawing. With a property `node`, it is read from that.
 */
export const withFallbackStyles = (mapNodeToProps: (node: any, props: any) => Styles): Wrapper =>
  createHigherOrderComponent(
    (Component) => (props) => {
      const [own, setOwn] = useState<View | null>(null);
      const [styles, setStyles] = useState<Styles>();
      const node = props.node ?? own;
      const isComplete = styles && Object.values(styles).every(Boolean);
      useEffect(() => {
        if (!node || isComplete) return;
        const found = mapNodeToProps(node, props);
        if (!isShallowEqual(found, styles)) setStyles(found);
      });
      const content = <Component {...props} {...styles} />;
      return props.node ? content : <View ref={setOwn}>{content}</View>;
    },
    'withFallbackStyles',
  );
