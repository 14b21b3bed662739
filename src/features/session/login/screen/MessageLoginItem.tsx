/*
 * Shows the form for signing in by a text message: a phone number with its country code, the
 * received code, and a button that requests one. The number lives in the store and the code with
 * the caller, so this component holds no input itself. SendCodeButton checks the consent and the
 * number before it asks for a code, and closes itself against repeated presses until the caller's
 * callback arrives. After that the countdown, which the caller passes in, keeps it disabled.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { useRef } from 'react';
import { Image, Keyboard, Pressable, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { toast } from '#/components/dialog/KivToast';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { KivSplitLine } from '#/components/text/dividers';
import type { PhoneCodeInfo } from '#/features/languages/internationalizationDefaults';
import { t } from '#/i18n/i18n';
import { dispatch } from '#/shell/store';
import { isPhoneNumberCorrectByCountryCode } from '#/shell/utils';
import { type LoginInfo, LoginInfoInput } from './LoginInfoInput';

/**
 * Shared with canLogin in useLogin, so that the error under the field and the state of the login
 * button follow the same length.
 */
export const SMS_CODE_LENGTH = 6;

interface Props {
  loginInfo: LoginInfo;
  messageCode: string;
  /**
   * Whoever sends the request has to call callback when it is over, refused or not; until then the
   * send button ignores presses.
   */
  getMessageCode?: (request: { phone: string; phoneCode: string; callback: () => void }) => void;
  onMsgCodeChange?: (text: string) => void;
  /** Seconds until another code may be asked for. */
  messageLoginCountDown: number;
  /** No request for a code has come back yet. */
  firstReceiveMessageCode: boolean;
  setFirstReceiveMessageCode?: (flag: boolean) => void;
  agreeFlag: boolean;
  /**
   * Keeps the action and runs it once the user agrees; declining leaves it undone.
   */
  showAgreePrivacyDialog?: (action: () => void) => void;
  currentPhoneCodeInfo?: Partial<PhoneCodeInfo>;
  openSelectPhoneCodePanel?: () => void;
  /** Enter in the last field. */
  onSubmit?: () => void;
}

/** Phone number and the code that arrives on it. */
export function MessageLoginItem(props: Props) {
  const { loginInfo, messageCode, onMsgCodeChange, currentPhoneCodeInfo, openSelectPhoneCodePanel, onSubmit } = props;
  const s = useStyles();
  // The password form uses the same store field, so an account typed there shows up here as the
  // phone number.
  const phone = loginInfo.userAccount ?? '';
  // One result serves both the error under the field and the send button. With country code 86,
  // 1380000 is refused and 13800000001 accepted.
  const isPhoneCorrect = isPhoneNumberCorrectByCountryCode(phone, currentPhoneCodeInfo?.countryCode);
  return (
    <View style={s.mh24}>
      <LoginInfoInput
        placeholder={t('enterVexaPhoneNumber')}
        autoComplete="tel-national"
        textContentType="telephoneNumber"
        keyboardType="numeric"
        value={phone}
        error={!isPhoneCorrect && t('invalidPhoneFormat')}
        onChangeText={(userAccount) =>
          dispatch({ type: 'login/updateState', payload: { loginInfo: { ...loginInfo, userAccount } } })
        }
        leftRender={() => (
          <PhoneCodeSelector currentPhoneCodeInfo={currentPhoneCodeInfo} onPress={openSelectPhoneCodePanel} />
        )}
      />
      <View style={s.mt36}>
        <LoginInfoInput
          placeholder={t('enterSMSCode')}
          autoComplete="one-time-code"
          textContentType="oneTimeCode"
          keyboardType="numeric"
          returnKeyType="go"
          value={messageCode}
          error={messageCode.length !== SMS_CODE_LENGTH && t('smsCodeLength')}
          onChangeText={onMsgCodeChange}
          onSubmitEditing={onSubmit}
          rightRender={() => <SendCodeButton {...props} phone={phone} isPhoneCorrect={isPhoneCorrect} />}
        />
      </View>
    </View>
  );
}

function SendCodeButton(props: Props & { phone: string; isPhoneCorrect: boolean }) {
  const { phone, isPhoneCorrect, messageLoginCountDown, firstReceiveMessageCode, agreeFlag } = props;
  const s = useStyles();
  // A ref changes at once, whereas state would still show the old value to a second press that
  // comes before the next render.
  const isFree = useRef(true);
  const free = () => {
    isFree.current = true;
  };

  const request = () => {
    if (phone && isPhoneCorrect) {
      // Runs when the answer is there: presses count again, and the label changes from asking for
      // a code to asking for another.
      const callback = () => {
        free();
        props.setFirstReceiveMessageCode?.(false);
      };
      props.getMessageCode?.({ phone, callback, phoneCode: props.currentPhoneCodeInfo?.phoneCode ?? '' });
      return;
    }
    // An empty number gets a request to enter one, a malformed one the format message.
    toast(t(phone ? 'invalidPhoneFormat' : 'enterPhoneNumber'));
    // Nothing was sent, so no callback will come to open the button again.
    free();
  };

  const press = () => {
    if (!isFree.current) return;
    Keyboard.dismiss();
    isFree.current = false;
    // With consent the button stays closed here; request opens it, either through its callback or
    // after a refused number.
    if (agreeFlag) return request();
    // Without consent the request is only put aside. The button is opened again right away, since
    // a user who declines would otherwise be left with one that no longer reacts.
    props.showAgreePrivacyDialog?.(request);
    free();
  };

  // At 30 the button is disabled and shows the 30 seconds left; at 0 it shows one of the two
  // request labels.
  const isWaiting = messageLoginCountDown !== 0;
  return (
    <Pressable
      role="button"
      disabled={isWaiting}
      style={({ pressed }) => [s.send, pressed && s.pressed]}
      onPress={press}
    >
      <Text style={isWaiting ? s.fontSubtitle14 : s.fontRed14}>
        {isWaiting ? t('resendInXSeconds', [messageLoginCountDown]) : t(firstReceiveMessageCode ? 'getCode' : 'resend')}
      </Text>
    </Pressable>
  );
}

interface SelectorProps {
  currentPhoneCodeInfo?: Partial<PhoneCodeInfo>;
  onPress?: () => void;
}

/** The country's phone code, before the number. */
function PhoneCodeSelector({ currentPhoneCodeInfo, onPress }: SelectorProps) {
  const s = useStyles();
  const colors = useColors();
  // With no country known yet the selector shows a bare plus sign and no flag; with 86 it shows
  // +86.
  const { nationalFlagUrl, phoneCode = '' } = currentPhoneCodeInfo ?? {};
  return (
    <KivTouchableOpacity aria-label={`${t('selectPhoneCode')} +${phoneCode}`} style={s.phoneCode} onPress={onPress}>
      {nationalFlagUrl ? <Image source={{ uri: nationalFlagUrl }} style={s.flag} /> : null}
      <Text style={s.plus}>{`+${phoneCode}`}</Text>
      <Picture source={ChevronDown} size={14} color={colors.text2} />
      <KivSplitLine style={s.split} />
    </KivTouchableOpacity>
  );
}

/**
 * The send button stretches over the height of its row and is at least 44 wide, so a short label
 * still leaves enough to tap.
 */
const useStyles = makeStyles((c) => ({
  send: { alignSelf: 'stretch', marginLeft: 22, minWidth: 44, alignItems: 'flex-end', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  phoneCode: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 4 },
  flag: { width: 21, height: 14, marginRight: 4 },
  plus: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  split: { width: 1, height: 16, marginHorizontal: 12, backgroundColor: c.line },
}));
