/*
 * Lets a customer agree with a phone number and the captcha sent to it. The number and the captcha
 * live in this component's state, and PhoneFields edits both. Sending comes first and answers with
 * an outcome, where a number without an account leads to an offer to register. Verifying comes
 * second and yields the customer's pin, which goes to `callback`.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { getDialog } from '#/components/dialog/getDialog';
import { toast } from '#/components/dialog/KivToast';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions, notePage } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import type { Dispatch } from '#/shell/store';
import { AREA_CODE_SCENE_TYPE } from '../areaCode/areaCodes';
import { captchaSceneTypeEnum } from '../auth/customerRecords';
import { CAPTCHA_LENGTH, type Phone, PhoneFields } from '../phone/PhoneFields';
import { validateMobile } from '../phone/phoneRules';
import { RedButton } from '../phone/RedButton';
import type { AuthorizationScene } from './authCodeRequest';

interface Props {
  dispatch: Dispatch;
  scene?: AuthorizationScene;
  callback?: (customerPin: string) => void;
  onSwitchToQrCode?: () => void;
  onPhoneInfoChange?: (phone: Phone) => void;
}

/** A customer agrees by telling the code that was sent to their phone. */
export function PhoneAuthView({ dispatch, scene, callback, onSwitchToQrCode, onPhoneInfoChange }: Props) {
  const s = useStyles();
  const [phone, setPhone] = useState<Phone>({ areaCode: '0852', mobile: '' });
  const [captcha, setCaptcha] = useState('');
  // Both dispatches build on this object, so the captcha is verified for the same scene type and
  // number fields that sending uses.
  const request = { sceneType: captchaSceneTypeEnum.AUTH, ...phone };
  // A captcha belongs to the number it was sent to, so any change of number or area code empties
  // the field. The parent hears of the change as well.
  const change = (next: Phone) => {
    setPhone(next);
    setCaptcha('');
    onPhoneInfoChange?.(next);
  };

  const offerRegistration = () => {
    const dialog = getDialog(Global.clientType);
    dialog.showCommon({
      content: t('phoneWithoutAccount'),
      confirm: t('keyCustomerRegister'),
      // The dialog is hidden before the push, so that it does not stay above the new page. The
      // number, the scene and the callback travel along, which lets registration carry on from
      // here.
      onConfirm() {
        dialog.hide();
        const { areaCode: initAreaCode, mobile: initMobile } = phone;
        Actions.push({ routeName: 'CustomerRegister', props: { initAreaCode, initMobile, scene, callback } });
      },
    });
  };
  // The page is noted before the wait, because the customer may have left by the time the answer
  // comes, and the dialog would then open over another page. The result tells PhoneFields whether
  // a message went out: 'NO_ACCOUNT' gives false, as does each outcome other than 'SUCCESS'.
  const send = async () => {
    const isStillOnTop = notePage();
    const outcome = await dispatch({ type: 'CustomerAuth/sendPhoneCaptcha', payload: request });
    // The offer uses the phone of the render in which sending began, so it concerns the number
    // just asked about even if the field has changed since.
    if (outcome === 'NO_ACCOUNT' && isStillOnTop()) offerRegistration();
    if (outcome === 'SUCCESS') toast(t('keyCaptchaSent'));
    return outcome === 'SUCCESS';
  };
  const authorize = async () => {
    const payload = { ...request, captcha };
    const pin = await dispatch({ type: 'CustomerAuth/verifyPhoneCaptchaAndAuth', payload });
    // Without a pin nothing is reported, and the form stays as it is for another try.
    if (pin) callback?.(pin);
  };

  return (
    <View role="form" style={s.form}>
      <PhoneFields
        sceneType={AREA_CODE_SCENE_TYPE.PHONE_AUTH}
        phone={phone}
        onPhoneChange={change}
        captcha={captcha}
        onCaptchaChange={setCaptcha}
        onSend={send}
      />
      <RedButton
        title={t('authorize')}
        isReady={validateMobile(phone.mobile, phone.areaCode) && captcha.length === CAPTCHA_LENGTH}
        style={s.button}
        onPress={authorize}
      />
      <KivTouchableOpacity isNeedTimeOut={false} style={s.other} onPress={() => onSwitchToQrCode?.()}>
        <Text style={s.fontSubtitle14}>{t('authorizeByCode')}</Text>
      </KivTouchableOpacity>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  form: { flex: 1, paddingTop: 24, paddingHorizontal: 16 },
  button: { marginTop: 40 },
  other: { height: 44, marginTop: 8, alignItems: 'center', justifyContent: 'center' },
}));
