/*
 * Gives the device an identifier that lasts and starts the large screens and tablets. initApp
 * prepares network, cookies and privacy, waits for getDeviceID, and only then opens the web page.
 * getDeviceID takes the id from findDeviceId, which weighs the host's answer against storage, and
 * shares the result through Global and the SDK. The remaining effects each raise one flag in the
 * state.
 */
import { DeviceInfo } from '#/host/DeviceInfo';
import { KivDownloadUtil } from '#/host/KivDownloadUtil';
import { KivPosUtil } from '#/host/KivPosUtil';
import { KivVexaRouter } from '#/host/KivVexaRouter';
import { KivVexaSdkManager } from '#/host/KivVexaSdkManager';
import { clearCookies, initENV } from '#/host/network';
import { Privacy } from '#/host/Privacy';
import { Actions } from '#/shell/Actions';
import { within } from '#/shell/clock';
import { env } from '#/shell/config';
import { Global } from '#/shell/Global';
import { AppLog } from '#/shell/log';
import { isANDROID } from '#/shell/platform';
import { recall, remember } from '#/shell/storage';
import { defineModel, type Effects, mergeState } from '#/shell/store';
import { uuid } from '#/shell/utils';
import { tryHost } from '../login/hostWork';
import { setLoginDeviceIdNullClick } from '../login/loginTracks';

const DEVICE_ID = 'deviceOpenUDID';

interface LoadingState {
  isGrantedDrawOverlays: boolean;
  isGrantedNetwork: boolean;
  isNetworkAvailable: boolean;
}

const state: LoadingState = { isGrantedDrawOverlays: false, isGrantedNetwork: false, isNetworkAvailable: false };

/** A host that fails or stays silent has none. */
const askHost = (): Promise<string> =>
  within(5000, Global.isPosDevice ? KivPosUtil.getPDADeviceId() : DeviceInfo.getDeviceUUID()).catch(() => '');

/**
 * Android goes straight to uuid(). Elsewhere the host is asked to generate one, and uuid() steps
 * in when that fails or gives an empty answer.
 */
const makeId = async (): Promise<unknown> =>
  (!isANDROID && (await KivVexaRouter.openURL('router://KivUtilModule/generateUUID').catch(() => ''))) || uuid();

/** The first identifier that a device gets stays its own, whatever the host says later. */
async function findDeviceId(): Promise<string> {
  const own = await askHost();
  AppLog.i('DeviceInfoModule', `获取到设备id：${own}`);
  // Empty stands for a refusal, a failure or five seconds of silence alike. This is tracked even
  // when a stored id is about to be used, because storage is read afterwards.
  if (!own) {
    setLoginDeviceIdNullClick({ deviceId: own, client: isANDROID ? 'android' : 'ios', clientType: Global.clientType });
  }
  const stored = await recall(DEVICE_ID);
  if (stored) return stored;
  // With nothing stored, a host answer 'own' is kept as 'own', while an empty one becomes a
  // generated id ending in '_local'. It is stored before it is returned, so the next start finds
  // the same one.
  const deviceId = own || `${await makeId()}_local`;
  await remember(DEVICE_ID, deviceId);
  return deviceId;
}

/** The device, and the start of those that sign in through their web container. */
export const loading = defineModel({
  namespace: 'loading',
  state,
  effects: {
    async initApp(_: object, { put }: Effects): Promise<void> {
      AppLog.i('initApp', '平板和大屏端初始化');
      initENV(env);
      // The cookies may fail to go, for instance when the host rejects the call; the start carries
      // on regardless.
      await tryHost('clearCookies', clearCookies);
      Privacy.setAcceptPrivacy(true);
      Global.isAgreePrivacy = true;
      // Awaited so that Global.deviceId is set before the page opens. The upgrade check and the
      // downloads below aren't, so they can't hold it up.
      await put({ type: 'loading/getDeviceID' });
      void put({ type: 'appUpgrade/checkUpgrade' });
      void KivDownloadUtil.appStartReDownload();
      Actions.replace({ routeName: 'ScenarizationH5' });
      void put({ type: 'login/recordNetInfo', listenFlag: true });
    },

    async getDeviceID(_: object): Promise<void> {
      const deviceId = await findDeviceId();
      AppLog.i('DeviceInfoModule', `最终设备id：${deviceId}`);
      Global.deviceId = deviceId;
      void KivVexaSdkManager.updateUuid(deviceId);
    },

    async grantDrawOverlays(_: object, { put }: Effects): Promise<void> {
      put({ type: 'loading/updateState', payload: { isGrantedDrawOverlays: true } });
    },
    async grantNetwork(_: object, { put }: Effects): Promise<void> {
      put({ type: 'loading/updateState', payload: { isGrantedNetwork: true } });
    },
    async networkAvailable(_: object, { put }: Effects): Promise<void> {
      put({ type: 'loading/updateState', payload: { isNetworkAvailable: true } });
    },
  },
  reducers: {
    updateState: mergeState<LoadingState>,
  },
});

/**
 * Merges the model into the store's own interface, under the same key as its namespace.
 */
declare module '#/shell/store' {
  interface Models {
    loading: typeof loading;
  }
}
