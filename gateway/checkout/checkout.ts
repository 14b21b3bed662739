/*
 * Opens a customer's settlement, works out what it comes to and answers with it or with a refusal.
 * A request is narrowed to a visit, by which the kept settlement is found; the kept choices and
 * the cart then give the settlement anew each time. `tried` stops at that result, while
 * `answerFor` also tells the refusals apart and passes the result through `show`. Handlers
 * elsewhere wrap their change in `inSettlement`, which needs a settlement that is open already.
 */
import type { Settlement, SettleRequest } from '#/features/checkout/settlementRecords';
import { refused } from '../cart/cartAdd';
import { withServices } from '../cart/quickServices';
import type { Answer, Call, GatewayFunctions, Handler } from '../core/types';
import { addressOf, isReached } from '../customer/data/customerAddresses';
import { customerOf } from '../customer/data/customers';
import { depositByTrialCode } from '../deposit/data/deliveryDeposits';
import { deliveriesIn, deliveryOf } from '../order/data/orderDeliveries';
import { storeOf } from '../session/storeOf';
import { beginSettlement, dropSettlement, type KeptSettlement, settlementBy, type Visit } from './data/settlements';
import { hasWrongPrice, settledCartOf } from './settleCart';
import { settlementOf, show } from './settlement';

const refuse = (code: string, message: string): Answer => ({ success: false, code, message });
const nothingToSell = refuse('2010239', '订单中的商品都无法购买，请返回购物车修改');
const nothingTicked = refuse('80000101', '购物车中没有可结算的商品');
const wrongPrice = refuse('2010241', '议价已失效，请在购物车中重新议价');
/** A colleague was faster. */
export const isSold = refused('定金单已转销售，请刷新列表');
export const isClosed = refused('结算信息已失效，请返回购物车重新结算');

/**
 * The settle type may come as text or as a number; as a number, "0" and 0 mean the same visit.
 */
const visitOf = ({ userPin, settleType }: SettleRequest): Visit => ({ userPin, settleType: Number(settleType) });

export const settlementFor = (request: SettleRequest): KeptSettlement | undefined => settlementBy(visitOf(request));

/** What would come of a choice. */
export function tried(kept: KeptSettlement): Settlement | undefined {
  const settled = settledCartOf(kept);
  return settled && settlementOf(kept, settled);
}

/** The settlement as it is after a change, or why there can't be one. */
export function answerFor(kept: KeptSettlement): Answer {
  const settled = settledCartOf(kept);
  // No cart to settle means, for a deposit that becomes a sale, that the sale was made already.
  if (!settled) return kept.trialOrderCode ? isSold : nothingTicked;
  // Without lines, goods that were sorted out as unusable tell "can't be bought" from "nothing
  // ticked".
  if (!settled.cart.lines.length) return settled.unusable.length ? nothingToSell : nothingTicked;
  return hasWrongPrice(settled) ? wrongPrice : { data: withServices(kept, show(kept, settled)) };
}

/**
 * The settlement handed over is the one from before the change, so limits can be checked against
 * it.
 */
type Change<P> = (kept: KeptSettlement, params: P, settlement: Settlement) => Answer;

/** Does something with the settlement that is open for the customer. */
export const inSettlement =
  <P extends SettleRequest>(change: Change<P>): Handler =>
  (params: P) => {
    const kept = settlementFor(params);
    const settlement = kept && tried(kept);
    // A settlement that was never opened and one whose cart is gone get the same answer.
    return settlement ? change(kept, params, settlement) : isClosed;
  };

function settle(request: SettleRequest, call: Call): Answer {
  const visit = visitOf(request);
  if (!customerOf(visit.userPin)) return refused('请先让顾客授权');
  // What becomes a sale goes where it was to go, and when.
  const deposit = depositByTrialCode(request.trialOrderCode);
  // The address in the request goes first, then that of the deposit.
  const address = addressOf(visit.userPin, request.addressVO?.addressId ?? deposit?.address?.addressId);
  const { provinceId, cityId, countyId, townId } = address ?? {};
  // Ids 1, 72, 2819 and 0 give "1-72-2819-0". Without an address the location of the request
  // counts, if there is one.
  const locationId = address ? [provinceId, cityId, countyId, townId].join('-') : (request.locationId ?? '');
  const shopId = Number(request.shopId ?? storeOf(call)?.id ?? 0);
  const { trialOrderCode } = request;
  const before = settlementBy(visit);
  // Earlier choices are kept only under the same trial order code. Ordinary visits have none on
  // both sides, which matches too.
  const known =
    before && before.trialOrderCode === trialOrderCode
      ? before
      : beginSettlement({ ...visit, shopId, tenant: call.tenant, locationId, trialOrderCode });
  // What the request says goes over what was kept, except that an empty location leaves the known
  // one. Days are replaced only where there is a deposit.
  return answerFor({
    ...known,
    shopId,
    tenant: call.tenant,
    locationId: locationId || known.locationId,
    addressId: address?.addressId,
    ...(deposit && { days: { '': deliveriesIn(deposit).map((kind) => deliveryOf(deposit, kind)) } }),
  });
}

/**
 * Checks the address first, then settles with it, so a refused address leaves the settlement as it
 * was.
 */
const changeAddress: Handler = (request: SettleRequest, call) => {
  const address = addressOf(request.userPin, request.addressId);
  if (!address) return refused('地址不存在');
  return isReached(address) ? settle({ ...request, addressVO: address }, call) : refused('该地址暂不支持配送');
};

/** From the customer's cart to an order. */
export const checkoutFunctions: GatewayFunctions = {
  'app.cart.settle.getOrderCheck': settle,
  'app.cart.settle.changeAddress': changeAddress,
  'app.cart.settle.clearOrder'(request: SettleRequest) {
    // The answer is the same whether or not a settlement was open.
    dropSettlement(visitOf(request));
    return { data: true };
  },
  'app.cart.settle.getValidAgreementInfo': () => ({
    data: {
      version: '2026-01',
      agreementBody:
        '一、服务人员会在约定的时间上门，请留人在家。\n二、超出标准的材料和高空作业另行收费，费用在施工前告知。\n三、服务完成后请当场验收并签字。',
    },
  }),
};
