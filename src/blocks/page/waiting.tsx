import { ActivityIndicator } from 'react-native';

/** Turns in the middle of what is still to come. */
export const Waiting = () => (
  <div aria-hidden className="block-waiting">
    <ActivityIndicator />
  </div>
);
