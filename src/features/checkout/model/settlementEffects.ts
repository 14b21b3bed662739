import { toast } from '#/components/dialog/KivToast';
import { unwrapSettleResponseData } from '#/features/cart/merchant/settleGroups';
import { handleLocationId } from '#/features/cart/settle/locationId';
import { t } from '#/i18n/i18n';
import { AppLog } from '#/shell/log';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import { timeFormat } from '#/shell/time';
import type { Settlement, SettleRequest } from '../settlementRecords';
import type { MainActivity } from '../thirdPayRecords';
import * as service from './checkoutService';
import { allDone, operate, sameCheckout, sayTip, settleParams } from './operate';
import { type RefusalCallbacks, sayRefusal } from './refusal';
import { chosenActivity, demandsOf, fieldsOf } from './settlementFields';

type Activities = readonly MainActivity[] | null | undefined;

function logActivity(activities: Activities): void {
  const time = timeFormat(Date.now(), 'YYYY-MM-DD HH:mm:ss.SSS');
  const chosen = JSON.stringify(chosenActivity(activities));
  AppLog.i('操作事件：更新实名认证相关信息', `选中的三方活动:${chosen} 操作时间：${time}`);
}

/** What the chosen way to pay demands of the invoice. */
export async function updateMainActInfo(
  { availableMainActivityVoList = [] }: { availableMainActivityVoList?: Activities },
  { put }: Effects,
): Promise<void> {
  put({ type: 'orderCheck/setInvoiceDemands', demands: demandsOf(availableMainActivityVoList) });
  logActivity(availableMainActivityVoList);
}

interface Settled {
  data: Settlement;
  /** It was asked for the address that shows, whatever the gateway calls that one. */
  isForAddress?: boolean;
}

/** Shows a new settlement. */
export async function saveSettle({ data, isForAddress }: Settled, { put, select }: Effects): Promise<void> {
  const settlement = unwrapSettleResponseData(data) ?? data;
  const state = select((s) => s.orderCheck);
  put({ type: 'orderCheck/setSettlement', fields: fieldsOf(settlement, state, timeFormat(Date.now(), 'YYYY-MM-DD')) });
  // The gateway has changed the address, and nobody here has heard of it.
  const { addressId } = settlement.addressVO ?? {};
  if (!isForAddress && state.isOutdated && addressId && String(addressId) !== String(state.checkAddress?.addressId))
    put({ type: 'orderCheck/setOutdated', isOutdated: true });
  logActivity(settlement.thirdPayInfoVo?.availableMainActivityVoList);
  sayTip(settlement.tipsMsg);
}

export interface Reload extends RefusalCallbacks {
  params: SettleRequest;
  /** Runs once the new settlement is there. */
  callBack?: () => void;
}

const reloads = newestOnly();

/** Settles the cart again. Only then does the sum include what was saved elsewhere. */
export async function refreshOrderCheck({ params, callBack, ...callbacks }: Reload, tools: Effects): Promise<void> {
  const { settleType, userPin, userLevel, shopId, flagInfo, shopAddressVO, trialOrderCode } = params;
  // Without an address the store's counts, as when the checkout opened.
  const addressVO = params.addressVO ?? tools.select((s) => s.orderCheck.checkAddress) ?? shopAddressVO;
  const locationId = params.locationId ?? (addressVO && handleLocationId(addressVO));
  const buyer = { settleType, userPin, userLevel, shopId, flagInfo, ...(trialOrderCode && { trialOrderCode }) };
  const request = { ...buyer, locationId, shopAddressVO, addressVO };
  const isNewest = reloads.begin();
  await operate({
    tools,
    isSave: true,
    call: () => service.getOrderCheck(settleParams(request, tools)),
    succeed: async (data) => {
      if (!isNewest()) return;
      const { checkAddress } = tools.select((s) => s.orderCheck);
      const isForAddress = !params.addressVO || params.addressVO.addressId === checkAddress?.addressId;
      await saveSettle({ data, isForAddress }, tools);
      callBack?.();
    },
    fail: (answer) => sayRefusal(answer, callbacks),
  });
}

/**
 * Whether an order can be made of the settlement that shows. When the gateway has a newer one,
 * that is loaded first, so that nobody orders for a sum that they haven't seen.
 */
export async function isSettled(question: Omit<Reload, 'callBack'>, tools: Effects): Promise<boolean> {
  const isOpen = sameCheckout(tools);
  await allDone();
  const { orderCheck, isOutdated } = tools.select((s) => s.orderCheck);
  if (!isOpen() || (orderCheck && !isOutdated)) return isOpen();
  await refreshOrderCheck(question, tools);
  const renewed = tools.select((s) => s.orderCheck);
  if (isOpen() && renewed.orderCheck && !renewed.isOutdated) toast(t('settlementRenewed'), 3000);
  return false;
}
