import type { View } from 'react-native';

/** A phone scrolls to its text views alone. */
export function revealControls(_controls: View | null): void {}
