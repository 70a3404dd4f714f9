import { findNodeHandle } from 'react-native';

type View = Parameters<typeof findNodeHandle>[0];

/** The number by which the phone knows a view; an action sheet is anchored to it. */
export const getNativeHandle = (view: View): number | undefined =>
  findNodeHandle(view) ?? undefined;
