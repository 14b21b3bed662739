import { KivDialog } from '#/components/dialog/KivDialog';
import { handleLocationId } from '#/features/cart/shared/settle/locationId';
import { orderTypeEnum } from '#/features/cart/shared/settle/orderTypes';
import { type MessageKey, t } from '#/i18n/i18n';
import type { Effects } from '#/shell/store';
import type { Settlement } from '../shared/settlementRecords';
import { choicesOf, type EditedChoices } from './choices';
import { type SettleCallbacks, tellShortage } from './loadEffects';
import { sameCheckout } from './operate';
import { type Reload, refreshOrderCheck } from './settlementEffects';

/** What staff call the things that they choose. */
const names: Record<keyof EditedChoices, MessageKey> = {
  selectCoupon: 'coupon',
  dailyDeposit: 'dailyDeposit',
  totalDailyDepositPrice: 'dailyDeposit',
  variousMatesDiscount: 'exclusiveDiscount',
  taoGouDiscountVo: 'bundleDiscount',
  tradeInInfoVo: 'newPurchaseSubsidy',
  thirdPayInfoVo: 'thirdPay',
  selectSettle: 'returnCoupon',
};

/** What tells one offer from another. */
const ids = ['id', 'activityId', 'activityCode', 'groupActivityCode', 'mainActivityCode', 'depositNum'];

/** Whatever has a mark in the lists of a choice. */
function marked(choice: unknown): string[] {
  if (typeof choice !== 'object' || choice === null) return [];
  const below = Object.values(choice).flatMap(marked);
  if (!('selected' in choice) || !choice.selected) return below;
  return [JSON.stringify(Object.entries(choice).filter(([name]) => ids.includes(name))), ...below];
}

/** What was chosen in a settlement and is no longer so in a newer one. */
function goneFrom(now: Settlement, before: Settlement): MessageKey[] {
  const [kept, chosen] = [choicesOf(now), choicesOf(before)];
  const gone = (Object.keys(names) as (keyof EditedChoices)[])
    .filter((name) => {
      const still = marked(kept[name]);
      return marked(chosen[name]).some((one) => !still.includes(one));
    })
    .map((name) => names[name]);
  if (Number(before.shopDirectCouponPrice) && !Number(now.shopDirectCouponPrice)) gone.push('storeDiscount');
  const dayIn = ({ selectedSettleCalendarVOs: days }: Settlement, pieceType: number) =>
    days?.find((one) => one.pieceType === pieceType)?.shipmentDate;
  const days = before.selectedSettleCalendarVOs ?? [];
  if (days.some(({ pieceType, shipmentDate }) => shipmentDate && dayIn(now, pieceType) !== shipmentDate))
    gone.push('delivery');
  return gone;
}

/**
 * Goes on with a checkout after another sale. Prices, stock, offers and days are those of now; what staff had chosen
 * stays, and they are told of what doesn't.
 */
export async function renewOrderCheck(
  renewal: Omit<Reload, 'callBack'> & SettleCallbacks,
  tools: Effects,
): Promise<void> {
  const { callBack: _, ...question } = renewal;
  const { put, select } = tools;
  const isOpen = sameCheckout(tools);
  const { orderCheck: before } = select((s) => s.orderCheck);
  // No order is made of what it was before.
  put({ type: 'orderCheck/setOutdated', isOutdated: true });
  await refreshOrderCheck(question, tools);
  const { orderCheck: now, isOutdated } = select((s) => s.orderCheck);
  if (!isOpen() || !now || !before || isOutdated) return;
  const { popAppliancesMap } = before;
  if (popAppliancesMap && !now.popAppliancesMap) put({ type: 'orderCheck/setPopAppliancesMap', popAppliancesMap });
  const { params } = renewal;
  const address = select((s) => s.orderCheck.checkAddress) ?? params.shopAddressVO;
  // A deposit that becomes a sale has its day already.
  if (address && params.settleType !== orderTypeEnum.deliveryDepositTransfer)
    void put({ type: 'orderCheck/queryAllDeliveryInfo', settleData: params, locationId: handleLocationId(address) });
  if (tellShortage(now, renewal)) return;
  const gone = goneFrom(now, before);
  if (gone.length && tools.isStillOnTop())
    KivDialog.showCommonOnlyConfirm({
      content: t('choicesGone', { names: gone.map((name) => t(name)).join(t('partsSeparator')) }),
      onConfirm: KivDialog.hide,
    });
}
