/*
 * Shows the order's coupons on two tabs, those that can be used and those that can't. Which
 * coupons are chosen is the parent's business: a press goes out through onSelectCoupon and comes
 * back as new lists, from which the strip above the first tab adds up its totals. The popup itself
 * remembers just which card is unfolded.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { emptyIcon6 } from '#/components/images/icons';
import { PopupFrame } from '#/components/sheet/PopupFrame';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { withCurrency } from '#/i18n/moneyText';
import { getPrestoreTextByTenant } from '#/i18n/tenant';
import type { Coupon, CouponLists } from '../../benefitRecords';
import { Cards, PopupPage, PopupTabs } from '../PopupTabs';
import { usePopupStyles } from '../styleSheet';
import { CouponCard } from './CouponCard';
import { sumChosen } from './couponSums';

interface Props {
  coupon?: CouponLists | null;
  onSelectCoupon?: (coupon: Coupon) => void;
  onSureExpress?: () => void;
  onHide?: () => void;
}

/** The customer's coupons for the order. */
export function OrderCouponPopup({ coupon, onSelectCoupon, onSureExpress, onHide }: Props) {
  const { actions } = usePopupStyles();
  // One id for both tabs, so unfolding a card folds the one that was open before.
  const [selectId, setSelectId] = useState<Coupon['id']>();
  // With card 7 open, a press on 7 clears the id and folds it; a press on 9 moves the id to 9.
  const toggle = (id: Coupon['id']) => setSelectId(id === selectId ? undefined : id);
  const available = coupon?.availableCouponVOs ?? [];
  const unavailable = coupon?.unavailableCouponVOs ?? [];
  // Cards of the second tab get no onSelect. Those of the first get one even when read-only, and
  // there the handler itself drops the press.
  const card = (one: Coupon, onSelect?: () => void) => (
    <CouponCard coupon={one} isExpanded={one.id === selectId} onToggle={() => toggle(one.id)} onSelect={onSelect} />
  );
  const list = { keyOf: ({ id }: Coupon) => id, empty: '', emptyPicture: emptyIcon6, emptyTop: 48 };
  return (
    <PopupFrame title={t('coupon')} onHide={onHide} onConfirm={onSureExpress} bodyStyle={actions}>
      <PopupTabs>
        <PopupPage tabLabel={t('availableCount', [available.length])}>
          <ChosenCoupons coupons={available} />
          <Cards {...list} items={available}>
            {(one) => card(one, () => !one.readOnly && onSelectCoupon?.(one))}
          </Cards>
        </PopupPage>
        <PopupPage tabLabel={t('unavailableCount', [unavailable.length])}>
          <Cards {...list} items={unavailable}>
            {(one) => card(one)}
          </Cards>
        </PopupPage>
      </PopupTabs>
    </PopupFrame>
  );
}

/** What the chosen coupons come to. */
function ChosenCoupons({ coupons }: { coupons: readonly Coupon[] }) {
  const s = useStyles();
  const { count, total, prepaid } = sumChosen(coupons);
  // Nothing chosen, or a sum of zero, leaves out the whole strip and not just the figures.
  if (!count || !total) return null;
  const money = (amount: number) => <Text style={s.fontRed12}>{withCurrency(amount)}</Text>;
  return (
    <View style={s.strip}>
      <Text aria-live="polite" style={s.fontTitle12}>
        {t('selectedCoupons', [count])}
        {money(total)}
        {prepaid !== 0 && (
          <>
            {t('moreCoupons')}
            {money(prepaid)}
            {t('deductWithPrepaid', [t(getPrestoreTextByTenant().preStore)])}
          </>
        )}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  strip: { paddingHorizontal: 12, paddingVertical: 8, backgroundColor: c.card },
}));
