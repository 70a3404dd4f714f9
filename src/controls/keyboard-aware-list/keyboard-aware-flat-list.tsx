import { useContext } from 'react';
import type { KeyboardAwareFlatListProps } from './list-props';
import { NestedList } from './nested-list';
import { ScrollAreaContext } from './scroll-area';
import { ScrollingList } from './scrolling-list';

/**
 * A list of any length: only the rows on the screen and around it are drawn. Inside another one it
 * scrolls with that, unless it has to scroll by itself.
 */
export function KeyboardAwareFlatList<Item>(props: KeyboardAwareFlatListProps<Item>) {
  const area = useContext(ScrollAreaContext);
  return area && props.scrollEnabled === false ? (
    <NestedList {...props} area={area} />
  ) : (
    <ScrollingList {...props} />
  );
}
