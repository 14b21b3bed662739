/*
 * Draws a coupon as a card with two places to press: the upper row selects it, the line below
 * opens its details. The card keeps no state. The mark follows `coupon.selected` and the details
 * follow `isExpanded`, so a press shows no effect until the parent passes new props. The value box
 * has two forms, a rate or an amount with its threshold.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { arrowDownIcon, arrowUpIcon } from '#/components/images/orderCheckout';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { getCurrencySymbolByTenant } from '#/i18n/tenant';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { BusinessLabelEnum } from '#/shell/enums';
import { computerMultiply } from '#/shell/utils/amounts';
import { formatActivityDisplayTime } from '#/shell/utils/dates';
import type { Coupon } from '../../benefitRecords';
import { ChoiceMark } from '../ChoiceMark';
import { discountShown } from './shown';

interface Props {
  coupon: Coupon;
  /**
   * Besides showing the coupon number, this lifts the limit of two lines from the coupon's text.
   */
  isExpanded: boolean;
  onToggle: () => void;
  /** Without it the coupon can't be used. */
  onSelect?: () => void;
}

/**
 * There are three cases. Without `onSelect` the row is disabled, the value box is muted and there
 * is no mark. With `onSelect` on a read-only coupon the row is disabled too, but the mark stays
 * and a line says that the coupon is fixed. Otherwise the row can be pressed.
 */
export function CouponCard({ coupon, isExpanded, onToggle, onSelect }: Props) {
  const s = useStyles();
  const { selected, readOnly, beginTime, endTime, limitStr } = coupon;
  // Missing times are dropped before the join, so a coupon with just an end shows that date
  // without a hyphen. With neither, the result is an empty string and the line isn't drawn.
  const period = [beginTime, endTime].filter(Boolean).map(formatActivityDisplayTime).join('-');
  // The toggle stands outside the row that selects, so the details of a coupon that can't be used
  // can still be opened.
  return (
    <View style={s.card}>
      <KivTouchableOpacity
        role="checkbox"
        aria-checked={Boolean(selected)}
        disabled={!onSelect || readOnly}
        style={s.row}
        onPress={onSelect}
      >
        <Value coupon={coupon} isOff={!onSelect} />
        <View style={s.texts}>
          <Text numberOfLines={isExpanded ? undefined : 2} style={[s.fontTitle16, s.fontMedium]}>
            {limitStr}
          </Text>
          {period !== '' && <Text style={s.fontSubtitle12}>{period}</Text>}
          {onSelect && readOnly && <Text style={s.fontSubtitle12}>{t('couponFixed')}</Text>}
        </View>
        {onSelect && <ChoiceMark isChosen={selected} isOff={readOnly} />}
      </KivTouchableOpacity>
      <VexaTouchable aria-expanded={isExpanded} style={s.toggle} onPress={onToggle}>
        <Text style={s.fontSubtitle12}>{t('couponDetails')}</Text>
        <Picture source={isExpanded ? arrowUpIcon : arrowDownIcon} size={14} />
      </VexaTouchable>
      {isExpanded && <Text selectable style={s.details}>{`${t('couponNumber')}${coupon.id}`}</Text>}
    </View>
  );
}

/** What the coupon is worth. */
function Value({ coupon, isOff }: { coupon: Coupon; isOff: boolean }) {
  const s = useStyles();
  // Coupons with this label are worth a rate, taken from the first entry of `discountInfos` and
  // multiplied by ten: 0.85 is shown as 8.5. All others show `discount` with the tenant's currency
  // sign, and `quota` as the amount to reach.
  const isRate = coupon.businessLabel === BusinessLabelEnum.noThreshold;
  // The figure stays on one line and shrinks to fit, since the box has a fixed width of 100. `off`
  // comes after `value` in the style list, so its background replaces the action colour.
  return (
    <View style={[s.value, isOff && s.off]}>
      {isRate ? (
        <Text numberOfLines={1} adjustsFontSizeToFit style={s.figure}>
          {discountShown(computerMultiply(coupon.discountInfos?.[0]?.discount, 10))}
          <Text style={s.sign}>{t('discountDes')}</Text>
        </Text>
      ) : (
        <Text numberOfLines={1} adjustsFontSizeToFit style={s.figure}>
          <Text style={s.sign}>{getCurrencySymbolByTenant()}</Text>
          {coupon.discount}
        </Text>
      )}
      <Text numberOfLines={1} style={[s.fontWhite12, isRate && s.fontBold]}>
        {isRate ? (
          t('noThreshold')
        ) : (
          <>
            {t('full')}
            <Text style={s.fontBold}>{coupon.quota}</Text>
            {t('amountAvailable')}
          </>
        )}
      </Text>
    </View>
  );
}

/**
 * The card hides its overflow so that the row, which has a background of its own, doesn't cover
 * the rounded corners.
 */
const useStyles = makeStyles((c) => ({
  card: { overflow: 'hidden', borderRadius: 8, backgroundColor: c.card },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, backgroundColor: c.card },
  value: {
    width: 100,
    height: 110,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 4,
    backgroundColor: c.action,
  },
  off: { backgroundColor: c.off },
  figure: { fontSize: 28, lineHeight: 36, fontWeight: '600', color: c.onAction },
  sign: { fontSize: 16 },
  texts: { flex: 1, gap: 8 },
  toggle: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
  details: { paddingHorizontal: 12, paddingBottom: 12, fontSize: 12, lineHeight: 18, color: c.text2 },
}));
