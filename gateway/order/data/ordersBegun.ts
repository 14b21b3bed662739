/*
 * Builds a year of demo orders and quotations from fixed numbers, newest first, without storing
 * anything itself. begunOrders walks through the shops and turns each index into a plan, a moment
 * and a sale; saleFor does the shared work for orders, channel orders and quotations alike. The
 * index seeds the dice along with a constant of its own at each throw, so changing an index, a
 * constant or a list changes the sales that come out. Warranties are tied to earlier orders last,
 * once the whole list of a shop exists.
 */
import type dayjs from 'dayjs';
import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import { quotationStateEnum as QUOTATION } from '#/features/order/rules/quotationStates';
import { askingFor } from '../../approvals/data/quotationApprovals';
import { type QuotationApproval, quotationApprovals } from '../../approvals/data/quotationFlows';
import { firstTimeOf } from '../../checkout/data/settleDays';
import { deliveryKindOf } from '../../checkout/data/settleGoods';
import { OPEN_FOR, openMinutesAgo } from '../../core/demoStart';
import { hongKong } from '../../core/words/hongKong';
import { addressesOf } from '../../customer/data/customerAddresses';
import { customerOf, customers, publicPinOf } from '../../customer/data/customers';
import { dice, goodsBySku } from '../../product/data/goods';
import { placeOf } from '../../product/data/goodsInStore';
import { postOf } from '../../session/data/staff';
import { bySeller } from './orderParts';
import type { Order, Quotation, Sale, SaleKind, SoldLine } from './orderRecords';
import { linesFor, warrantyFor } from './ordersBegunLines';
import { linesOfAllTypes, remarkOnPickup } from './ordersBegunPickups';
import { channelStates, type Plan, quoted, type Shop, shops, today, unusual } from './ordersBegunPlans';
import { remarkOn } from './photoChecks';

const { PENDING_PAYMENT: unpaid, PENDING_SHIPMENT, PENDING_PICKUP, CANCELLED } = STATE;

const TIME = 'YYYY-MM-DD HH:mm:ss';

/** The state of an order so many days after it was paid. */
function stateAfter(days: number, isPickedUp: boolean, number: number): number {
  // The order of the checks matters: cancellation goes before age. A delivery with number 5 is
  // PENDING_SHIPMENT after 1 day, 8 after 3 days, PENDING_RECEIPT after 5 and COMPLETED from day 6
  // on.
  if (number < 2) return CANCELLED;
  // Within the first three days odd numbers still wait at the counter, while even ones have been
  // fetched.
  if (isPickedUp) return days < 3 && number % 2 ? PENDING_PICKUP : STATE.SELF_PICKED;
  // Some customers have no room for it yet.
  if (days < 2 || (number === 2 && days < 100)) return PENDING_SHIPMENT;
  if (days < 4) return 8;
  return days < 6 ? STATE.PENDING_RECEIPT : STATE.COMPLETED;
}

/**
 * True when both sides are T4 and 0852 or when neither is, so T4 shops and the others never share
 * customers.
 */
const isOf = (shop: Shop, areaCode: string) => (shop.tenant === 'T4') === (areaCode === '0852');

/**
 * Companies and private customers are kept apart here. The pin is empty when no customer fits.
 */
function buyerOf(shop: Shop, at: number, { isOfCompany = false }: Plan): string {
  const all = customers.filter(({ areaCode, level }) => isOf(shop, areaCode) && (level === 'company') === isOfCompany);
  return all[dice(all.length, at, shop.shopId, 11)]?.pin ?? '';
}

const DAY = 'YYYY-MM-DD';
const isAlwaysPickedUp: Partial<Record<SaleKind, boolean>> = { sample: true };

/**
 * A photo check goes before a pick-up code, and only a sale with neither throws the dice: one in
 * six asks for a call before the delivery.
 */
function remarkFor(plan: Plan, at: number, lines: readonly SoldLine[], pickupCode: string | undefined): string {
  if (plan.photoCheck) return remarkOn(plan.photoCheck);
  if (pickupCode) return remarkOnPickup(lines, pickupCode);
  return dice(6, at, 16) ? '' : '送货前请先打电话';
}

/**
 * One piece that isn't 'S' makes the whole order 'L'. Lines whose SKU isn't among the goods drop
 * out, and when none is left the answer is 'S'.
 */
function timeFor(lines: readonly SoldLine[]): string {
  const goods = lines.flatMap(({ skuId }) => goodsBySku(skuId) ?? []);
  return firstTimeOf(goods.every((one) => deliveryKindOf(one) === 'S') ? 'S' : 'L');
}

/**
 * Callers must keep their ranges of at apart, since it seeds the dice and goes into uuids and some
 * SKUs: orders count from 0, quotations from 5000, channel orders from 9000.
 */
export function saleFor(shop: Shop, at: number, plan: Plan, created: dayjs.Dayjs): Sale {
  const { shopId, tenant, staff } = shop;
  const userPin = buyerOf(shop, at, plan);
  const address = addressesOf(userPin)[0];
  // What the plan says wins, even when it is false. Otherwise a missing address or a sample means
  // a pick-up.
  const isPickedUp = plan.isPickedUp ?? (!address || Boolean(plan.kind && isAlwaysPickedUp[plan.kind]));
  const place = placeOf({ shopId });
  const lines = plan.hasAllTypes
    ? linesOfAllTypes(at, tenant, place)
    : linesFor({ ...plan, isPickedUp }, at, tenant, place);
  // The number and the text are joined, not added: shop 1001 with '01' gives '100101'.
  const pickupCode = plan.pickupCode && shopId + plan.pickupCode;
  const total = lines.reduce((sum, { price, num }) => sum + price * num, 0);
  // Reductions are for plain sales only. A total of 3200 that wins both throws leaves 3200 - 50 -
  // 100 = 3050 to pay; what the plan gives comes off as well, but its offer doesn't.
  const coupon = !plan.kind && total >= 1000 && dice(3, at, 12) === 0 ? 50 : 0;
  const partner = !plan.kind && total >= 3000 && dice(5, at, 13) === 0 ? 100 : 0;
  const { newCustomer = 0, renewal = 0 } = plan.given ?? {};
  const name = customerOf(userPin)?.name ?? '';
  const remark = remarkFor(plan, at, lines, pickupCode);
  // Sales with a photo check go to the first of the staff, so that one person finds them all.
  // Elsewhere a name that is listed more often is drawn more often.
  const staffPin = staff[plan.photoCheck ? 0 : dice(staff.length, at, 14)] ?? '';
  // An address is only set for deliveries, and the callers read its absence as a pick-up. The
  // delivery day falls 2 to 6 days after the sale.
  return {
    tenant,
    shopId,
    bStoreId: postOf(staffPin, tenant)?.bStoreId,
    staffPin,
    userPin,
    settleType: plan.isOfCompany ? orderTypeEnum.Corporate : orderTypeEnum.normal,
    kind: plan.kind,
    createTime: created.format(TIME),
    lines,
    total,
    off: { coupon, partner, ...plan.given },
    freight: 0,
    toPay: total - coupon - partner - newCustomer - renewal,
    thirdPayDiscount: plan.offer,
    limit: plan.limit,
    ...(plan.photoCheck && { photoCheck: plan.photoCheck }),
    ...(!isPickedUp && { address }),
    day: created.add(2 + dice(5, at, 15), 'day').format(DAY),
    time: isPickedUp ? '' : timeFor(lines),
    ...(pickupCode && { pickupCode }),
    remark: tenant === 'T4' ? hongKong(remark) : remark,
    invoice: plan.isOfCompany
      ? { invoiceType: 1, invoiceContent: 0, invoiceCompanyName: name, invoiceTaxpayerCode: '91330109MA2TEST0X1' }
      : { invoiceType: 0, invoiceTitle: 0, invoiceContent: dice(2, at), invoicePersonalName: name },
    takesOldGoods: !isPickedUp && dice(5, at, 17) === 0,
    isTransfer: plan.isTransfer,
    held: { goods: lines.map(heldOf(shopId)), coupons: [], deposits: [], tradeIns: 0 },
  };
}

/**
 * Only lines that are picked up name the store that holds their goods.
 */
const heldOf =
  (shopId: number) =>
  ({ skuId, num, isPickedUp }: SoldLine) => ({ skuId, num, ...(isPickedUp && { storeId: shopId }) });

/** Customers without an address come to the store. */
const fetched: Readonly<Record<number, number>> = {
  [PENDING_SHIPMENT]: PENDING_PICKUP,
  [STATE.PENDING_RECEIPT]: STATE.SELF_PICKED,
};

/** The state that was planned for a sale, or what comes close to it. */
const stateFor = ({ address }: Sale, planned: number): number => (!address && fetched[planned]) || planned;

const payWays = [1, 3, 5, 12, 1, 0];

/**
 * Gives a list because a plan can yield no order, one, or several when it is split; the caller
 * flattens it.
 */
function orderFor(shop: Shop, at: number): Order[] {
  // Today's follow each other closely.
  const rest = (365 * OPEN_FOR - 240) / shop.count;
  // Today's orders are 3, 15, 27 minutes old and so on. Each later one has a slot of its own, and
  // the dice move it only within that slot, so a higher index stays older among them.
  const ago = at < today.length ? at * 12 + 3 : 240 + (at - today.length) * rest + dice(Math.floor(rest), at, 18);
  // Every fourth index takes an unusual plan: 40 gives 40 / 4 % 10 = 0, the first of them, while
  // 41 is a plain sale.
  const plan = today[at] ?? (at % 4 ? {} : unusual[(at / 4) % unusual.length]) ?? {};
  const created = openMinutesAgo(ago);
  const sale = saleFor(shop, at, plan, created);
  if (!sale.lines.length) return [];
  // One throw decides both the state and whether the goods are brought back, so number 1 means
  // cancelled in both places.
  const number = dice(20, at, shop.shopId, 19);
  // A service at home has no pick-up, even when the customer has no address.
  const isPickedUp = !sale.address && plan.kind !== 'service';
  const state = plan.state ? stateFor(sale, plan.state) : stateAfter(Math.floor(ago / OPEN_FOR), isPickedUp, number);
  // Some customers bring it back after two days.
  const isTakenBack = !plan.state && number === 1 && ago > 3 * OPEN_FOR;
  // Goods that are brought back end as CANCELLED too, but they were paid for and keep their
  // payment.
  const isPaid = isTakenBack || (state !== unpaid && state !== CANCELLED);
  // Counts down from the newest: in shop 1001 index 0 becomes 210011600 and index 1599 becomes
  // 210010001. Channel orders start with 3, which keeps the two apart.
  const id = `2${shop.shopId}${String(shop.count - at).padStart(4, '0')}`;
  const order: Order = {
    ...sale,
    id,
    rootId: id,
    state,
    ...(isPaid && {
      payTime: created.add(2 + dice(20, at, 20), 'minute').format(TIME),
      payWay: plan.isOfCompany ? 8 : payWays[dice(payWays.length, at, 21)],
    }),
    ...(state === PENDING_SHIPMENT && ago > 5 * OPEN_FOR && dice(2, at, 22) && { followUp: 6 + dice(4, at, 23) }),
    ...(state === CANCELLED && { held: undefined }),
    ...(isTakenBack && { cancelTime: created.add(2, 'day').format(TIME) }),
  };
  // The first part keeps the number and the next ones get their position behind it: 210011597,
  // then 2100115971.
  return plan.isSplit ? bySeller(order).map((part, nth) => ({ ...part, id: nth ? `${id}${nth}` : id })) : [order];
}

/** Ordered through the instant-delivery channel: nobody has served these customers. */
const channelOrders = (shop: Shop): Order[] =>
  channelStates.map((planned, at) => {
    const created = openMinutesAgo(340 + at * 45);
    const isPickedUp = planned === PENDING_PICKUP || planned === STATE.SELF_PICKED;
    // The first of every four has three goods, the others one.
    const sale = saleFor(shop, 9000 + at, { isPickedUp, count: at % 4 ? 1 : 3 }, created);
    const id = `3${shop.shopId}${String(channelStates.length - at).padStart(4, '0')}`;
    const payTime = created.add(1, 'minute').format(TIME);
    const channelNo = `SD${created.format('YYMMDD')}${id.slice(-4)}`;
    const state = stateFor(sale, planned);
    // These fields come after the sale to overrule it: no staff, and nothing held in any state.
    return { ...sale, staffPin: '', id, rootId: id, state, payTime, payWay: 1, channelNo, held: undefined };
  });

const approvals = (Object.keys(quotationApprovals) as QuotationApproval[]).filter((one) => one !== 'deposit');

function quotationFor(shop: Shop, at: number): Quotation {
  // The plans repeat after 13 quotations, so index 14 is in approval just like index 1.
  const { state, needsApproval, ...plan } = quoted[at % quoted.length] ?? { state: QUOTATION.TO_SUBMIT };
  // Unlike orders, quotations are always made by somebody, so the empty names are left out.
  const staff = shop.staff.filter(Boolean);
  const plain = saleFor({ ...shop, staff }, 5000 + at, plan, openMinutesAgo(5 + at * 47));
  // The kind of approval changes with each round of plans: indexes 1, 4 and 5 share the first
  // kind, 14, 17 and 18 the next.
  const approval = needsApproval ? approvals[Math.floor(at / quoted.length) % approvals.length] : undefined;
  // Sales associates ask, others decide.
  const sale = approval ? askingFor({ ...plain, staffPin: shop.staff[0] ?? '' }, approval) : plain;
  // Of the 60 indexes this meets 16, 38 and 49; 5 and 27 need an approval and keep their customer.
  const userPin = at % 11 === 5 && !approval ? publicPinOf(shop.shopId, 'demo') : sale.userPin;
  const code = `BJ1${shop.shopId}${String(999 - at).padStart(3, '0')}`;
  // A quotation that has come to its end holds no goods any more.
  const isOver = state === QUOTATION.CANCELLED || state === QUOTATION.SUBMITTED;
  const { isForCustomer } = plan;
  return { ...sale, userPin, code, state, approval, isForCustomer, ...(isOver && { held: undefined }) };
}

/**
 * For each shop. Codes count down from 999 in three digits, so there is room for 1000 at most.
 */
const QUOTATIONS = 60;

/** Most warranties belong to goods that the same customer has bought before. */
function bound(order: Order, at: number, all: readonly Order[]): Order {
  if (order.kind !== 'warranty') return order;
  // Some are bound later.
  const isFree = order.payTime !== undefined && Math.floor(at / 40) % 2 === 0;
  // The list runs from new to old, so only orders further down can be the earlier purchase. The
  // nearest paid one without a kind whose first goods have a warranty is taken.
  for (const main of all.slice(at + 1)) {
    const goods = main.payTime && !main.kind ? goodsBySku(main.lines[0]?.skuId) : undefined;
    const line = goods && warrantyFor(goods, `${order.id}0`);
    if (!line) continue;
    const { userPin, address, invoice, id: orderId } = main;
    const protects = isFree ? undefined : { orderId, skuId: goods.skuId, name: goods.name };
    const sums = { total: line.price, toPay: line.price, off: {} };
    // The warranty keeps its own number, state and times, but takes over the customer, and its
    // price follows the goods found.
    return { ...order, userPin, address, invoice, lines: [line], ...sums, protects };
  }
  return order;
}

/** A year of sales in the demo stores. The same numbers give the same sales; only the days move along. */
export function begunOrders() {
  // Binding happens within one shop and after flattening, because bound needs the finished list
  // and its positions.
  const orders = shops.flatMap((shop) =>
    Array.from({ length: shop.count }, (_, at) => orderFor(shop, at))
      .flat()
      .map(bound),
  );
  // Only the first shop has channel orders.
  orders.push(...shops.slice(0, 1).flatMap(channelOrders));
  const quotations = shops
    .flatMap((shop) => Array.from({ length: QUOTATIONS }, (_, at) => quotationFor(shop, at)))
    .filter(({ lines }) => lines.length);
  return {
    orders: new Map(orders.map((order) => [order.id, order])),
    quotations: new Map(quotations.map((quotation) => [quotation.code, quotation])),
  };
}
