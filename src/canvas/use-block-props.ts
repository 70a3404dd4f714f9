import type { ViewStyle } from 'react-native';
import { getBlockProps } from '@/content';

const filling = { flex: 1 };

/** The properties of a block's outermost view. */
const getViewProps = <Props extends { readonly style?: ViewStyle }>(
  props: Props = {} as Props,
): Omit<Props, 'style'> & { readonly style: ViewStyle } => ({
  ...props,
  style: props.style ? { ...filling, ...props.style } : filling,
});

/** `save` gives those of its outermost saved element. */
export const useBlockProps = Object.assign(getViewProps, { save: getBlockProps });
