/*
 * Chooses between agreeing by phone and agreeing by a scanned code. If shouldShowPhoneAuth refuses
 * the scene, the children are returned bare, without card or tabs. Otherwise one `mode` state
 * drives the tabs, and PhoneAuthView can change it too through onSwitchToQrCode. The phone form
 * stays mounted in both modes, whereas the children exist only while the code tab is chosen.
 */
import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import type { Dispatch } from '#/shell/store';
import type { Phone } from '../phone/PhoneFields';
import { type AuthMethod, authMethodEnum, shouldShowPhoneAuth } from '../phoneAuth';
import type { AuthorizationScene } from './authCodeRequest';
import { PhoneAuthView } from './PhoneAuthView';

interface Props {
  scene?: AuthorizationScene;
  /** Gets the customer who has agreed by phone. */
  callback?: (customerPin: string) => void;
  dispatch: Dispatch;
  qrcode?: string;
  needReload?: boolean;
  onPhoneInfoChange?: (phone: Phone) => void;
  /** The card with the code to scan. */
  children: ReactNode;
}

/** The ways to agree: where a phone number will do, two tabs, else the code alone. */
export function CustomerAuthModeSwitchByTenant(props: Props) {
  const { scene, callback, dispatch, onPhoneInfoChange, children } = props;
  const s = useStyles();
  const hasPhone = shouldShowPhoneAuth(scene);
  // The initial value counts on the first render only. If a later scene begins to allow the phone,
  // the tabs appear with the code still chosen.
  const [mode, setMode] = useState<AuthMethod>(hasPhone ? authMethodEnum.PHONE : authMethodEnum.QR_CODE);
  // Returns only after the hooks, whose number must not depend on the scene.
  if (!hasPhone) return children;
  const tabs = [
    { method: authMethodEnum.PHONE, text: t('keyPhoneAuth') },
    { method: authMethodEnum.QR_CODE, text: t('keyQrCodeAuth') },
  ];
  // Switching to the code hides the form with display 'none' instead of unmounting it, since its
  // state would be lost with it. The children are mounted afresh at each switch to their tab.
  return (
    <View style={s.card}>
      <View role="tablist" style={s.tabs}>
        {tabs.map(({ method, text }) => (
          <VexaTouchable
            key={method}
            role="tab"
            aria-selected={mode === method}
            style={[s.tab, mode === method && s.active]}
            onPress={() => setMode(method)}
          >
            <Text numberOfLines={1} style={mode === method ? s.activeWord : s.word}>
              {text}
            </Text>
          </VexaTouchable>
        ))}
      </View>
      {/* What was typed stays, and so does the wait for the next message. */}
      <View style={mode === authMethodEnum.PHONE ? s.flex1 : s.away}>
        <PhoneAuthView
          dispatch={dispatch}
          scene={scene}
          callback={callback}
          onSwitchToQrCode={() => setMode(authMethodEnum.QR_CODE)}
          onPhoneInfoChange={onPhoneInfoChange}
        />
      </View>
      {mode === authMethodEnum.QR_CODE && children}
    </View>
  );
}

/**
 * The fixed height keeps the card from jumping when the tabs change, and overflow 'hidden' clips
 * the tab row to the rounded corners.
 */
const useStyles = makeStyles((c) => ({
  card: { alignSelf: 'stretch', height: 400, borderRadius: 8, overflow: 'hidden', backgroundColor: c.card },
  tabs: { height: 48, flexDirection: 'row', backgroundColor: c.tint },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8 },
  active: { backgroundColor: c.card, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  word: { fontSize: 18, lineHeight: 26, fontWeight: '500', color: c.text2 },
  away: { display: 'none' },
  activeWord: { fontSize: 18, lineHeight: 26, fontWeight: '500', color: c.text },
}));
