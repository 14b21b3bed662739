/*
 * Checks and requests permissions under one set of names for both systems. Each name leads to a
 * pair of functions in the table of Android or of iOS; `waysOf` picks the pair, and the two
 * exported functions at the end run one half of it. The pairs turn the host's differing answers
 * into a boolean, and an unknown name gives false.
 */
import { isANDROID } from '#/shell/platform';
import { type Authority, KivNativeUtil } from './KivNativeUtil';

export const PermissionEnum = {
  STORAGE: 'STORAGE',
  CAMERA: 'CAMERA',
  ALBUM: 'ALBUM',
  LOCATION: 'LOCATION',
  NOTIFICATION: 'NOTIFICATION',
  RECORD_AUDIO: 'RECORD_AUDIO',
} as const;
/**
 * The tables below are records over this union, so a new name doesn't compile until both systems
 * have an entry for it.
 */
export type PermissionEnum = (typeof PermissionEnum)[keyof typeof PermissionEnum];

export const AndroidPermissionEnum = {
  STORAGE: 'android.permission.WRITE_EXTERNAL_STORAGE',
  CAMERA: 'android.permission.CAMERA',
  LOCATION: 'android.permission.ACCESS_FINE_LOCATION',
  RECORD_AUDIO: 'android.permission.RECORD_AUDIO',
} as const;

interface Ways {
  /** Never asks the user. */
  check: () => Promise<boolean>;
  /**
   * Gives the state after asking. Where the system has no prompt, it is the same as `check`.
   */
  request: () => Promise<boolean>;
}

const androidPermission = (permission: string): Ways => ({
  check: () => KivNativeUtil.checkPermission(permission),
  // Only the number 0 counts as granted; an empty answer or the text "0" is a refusal.
  request: async () => (await KivNativeUtil.requestPermission(permission))?.code === 0,
});

/**
 * Takes functions, not promises, so that building the table asks the user nothing. Status 0 means
 * granted; a missing answer or status is read as 1 and so as not granted.
 */
const iosAuthority = (check: () => Promise<Authority>, request: () => Promise<Authority>): Ways => {
  const isGranted = async (authority: Promise<Authority>) => Number((await authority)?.status ?? 1) === 0;
  return { check: () => isGranted(check()), request: () => isGranted(request()) };
};

const notification: Ways = {
  check: () => KivNativeUtil.checkNotificationOpen(),
  request() {
    console.log('通知权限不支持系统弹窗请求，只能检查权限');
    return notification.check();
  },
};

const android: Record<PermissionEnum, Ways> = {
  STORAGE: androidPermission(AndroidPermissionEnum.STORAGE),
  CAMERA: androidPermission(AndroidPermissionEnum.CAMERA),
  ALBUM: androidPermission(AndroidPermissionEnum.STORAGE),
  LOCATION: {
    ...androidPermission(AndroidPermissionEnum.LOCATION),
    // Has to stand after the spread to replace its `check`; `request` stays the one from
    // `androidPermission`.
    check: () => KivNativeUtil.checkLocationAuth(),
  },
  NOTIFICATION: notification,
  RECORD_AUDIO: androidPermission(AndroidPermissionEnum.RECORD_AUDIO),
};

const NO_STORAGE_PERMISSION = 'ios没有存储权限概念，直接返回true';

const ios: Record<PermissionEnum, Ways> = {
  STORAGE: {
    async check() {
      console.log(NO_STORAGE_PERMISSION);
      return true;
    },
    async request() {
      console.warn(NO_STORAGE_PERMISSION);
      return true;
    },
  },
  CAMERA: iosAuthority(
    () => KivNativeUtil.checkCameraAuthOnly(),
    () => KivNativeUtil.checkCameraAuthority(),
  ),
  ALBUM: {
    check: () => KivNativeUtil.checkAlbumAuthority(),
    request: () => KivNativeUtil.checkIsHaveAlbumAuthority(),
  },
  LOCATION: {
    check: () => KivNativeUtil.checkLocationAuth(),
    request: () => KivNativeUtil.requestLocationAuthorization(1),
  },
  NOTIFICATION: notification,
  RECORD_AUDIO: iosAuthority(
    () => KivNativeUtil.checkMicrophoneAuthOnly(),
    () => KivNativeUtil.checkMicrophoneAuthority(),
  ),
};

/** Web pages name permissions too, so that a name may be wrong. */
function waysOf(permission: PermissionEnum): Ways | undefined {
  const all = isANDROID ? android : ios;
  // Own keys only: a name such as "toString" would otherwise find an inherited function, and
  // calling `check` on it would throw.
  if (Object.hasOwn(all, permission)) return all[permission];
  console.error(`${permission} 权限暂不支持`);
  return undefined;
}

/** Whether a permission is granted. Never asks the user. */
export const checkPermission = async (permission: PermissionEnum): Promise<boolean> =>
  (await waysOf(permission)?.check()) ?? false;

/** Asks the user for a permission where it is missing. */
export const requestPermission = async (permission: PermissionEnum): Promise<boolean> =>
  (await waysOf(permission)?.request()) ?? false;
