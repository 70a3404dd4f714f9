import { clsx } from 'clsx';
import type { ComponentProps, CSSProperties } from 'react';

export interface FlexProps extends ComponentProps<'div'> {
  readonly direction?: 'row' | 'column';
  /** Across the direction. Rows are centred when absent, columns as wide as can be. */
  readonly align?: CSSProperties['alignItems'];
  /** Along the direction. */
  readonly justify?: CSSProperties['justifyContent'];
  readonly wrap?: CSSProperties['flexWrap'];
  /** Pixels; 8 when absent. */
  readonly gap?: number;
}

/** Things side by side, or with the direction "column" below each other. */
export function Flex(props: FlexProps) {
  const { direction, align, justify, wrap, gap, className, style, ...rest } = props;
  const box = {
    flexDirection: direction,
    alignItems: align ?? (direction === 'column' ? 'stretch' : undefined),
    justifyContent: justify,
    flexWrap: wrap,
    gap,
  };
  return <div {...rest} className={clsx('page-flex', className)} style={{ ...box, ...style }} />;
}

export interface FlexItemProps extends ComponentProps<'div'> {
  /** Takes all the room that is left. */
  readonly isBlock?: boolean;
}

export const FlexItem = ({ isBlock, className, ...rest }: FlexItemProps) => (
  <div {...rest} className={clsx(isBlock && 'page-block', className)} />
);
