/*
 * Asks Android for permissions and reports them as granted elsewhere. `requestPermission` checks,
 * asks, and on refusal hands the caller's handler two ways on: open the settings or give up.
 * Opening them goes through `whenBack`, which waits for the application's return and starts the
 * same request again. The module-wide `waiting` holds a single entry, so one request at a time can
 * wait for that return. The remaining methods put single questions to a host module.
 */
import { AppState, type AppStateStatus, type NativeEventSubscription } from 'react-native';
import { isANDROID } from '#/shell/platform';
import { hostService, patience } from './hostService';
import { KivNativeUtil } from './KivNativeUtil';

/** Android's own permissions. */
export interface PermissionsAndroidModule {
  checkPermission(permission: string): Promise<boolean>;
  /** "granted" or a refusal. */
  requestPermission(permission: string): Promise<string>;
}

export interface KivNewPermissionModule {
  isGrantedNetwork(): Promise<boolean>;
  isNetworkAvailable(): Promise<boolean>;
  requestNetworkPermission(): Promise<boolean>;
  isGrantedDrawOverlays(): Promise<boolean>;
  requestDrawOverlaysPermission(): void;
  requestAutoStartPermission(): void;
  isGrantedLocation(): Promise<boolean>;
  requestLocationPermission(): Promise<boolean>;
  checkLocationService(): Promise<boolean>;
}

/** Explains the refusal: either opens the settings, after which the user is asked again, or gives up. */
export type DenialHandler = (openSettings: () => void, giveUp: () => void) => void;

const slow = { requestNetworkPermission: patience.long, requestLocationPermission: patience.long };
const host = () => (isANDROID ? hostService<KivNewPermissionModule>('KivNewPermissionModule', slow) : undefined);

async function isGranted(permission: string): Promise<boolean> {
  const slowly = { requestPermission: patience.long };
  const system = hostService<PermissionsAndroidModule>('PermissionsAndroid', slowly) as PermissionsAndroidModule;
  // The user is asked only if the permission isn't held yet. Any answer but the exact text
  // 'granted' counts as a refusal.
  return (await system.checkPermission(permission)) || (await system.requestPermission(permission)) === 'granted';
}

let lastState: AppStateStatus | undefined;
/** Whoever has sent the user to the settings and waits for the return. */
let waiting: { subscription: NativeEventSubscription; giveUp: () => void } | undefined;

function whenBack(askAgain: () => void, giveUp: () => void): void {
  waiting?.subscription.remove();
  // A different request that was waiting is given up, since its listener is gone and it would
  // never finish. The same `giveUp` means that the same request has opened the settings again, so
  // it stays alive.
  if (waiting?.giveUp !== giveUp) waiting?.giveUp();
  const subscription = AppState.addEventListener('change', (state) => {
    // Only a change into 'active' counts as the return; a repeated 'active' doesn't ask again.
    const isBack = state === 'active' && state !== lastState;
    lastState = state;
    if (!isBack) return;
    // Cleared before asking again: an entry left behind would make the next request give up one
    // that has already finished.
    subscription.remove();
    waiting = undefined;
    askAgain();
  });
  waiting = { subscription, giveUp };
}

/** Permissions that only Android asks for; elsewhere they are granted. */
export const KivPermission = {
  async requestPermission(
    permission: string,
    onDenied: DenialHandler,
    onGranted?: () => void,
    giveUp: () => void = () => {},
  ): Promise<void> {
    if (!isANDROID || (await isGranted(permission))) {
      onGranted?.();
      return;
    }
    const openSettings = () => {
      // Starts listening before the settings open, so that leaving the application is already
      // noticed. Passing the same `giveUp` along lets `whenBack` recognise the request in the next
      // round.
      whenBack(() => KivPermission.requestPermission(permission, onDenied, onGranted, giveUp), giveUp);
      KivNativeUtil.openAppSetting();
    };
    onDenied(openSettings, giveUp);
  },

  // Off Android there is no host and the answer is true, as it is when the module or method is
  // missing. `??` keeps a false from the host, which `||` would turn into true.
  isGrantedNetwork: async (): Promise<boolean> => (await host()?.isGrantedNetwork?.()) ?? true,
  isNetworkAvailable: async (): Promise<boolean> => (await host()?.isNetworkAvailable?.()) ?? true,
  requestNetworkPermission: async (): Promise<boolean> => (await host()?.requestNetworkPermission?.()) ?? true,
  /** Drawing over other applications. */
  isGrantedDrawOverlays: async (): Promise<boolean> => (await host()?.isGrantedDrawOverlays?.()) ?? true,
  async requestDrawOverlaysPermission(): Promise<void> {
    host()?.requestDrawOverlaysPermission?.();
  },
  async requestAutoStartPermission(): Promise<void> {
    host()?.requestAutoStartPermission?.();
  },
  isGrantedLocation: async (): Promise<boolean> => (await host()?.isGrantedLocation?.()) ?? true,
  requestLocationPermission: async (): Promise<boolean> => (await host()?.requestLocationPermission?.()) ?? true,
  /** Whether the device's location service is on. */
  checkLocationService: async (): Promise<boolean> => (await host()?.checkLocationService?.()) ?? true,
};
