import { Platform } from 'react-native';

/** In a browser Chinese takes the application's own typeface. */
export const monospace = {
  fontFamily: Platform.select({ ios: 'Menlo', web: "monospace, 'Segoe UI'", default: 'monospace' }),
};
