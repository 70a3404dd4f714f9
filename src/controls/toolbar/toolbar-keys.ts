import type { ViewProps } from 'react-native';

/** In a browser, the arrows lead from button to button. */
export const toolbarKeys: ViewProps = {};
