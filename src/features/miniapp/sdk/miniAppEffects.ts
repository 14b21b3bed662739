import { DeviceInfo } from '#/host/DeviceInfo';
import { offerWorkOrder } from '#/net/workOrder';
import { isPrdEnv } from '#/shell/config';
import { Global } from '#/shell/Global';
import { recall, remember } from '#/shell/storage';
import type { Effects } from '#/shell/store';
import { isRecord } from '#/shell/utils/records';
import { forgetDefaults } from '../bridge/fetchRequest';
import { forgetPageFiles } from '../bridge/pageFiles';
import { hostConfig } from './hostConfig';
import { type H5RequestListener, KivMiniAppApi } from './KivMiniAppApi';
import { startPolling, updateEngine } from './updateEngine';

const DEBUG_URI = 'debugUri';

/** What a page's gateway call got may ask for a work order, as the application's own answers do. */
const followPageCall: H5RequestListener = ({ data, headers = {} } = {}) => {
  if (isRecord(data)) void offerWorkOrder({ data, headers });
};

async function start(deferConsumePollBoot: boolean, { put }: Effects): Promise<void> {
  console.log('初始化Ostra');
  Global.deviceInfo ??= {
    screen: await DeviceInfo.getResolution(),
    d_model: await DeviceInfo.getDeviceModel(),
    d_brand: '',
  };
  KivMiniAppApi.insertH5RequestListen(followPageCall);
  const { polling } = updateEngine;
  await KivMiniAppApi.initSdk({ ...hostConfig(), ...(!deferConsumePollBoot && { consumeUpdatePolling: polling }) });
  put({ type: 'miniApp/updateState', payload: { debugUri: (await recall(DEBUG_URI)) ?? '' } });
}

let starting: Promise<void> | undefined;

/** Starts the mini-apps for whoever has signed in. Sign-in and home ask at the same time: one start is enough. */
export async function initMaApp(
  { payload: { deferConsumePollBoot = false } = {} }: { payload?: { deferConsumePollBoot?: boolean } },
  tools: Effects,
): Promise<void> {
  if (!deferConsumePollBoot) return start(false, tools);
  const own = starting ?? start(true, tools);
  starting = own;
  await own.finally(() => {
    if (starting === own) starting = undefined;
  });
}

/** The login ends: what mini-apps have set or been handed is not for the next colleague. */
export async function forgetStaff(_: object): Promise<void> {
  starting = undefined;
  updateEngine.stopConsumeUpdatePolling();
  forgetDefaults();
  forgetPageFiles();
}

export async function startConsumeUpdatePolling(_: object): Promise<void> {
  // The login may have ended while the look before this one still asked something.
  if (updateEngine.polling && Global.vexaLoginInfo.pin) startPolling(updateEngine.polling);
}

export async function setDebugMiniApp(
  { payload: { uri = '' } }: { payload: { uri?: string } },
  { put }: Effects,
): Promise<void> {
  if (isPrdEnv) {
    console.warn('生产环境不支持轻应用调试');
    return;
  }
  put({ type: 'miniApp/updateState', payload: { debugUri: uri } });
  void remember(DEBUG_URI, uri);
}
