/*
 * Shows the coupons that a code has found and lets the user confirm their verification.
 * `useVerifyCoupon` holds the choice, the invoice and the request; this page keeps only whether
 * the invoice panel is open. Choosing a ticket or submitting an invoice writes into the hook's
 * state, and the confirm button calls `toSubmit`, which reads it from there. Leaving goes through
 * the hook's `backTo`, which refuses while a request is under way.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { emptyIcon6 } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { PageFoot } from '#/components/page/PageFoot';
import { WarmGround } from '#/components/page/WarmGround';
import { KivActionPanel } from '#/components/sheet/KivActionPanel';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { useBack } from '../../gifts/useBack';
import type { CouponInvoice, CouponLookup } from '../couponRecords';
import { invoiceTypeEnum } from '../enums';
import { InvoicePopup } from '../invoice/InvoicePopup';
import { CouponTicket } from './CouponTicket';
import { useVerifyCoupon } from './useVerifyCoupon';

/**
 * The tax number tells a company from a person, but only for the electronic type. The invoice the
 * hook starts with has none, so it reads as `ordinaryInvoice` followed by `individualPerson`; any
 * other type gives `specialInvoice` whether or not there is a number.
 */
function invoiceText({ invoiceType, taxNo }: CouponInvoice): string {
  if (invoiceType !== invoiceTypeEnum.electron) return t('specialInvoice');
  return t('ordinaryInvoice') + t(taxNo ? 'companyUnit' : 'individualPerson');
}

/** What a code is worth, before it is used up. */
export default function VerifyCouponSubmitView({ verifyCouponInfo }: { verifyCouponInfo: CouponLookup }) {
  const s = useStyles();
  const { onAction, text3 } = useColors();
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  const [showPopupInvoice, setShowPopupInvoice] = useState(false);
  // The effect passes an empty object when the answer has no data, so the list can be missing;
  // that counts as nothing found.
  const coupons = verifyCouponInfo.enableCouponList ?? [];
  const verification = useVerifyCoupon(verifyCouponInfo);
  const { customerPhone, invoiceInfo, selectedCoupon, hasChoice, backTo } = verification;
  // Going back first closes an open invoice panel, and only the next time leaves the page. The
  // navigation bar's own button calls `backTo` directly.
  useBack(() => {
    if (showPopupInvoice) setShowPopupInvoice(false);
    else backTo();
  });

  // Has to stay below the hooks: React needs the same ones called in the same order at each
  // render, whether or not there are coupons.
  if (!coupons.length) {
    return (
      <PageContainer title={t('couponVerification')} leftFunc={backTo}>
        <ListEmptyImage type={emptyIcon6} text={t('platformCouponNotFound')} />
      </PageContainer>
    );
  }
  // `WarmGround` comes first so that it lies behind the page, and the invoice panel last, outside
  // the scrolling part. Role and `onChoose` both hang on `hasChoice` and must agree: three coupons
  // on a platform with a choice make a radiogroup of radios, while a single one makes a list of
  // plain items. The whole hook result is spread into `InvoicePopup`, so renaming a field there
  // can affect the popup too.
  return (
    <View style={s.flex1}>
      <WarmGround />
      <PageContainer
        title={t('couponVerification')}
        titleStyle={{ color: onAction }}
        navigationBarStyle={s.bar}
        leftFunc={backTo}
        hasBottomTabBar
      >
        <ScrollView style={s.flex1} contentContainerStyle={s.page}>
          <View style={s.section}>
            <View style={s.row}>
              <Text style={s.fontSubtitle16}>{t('customer')}</Text>
              <Text style={[s.fontTitle18, s.fontMedium]}>{customerPhone}</Text>
            </View>
            {verifyCouponInfo.channelOrderId && (
              <Text style={[s.fontSubtitle14, s.number]}>
                {t('groupNumber')}
                {verifyCouponInfo.channelOrderId}
              </Text>
            )}
            {verification.hasInvoice && (
              <KivTouchableOpacity role="button" style={[s.row, s.line]} onPress={() => setShowPopupInvoice(true)}>
                <Text style={s.fontSubtitle16}>{t('invoice')}</Text>
                <View style={s.value}>
                  <Text style={s.fontTitle16}>{invoiceText(invoiceInfo)}</Text>
                  <Picture source={ChevronRight} size={16} color={text3} />
                </View>
              </KivTouchableOpacity>
            )}
          </View>
          <View role={hasChoice ? 'radiogroup' : 'list'} style={s.tickets}>
            {coupons.map((coupon, place) => (
              <CouponTicket
                // biome-ignore lint/suspicious/noArrayIndexKey: a platform may name two alike
                key={place}
                coupon={coupon}
                platform={verification.platform}
                isChosen={coupon.couponId === selectedCoupon}
                onChoose={hasChoice ? () => verification.setSelectedCoupon(coupon.couponId) : undefined}
              />
            ))}
          </View>
          <Text style={[s.fontSubtitle12, s.textCenter, { color: onAction }]}>{t('noMore')}</Text>
        </ScrollView>
        <PageFoot isNarrow>
          <KivButton
            kind="main"
            title={t('confirmVerification')}
            style={s.flex1}
            onPress={() => void verification.toSubmit()}
          />
        </PageFoot>
      </PageContainer>
      <KivActionPanel
        visible={showPopupInvoice}
        commonModelStyles={commonModelStyles}
        detail={
          <InvoicePopup
            {...verification}
            submitInvoice={verification.setInvoiceInfo}
            onHide={() => setShowPopupInvoice(false)}
          />
        }
      />
    </View>
  );
}

/**
 * The transparent bar lets the ground behind it show through, which is why title and closing text
 * take `onAction` as their colour. The 12 in `page` and `tickets` is counted in the width that
 * `CouponTicket` works out.
 */
const useStyles = makeStyles((c) => ({
  bar: { backgroundColor: 'transparent', borderBottomWidth: 0 },
  page: { padding: 12, gap: 12 },
  section: { paddingHorizontal: 12, borderRadius: 8, backgroundColor: c.card },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  line: { borderTopWidth: 1, borderTopColor: c.line },
  number: { paddingBottom: 12 },
  value: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  tickets: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
}));
