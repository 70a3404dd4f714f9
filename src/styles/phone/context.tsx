import { type ComponentType, createContext, useContext } from 'react';
import { createHigherOrderComponent } from '@/platform';
import type { MergedGlobalStyles } from './block-styles';

/** The look that the theme, the containers and the block give to the views inside. */
export const GlobalStylesContext = createContext<MergedGlobalStyles>({ style: {} });

export const useGlobalStyles = (): MergedGlobalStyles => useContext(GlobalStylesContext);

/** Hands a component the look as `globalStyles`. */
export const withGlobalStyles = createHigherOrderComponent(
  (View: ComponentType<any>) => (props) => <View {...props} globalStyles={useGlobalStyles()} />,
  'withGlobalStyles',
);
