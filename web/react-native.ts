/** What `react-native` is in a browser: react-native-web, with the host modules of `web/host`. */
export * from 'react-native-web';
export { Alert } from './alert';
export { BackHandler } from './backKey';
export { Dimensions } from './dimensions';
export { NativeModules } from './host/nativeModules';
export { ScrollView } from './ScrollView';
export { StyleSheet } from './styleSheet';
export { Text } from './Text';
export { TextInput } from './TextInput';

/** Some libraries look for native modules here; a browser has none. */
export const TurboModuleRegistry = { get: () => null, getEnforcing: () => null };
