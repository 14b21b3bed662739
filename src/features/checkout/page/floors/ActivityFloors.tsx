/*
 * Draws the checkout rows for trade-in, daily deposit and rebate coupons out of the latest order
 * check. sortFloors splits them by what the settlement holds, the order type and the public pin:
 * some are drawn at once, some wait behind a toggle, and the rest are left out. A row's component
 * is then looked up in the floors table, and it gets the settlement and a press handler that goes
 * through withAddress. One key serves as list entry, table key and popup key, so the three have to
 * stay in step.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { arrowDownIcon, arrowUpIcon } from '#/components/images/orderCheckout';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { floorConfig, hasDailyDeposit, hasReCoupon } from '#/features/cart/settle/orderTypes';
import { discountTypeEnum } from '#/features/order/detail/floors/exclusiveDiscount';
import { t } from '#/i18n/i18n';
import { getCurrencyKey } from '#/i18n/tenant';
import type { RebateActivity } from '../../benefitRecords';
import type { Settlement } from '../../settlementRecords';
import type { PopupKey } from '../benefits/useBenefits';
import { useCheckoutPage } from '../CheckoutContext';
import { FloorRow, useWithAddress } from '../FloorRow';
import { useCheckout } from '../useCheckout';
import { hasOffersByTenant } from './DiscountFloors';

/**
 * Taken from floorConfig itself, so a key added there fails to compile until both the usable
 * record and the floors table cover it.
 */
type Floor = (typeof floorConfig)[number];

/**
 * Unavailable activities count as well as available ones, so a customer with nothing but
 * unavailable ones still gets a row to open. A null or empty list counts as none: three empty
 * lists and one of two entries give true.
 */
const hasRebates = (settlement: Settlement): boolean =>
  [
    settlement.reAvailableCouponActivityVOs,
    settlement.reUnavailableCouponActivityVOs,
    settlement.danFanReAvailableCouponActivityVOs,
    settlement.danFanReUnavailableCouponActivityVOs,
  ].some((list) => list?.length);

/** The activities of an order: those that can be used, and those that show only on request. */
export function sortFloors(settlement: Settlement, settleType: number, isPublicPin: boolean) {
  // Three answers are possible: true draws the row, false hides it behind the toggle, and
  // undefined drops it from both lists. A tradeInInfoVo with availableTradeInNum 0 gives false,
  // and so does one without a number, as NaN > 0 is false. With no tradeInInfoVo at all the answer
  // is undefined.
  const usable: Readonly<Record<Floor, boolean | undefined>> = {
    tradeIn: settlement.tradeInInfoVo ? Number(settlement.tradeInInfoVo.availableTradeInNum) > 0 : undefined,
    dailyDeposit:
      hasDailyDeposit.includes(settleType) && !isPublicPin
        ? Boolean(settlement.availableDailyDepositVos?.length)
        : undefined,
    rebate: hasReCoupon.includes(settleType) && !isPublicPin ? hasRebates(settlement) : undefined,
  };
  // The strict comparisons matter: a plain falsy test would put the undefined rows, which do not
  // apply to this order, into the hidden list. Filtering floorConfig keeps its order in both
  // lists.
  return {
    floorList: floorConfig.filter((floor) => usable[floor] === true),
    unavailableFloorList: floorConfig.filter((floor) => usable[floor] === false),
  };
}

interface Props {
  openPopup: (key: PopupKey) => void;
}

/** What the customer gets back, or has paid ahead. */
export function ActivityFloors({ openPopup }: Props) {
  const s = useStyles();
  const { settleType, isPublicPin } = useCheckoutPage();
  const settlement = useCheckout((checkout) => checkout.orderCheck);
  const [showUnavailableFloor, setShown] = useState(false);
  const withAddress = useWithAddress();
  // The hooks stand above this return because React needs the same hooks to run in the same order
  // on every render. sortFloors needs a settlement, so it comes after.
  if (!settlement || !hasOffersByTenant()) return null;
  const { floorList, unavailableFloorList } = sortFloors(settlement, settleType, isPublicPin);
  // Serves both lists. The popup opens inside the callback given to withAddress, not straight from
  // the press.
  const draw = (floor: Floor) => {
    // The name needs its capital letter: JSX would take a lower-case one for a built-in element.
    const Content = floors[floor];
    return <Content key={floor} settlement={settlement} onPress={() => withAddress(() => openPopup(floor))} />;
  };
  // The toggle goes away when nothing is hidden, but its state stays. If hidden rows return after
  // a later order check, they are open or closed as the customer left them.
  return (
    <>
      {floorList.map(draw)}
      {showUnavailableFloor && unavailableFloorList.map(draw)}
      {unavailableFloorList.length > 0 && (
        <KivTouchableOpacity
          timeOut={300}
          hitSlop={10}
          style={s.toggle}
          onPress={() => setShown(!showUnavailableFloor)}
        >
          <Text style={s.fontSubtitle12}>{t(showUnavailableFloor ? 'collapse' : 'hiddenDiscountFloors')}</Text>
          <Picture source={showUnavailableFloor ? arrowUpIcon : arrowDownIcon} size={14} />
        </KivTouchableOpacity>
      )}
    </>
  );
}

/**
 * One shape for all rows, so that draw can render whichever component the table gives it.
 */
interface FloorProps {
  settlement: Settlement;
  onPress: () => void;
}

/**
 * A reason for being unavailable comes first: it is shown as a note, without a press handler, and
 * no amount is worked out.
 */
function TradeInFloor({ settlement, onPress }: FloorProps) {
  const { tradeInInfoVo, totalTradeInAmount } = settlement;
  const label = t('newPurchaseSubsidy');
  if (tradeInInfoVo?.unAvailableReason) return <FloorRow label={label} note={tradeInInfoVo.unAvailableReason} />;
  // Joins the activities of all skus into one list. A sku without activities adds nothing, and a
  // missing sku list leaves undefined, which the next line copes with.
  const activities = tradeInInfoVo?.tradeInActivitySkuVoList?.flatMap((sku) => sku.tradeInActivityVoList ?? []);
  // The first selected activity decides the wording for the whole amount. With none selected there
  // is no code to match, so the text for an expected return is used.
  const isInstant = activities?.find(({ selected }) => selected)?.discountTypeCode === discountTypeEnum.InstantDiscount;
  const prefix = t(isInstant ? 'paymentEstimatedDiscount' : 'expectedReturnAfterRecovery');
  // With '200' the value is the prefix, 200 and the unit. With 0, null or no amount there is no
  // value, and the row is left with its hint.
  const value = Number(totalTradeInAmount) > 0 ? prefix + totalTradeInAmount + t('yuan') : undefined;
  return <FloorRow label={label} value={value} hint={t('pleaseSelect')} onPress={onPress} />;
}

/**
 * Makes the same test of the list as sortFloors. Among the rows behind the toggle the list is
 * therefore empty, and the row shows no saving, no arrow and the text for nothing available.
 */
function DailyDepositFloor({ settlement, onPress }: FloorProps) {
  const { availableDailyDepositVos, totalDailyDepositPrice } = settlement;
  const hasDeposits = Boolean(availableDailyDepositVos?.length);
  return (
    <FloorRow
      label={t(getCurrencyKey('dailyDepositDes'))}
      saving={hasDeposits ? totalDailyDepositPrice : undefined}
      hint={t(hasDeposits ? 'pleaseSelect' : 'noAvailable')}
      hasArrow={hasDeposits}
      onPress={onPress}
    />
  );
}

/** What a chosen activity returns. */
export function rebateLine({ couponType, returnAmount, batchInfoList }: RebateActivity): string {
  // The first batch alone supplies the count and the fallback amount. A null or empty list becomes
  // an empty object, so both are undefined instead of causing an error.
  const { num, discount } = batchInfoList?.[0] ?? {};
  const kind = t(couponType ? 'packageReturn' : 'singleReturn');
  // With no couponType, a null returnAmount, discount 50 and num 2, this gives the singleReturn
  // word, 50, the couponDes word and x2. A returnAmount of 0 is kept, because ?? passes over null
  // and undefined only, while a num of 0 drops the count.
  return `${kind}${returnAmount ?? discount ?? ''}${t('couponDes')}${num ? `x${num}` : ''}`;
}

/**
 * Combines two sources: the order check says whether rebates are offered and switched on, and the
 * settle part of the checkout says which activities are ticked. Without an offer the row gets no
 * press handler.
 */
function RebateFloor({ settlement, onPress }: FloorProps) {
  const s = useStyles();
  const settle = useCheckout((checkout) => checkout.settle);
  const { reCouponActivitySelected, danFanReCouponActivitySelected } = settlement;
  const isOffered = hasRebates(settlement);
  // Each list is read only while its own flag in the order check is on, so a ticked activity is
  // not listed once the check has its kind switched off. A missing list counts as empty.
  const chosen = [
    ...((reCouponActivitySelected && settle.reAvailableCouponActivityVOs) || []),
    ...((danFanReCouponActivitySelected && settle.danFanReAvailableCouponActivityVOs) || []),
  ].filter(({ selected }) => selected);
  return (
    <FloorRow
      label={t('returnCoupon')}
      value={reCouponActivitySelected ? t('viewReturnCoupon') : undefined}
      hint={t(isOffered ? 'selectReturnCoupon' : 'noReturnCouponActivity')}
      onPress={isOffered ? onPress : undefined}
    >
      {chosen.length > 0 && (
        <View style={s.lines}>
          {chosen.map((activity) => (
            <Text
              // One activity may return several coupons.
              key={`${activity.activityKey ?? activity.activityId} ${activity.batchInfoList?.[0]?.batchId}`}
              style={s.fontSubtitle12}
            >
              {rebateLine(activity)}
            </Text>
          ))}
        </View>
      )}
    </FloorRow>
  );
}

/**
 * Read while rendering, not while the module loads, so it may stand below the component that uses
 * it.
 */
const floors: Readonly<Record<Floor, (props: FloorProps) => React.ReactNode>> = {
  tradeIn: TradeInFloor,
  dailyDeposit: DailyDepositFloor,
  rebate: RebateFloor,
};

/**
 * Shared styles such as fontSubtitle12 are not listed here though the components read them from
 * the same result: makeStyles adds them.
 */
const useStyles = makeStyles((c) => ({
  toggle: {
    width: 214,
    height: 24,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    marginVertical: 12,
    borderWidth: 1,
    borderColor: c.outline,
    borderRadius: 12,
  },
  lines: { alignItems: 'flex-end', gap: 4, paddingHorizontal: 12, paddingBottom: 12 },
}));
