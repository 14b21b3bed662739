/*
 * Brings together the input, the consent and the operations of the login screen. On mount it
 * withdraws the consent, restores the last way to sign in and loads the countries. Signing in and
 * changing the way to do so both run at once with consent and otherwise wait in the reminder. The
 * network work itself is left to store actions, which receive the typed values as payload.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import { getDefaultPhoneCodeInfo } from '#/features/languages/internationalizationDefaults';
import { KivPosUtil } from '#/host/KivPosUtil';
import { KivVexaSdkManager } from '#/host/KivVexaSdkManager';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { useDebounced } from '#/shell/debounce';
import { Global } from '#/shell/Global';
import { recall, remember } from '#/shell/storage';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import { afterDrawing } from '#/shell/whenIdle';
import { tryHost } from '../hostWork';
import { loginClickTrack, loginPagePvTrack } from '../loginTracks';
import { LOCAL_STORAGE_CURRENT_LOGIN_TYPE_KEY, LOGIN_TYPE_ENUM, type LoginType } from '../loginTypes';
import { SMS_CODE_LENGTH } from './MessageLoginItem';
import { useAgreement } from './useAgreement';

/** State and operations of the login screen. */
export function useLogin() {
  const agreement = useAgreement();
  const { agreeFlag, showAgreePrivacyDialog } = agreement;
  const userAccount = useSelect((state) => state.login.loginInfo.userAccount ?? '');
  const key = useSelect((state) => state.login.currentLoginType.key);
  // Password and code live here and not in the store, so they are gone once the screen unmounts.
  const [pass, setPass] = useState('');
  const [messageCode, setMessageCode] = useState('');
  const [firstReceiveMessageCode, setFirstReceiveMessageCode] = useState(true);
  const [podDeviceId, setPodDeviceId] = useState('');

  const canLogin = (): boolean => {
    // Enabled even without a tick, because the press itself then opens the reminder.
    if (key === 'authorize' || key === 'qrcode') return true;
    if (!agreeFlag || !userAccount) return false;
    // A password need only be non-empty; a message code must have exactly six characters, so 12345
    // and 1234567 are both refused.
    return key === 'password' ? pass !== '' : messageCode.length === SMS_CODE_LENGTH;
  };

  // Does not look at the consent. The reminder runs the copy made while agreeFlag was still false,
  // and a check in here would stop it.
  const onLoginButtClickHandler = () => {
    const loginType = LOGIN_TYPE_ENUM()[key];
    loginClickTrack({ loginType: loginType.key });
    dispatch({ type: 'login/recordNetInfo' });
    if (loginType.key === 'password') {
      dispatch({ type: 'login/login', payload: { loginType, username: userAccount, password: pass } });
    } else if (loginType.key === 'message') {
      // Read at the moment of the press, which spares the hook a subscription to the country.
      const { phoneCode } = getStore().getState().Internationalization.currentPhoneCodeInfo;
      const payload = { loginType, phone: userAccount, messageCode, phoneCode };
      dispatch({ type: 'login/messageCodeLogin', payload });
    } else if (loginType.key === 'authorize') dispatch({ type: 'login/vexaMallAppAuthLogin' });
    else Actions.push({ routeName: 'VexaMallScanCodeLogin' });
  };

  const onLoginButtClick = () => {
    Keyboard.dismiss();
    // Enter in the last field also leads here and passes by the disabled button, so the condition
    // is tested again.
    if (!canLogin()) return;
    if (agreeFlag) onLoginButtClickHandler();
    else showAgreePrivacyDialog(onLoginButtClickHandler);
  };

  const changeLoginTypeHandler = async (loginType: LoginType) => {
    // Stored before the screen changes, so that the next visit opens with the same form.
    await remember(LOCAL_STORAGE_CURRENT_LOGIN_TYPE_KEY, loginType.key);
    await dispatch({ type: 'login/changeLoginType', payload: { loginType } });
  };

  const changeLoginType = (loginType: LoginType, checkAgree = true) => {
    // Restoring the stored way at the start passes checkAgree as false, since no consent can exist
    // yet and a reminder would greet every visitor.
    if (!checkAgree || agreeFlag) void changeLoginTypeHandler(loginType);
    else showAgreePrivacyDialog(() => changeLoginTypeHandler(loginType));
  };

  const loadData = async () => {
    // A failure is swallowed and leaves the device id empty.
    if (Global.isPosDevice) KivPosUtil.getPDADeviceId().then(setPodDeviceId, () => {});
    // Only the sign-in by message code asks for a country. Who is quicker than its list begins with the default one.
    if (!getStore().getState().Internationalization.currentPhoneCodeInfo.phoneCode) {
      const currentPhoneCodeInfo = getDefaultPhoneCodeInfo();
      dispatch({ type: 'Internationalization/setCurrentPhoneCodeInfo', currentPhoneCodeInfo });
    }
    // Postponed so that the first drawing does not wait for it. The stored country comes first,
    // because the list of phone codes is requested with it.
    afterDrawing(() =>
      dispatch({
        type: 'Internationalization/getStorageCountry',
        successCallBack: (countryInfo) => void dispatch({ type: 'Internationalization/getPhoneCodeList', countryInfo }),
      }),
    );
    const storedKey = await recall(LOCAL_STORAGE_CURRENT_LOGIN_TYPE_KEY);
    const types = LOGIN_TYPE_ENUM();
    // A missing or unknown key falls back to the password.
    changeLoginType(Object.values(types).find(({ key }) => key === storedKey) ?? types.password, false);
  };

  // firstInstallHandler has to wait for storage, so the consent is withdrawn before its dialog can
  // appear, and an agreement given there is not undone.
  const start = useEffectEvent(() => {
    loginPagePvTrack();
    void agreement.firstInstallHandler();
    agreement.changeAgreeFlag(false);
    void loadData();
  });
  useEffect(() => start(), []);

  const uploadLog = useDebounced(async () => {
    // Without consent nothing is uploaded.
    if (!agreeFlag) return;
    // Awaited so that the device id is handed over before the upload begins.
    if (Global.isPosDevice) await tryHost('updateUuid', () => KivVexaSdkManager.updateUuid(podDeviceId));
    // The upload code is loaded on first use; if that fails, the user sees a network error.
    import('#/features/settings/uploadClientLog').then(
      ({ uploadClientLog }) => uploadClientLog(),
      () => toast(t('networkError')),
    );
  }, 2000);

  return {
    agreement,
    pass,
    setPass,
    messageCode,
    setMessageCode,
    firstReceiveMessageCode,
    setFirstReceiveMessageCode,
    canLogin,
    onLoginButtClick,
    changeLoginType: useSteady(changeLoginType),
    uploadLog,
  };
}
