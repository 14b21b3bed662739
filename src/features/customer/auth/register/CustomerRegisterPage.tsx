/*
 * Renders the form that registers a customer: a phone number, the code sent to it and a ticked
 * agreement. These three live in local state, while the flag for a running registration comes from
 * the store. Sending a code and submitting the form both go out as dispatched effects; the first
 * answers with a success flag, the second with a pin or nothing. With a pin in hand, the page
 * waits until it is on top again and then hands the customer over, provided that the visit is
 * still the same.
 */
import Info from 'lucide-react-native/icons/info';
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { MultiAgreement } from '#/components/form/AgreementItem';
import { checkedIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { pageWaiter } from '#/shell/pageWaiter';
import { dispatch, useSelect } from '#/shell/store';
import { setCustomerRegisterPV } from '#/shell/tracks/customers';
import { AREA_CODE_SCENE_TYPE } from '../../areaCode/areaCodes';
import { CAPTCHA_LENGTH, type Phone, PhoneFields } from '../../phone/PhoneFields';
import { validateMobile } from '../../phone/phoneRules';
import { RedButton } from '../../phone/RedButton';
import type { AuthorizationScene } from '../../tenant/authCodeRequest';
import { handOver, type OnCustomer } from '../handOver';
import { sameVisit } from '../visit';

interface Props {
  /** What was typed before, if anything. */
  initAreaCode?: string;
  initMobile?: string;
  scene?: AuthorizationScene;
  callback?: OnCustomer;
}

/** Opens an account for a customer, who is then served. */
export default function CustomerRegister({ initAreaCode, initMobile, callback }: Props) {
  const s = useStyles();
  const { text2 } = useColors();
  const registering = useSelect((state) => state.CustomerRegister.registering);
  // The area code uses `||` because the authorization page starts with an empty string and passes
  // it on as it is; `??` would let that through and leave the field blank.
  const [phone, setPhone] = useState<Phone>({ areaCode: initAreaCode || '0852', mobile: initMobile ?? '' });
  const [captcha, setCaptcha] = useState('');
  const [isAgreed, setAgreed] = useState(false);
  // The empty dependency list ties the page view to mounting, so typing doesn't count another.
  useEffect(() => setCustomerRegisterPV(), []);

  // Turns false as soon as a submission starts, because the effect sets `registering` before it
  // asks the server.
  const isReady =
    validateMobile(phone.mobile, phone.areaCode) && captcha.length === CAPTCHA_LENGTH && isAgreed && !registering;
  const register = async () => {
    // Both are taken before the request, while this page and this visit are surely the current
    // ones. After the await, another page may lie on top.
    const isSameVisit = sameVisit();
    const whenOnTop = pageWaiter();
    const pin = await dispatch({ type: 'CustomerRegister/submitRegister', payload: { ...phone, captcha } });
    // The effect has already dealt with the refusal, so the form just keeps what was typed for
    // another try.
    if (!pin) return;
    // A notice may have opened another page meanwhile. The customer is served only once staff are
    // back from it.
    await new Promise<void>(whenOnTop);
    // Asked after the wait and not before it, since the visit can end while staff are elsewhere.
    if (isSameVisit()) await handOver(pin, callback);
  };
  return (
    <PageContainer title={t('keyCustomerRegister')} needScroll style={s.page}>
      <View role="form" style={s.formWidth}>
        <Text role="heading" aria-level={2} style={s.title}>
          {t('registerForCustomer')}
        </Text>
        <View style={s.subtitle}>
          <Picture source={Info} size={10} color={text2} />
          <Text style={s.hint}>{t('registerForCustomerHint')}</Text>
        </View>
        <PhoneFields
          sceneType={AREA_CODE_SCENE_TYPE.CUSTOMER_REGISTER}
          phone={phone}
          onPhoneChange={(next) => {
            setPhone(next);
            // A code proves the number it was sent to, so a changed area code or number empties it
            // and the form isn't ready until a new one is typed.
            setCaptcha('');
          }}
          captcha={captcha}
          onCaptchaChange={setCaptcha}
          onSend={async () =>
            (await dispatch({ type: 'CustomerRegister/sendRegisterCaptcha', payload: phone })) === true
          }
        />
        <Agreement isAgreed={isAgreed} onPress={() => setAgreed(!isAgreed)} />
        <RedButton title={t('registerCustomer')} isReady={isReady} style={s.mt20} onPress={register} />
      </View>
    </PageContainer>
  );
}

interface AgreementProps {
  isAgreed: boolean;
  onPress: () => void;
}

/**
 * Keeps no state: a press on the box or on the sentence calls `onPress`, and the page flips the
 * tick. The policies stand beside the pressable sentence, not inside it, so a press on them
 * doesn't tick the box.
 */
function Agreement({ isAgreed, onPress }: AgreementProps) {
  const s = useStyles();
  const policy = { key: 'userRegisterByVexaHK', title: t('customerRegisterPolicy') } as const;
  return (
    <View style={s.agreement}>
      <KivTouchableOpacity
        role="checkbox"
        aria-checked={isAgreed}
        aria-label={t('customerHasAgreed')}
        isNeedTimeOut={false}
        style={s.check}
        onPress={onPress}
      >
        <View style={[s.ring, isAgreed && s.ticked]}>
          {isAgreed && <Picture source={checkedIcon} size={12} color="white" />}
        </View>
      </KivTouchableOpacity>
      <Text style={s.terms}>
        <Text onPress={onPress}>{t('customerHasAgreed')}</Text>
        <MultiAgreement agreementTypeList={[policy]} />
      </Text>
    </View>
  );
}

/**
 * In `check`, the ring of 16 is centred in 44, which leaves 14 on each side. The left margin of
 * -14 puts it flush with the column. The top margin of -13 puts its middle at 9, half of the first
 * text line of 18. The right margin of -6 starts the text at 24, a gap of 8. Whoever changes one
 * of these sizes has to work out the margins again.
 */
const useStyles = makeStyles((c) => ({
  page: { paddingTop: 20, paddingBottom: 24, paddingHorizontal: 24, backgroundColor: c.card },
  title: { fontSize: 24, lineHeight: 32, fontWeight: '700', color: c.text },
  subtitle: { marginTop: 8, marginBottom: 84, flexDirection: 'row', alignItems: 'center', gap: 4 },
  hint: { flex: 1, fontSize: 13, lineHeight: 18, color: c.text2 },
  agreement: { marginTop: 40, flexDirection: 'row', alignItems: 'flex-start' },
  // As large as a finger, while the ring stands at the edge.
  check: {
    width: 44,
    height: 44,
    marginTop: -13,
    marginLeft: -14,
    marginRight: -6,
    alignItems: 'center',
    justifyContent: 'center',
  },
  ring: {
    width: 16,
    height: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: c.text3,
    alignItems: 'center',
    justifyContent: 'center',
  },
  ticked: { borderColor: c.action, backgroundColor: c.action },
  terms: { flex: 1, fontSize: 12, lineHeight: 18, color: c.text2 },
}));
