/**
 * Gives types to the used functions of two React Native packages, so that calls to them are
 * checked.
 */
declare module '@react-native/metro-config' {
  import type { MetroConfig, runBuild } from 'metro';

  // Taken from runBuild's own first parameter, so that a merged config can be passed to it without
  // a cast.
  type FullConfig = Parameters<typeof runBuild>[0];
  export function getDefaultConfig(projectRoot: string): FullConfig;
  export function mergeConfig(defaults: FullConfig, own: MetroConfig): FullConfig;
}

declare module '@react-native/assets-registry/path-support' {
  interface Picture {
    httpServerLocation: string;
    name: string;
    type: string;
  }
  export function getAndroidResourceFolderName(asset: Picture, scale: number): string;
  export function getAndroidResourceIdentifier(asset: Picture): string;
  export function getBasePath(asset: Picture): string;
}
