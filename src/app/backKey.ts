import { BackHandler } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import { getCurrentRouteName, slidePopHandleRouteList } from '#/shell/Actions';
import { router } from './router';

const SECOND_PRESS = 2000;

/** The back key closes the top screen; on the last one a second press within two seconds leaves the application. */
export function listenToBackKey(): () => void {
  let pending: ReturnType<typeof setTimeout> | undefined;
  const onPress = (): boolean => {
    if (getCurrentRouteName().length > 1) {
      slidePopHandleRouteList();
      router.pop();
    } else if (pending) {
      void KivNativeUtil.exitApp();
    } else {
      toast(t('pressAgainToExit'), SECOND_PRESS);
      pending = setTimeout(() => {
        pending = undefined;
      }, SECOND_PRESS);
    }
    return true;
  };
  const listener = BackHandler.addEventListener('hardwareBackPress', onPress);
  return () => {
    listener.remove();
    clearTimeout(pending);
  };
}
