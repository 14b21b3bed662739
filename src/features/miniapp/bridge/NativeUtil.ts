/*
 * Carries out device operations that pages ask for by name. nativeMethod handles a few names
 * itself, sends picture calls by platform, and passes the rest to the host's module with the
 * parameters spread into arguments. A method that the host module lacks is answered with a text
 * instead of an exception, so callers must look at the result.
 */
import { Linking, StatusBar, type StatusBarStyle } from 'react-native';
import { getKivMaNativeUtilInfo } from '#/host/KivMaNativeUtil';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { getKivUtilPictureModule } from '#/host/KivUtilPictureModule';
import { isANDROID, isIOS } from '#/shell/platform';
import { isEmpty } from '#/shell/time';
import { isRecord } from '#/shell/utils/records';
import { KivMiniAppConsole } from '../sdk/console';
import { isEmptyObject } from '../sdk/pages';
import { type MapPath, openMapPath } from './openMapPath';
import { platform } from './platform';

type Operation = (...args: unknown[]) => unknown;

/** A method that a module has by itself: what every record can do isn't meant. */
function operationOf(module: object | undefined, name: string): Operation | undefined {
  // The test against an empty object shuts out inherited names such as toString or constructor,
  // which a page could otherwise name. Using apply keeps the module as this.
  const operation = name in {} ? undefined : (module as Record<string, unknown> | undefined)?.[name];
  return typeof operation === 'function' ? (...args) => operation.apply(module, args) : undefined;
}

/** Pages give a list where a method takes several arguments. */
const argumentsOf = (params: unknown): unknown[] => (isEmpty(params) ? [] : Array.isArray(params) ? params : [params]);

/** Calls the host's module for mini-apps, or answers that this host can't do it. */
function callHost(asked: string, ...args: unknown[]): unknown {
  // Pages use one name on both systems, and Android's module has the operation under another.
  const name = isANDROID && asked === 'openSafari' ? 'openDefaultBrowser' : asked;
  const operation = operationOf(getKivMaNativeUtilInfo(), name);
  if (operation) return operation(...args);
  KivMiniAppConsole.warn(`${platform}系统暂不支持该方法, ${name}`);
  return `暂不支持该方法:系统${platform}, ${name}`;
}

/** iOS counts in thousands of bytes. */
const processCapacity = (pictures: unknown): unknown =>
  Array.isArray(pictures)
    ? pictures.map((picture) => (picture?.capacity ? { ...picture, capacity: picture.capacity * 1000 } : picture))
    : pictures;

async function pictureOnIOS(name: string, params: unknown): Promise<unknown> {
  // Sizes in the answer are scaled to bytes, so a capacity of 2 becomes 2000. Entries without a
  // capacity, and answers that aren't lists, pass unchanged.
  if (name !== 'takePicture') return processCapacity(await callHost(name, params));
  const options = isRecord(params) ? params : {};
  // A missing or empty type becomes 'image'. Parameters that aren't a record are replaced by this
  // default alone.
  return processCapacity(await callHost(name, { ...options, type: options.type || 'image' }));
}

function pictureOnAndroid(name: string, params: unknown): unknown {
  // Only the exact value true selects KivNativeUtil. Anything else goes to the picture module.
  const isOwn = isRecord(params) && params.useSelvoAppFunc === true;
  const operation = operationOf(isOwn ? KivNativeUtil : getKivUtilPictureModule(), name);
  if (!operation) KivMiniAppConsole.error(`没有找到${name}方法`);
  // An empty object counts as no argument at all. When the method is missing, the result is
  // undefined after the logged error.
  return operation?.(...(isEmptyObject(params) ? [] : argumentsOf(params)));
}

/**
 * iOS only checks the permission, while Android's method also requests it. macOS gets a text, and
 * other platforms get undefined.
 */
function albumAuthority(): unknown {
  if (isIOS) return callHost('checkIsHaveAlbumAuthority');
  if (isANDROID) return callHost('checkAndRequestWriteExternalStoragePermission');
  return platform === 'macos' ? `暂不支持该方法:系统${platform}` : undefined;
}

async function sendSms(phone: unknown): Promise<void> {
  if (isIOS || isANDROID) await Linking.openURL(`sms:${phone}`);
  else KivMiniAppConsole.warn(`${platform}系统暂不支持该方法`);
}

/** What pages of mini-apps may do with the device. */
export const NativeUtil = {
  async nativeMethod(method: unknown, params?: unknown): Promise<unknown> {
    const name = String(method);
    switch (name) {
      case 'sendSms':
        return sendSms(params);
      case 'checkIsHaveAlbumAuthority':
        return albumAuthority();
      case 'openMapPath':
        return openMapPath(params as MapPath);
      case 'setStatusBar':
        return StatusBar.setBarStyle((params || 'default') as StatusBarStyle);
      case 'chooseSource':
      case 'takePicture':
      case 'imgPath2Base64':
        if (isANDROID) return pictureOnAndroid(name, params);
        // What neither line takes leaves the switch and reaches callHost below: imgPath2Base64 on
        // iOS, and all three names on other platforms.
        if (isIOS && name !== 'imgPath2Base64') return pictureOnIOS(name, params);
    }
    // A list is spread, so [1, 2] arrives as two arguments. To pass a list as one argument, a page
    // has to wrap it in another.
    return callHost(name, ...argumentsOf(params));
  },
  openMapPath,
};
