import type { ViewProps } from 'react-native';

/** A phone leaves the focus to the person. */
export const firstFocus: Pick<ViewProps, 'style' | 'tabIndex'> = {};
