import type { AccessibilityRole } from 'react-native';

/** A picture that can be pressed. */
export const imageButton: AccessibilityRole = 'imagebutton';
