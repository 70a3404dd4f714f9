/**
 * For `textAlign` of a `Text`: where its lines begin and end in the interface's language. A phone mirrors "left"
 * and "right" there by itself, but not those of a `TextInput`.
 */
export const lineStart = 'left';
export const lineEnd = 'right';
