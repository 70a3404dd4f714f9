/*
 * Passes its properties, without `children`, to the function that it has as its child; any other
 * child brings a warning and draws nothing.
 */
import type { ReactNode } from 'react';

type ItemProps = Readonly<Record<string, any>>;

export interface ToolbarItemProps extends ItemProps {
  readonly children?: (props: ItemProps) => ReactNode;
}

/** Hands its properties to whatever draws the item. */
export function ToolbarItem({ children, ...props }: ToolbarItemProps): ReactNode {
  if (typeof children === 'function') return children(props);
  console.warn(
    '`ToolbarItem` is a generic headless component that accepts only function children props',
  );
  return null;
}
