/*
 * Turns stored sales into the rows that lists and details of orders show. masterOrder derives the
 * shared fields from an order's state, kind and limit and has masterLine do the same for its
 * lines; masterRow then adds what a row in a list needs besides. The type and sum helpers take any
 * Sale, so they serve quotations as well as orders. Flags for paying, cancelling and delivery are
 * worked out on each call, so they follow the order's state without being kept in step by hand.
 */
import { POP_ORDER_TYPE } from '#/features/cart/merchant/orderTypes';
import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import { serviceOrderStatusEnum as SERVICE } from '#/features/comfort/enums';
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import type { MasterOrderLine, MasterOrderRow, OrderSums } from '#/features/order/orderRecords';
import { needsSignature } from '../checkout/data/settleGoods';
import { servicePayWay } from '../comfort/data/serviceOrders';
import { customerOf, isWalkIn, maskedPhone } from '../customer/data/customers';
import { saleOf } from '../deposit/data/deliveryDeposits';
import { type Goods, goodsBySku, PICTURES } from '../product/data/goods';
import { isEngineeringMachine } from '../product/data/goodsInStore';
import { pictureOfService } from '../product/data/goodsServices';
import { isFactoryDirect, isToInstall, kindOfLine } from './data/orderDeliveries';
import {
  isDeposit,
  isOfCompany,
  type Order,
  PAY_LIMIT,
  type Sale,
  type SaleKind,
  SHIPPED,
  type SoldLine,
} from './data/orderRecords';
import { payLimitOf, relatedTo } from './data/orders';

/**
 * Kinds that aren't listed here become 0 in masterLine.
 */
const giftTypes: Partial<Record<SoldLine['kind'], number>> = { gift: 1, accessory: 3 };
/** Who brings goods of each kind. */
const ACCESS = { S: 4, L: 2, KivL: 2, KivFD: 3, pickUp: 1 } as const;

/** It is done, or lies in the box of its goods. */
export const comesAlong = ({ kind }: SoldLine): boolean => kind === 'service' || kind === 'accessory';

/** Each piece has a serial number. */
export const carriesNumber = ({ kindId }: Goods): boolean => /^1[56]/.test(kindId);

/**
 * An empty picture counts as none. Services then fall back to the picture for their sku, and other
 * kinds to an empty string.
 */
export const pictureOf = ({ kind, picture, skuId }: SoldLine) =>
  picture || (kind === 'service' ? pictureOfService(skuId) : '');

/**
 * Looks goods up for lines of kind goods alone, so a gift or a service takes no serial numbers and
 * is no project machine, whatever its sku.
 */
function masterLine(line: SoldLine, order: Order): MasterOrderLine {
  const { kind, limit, protects } = order;
  const goods = line.kind === 'goods' ? goodsBySku(line.skuId) : undefined;
  // Either the kind of goods asks for numbers, with a kindId that starts with 15 or 16, or the
  // order's limit does. Under that limit even goods of another kind take them, and externalSnFlag
  // is set as well.
  const takesNumbers = goods !== undefined && (carriesNumber(goods) || limit === PAY_LIMIT.numbers);
  return {
    skuId: line.skuId,
    skuUuid: line.uuid,
    skuName: line.name,
    // Orders of services bring the whole address.
    imgUrl: (kind === 'service' ? PICTURES : '') + pictureOf(line),
    vexaPrice: line.price,
    realPrice: line.price,
    itemCount: line.num,
    skuAccess: comesAlong(line) ? undefined : ACCESS[line.isPickedUp ? 'pickUp' : kindOfLine(line)],
    giftType: giftTypes[line.kind] ?? 0,
    templetType: kind === 'sample' ? 1 : 0,
    projectMachine: goods && isOfCompany(order) && isEngineeringMachine(goods) ? 1 : 0,
    jgFlag: line.isRebuilt ? 1 : 0,
    shouldInstall: isToInstall(line) ? 1 : 0,
    wlttpzsp: goods && needsSignature(goods) ? '1' : '',
    sns: line.sns ?? [],
    externalSns: line.externalSns ?? [],
    serialNumberInput: takesNumbers,
    externalSnFlag: takesNumbers && limit === PAY_LIMIT.numbers,
    skuType: line.merchant ? 1 : 0,
    ...line.merchant,
    ...(protects && {
      serviceMainSkuRelationInfo: {
        mainSkuId: protects.skuId,
        mainSkuName: protects.name,
        mainOrderNo: protects.orderId,
      },
    }),
  };
}

/**
 * The kind of a sale goes before its settlement: a sample settled as Corporate becomes 2, not 3. A
 * sale that neither table knows becomes 1.
 */
const orderTypes: Partial<Record<SaleKind, number>> = { sample: 2, clearance: 10, warranty: 205 };

/** Orders and quotations number their types in another way than settlements. */
const typesBySettlement: Readonly<Record<number, number>> = {
  [orderTypeEnum.deliveryDeposit]: 3,
  [orderTypeEnum.deliveryDepositTransfer]: 4,
  [orderTypeEnum.Corporate]: 3,
  [orderTypeEnum.AppleEducation]: 5,
  [orderTypeEnum.CreditSaleNormal]: 7,
  [orderTypeEnum.CreditSaleCorporate]: 8,
};

export const orderTypeOf = ({ kind, settleType }: Sale): number =>
  (kind && orderTypes[kind]) ?? typesBySettlement[settleType] ?? 1;

/**
 * Services, gifts and accessories don't count here. A sale without goods is self, which has to be
 * settled before the call of every, since that is true for an empty list. One line of a merchant
 * beside one of the store makes it mixed.
 */
export function popTypeOf({ lines }: Sale): number {
  const goods = lines.filter(({ kind }) => kind === 'goods');
  if (!goods.some(({ merchant }) => merchant)) return POP_ORDER_TYPE.self;
  return goods.every(({ merchant }) => merchant) ? POP_ORDER_TYPE.pop : POP_ORDER_TYPE.mixed;
}

/** From the price of the goods to the sum that is paid. */
export const orderSums = ({ total, freight, off }: Sale): OrderSums => ({
  totalPrice: total,
  totalFreight: freight,
  totalOrderCoupon: off.coupon ?? 0,
  totalPromotionPrice: off.promotion ?? 0,
  totalStoreExclusiveDiscount: off.store ?? 0,
  totalDailyDepositPrice: off.deposit ?? 0,
});

/**
 * In masterOrder this takes the place of whatever orderTypeOf would give, so a factory-direct
 * order doesn't show its kind or settlement there.
 */
const FACTORY_DIRECT = 18;

/** On its way to the customer. */
const isBrought = ({ state, kind, arrangement }: Order) =>
  arrangement !== undefined ||
  (kind !== 'service' && kind !== 'warranty' && (state === SHIPPED || state === STATE.PENDING_RECEIPT));

/** What rows and details of master orders have in common. */
export function masterOrder(order: Order) {
  const { id, rootId, state, shopId, userPin, kind, lines, toPay, createTime, limit, isTransfer, address } = order;
  // A walk-in without an address, like a known customer, falls back to the customer's own record,
  // and to empty strings if there is none.
  const customer = customerOf(userPin);
  // Strangers share one name; only their address tells who they are.
  const { name = customer?.name ?? '', mobile = customer?.phone ?? '' } = (isWalkIn(userPin) && address) || {};
  const isPending = state === STATE.PENDING_PAYMENT;
  // A reason stops both ways of paying but not cancelling, which depends on the pending state
  // alone. The same reason goes into thirdPartyPayLimit, which stays null for orders that have no
  // limit or are no longer pending.
  const reason = payLimitOf(order);
  // The picture prefix must be given once: masterLine already puts it before the pictures of
  // service orders, so imagePrefix is empty for them and filled for the others. Changing one place
  // without the other breaks the addresses of the pictures.
  return {
    orderId: id,
    orderIdStr: id,
    rootOrderId: rootId,
    orderState: state,
    orderType: isFactoryDirect(order) ? FACTORY_DIRECT : orderTypeOf(order),
    popOrderType: popTypeOf(order),
    ...(kind === 'service' && { orderBizType: 0, bizCode: 'B3' }),
    shopId,
    userName: name,
    userPhone: maskedPhone(mobile),
    ...(isDeposit(order) && { transferStatus: saleOf(order) ? 1 : 0 }),
    realPayFee: toPay,
    paymentList: paymentsOf(order),
    orderCreateTime: createTime,
    shopPin: order.staffPin,
    imagePrefix: kind === 'service' ? '' : PICTURES,
    customerOrderSubs: lines.map((line) => masterLine(line, order)),
    relatedCancelFlag: isPending && relatedTo(order).length > 0,
    payable: isPending && !isTransfer && !reason,
    thirdPayable: isPending && !isTransfer && !reason,
    orderCancelFlag: isPending,
    distributeInstallBtnShowFlag: isBrought(order) || (kind === 'sample' && state === STATE.PENDING_PICKUP),
    modifyDeliveryBtnShowFlag: !kind && state === STATE.PENDING_SHIPMENT && order.address !== undefined,
    thirdPartyPayLimit: limit && isPending ? { payable: !reason, unPayableReason: reason ?? null } : null,
  } satisfies Partial<MasterOrderRow>;
}

/** What services say in place of the states of goods. */
const serviceStates: Readonly<Record<number, string>> = {
  [STATE.PENDING_PAYMENT]: '待支付',
  [STATE.CANCELLING]: '取消中',
  [STATE.CANCELLED]: '已取消',
  [STATE.COMPLETED]: '已完成',
  [SERVICE.PENDING_FULFILLMENT]: '待履约',
  [SERVICE.PENDING_COMPLETION]: '待完工',
};

/**
 * Compares with undefined because 0 is a valid way to pay: it must come out as '0' and not as an
 * empty list. Service orders get theirs from servicePayWay instead of their own field.
 */
function paymentsOf(order: Order): Array<{ payWay: string }> {
  const payWay = order.kind === 'service' ? servicePayWay(order) : order.payWay;
  return payWay === undefined ? [] : [{ payWay: String(payWay) }];
}

/**
 * Pieces are counted over all lines, gifts and services too: lines of 2 and 1 give 3. A service in
 * a state that serviceStates doesn't list gets no text.
 */
export const masterRow = (order: Order): MasterOrderRow => ({
  ...masterOrder(order),
  userPin: order.userPin,
  ...(order.kind === 'service' && { orderStateStr: serviceStates[order.state] }),
  orderProtoType: order.kind === 'sample' ? 1 : 0,
  clearOrderFlag: order.kind === 'clearance',
  skuTotalCount: order.lines.reduce((sum, { num }) => sum + num, 0),
});
