/*
 * Makes a quotation of a settlement when an order is submitted. A request whose settlement already
 * has a quotation is answered from that one. Otherwise the cart is settled again and compared with
 * what was last shown to the user, and any loss or change of price is refused. After that the sale
 * is booked, as a deposit, as the sale that a deposit turns into, or as a plain quotation; then
 * the ordered lines leave the cart and the settlement is dropped. Nothing is booked before the
 * checks have passed.
 */
import type { CreatedOrder, OrderRequest, Settlement } from '#/features/checkout/settlementRecords';
import { quotationStateEnum } from '#/features/order/rules/quotationStates';
import { changeCart } from '../cart/data/carts';
import { dropParked } from '../cart/data/cartsParked';
import { fillFromContract } from '../comfort/data/contractCart';
import { fileInBatch } from '../comfort/data/serviceBatches';
import { cents } from '../core/amounts';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { creditAffiliates } from '../customer/data/affiliates';
import { convertDeposit, depositByTrialCode, fileDeposit, type NewSale } from '../deposit/data/deliveryDeposits';
import { addQuotation, noteOn, quotationOfSettlement } from '../order/data/orderQuotations';
import { isDeposit, isOfDeposit, paidFor, type Quotation } from '../order/data/orderRecords';
import { DELIVERY } from '../product/data/goodsInStore';
import { workplaceOf } from '../session/data/workplaces';
import { isClosed, isSold, settlementFor } from './checkout';
import { dropSettlement, type KeptSettlement } from './data/settlements';
import { notesOf, quotationOf } from './orderOfCheckout';
import { type SettledCart, settledCartOf } from './settleCart';
import { daysIn } from './settleDelivery';
import { choicesIn, linesIn, settlementOf } from './settlement';

/** Shown to the user in a dialog. */
const refuse = (message: string): Answer => ({ success: false, code: '2010465', message });

/** What has been lost since the settlement was shown, or nothing. */
function obstacleTo(kept: KeptSettlement, settled: SettledCart, settlement: Settlement): string | undefined {
  // The checks go from the particular to the general, so that the user hears the most useful
  // reason; the sum comes last and catches whatever the others did not name.
  const { lines = [], sum } = kept.shown ?? {};
  const linesNow = linesIn(settled);
  // Goods that can no longer be bought are named, the first of them at least; otherwise the
  // message speaks of the cart in general.
  if (lines.some((line) => !linesNow.includes(line))) {
    const gone = settled.unusable[0]?.name;
    return gone ? `${gone} 已售完，请返回购物车修改` : '购物车已变化，请返回购物车重新结算';
  }
  const coupons = settlement.availableCouponVOs?.filter(({ selected }) => selected).map(({ id }) => id) ?? [];
  // A kept coupon must still be selected in the new settlement; one that is merely available does
  // not count.
  if (kept.coupons.some((id) => !coupons.includes(id))) return '优惠券已被使用，请重新选择';
  const days = daysIn(settlement);
  // Each kept day must still count for its seller with the same piece type, date and time. A
  // seller without days now loses all the chosen ones.
  const lost = Object.entries(kept.days).flatMap(([seller, chosen]) =>
    chosen.filter(
      ({ pieceType, shipmentDate, shipmentTime }) =>
        !days[seller]?.some(
          (day) =>
            day.pieceType === pieceType && day.shipmentDate === shipmentDate && day.shipmentTime === shipmentTime,
        ),
    ),
  );
  if (lost[0]) return `${lost[0].shipmentDate} 已约满，请重新选择配送时间`;
  if (settlement.shipmentTypeSet?.includes(DELIVERY.home) && !settlement.addressVO) return '请先选择收货地址';
  // The shown lines are known to be there still, so a different length means that something was
  // added. A sum that fell is refused like one that rose: shown 1999, now 1899, is a change.
  return linesNow.length === lines.length && sum === Number(settlement.totalPayPrice)
    ? undefined
    : '订单金额已变化，请返回购物车重新结算';
}

/** What is ordered leaves the customer's cart. */
function emptyCart({ shopId }: KeptSettlement, { cart }: SettledCart) {
  // A parked copy of the cart goes as a whole, while the cart itself loses just the ordered lines,
  // by id, and keeps the rest.
  dropParked(({ cartId }) => cartId === cart.id);
  const ordered = cart.lines.map(({ id }) => id);
  changeCart(cart, shopId, (whole) => {
    whole.lines = whole.lines.filter(({ id }) => !ordered.includes(id));
  });
}

/** While a sale is being made of a deposit; until its discount is approved, it waits like any other. */
const BECOMES_SALE = 4;
/**
 * Deposits and quotations in approval answer with their own state, others with 4.
 */
const acceptedAs = (quotation: Quotation): number =>
  isDeposit(quotation) || quotation.state === quotationStateEnum.IN_APPROVAL ? quotation.state : BECOMES_SALE;

const created = (quotation: Quotation): Answer => ({
  data: {
    orderCode: quotation.code,
    isBankTransfer: Boolean(quotation.isTransfer),
    ...((isDeposit(quotation) || isOfDeposit(quotation)) && { orderState: acceptedAs(quotation) }),
  } satisfies CreatedOrder,
});

/** The answer was lost on the way, or what came after it has failed. */
function createdBefore(quotation: Quotation, request: OrderRequest): Answer {
  // A request without an address matches by customer alone. The notes are renewed from this
  // request, so the last one sent counts.
  const { userPin, addressId } = request;
  const isSame = quotation.userPin === userPin && (!addressId || addressId === quotation.addressId);
  return isSame ? created(noteOn(quotation, notesOf(request, quotation.lines))) : isClosed;
}

/** Each kind of sale has a book of its own. */
function add(sale: NewSale, { trialOrderCode }: KeptSettlement): Quotation {
  if (isDeposit(sale)) return fileDeposit(sale);
  // Without a deposit under the trial code, the sale is filed as a plain quotation.
  const deposit = depositByTrialCode(trialOrderCode);
  if (!deposit) return addQuotation(sale);
  // What was paid is taken off, but never below zero: of 5000 with 1000 paid, 4000 remain and 1000
  // is noted as deposit; with 6000 paid, 0 remain and 5000 is noted.
  const toPay = Math.max(0, cents(sale.toPay - paidFor(deposit)));
  return convertDeposit(deposit, { ...sale, off: { ...sale.off, deposit: cents(sale.toPay - toPay) }, toPay });
}

function create(request: OrderRequest, call: Call): Answer {
  const { settleId, userPin } = request;
  // This has to come first: the settlement is dropped once its quotation exists, so a repeated
  // request could not get past the checks below.
  const known = quotationOfSettlement(settleId);
  if (known) return createdBefore(known, request);
  const kept = settlementFor(request);
  // Has to run before the cart is settled, so that the settled cart contains what the contract
  // fills in.
  if (kept) fillFromContract({ ...request, cartType: kept.settleType }, kept.shopId);
  const settled = kept && settledCartOf(kept);
  if (kept?.trialOrderCode && !settled) return isSold;
  // A choice is saved a moment before its page shows what comes of it.
  const isSeen = kept?.id === settleId && kept.shown?.choices === choicesIn(kept);
  if (!settled || !isSeen || (request.addressId && request.addressId !== kept.addressId)) return isClosed;
  const settlement = settlementOf(kept, settled);
  const obstacle = obstacleTo(kept, settled, settlement);
  if (obstacle) return refuse(obstacle);
  const { settleType, shopId, tenant } = kept;
  const { bStoreId } = workplaceOf(call.pin, tenant);
  const sale = quotationOf(settlement, { userPin, settleType, shopId, bStoreId, tenant, staffPin: call.pin ?? '' });
  const quotation = add({ ...sale, ...notesOf(request, sale.lines) }, kept);
  // A deposit credits nobody.
  if (!isDeposit(quotation)) creditAffiliates(call.pin ?? '', quotation.lines);
  // With a trial order code the cart is left alone.
  if (!kept.trialOrderCode) emptyCart(kept, settled);
  fileInBatch(quotation);
  dropSettlement(kept);
  return created(quotation);
}

/** Makes quotations of settlements, each exactly once. */
export const checkoutOrderFunctions: GatewayFunctions = {
  'app.cart.settle.submitOrder': create,
};
