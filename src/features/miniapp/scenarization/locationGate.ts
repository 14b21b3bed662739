import { AppState, type AppStateStatus, type NativeEventSubscription } from 'react-native';
import { KivDialog2 } from '#/components/dialog/KivDialog2';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { KivPermission } from '#/host/KivPermission';
import { t } from '#/i18n/i18n';
import { within } from '#/shell/clock';
import { KivLog } from '#/shell/log';
import { newestOnly } from '#/shell/newest';

const TAG = '场景化';
/** The system's settings need a moment after the permission, in ms. */
const PAUSE = 200;
const SERVICE_PATIENCE = 3000;
/** How long the system's own question may stand before the way to the settings is offered, in ms. */
const QUESTION_PATIENCE = 30_000;

const failed = (place: string) => (error: unknown) => {
  KivLog.e(TAG, `${place}异常：${error}`);
  return false;
};

/** Lets the web application begin once the location is permitted and the device's location service is on. */
export function locationGate() {
  let appStateListener: NativeEventSubscription | undefined;
  let appState: AppStateStatus | undefined;
  let requestingLocation = false;
  let isClosed = false;
  /** The dialog that is up. */
  let question = '';
  /** Each check ends the one before: an answer that comes late must not open the gate twice. */
  const checks = newestOnly();

  const forgetListener = () => {
    appStateListener?.remove();
    appStateListener = undefined;
  };

  /** Another dialog may have taken its place. */
  const hideQuestion = () => {
    if (question && KivDialog2.viewKey === question) KivDialog2.hide();
    question = '';
  };

  function ask(content: string, confirm: string, next: () => void): void {
    const onConfirm = () => {
      hideQuestion();
      next();
    };
    KivDialog2.showCommonOnlyConfirm({ content, confirm, onConfirm });
    question = KivDialog2.viewKey;
  }

  async function checkLocation(ready: () => void): Promise<void> {
    const isNewest = checks.begin();
    const goOn = () => {
      if (isClosed || !isNewest()) return;
      checks.drop();
      forgetListener();
      KivLog.i(TAG, '检查定位服务');
      setTimeout(() => isClosed || void checkLocationService(ready), PAUSE);
    };
    if (await KivPermission.isGrantedLocation().catch(failed('isGrantedLocation'))) return goOn();

    const request = KivPermission.requestLocationPermission().catch(failed('requestLocationPermission'));
    const answer = await within(QUESTION_PATIENCE, request).catch(() => undefined);
    KivLog.i(TAG, `requestLocationPermission结果：${answer}`);
    if (answer) return goOn();
    if (isClosed || !isNewest()) return;
    askForSettings(ready);
    if (answer === undefined && (await request) && isNewest()) {
      hideQuestion();
      goOn();
    }
  }

  function askForSettings(ready: () => void): void {
    forgetListener();
    appStateListener = AppState.addEventListener('change', (state) => {
      const isBack = requestingLocation && state !== appState && state === 'active';
      appState = state;
      if (!isBack) return;
      requestingLocation = false;
      KivLog.i(TAG, '重新检查定位权限');
      void checkLocation(ready);
    });
    ask(t('noLocationDes'), t('goToSettings'), () => {
      requestingLocation = true;
      KivNativeUtil.openAppSetting().catch((error) => {
        failed('openAppSetting')(error);
        // Stores may lock the settings. The question comes again then, instead of an empty screen.
        void checkLocation(ready);
      });
    });
  }

  async function checkLocationService(ready: () => void): Promise<void> {
    const isOn = await within(
      SERVICE_PATIENCE,
      KivPermission.checkLocationService().catch((error) => {
        KivLog.e(TAG, `checkLocationService异常：${JSON.stringify(error)}`);
        return false;
      }),
    ).catch(() => null);
    KivLog.i(TAG, `checkLocationService结果：${isOn}`);
    if (isClosed) return;
    if (isOn) ready();
    else retryCheckLocationService(ready);
  }

  function retryCheckLocationService(ready: () => void): void {
    ask(t('noLocationSer'), t('retry'), () => void checkLocationService(ready));
  }

  return {
    checkLocation,
    close() {
      isClosed = true;
      forgetListener();
      hideQuestion();
    },
  };
}
