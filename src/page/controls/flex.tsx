import { clsx } from 'clsx';
import type { ComponentProps, CSSProperties } from 'react';

export interface FlexProps extends ComponentProps<'div'> {
  readonly direction?: CSSProperties['flexDirection'];
  /** Across the direction; "center" when absent. */
  readonly align?: CSSProperties['alignItems'];
  /** Along the direction. */
  readonly justify?: CSSProperties['justifyContent'];
  /** Pixels; 8 when absent. */
  readonly gap?: number;
}

/** Things side by side, or with the direction "column" below each other. */
export function Flex({ direction, align, justify, gap, className, style, ...rest }: FlexProps) {
  const box = { flexDirection: direction, alignItems: align, justifyContent: justify, gap };
  return <div {...rest} className={clsx('page-flex', className)} style={{ ...box, ...style }} />;
}

export interface FlexItemProps extends ComponentProps<'div'> {
  /** Takes all the room that is left. */
  readonly isBlock?: boolean;
}

export const FlexItem = ({ isBlock, className, ...rest }: FlexItemProps) => (
  <div {...rest} className={clsx(isBlock && 'page-block', className)} />
);
