/*
 * Holds the two dialogs that ask for consent and the list of agreements that they and the login
 * screen link to. Both pass their props straight to KivDialog and differ in texts and styles; the
 * caller decides when they show and what a confirmation does. Their text sits in Terms, which
 * limits its height.
 */
import type { ReactNode } from 'react';
import { ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { MultiAgreement } from '#/components/form/AgreementItem';
import { makeStyles } from '#/components/styles';
import { getAgreementTypeEnum } from '#/features/settings/agreement';
import { i18n, t } from '#/i18n/i18n';

interface Props {
  show: boolean;
  onClose: () => void;
  onConfirm: () => void;
}

/** What everyone agrees to who signs in. */
export function loginAgreements() {
  // The order is the order of the links, here and in the agreement row of the login screen.
  const { privacy, userUse } = getAgreementTypeEnum();
  return [privacy, userUse];
}

/** Asks whoever starts the application for the first time. */
export function FirstInstallPrivacyDialog(props: Props) {
  const s = useStyles();
  // The same links appear twice in the text below, so they are built once. The sentence around the
  // first ends in a Chinese full stop for languages such as zh_CN, otherwise in a dot.
  const links = <MultiAgreement agreementTypeList={loginAgreements()} style={s.fontRed14} splitStyle={s.text} />;
  return (
    <KivDialog
      {...props}
      titleText={t('privacyPolicyAgreement')}
      contentElement={
        <Terms>
          <Text style={s.text}>
            {t('thankYouForUsingSelvo')}
            {links}
            {i18n.language.startsWith('zh') ? '。' : '.'}
            {'\n'}
            {t('weValueYourPrivacy')}
            {links}
            {t('pleaseReadAndAgreePolicy')}
          </Text>
        </Terms>
      }
      cancelText={t('disagree')}
      confirmText={t('agree')}
    />
  );
}

/** Reminds of the agreement before something that needs it. */
export function PrivacyDialog(props: Props) {
  const s = useStyles();
  return (
    <KivDialog
      {...props}
      titleText={t('privacyAgreementReminder')}
      contentElement={
        <Terms>
          <Text style={s.text}>
            {t('readAndAgreeFirst')}
            <MultiAgreement agreementTypeList={loginAgreements()} style={s.link} splitStyle={s.text} />
          </Text>
        </Terms>
      }
      cancelText={t('thinkAgain')}
      confirmText={t('agreeAndContinue')}
    />
  );
}

/** A long text scrolls, so that the buttons stay on the screen. */
function Terms({ children }: { children: ReactNode }) {
  const s = useStyles();
  // Half of the current window, so a height of 800 gives the text at most 400. The hook follows a
  // rotation, and shorter text takes just what it needs.
  const { height } = useWindowDimensions();
  return (
    <View style={s.terms}>
      <ScrollView style={{ maxHeight: height / 2 }}>{children}</ScrollView>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  terms: { flexShrink: 1 },
  text: { fontSize: 14, lineHeight: 22, color: c.text2 },
  link: { fontSize: 14, lineHeight: 22, color: c.noticeText },
}));
