/*
 * Lays out the login screen and connects its parts to the state they share. LoginView calls
 * useLogin and useLoginPanels once and hands their results down, so the fields, the agreement row,
 * the button and the dialogs work on the same consent and the same input. Account, way to sign in
 * and countdown come from the store, while password and message code come from useLogin. A press
 * on the button or Enter in the last field ends in onLoginButtClick, which either signs in or
 * opens the reminder; agreeing there runs what was waiting.
 */
import { useIsFocused } from '@react-navigation/native';
import { memo } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { MultiAgreement } from '#/components/form/AgreementItem';
import { AppAuthorization } from '#/components/images/AppAuthorization';
import { checkedIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { isChinese, t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { dispatch, useSelect } from '#/shell/store';
import { LoginFoot } from './LoginFoot';
import { LoginHead } from './LoginHead';
import { LanguagePanel, PhoneCodePanel, useLoginPanels } from './LoginPanels';
import { MessageLoginItem } from './MessageLoginItem';
import { PasswordLoginItem } from './PasswordLoginItem';
import { FirstInstallPrivacyDialog, loginAgreements, PrivacyDialog } from './PrivacyDialogs';
import { useLogin } from './useLogin';

/**
 * Both types are taken from what the hooks return, so the props below follow a change in the hooks
 * without being edited.
 */
type Login = ReturnType<typeof useLogin>;
type Panels = ReturnType<typeof useLoginPanels>;

export default function LoginView() {
  const s = useStyles();
  // Further calls of these hooks in child components would create separate state: a password typed
  // into one copy would be unknown to the button that reads the other. That is why the results
  // travel down as props.
  const login = useLogin();
  const panels = useLoginPanels();
  const currentLanguage = useSelect((state) => state.Internationalization.currentLanguage);
  // Becomes the height of an empty view at the end of the scrolled content, which keeps the foot
  // above the system's bottom bar.
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  return (
    <View style={s.page}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={s.body}
      >
        <LoginHead currentLanguage={currentLanguage} onPress={panels.openSelectLangPanel} />
        <View style={s.titleGap} />
        <Text role="heading" style={s.title}>
          {t('loginTitle')}
        </Text>
        <Text style={s.description}>{t('loginDescription')}</Text>
        <View role="form" style={s.form}>
          <Credentials login={login} panels={panels} />
          <AgreementRow agreeFlag={login.agreement.agreeFlag} switchAgree={login.agreement.switchAgree} />
          <KivButton
            title={t('loginButton')}
            disabled={!login.canLogin()}
            timeOut={500}
            contentContainerStyle={[s.button, !login.canLogin() && s.buttonOff]}
            textStyle={[s.fontWhite16, s.fontMedium]}
            onPress={login.onLoginButtClick}
          />
        </View>
        <View style={s.footGap} />
        <LoginFoot changeLoginType={login.changeLoginType} uploadLog={login.uploadLog} />
        <View style={{ height: bottomBarHeight }} />
      </ScrollView>
      <Dialogs
        showFirstInstall={login.agreement.showFirstInstallPrivacyDialog}
        showReminder={login.agreement.showPrivacyDialog}
        onClose={login.agreement.closeDialogs}
        onAgree={login.agreement.onAgree}
      />
      <LanguagePanel visible={panels.showLangSelectPanel} onClose={panels.closePanels} />
      <PhoneCodePanel visible={panels.showPhoneAreaCodeSelectPanel} onClose={panels.closePanels} />
    </View>
  );
}

/** What the current way to sign in asks for. */
function Credentials({ login, panels }: { login: Login; panels: Panels }) {
  const s = useStyles();
  // The key decides which form is shown. Changing it swaps the component, while the account stays
  // in the store and appears again in the other form.
  const key = useSelect((state) => state.login.currentLoginType.key);
  const loginInfo = useSelect((state) => state.login.loginInfo);
  // These two ways continue in another application or on another page, so there is nothing to
  // type. canLogin answers true for them, which leaves the button enabled beside the picture.
  if (key === 'authorize' || key === 'qrcode') {
    return (
      <View style={s.logo}>
        <Picture source={AppAuthorization} size={180} />
      </View>
    );
  }
  if (key === 'message') return <MessageCredentials login={login} panels={panels} />;
  // Any remaining key gets the password form. The account is written to the store, the password
  // goes to the state of useLogin.
  return (
    <PasswordLoginItem
      loginInfo={loginInfo}
      updateLoginInfo={(payload) => dispatch({ type: 'login/updateState', payload })}
      pass={login.pass}
      onPassChange={login.setPass}
      onSubmit={login.onLoginButtClick}
    />
  );
}

function MessageCredentials({ login, panels }: { login: Login; panels: Panels }) {
  // Takes the whole login state, countdown included. Subscribing here and not in Credentials keeps
  // the ticking seconds a matter of the message form.
  const { loginInfo, messageLoginCountDown } = useSelect((state) => state.login);
  const currentPhoneCodeInfo = useSelect((state) => state.Internationalization.currentPhoneCodeInfo);
  return (
    <MessageLoginItem
      loginInfo={loginInfo}
      messageCode={login.messageCode}
      onMsgCodeChange={login.setMessageCode}
      getMessageCode={(payload) => dispatch({ type: 'login/getMessageCode', payload })}
      messageLoginCountDown={messageLoginCountDown}
      firstReceiveMessageCode={login.firstReceiveMessageCode}
      setFirstReceiveMessageCode={login.setFirstReceiveMessageCode}
      agreeFlag={login.agreement.agreeFlag}
      showAgreePrivacyDialog={login.agreement.showAgreePrivacyDialog}
      currentPhoneCodeInfo={currentPhoneCodeInfo}
      openSelectPhoneCodePanel={panels.openSelectPhoneCodePanel}
      onSubmit={login.onLoginButtClick}
    />
  );
}

/**
 * Typing in a field renders LoginView again; memo lets this row skip that as long as its two props
 * are unchanged. The flag is a plain boolean, and switchAgree keeps its identity through
 * useSteady. The box and the sentence beside it call the same switch, so either can be tapped.
 */
const AgreementRow = memo(({ agreeFlag, switchAgree }: Pick<Login['agreement'], 'agreeFlag' | 'switchAgree'>) => {
  const s = useStyles();
  return (
    <View style={s.agreement}>
      <VexaTouchable
        role="checkbox"
        aria-checked={agreeFlag}
        aria-label={t('readAndAgree')}
        style={s.check}
        onPress={switchAgree}
      >
        <View style={[s.box, agreeFlag && s.boxChecked]}>
          {agreeFlag && <Picture source={checkedIcon} size={12} color="white" />}
        </View>
      </VexaTouchable>
      <Text style={s.terms}>
        <Text onPress={switchAgree}>{t('readAndAgree')}</Text>
        <MultiAgreement
          agreementTypeList={loginAgreements()}
          style={[s.fontTitle14, isChinese() && s.link]}
          splitStyle={s.fontSubtitle14}
        />
      </Text>
    </View>
  );
});

/**
 * The flags and functions are passed one by one because useAgreement returns a new object at each
 * render, which would defeat the memo below.
 */
interface DialogsProps {
  showFirstInstall: boolean;
  showReminder: boolean;
  onClose: () => void;
  onAgree: () => void;
}

/** They wait while an agreement is being read on a page of its own. */
const Dialogs = memo(({ showFirstInstall, showReminder, onClose, onAgree }: DialogsProps) => {
  // Opening an agreement takes the focus from this screen and hides the dialog, but its flag stays
  // set, so the dialog is back when the user returns.
  const isFocused = useIsFocused();
  // Closing comes before agreeing, because onAgree runs the waiting action at once. If that action
  // opened a dialog again, a later close would shut it.
  const onConfirm = () => {
    onClose();
    onAgree();
  };
  return (
    <>
      <FirstInstallPrivacyDialog show={isFocused && showFirstInstall} onClose={onClose} onConfirm={onConfirm} />
      <PrivacyDialog show={isFocused && showReminder} onClose={onClose} onConfirm={onConfirm} />
    </>
  );
});

/**
 * The two gaps share spare height 1 to 2 until the upper one reaches 36, after which the rest goes
 * to the lower. The negative margins let a picture of 180 take 140 of the column (180 - 16 - 24).
 * The tick box is 14 wide inside a touch area of 46 by 44; its middle lies at 22, as does that of
 * the first line of terms (margin 12 plus half of 20). Changing one of these numbers alone pushes
 * box and text out of line.
 */
const useStyles = makeStyles((c) => ({
  page: { flex: 1, backgroundColor: c.card },
  body: { flexGrow: 1, paddingBottom: 13 },
  titleGap: { flexGrow: 1, flexShrink: 0, flexBasis: 10, maxHeight: 36 },
  title: { fontSize: 24, lineHeight: 32, fontWeight: '500', textAlign: 'center', color: c.text },
  description: {
    marginTop: 8,
    marginHorizontal: 24,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
    color: c.text2,
  },
  form: { width: '100%', maxWidth: 560, marginTop: 20, alignSelf: 'center' },
  logo: { marginTop: -16, marginBottom: -24, alignItems: 'center' },
  agreement: { marginTop: 16, marginRight: 24, flexDirection: 'row', alignItems: 'flex-start' },
  check: { width: 46, height: 44, paddingLeft: 24, justifyContent: 'center' },
  box: {
    width: 14,
    height: 14,
    borderRadius: 2,
    borderWidth: 1,
    borderColor: c.text3,
    alignItems: 'center',
    justifyContent: 'center',
  },
  boxChecked: { borderColor: c.action, backgroundColor: c.action },
  link: { marginHorizontal: 3 },
  terms: { flex: 1, marginVertical: 12, fontSize: 14, lineHeight: 20, color: c.text2 },
  button: { height: 48, marginTop: 8, marginHorizontal: 24, borderRadius: 4, backgroundColor: c.action },
  buttonOff: { opacity: 0.4 },
  footGap: { flexGrow: 2, minHeight: 8 },
}));
