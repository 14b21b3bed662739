import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import type { ChosenDelivery } from '#/features/checkout/deliveryRecords';
import type { InvoiceInfo } from '#/features/checkout/settlementRecords';
import type { QuotationApproval } from '../../approvals/data/quotationFlows';
import { partsOf } from '../../core/amounts';
import type { KeptAddress } from '../../customer/data/customerAddresses';
import type { PhotoCheck } from './photoChecks';

/** Its goods have left the warehouse: a state beside those of `masterOrderStateEnum`. */
export const SHIPPED = 8;

/** Goods in an order, or what comes with them. */
export interface SoldLine {
  /** Tells it from the other lines of the order. */
  uuid: string;
  skuId: string;
  name: string;
  /** File of the drawing; empty for the few that have none. */
  picture: string;
  /** Of one piece, in yuan. */
  price: number;
  num: number;
  kind: 'goods' | 'gift' | 'accessory' | 'service';
  isPickedUp: boolean;
  /** Of a service, a gift or an accessory: the line of the goods that it comes with. */
  goodsUuid?: string;
  /** Who sells it, where merchants sell under their own name. */
  merchant?: { shopId: string; shopName: string };
  /** The code of a single piece: a sample, or clearance goods. */
  pieceCode?: string;
  isRebuilt?: boolean;
  /** The customer wants nobody to install it. */
  isInstallWaived?: boolean;
  /** Serial numbers of the goods, and those on their packaging. */
  sns?: readonly string[];
  externalSns?: readonly string[];
  /** How it is checked when it leaves the store, where the goods themselves don't tell. */
  checkedAs?: number;
  /** Why the counter can't hand it out: it is on its way, elsewhere in the building, or damaged. */
  pickup?: 'coming' | 'stockroom' | 'damaged';
  /** When it left the store, by whose hands, and with which code. */
  handedOut?: { at: string; by: string; code?: string };
}

/** What a sale has taken. It is given back once, when the sale comes to nothing. */
export interface Holding {
  goods: ReadonlyArray<{ skuId: string; num: number; storeId?: number }>;
  coupons: readonly string[];
  deposits: ReadonlyArray<{ depositNum: string; amount: number }>;
  tradeIns: number;
}

/** What is taken off, in yuan. */
export interface Reductions {
  promotion?: number;
  coupon?: number;
  /** The store's own discount. */
  store?: number;
  /** Of partners from other industries. */
  partner?: number;
  /** Paid ahead. */
  deposit?: number;
  /** What the company gives new customers, and those who renew old goods. */
  newCustomer?: number;
  renewal?: number;
}

/** Sales that are not of ordinary goods. */
export type SaleKind = 'sample' | 'clearance' | 'furniture' | 'service' | 'warranty';

/** Payment through third parties waits: until the goods are picked, the customer is checked, or the numbers are known. */
export const PAY_LIMIT = { picking: 1, subsidy: 2, numbers: 4 } as const;

/** What a quotation and the orders that come of it have in common. */
export interface Sale {
  tenant: string;
  shopId: number;
  /** The franchise store that sold it. */
  bStoreId?: string;
  /** Pin of who served the customer; empty when they ordered by themselves. */
  staffPin: string;
  userPin: string;
  /** One of `orderTypeEnum`. */
  settleType: number;
  kind?: SaleKind;
  /** "YYYY-MM-DD HH:mm:ss". */
  createTime: string;
  lines: readonly SoldLine[];
  /** What the lines come to, in yuan, as are all sums. */
  total: number;
  off: Reductions;
  freight: number;
  toPay: number;
  /** Coupons for the next time, which the customer gets once this is paid. */
  returns?: ReadonlyArray<{ worth: number; quota: number }>;
  /** What the chosen way to pay will take off `toPay`. */
  thirdPayDiscount?: number;
  limit?: (typeof PAY_LIMIT)[keyof typeof PAY_LIMIT];
  /** Where it goes; none when all is picked up. */
  address?: KeptAddress;
  /** When it is to be delivered or picked up: "YYYY-MM-DD", and the time of that day. */
  day?: string;
  time?: string;
  /** Chosen for each kind of goods, where the days differ. */
  days?: readonly ChosenDelivery[];
  remark?: string;
  invoice?: Partial<InvoiceInfo>;
  takesOldGoods?: boolean;
  /** The customer's company transfers the money later. */
  isTransfer?: boolean;
  /** Photos are wanted of it, and this is what their check answers. */
  photoCheck?: PhotoCheck;
  /** With this the customer fetches it; else the number tells. */
  pickupCode?: string;
  /** The contract that it belongs to. */
  externalCode?: string;
  /** Its number in the instant-delivery channel, where it was ordered there. */
  channelNo?: string;
  held?: Holding;
}

export interface Quotation extends Sale {
  code: string;
  /** One of `quotationStateEnum`. */
  state: number;
  /** The settlement that it was made of, and the address that this was for. */
  settleId?: string;
  addressId?: string;
  /** The customer completes it on their own phone. */
  isForCustomer?: boolean;
  isDeleted?: boolean;
  /** What it has needed a yes for. */
  approval?: QuotationApproval;
  /** What staff have taken off by hand: a part of `off.promotion`. */
  dropPrice?: number;
  /** The order that came of it. */
  orderId?: string;
  /** The order with the deposit that becomes this sale. */
  depositId?: string;
}

/** Money for goods that are delivered later: no sale yet. */
export const isDeposit = ({ settleType }: Pick<Sale, 'settleType'>): boolean =>
  settleType === orderTypeEnum.deliveryDeposit;

/** The sale that such a deposit becomes. */
export const isOfDeposit = ({ settleType }: Pick<Sale, 'settleType'>): boolean =>
  settleType === orderTypeEnum.deliveryDepositTransfer;

/** What the customer pays for it, also with money of theirs that the store has already. */
export const paidFor = ({ toPay, off }: Sale): number => toPay + (off.deposit ?? 0);

/** The lines that cost something, with their part of what was paid, to the last fen. */
export function paidLines(sale: Sale, paid = paidFor(sale)): Array<{ line: SoldLine; amount: number }> {
  const sold = sale.lines.filter(({ price }) => price > 0);
  const prices = sold.map(({ price, num }) => price * num);
  return partsOf(paid, prices).map((amount, at) => ({ line: sold[at] as SoldLine, amount }));
}

/** All its goods are picked up in the store, whatever services come with them. */
export const isTakenAlong = ({ lines }: Sale): boolean =>
  lines.some(({ isPickedUp }) => isPickedUp) && lines.every(({ isPickedUp, kind }) => isPickedUp || kind === 'service');

export const isOfCompany = ({ settleType }: Sale): boolean =>
  settleType === orderTypeEnum.Corporate || settleType === orderTypeEnum.CreditSaleCorporate;

/** How a display sample comes to its customer. */
export interface Arrangement {
  /** Its way bill. */
  number: string;
  madeAt: string;
  /** When the customer gets it or, by courier, when it is fetched from the store. */
  day: string;
  time: string;
  name: string;
  phone: string;
  address: string;
  /** The courier's product, and when that brings it. */
  courier?: { code: string; promised: string };
}

/** Goods under a warranty. */
export interface CoveredGoods {
  orderNo: string;
  skuId: string;
  /** Of the line; the other channel has none. */
  uuid?: string;
  name: string;
  num: number;
  picture: string;
  boundAt: string;
  isOfOtherChannel?: boolean;
}

export interface Order extends Sale {
  id: string;
  /** The first of the orders that were made together. */
  rootId: string;
  /** One of `masterOrderStateEnum`, or `SHIPPED`. */
  state: number;
  payTime?: string;
  /** 1 to 12: how it was paid. */
  payWay?: number;
  /** When the customer has begun to transfer the money for services. */
  transferTime?: string;
  /** One of `AlreadySoldNotPickedVisitResultEnum`. */
  followUp?: number;
  /** When a paid order was taken back. */
  cancelTime?: string;
  /** A display sample that is brought. */
  arrangement?: Arrangement;
  /** A warranty: what it protects. */
  protects?: { orderId: string; skuId: string; name: string };
  /** A warranty that was sold by itself: what it was bound to since. */
  covers?: readonly CoveredGoods[];
}
