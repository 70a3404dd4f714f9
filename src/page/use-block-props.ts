import { clsx } from 'clsx';
import { createContext, type HTMLAttributes, type Ref, useContext } from 'react';
import { getBlockProps } from '@/content';

/** Properties of the element that a block is. */
export interface BlockElementProps extends HTMLAttributes<HTMLElement> {
  readonly ref?: Ref<any>;
}

/** What the canvas wants on the element of a block. */
export const BlockElementContext = createContext<BlockElementProps>({});

/** The properties of a block's element with what its view has to add; those of the view win. */
function useElementProps(own: BlockElementProps = {}): BlockElementProps {
  const given = useContext(BlockElementContext);
  return {
    ...given,
    ...own,
    className: clsx(given.className, own.className),
    style: { ...given.style, ...own.style },
  };
}

/**
 * For the outermost element of a block's view; in a web page the view draws the whole block. `save` gives
 * the properties of the outermost saved element.
 */
export const useBlockProps = Object.assign(useElementProps, { save: getBlockProps });
