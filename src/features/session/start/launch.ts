import { showDefaultTexts } from '#/features/languages/changeLanguage';
import { initLanguage } from '#/features/languages/initLanguage';
import { initAppShortcut, initURLScheme } from '#/features/links/shortcuts';
import { KivMainUtil } from '#/host/KivMainUtil';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { KivPosUtil } from '#/host/KivPosUtil';
import { KivScreenUtil } from '#/host/KivScreenUtil';
import { initENV } from '#/host/network';
import { DEFAULT_LANGUAGE } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import { ClientTypeEnum } from '#/shell/clientType';
import { within } from '#/shell/clock';
import { env, isTestEnv, setTestSwimLane } from '#/shell/config';
import { initializeEnvConfig } from '#/shell/envConfig';
import { Global } from '#/shell/Global';
import { isANDROID } from '#/shell/platform';
import { setClientType } from '#/shell/setClientType';
import { recall } from '#/shell/storage';
import { dispatch } from '#/shell/store';
import { onAppState } from './appState';
import { followScreenSize, measureScreen } from './screenMetrics';

const TEST_ENV_SWIM_LANE_STORAGE_KEY = 'testEnvSwimLane';

/** How long the first screen waits for the languages. */
const PATIENCE = 15_000;

/** Sets the application up and starts what fits the device. */
export async function launch(): Promise<void> {
  // Whose keys sign the calls, and who answers them, is settled before the first one.
  await initTestEnvSwimLane();
  initENV(env);
  await within(PATIENCE, initLanguage(DEFAULT_LANGUAGE)).catch((error) => {
    handleCatchError('initLanguage', error);
    return showDefaultTexts();
  });
  followScreenSize();
  await initClientType();
  measureScreen();
  if (Global.isScenarizationClient) KivScreenUtil.setFullScreen();
  if (Global.isPhoneOrPosClient) listenToPushMessages();
  await initApp();
}

const askClientType = async (): Promise<ClientTypeEnum> =>
  (await KivPosUtil.isPosDevice()) ? ClientTypeEnum.pos : KivMainUtil.getClientType();

/** The entry has asked the host already; only where that failed it is asked again. One that can't tell is a phone. */
async function initClientType(): Promise<void> {
  if (Global.clientType) return;
  const clientType = await askClientType().catch((error) => {
    handleCatchError('initClientType', error);
    return ClientTypeEnum.phone;
  });
  setClientType(clientType);
}

async function initTestEnvSwimLane(): Promise<void> {
  const lane = isTestEnv && (await recall(TEST_ENV_SWIM_LANE_STORAGE_KEY));
  if (lane) setTestSwimLane(lane);
  // What was chosen in the debug tools has the last word.
  await initializeEnvConfig();
}

function listenToPushMessages(): void {
  KivNativeUtil.onPushMessageArrived(({ pushMessageArgs }) =>
    dispatch({ type: 'messageCenter/receivePushMessageArrivedHandler', payload: { pushMessageArgs } }),
  );
  KivNativeUtil.onReceivePushMessage(({ pushMessageArgs }) =>
    dispatch({ type: 'messageCenter/receivePushMessageHandler', payload: { pushMessageArgs } }),
  );
}

async function initApp(): Promise<void> {
  onAppState();
  // Large screens start once the network is there.
  if (Global.isScenarizationClient) return;
  // The sign-in looks for what the application was opened with.
  await dispatch({ type: 'nativeModel/handleNativeCacheLaunchData', payload: { launchStep: 'start' } });
  if (isANDROID) hideSplash();
  dispatch({ type: 'login/initApp' });
  // Tablets have neither.
  if (!Global.isPhoneOrPosClient) return;
  void initAppShortcut();
  void initURLScheme();
}

export const hideSplash = (): void => void KivNativeUtil.hideSplash();
