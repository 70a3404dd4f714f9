import { findNodeHandle } from 'react-native';

type View = Parameters<typeof findNodeHandle>[0];

/**
 * The number by which the phone knows a view; an action sheet is anchored to it. One that merely holds others
 * needs `collapsable={false}`, or there is none on the phone, and an iPad ends the application.
 */
export const getNativeHandle = (view: View): number | undefined =>
  findNodeHandle(view) ?? undefined;
