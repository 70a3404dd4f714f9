import { Platform } from 'react-native';

/** An iPhone has no fonts of the usual names, and would take that of its buttons. */
export const fonts = Platform.select({
  ios: { serif: 'ui-serif', monospace: 'Menlo' },
  default: { serif: 'serif', monospace: 'monospace' },
});
