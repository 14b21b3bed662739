import type { DiscountAudit, PartnerDiscount } from '#/features/approvals/examine/documents';
import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import type { Amount } from '#/shell/utils/amounts';
import { cents, yuan } from '../../core/amounts';
import { customerOf } from '../../customer/data/customers';
import {
  isDeposit,
  paidFor,
  type Quotation,
  type Reductions,
  type Sale,
  type SoldLine,
} from '../../order/data/orderRecords';
import { goodsBySku } from '../../product/data/goods';
import { placeOf, priceFor } from '../../product/data/goodsInStore';
import type { Application } from './approvalRecords';
import { type QuotationApproval, quotationApprovals } from './quotationFlows';

/** What the store takes off by itself, in yuan: about a twentieth. */
const discountOn = (total: number) => Math.max(10, Math.round(total / 200) * 10);

/** A sale with what needs the yes. */
export function askingFor(sale: Sale, approval: QuotationApproval): Sale {
  const { total } = sale;
  const off: Reductions = {
    discount: { store: discountOn(total) },
    rebate: {},
    credit: { store: discountOn(total) },
    partner: { partner: discountOn(total) },
    deposit: {},
  }[approval];
  const toPay = total - ((off.store ?? 0) + (off.partner ?? 0));
  return { ...sale, off, toPay, ...(approval === 'credit' && { settleType: orderTypeEnum.CreditSaleNormal }) };
}

/** The sums that an application is about, beside what remains to be paid. */
function sumsAskedFor(quotation: Quotation, approval: QuotationApproval): Application['fields'] {
  const { discountPrice, realPrice, lowestPrice } = auditOf(quotation);
  const discount = { 申请立减: discountPrice, 成交价: realPrice, 底价: lowestPrice };
  const coupons = { 返券金额: discountOn(quotation.toPay) };
  const sums: Readonly<Record<string, Amount>> = {
    discount,
    rebate: coupons,
    credit: { ...discount, ...coupons },
    partner: { 优惠: quotation.off.partner },
    deposit: {},
  }[approval];
  return Object.entries(sums).map(([name, sum]) => [name, yuan(sum)]);
}

/** What approvers get to read. */
export function applicationFor(quotation: Quotation, approval: QuotationApproval): Application {
  const { code, tenant, shopId, staffPin, lines, toPay, remark } = quotation;
  const { flowKey } = quotationApprovals[approval];
  return {
    flowKey,
    document: code,
    tenant,
    shopId,
    by: staffPin,
    reason: remark,
    fields: [
      ['报价单', code],
      ['商品', lines.map(({ name }) => name).join('、')],
      ...sumsAskedFor(quotation, approval),
      ['应付金额', yuan(toPay)],
    ],
    keys: { tmpOrderCode: code, orderCode: code, ...(approval === 'credit' && { promotionType: '1' }) },
  };
}

/** A line's price before and after its part of what was taken off. */
export function reducedPrice({ price, num }: SoldLine, { total, toPay }: Quotation) {
  const off = total ? cents((price * num * (total - toPay)) / total) : 0;
  return { originalPrice: price, realPrice: cents(price - off / num), promotionPrice: off };
}

/** What was agreed for goods that are delivered later, and what they cost without that. */
export function depositPrice({ kind, skuId, price }: SoldLine, sale: Quotation) {
  const goods = kind === 'goods' && isDeposit(sale) ? goodsBySku(skuId) : undefined;
  if (!goods) return {};
  const place = placeOf({ shopId: sale.shopId, cityId: sale.address?.cityId });
  const originPrice = priceFor(goods, place, customerOf(sale.userPin)?.level);
  return { depositChangedPrice: price, depositSkuExtInfo: JSON.stringify({ originPrice }) };
}

/** The coupon offer that a quotation asks for, and the goods that it counts for. */
export function offersOf({ approval, lines, toPay }: Quotation) {
  if (approval !== 'rebate' && approval !== 'credit') return {};
  const goods = lines.filter(({ kind }) => kind === 'goods');
  const offer = {
    couponType: 1,
    activityName: '老顾客返券',
    remainingAmount: 18_600,
    discountPrice: discountOn(toPay),
    supportSkuSet: JSON.stringify(goods.map(({ skuId }) => ({ skuId }))),
  };
  return { provisionalOrderRecouponActivityDTOList: [offer] };
}

/** The store's own discount, as it is looked at. */
export function auditOf(quotation: Quotation, reason = ''): DiscountAudit {
  const { userPin, total, off, dropPrice } = quotation;
  return {
    customerName: customerOf(userPin)?.name,
    originalPrice: total,
    discountPrice: dropPrice || off.store || off.promotion,
    realPrice: paidFor(quotation),
    lowestPrice: Math.round(total * 0.88),
    reason,
  };
}

/** The discount of a partner, by category. */
export function partnerDiscountOf({ lines, off }: Quotation): PartnerDiscount {
  return {
    activityName: '持卡立减',
    partnerName: '云栖银行',
    discountAmount: off.partner,
    limitAmount: 30,
    skuList: lines
      .filter(({ kind }) => kind === 'goods')
      .map(({ skuId, name, num, price }) => ({
        skuCode: skuId,
        skuName: name,
        quantity: num,
        redPrice: price,
        price: price * num,
        discountProportion: 0.05,
      })),
  };
}
