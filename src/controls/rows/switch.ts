export { Switch } from 'react-native';

/** A screen reader takes a row and its switch as one: the row speaks. */
export const isSwitchSpoken = false;
