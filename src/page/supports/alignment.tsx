import { clsx } from 'clsx';
import { useOfferedAlignments } from '@/canvas';
import { createHigherOrderComponent } from '@/platform';
import type { PageBlockProps } from '../page-block';

/** Tells the theme's sheet how a block is aligned, unless it can't be here. */
export const withDataAlign = createHigherOrderComponent<PageBlockProps>(
  (Block) => (props) => {
    const { align } = props.attributes;
    const isOffered = useOfferedAlignments(props.name).includes(align ?? '');
    const aligned = isOffered && {
      className: clsx(props.className, `align${align}`),
      wrapperProps: { ...props.wrapperProps, 'data-align': align },
    };
    return <Block {...props} {...aligned} />;
  },
  'withDataAlign',
);
