import { KivDialog } from '#/components/dialog/KivDialog';
import { normalizeSkuId } from '#/features/cart/merchant/ids';
import { handleLocationId } from '#/features/cart/settle/locationId';
import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import { type MessageKey, t } from '#/i18n/i18n';
import type { Effects } from '#/shell/store';
import type { ChosenDelivery } from '../deliveryRecords';
import type { Settlement } from '../settlementRecords';
import { choicesOf, type EditedChoices } from './choices';
import { gatewayCleared, type SettleCallbacks, shortageOf, tellShortage } from './loadEffects';
import { covered, sameCheckout } from './operate';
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
const ids = [
  ...['id', 'activityId', 'activityKey', 'activityCode', 'groupActivityCode', 'mainActivityCode', 'depositNum'],
  // The same offer may hold for several products.
  'skuId',
];

/** Whatever has a mark in the lists of a choice, with the ids of all that it stands in. */
function marked(choice: unknown, above = ''): string[] {
  if (typeof choice !== 'object' || choice === null) return [];
  const path =
    above + ids.flatMap((id) => (id in choice ? `/${(choice as Record<string, unknown>)[id]}` : [])).join('');
  const below = Object.values(choice).flatMap((part) => marked(part, path));
  return 'selected' in choice && choice.selected ? [path, ...below] : below;
}

const goodsOf = ({ skuInfoMap }: Settlement): string =>
  Object.entries(skuInfoMap ?? {})
    .map(([skuId, { num }]) => `${skuId} ${num}`)
    .sort()
    .join();

/** Whether the same seller's goods still come on the same day, at the same time. Not every answer tells the time. */
const isSameDay = (now: ChosenDelivery, before: ChosenDelivery): boolean =>
  now.pieceType === before.pieceType &&
  normalizeSkuId(now.storeId) === normalizeSkuId(before.storeId) &&
  now.shipmentDate === before.shipmentDate &&
  (!now.shipmentTime || !before.shipmentTime || now.shipmentTime === before.shipmentTime);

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
  const days = now.selectedSettleCalendarVOs ?? [];
  const isKept = (day: ChosenDelivery) => days.some((one) => isSameDay(one, day));
  if (before.selectedSettleCalendarVOs?.some((day) => day.shipmentDate && !isKept(day))) gone.push('delivery');
  return gone;
}

/** What staff have marked in a popup and not confirmed yet, as far as there is still the same to choose from. */
function editsThatHold(edited: EditedChoices, now: Settlement, before: Settlement): Partial<EditedChoices> {
  const [offered, known] = [choicesOf(now), choicesOf(before)];
  const same = (Object.keys(names) as (keyof EditedChoices)[]).filter(
    (name) => JSON.stringify(offered[name]) === JSON.stringify(known[name]),
  );
  return Object.fromEntries(same.map((name) => [name, edited[name]]));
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
  const edited = select((s) => s.orderCheck);
  const before = edited.orderCheck;
  // No order is made of what it was before.
  put({ type: 'orderCheck/setOutdated', isOutdated: true });
  await covered(async () => {
    await gatewayCleared(question.params.userPin);
    await refreshOrderCheck(question, tools);
  });
  const { orderCheck: now, isOutdated } = select((s) => s.orderCheck);
  if (!isOpen() || !now || !before || isOutdated) return;
  put({ type: 'orderCheck/setSettlement', fields: editsThatHold(edited, now, before) });
  const { popAppliancesMap } = before;
  if (popAppliancesMap && !now.popAppliancesMap) put({ type: 'orderCheck/setPopAppliancesMap', popAppliancesMap });
  const { params } = renewal;
  const address = select((s) => s.orderCheck.checkAddress) ?? params.shopAddressVO;
  // A deposit that becomes a sale has its day already.
  if (address && params.settleType !== orderTypeEnum.deliveryDepositTransfer)
    void put({ type: 'orderCheck/queryAllDeliveryInfo', settleData: params, locationId: handleLocationId(address) });
  const gone = goneFrom(now, before);
  // Staff have gone on without what was short before.
  const isShortOfMore = JSON.stringify(shortageOf(now)) !== JSON.stringify(shortageOf(before));
  const isTold = isShortOfMore && tellShortage(now, renewal);
  // Another sale to the same customer has changed their cart.
  if (!isTold && goodsOf(now) !== goodsOf(before)) gone.unshift('product');
  if (gone.length && tools.isStillOnTop())
    KivDialog.showCommonOnlyConfirm({
      content: t('choicesGone', { names: gone.map((name) => t(name)).join(t('partsSeparator')) }),
      onConfirm: KivDialog.hide,
    });
}
