/*
 * Takes a phone number and the code sent to it, while the form above holds both values and gets
 * every change through callbacks. What is typed is stripped to digits and cut to length before it
 * goes up, and comes back down as props. Only whether the number field was left, the wait and
 * whether a code was sent are kept here. A valid number opens the send button, and a code on its
 * way starts the wait.
 */
import { useState } from 'react';
import { Keyboard, Text, TextInput, type TextInputProps, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { errorIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useAlone } from '#/shell/useAlone';
import { AreaCodeSelectByTenant } from '../areaCode/AreaCodeSelectByTenant';
import type { AreaCodeScene } from '../areaCode/areaCodes';
import { getPhoneLengthByAreaCode, validateMobile } from './phoneRules';
import { useCountdown } from './useCountdown';

export const CAPTCHA_LENGTH = 6;
/**
 * In seconds, as `startCountdown` takes them.
 */
const RESEND_AFTER = 60;

export interface Phone {
  /** Four digits: "0852". */
  areaCode: string;
  /**
   * Digits only, at most 11 for "0086" and 8 for other area codes.
   */
  mobile: string;
}

interface Props {
  /** The form that asks. */
  sceneType: AreaCodeScene;
  phone: Phone;
  onPhoneChange: (phone: Phone) => void;
  captcha: string;
  onCaptchaChange: (captcha: string) => void;
  /** Sends a code to the phone; answers whether one is on its way. */
  onSend: () => Promise<boolean>;
}

/**
 * Strips before it cuts, so spaces don't use up places: "6123 0101 9" with length 8 gives
 * "61230101".
 */
const digits = (text: string, length: number) => text.replace(/\D/g, '').slice(0, length);

/** A customer's phone number and the code that arrives on it. */
export function PhoneFields({ sceneType, phone, onPhoneChange, captcha, onCaptchaChange, onSend }: Props) {
  const s = useStyles();
  const { areaCode, mobile } = phone;
  // For the area code now chosen. A change of area code cuts the number by the new one instead: 11
  // digits under "0086" keep their first 8 under "0852".
  const length = getPhoneLengthByAreaCode(areaCode);
  const isValid = validateMobile(mobile, areaCode);
  // Starts false, and focus sets it back, so nobody is told of a wrong number while still typing
  // it.
  const [isLeft, setLeft] = useState(false);
  return (
    <>
      <View style={s.row}>
        <AreaCodeSelectByTenant
          value={areaCode}
          sceneType={sceneType}
          onChange={(code) => onPhoneChange({ areaCode: code, mobile: digits(mobile, getPhoneLengthByAreaCode(code)) })}
        />
        <Field
          placeholder={t('enterCustomerPhone')}
          autoComplete="off"
          value={mobile}
          onChangeText={(text) => onPhoneChange({ areaCode, mobile: digits(text, length) })}
          onFocus={() => setLeft(false)}
          onBlur={() => setLeft(true)}
        />
      </View>
      <View style={s.note}>{isLeft && mobile !== '' && !isValid && <WrongPhone />}</View>
      <View style={s.row}>
        <Field
          placeholder={t('enterSMSCode')}
          autoComplete="off"
          value={captcha}
          onChangeText={(text) => onCaptchaChange(digits(text, CAPTCHA_LENGTH))}
        />
        <SendButton key={areaCode + mobile} isReady={isValid} onSend={onSend} />
      </View>
    </>
  );
}

/**
 * `props` come last, so a caller can override what is set here, `style` included. The placeholder
 * doubles as the accessible name, which stays when text hides it.
 */
function Field(props: TextInputProps) {
  const s = useStyles();
  const { text, text2 } = useColors();
  return (
    <TextInput
      aria-label={props.placeholder}
      keyboardType="number-pad"
      placeholderTextColor={text2}
      cursorColor={text}
      selectionColor={text}
      style={[s.field, props.value ? s.typed : s.hint]}
      {...props}
    />
  );
}

function WrongPhone() {
  const s = useStyles();
  const { actionText } = useColors();
  return (
    <View role="alert" style={s.wrong}>
      <Picture source={errorIcon} size={14} color={actionText} />
      <Text style={s.fontRed12}>{t('invalidPhoneFormat')}</Text>
    </View>
  );
}

/**
 * Its key is area code plus number, so a change to either mounts it anew: the wait and `wasSent`
 * belong to one number, and a corrected number can get its code at once.
 */
function SendButton({ isReady, onSend }: { isReady: boolean; onSend: () => Promise<boolean> }) {
  const s = useStyles();
  const [secondsLeft, startCountdown] = useCountdown();
  const [wasSent, setSent] = useState(false);
  const alone = useAlone();
  const canSend = isReady && secondsLeft === 0;
  const send = async () => {
    Keyboard.dismiss();
    // Nothing was sent: no wait starts, and the label stays as it was.
    if (!(await onSend())) return;
    // Shows only after the wait, when the label becomes "resend" instead of "getCode".
    setSent(true);
    startCountdown(RESEND_AFTER);
  };
  return (
    <KivTouchableOpacity disabled={!canSend} isNeedTimeOut={false} style={s.send} onPress={() => void alone(send)}>
      <Text style={canSend ? s.ready : s.notReady}>
        {secondsLeft > 0 ? t('resendInXSeconds', [secondsLeft]) : t(wasSent ? 'resend' : 'getCode')}
      </Text>
    </KivTouchableOpacity>
  );
}

/**
 * `note` has a fixed height, so the fields below don't jump when the warning comes or goes.
 */
const useStyles = makeStyles((c) => ({
  row: { height: 48, flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1, borderBottomColor: c.line },
  field: { flex: 1, minWidth: 0, alignSelf: 'stretch', paddingVertical: 0, color: c.text, outlineWidth: 0 },
  typed: { fontSize: 20 },
  hint: { fontSize: 16 },
  note: { height: 34, paddingTop: 6 },
  wrong: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  send: { alignSelf: 'stretch', minWidth: 44, paddingLeft: 12, justifyContent: 'center' },
  ready: { fontSize: 14, lineHeight: 20, color: c.actionText },
  notReady: { fontSize: 14, lineHeight: 20, color: c.off },
}));
