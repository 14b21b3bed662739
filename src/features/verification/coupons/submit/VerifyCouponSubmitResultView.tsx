/*
 * Shows the outcome of a verification: the customer's phone number, if there is one, and each
 * coupon with its code, which can be selected for copying. It only reads the result handed to it
 * and sends nothing itself. Its two buttons lead on to the records or back to the next code.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import type { VerifyResult } from '../couponRecords';

/**
 * Replaces this page instead of lying on top of it, so going back from the records doesn't show
 * the result again.
 */
const toRecords = () => Actions.replace({ routeName: 'VerifyCouponList' });

/** A coupon is verified: what the customer got for it. */
export default function VerifyCouponSubmitResultView({ verifyCouponInfo }: { verifyCouponInfo: VerifyResult }) {
  const s = useStyles();
  const { done } = useColors();
  // Phone number and coupons may both be absent, since the effect passes an empty object when the
  // answer has no data; the heading and the buttons then stand alone. Popping doesn't return to
  // the used coupons, because this page has taken the place of the one that submitted them.
  return (
    <PageContainer title={t('couponVerification')} needScroll style={s.bgColorGray}>
      <View style={s.card}>
        <Picture source={CircleCheck} size={56} color={done} />
        <Text role="heading" style={[s.fontTitle22, s.fontMedium]}>
          {t('couponVerified')}
        </Text>
        {verifyCouponInfo.customerPhone && <Text style={s.fontSubtitle14}>{verifyCouponInfo.customerPhone}</Text>}
        <View style={s.coupons}>
          {verifyCouponInfo.coupons?.map(({ couponName, vexaCouponCode }) => (
            <View key={vexaCouponCode ?? couponName} style={s.coupon}>
              <Text style={s.fontTitle16}>{couponName}</Text>
              <Text selectable style={s.fontSubtitle14}>
                {vexaCouponCode}
              </Text>
            </View>
          ))}
        </View>
        <View style={s.buttons}>
          <KivButton kind="second" title={t('redemptionRecords')} style={s.flex1} onPress={toRecords} />
          <KivButton kind="main" title={t('verifyNextCoupon')} style={s.flex1} onPress={() => Actions.pop()} />
        </View>
      </View>
    </PageContainer>
  );
}

/**
 * The card fills a narrow page, and on a wider one stays centred at 560.
 */
const useStyles = makeStyles((c) => ({
  card: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    alignItems: 'center',
    paddingTop: 40,
    paddingHorizontal: 16,
    paddingBottom: 16,
    gap: 8,
    backgroundColor: c.card,
  },
  coupons: { width: '100%', marginTop: 16 },
  coupon: { paddingVertical: 12, gap: 4, borderTopWidth: 1, borderTopColor: c.line },
  buttons: { width: '100%', flexDirection: 'row', gap: 12 },
}));
