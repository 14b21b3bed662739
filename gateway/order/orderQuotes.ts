/*
 * Shapes quotations for the client, as a short row for lists and as a full detail. Both start from
 * quotationBase, so state, customer and price agree between them, and both describe lines with
 * quotedLine. The detail adds the lines grouped as in the cart, the shipments by seller and kind,
 * sums and the invoice. The code here reads the quotation and assigns nothing to it.
 */
import dayjs from 'dayjs';
import { canUseVirtualAsset, orderTypeEnum } from '#/features/cart/settle/orderTypes';
import type { DeliveryKind } from '#/features/checkout/model/deliveryKinds';
import type {
  QuotationDetail,
  QuotationEntry,
  QuotationLine,
  QuotationRow,
  QuotationShipment,
} from '#/features/order/quotationRecords';
import { quotationStateEnum as STATE } from '#/features/order/rules/quotationStates';
import { flowId } from '../approvals/data/approvalRecords';
import { depositPrice, offersOf, reducedPrice } from '../approvals/data/quotationApprovals';
import { type QuotationApproval, quotationApprovals } from '../approvals/data/quotationFlows';
import type { Call } from '../core/types';
import { customerOf, isWalkIn, maskedEmail, maskedPhone } from '../customer/data/customers';
import { goodsBySku, PICTURES } from '../product/data/goods';
import { isEngineeringMachine } from '../product/data/goodsInStore';
import { staffByPin } from '../session/data/staff';
import { arrivalFromFactory, deliveryOf, isToInstall, kindOfLine } from './data/orderDeliveries';
import { isOfCompany, type Quotation, type SoldLine } from './data/orderRecords';
import { fullAddressOf } from './orderDetail';
import { comesAlong, orderSums, orderTypeOf, pictureOf, popTypeOf } from './orderRows';

/** Customers can use what they own in these sales: they complete them on their phone. */
const payableByPhone: readonly number[] = [...canUseVirtualAsset, orderTypeEnum.FranchiseStore];

/**
 * Also gives the type of a whole entry in entriesOf, which takes it from its first line.
 */
const itemTypes: Readonly<Record<SoldLine['kind'], number>> = { goods: 0, accessory: 1, gift: 2, service: 5 };

/** By the maker, from the factory, or by the store. */
const consignments: Readonly<Record<DeliveryKind, number>> = { L: 1, KivL: 1, KivFD: 3, S: 4 };

function quotedLine(line: SoldLine, quotation: Quotation): QuotationLine {
  // Only goods are looked up, so other lines have specialPrototype 0. It is 2 only for an
  // engineering machine in a sale to a company.
  const goods = line.kind === 'goods' ? goodsBySku(line.skuId) : undefined;
  // consignmentType has three cases: none for a line that comes along with another, 0 for one
  // picked up, and otherwise the number of its kind, such as 4 for S. The merchant's fields are
  // spread last and so win over those above.
  return {
    skuId: line.skuId,
    skuUuid: line.uuid,
    skuName: line.name,
    imgPrefix: PICTURES,
    imgUrl: pictureOf(line),
    price: line.price,
    num: line.num,
    itemType: itemTypes[line.kind],
    consignmentType: comesAlong(line) ? undefined : line.isPickedUp ? 0 : consignments[kindOfLine(line)],
    specialPrototype: goods && isOfCompany(quotation) && isEngineeringMachine(goods) ? 2 : 0,
    prototypeCode: line.pieceCode ?? null,
    jgFlag: line.isRebuilt ? 1 : 0,
    installFlag: isToInstall(line) ? 1 : 0,
    skuType: line.merchant ? 1 : 0,
    ...line.merchant,
  };
}

/**
 * Adds up all lines, gifts and services included: two machines and one gift give 3.
 */
const countOf = ({ lines }: Quotation) => lines.reduce((sum, { num }) => sum + num, 0);

/**
 * The flow id is worked out from shop and code rather than stored, so both must stay as they were
 * when the approval began.
 */
function flowInfoOf({ shopId, code }: Quotation, approval: QuotationApproval) {
  const { flowType, flowKey } = quotationApprovals[approval];
  return { flowIdStr: flowId({ shopId, document: code }), flowType, flowKey };
}

function quotationBase(quotation: Quotation) {
  const { code, state, userPin, staffPin, shopId, address, toPay, approval } = quotation;
  const customer = customerOf(userPin);
  // The receiver comes from the address, then from the customer, and is empty if neither is known.
  // The list of flows is filled only while the quotation is in approval, so an approval that is
  // over is not linked.
  return {
    orderCode: code,
    orderState: state,
    orderType: orderTypeOf(quotation),
    popOrderType: popTypeOf(quotation),
    userPin,
    isCommonPin: isWalkIn(userPin),
    shopId,
    shopGuideName: staffByPin(staffPin)?.name ?? '',
    shopGuidePin: staffPin,
    price: toPay,
    receiverName: address?.name ?? customer?.name ?? '',
    receiverPhone: maskedPhone(address?.mobile ?? customer?.phone ?? ''),
    useVirtualAsset: quotation.isForCustomer ? 1 : 0,
    supportPlaceOrderConfig: payableByPhone.includes(quotation.settleType)
      ? null
      : { items: [{ itemCode: 'useVirtualAsserts', itemValue: '0' }] },
    flowInfoList: state === STATE.IN_APPROVAL && approval ? [flowInfoOf(quotation, approval)] : [],
  };
}

export const quotationRow = (quotation: Quotation): QuotationRow => ({
  ...quotationBase(quotation),
  num: countOf(quotation),
  totalProductNum: countOf(quotation),
  realPrice: quotation.toPay,
  provisionalOrderSkuList: quotation.lines.map((line) => quotedLine(line, quotation)),
});

/**
 * KivFD has no number here, as goods from the factory are not listed as a shipment but told apart
 * in quotationDetail.
 */
const shipmentTypes = { S: 0, L: 1, KivL: 2 } as const;
const ARRANGED_LATER = 2;

const sellerOf = ({ merchant }: SoldLine) => merchant?.shopId ?? '';

/**
 * Language tags need a hyphen: zh_CN as it stands would make toLocaleDateString throw, so it
 * becomes zh-CN.
 */
const weekOf = (day: string, language: string) =>
  dayjs(day).toDate().toLocaleDateString(language.replace('_', '-'), { weekday: 'short' });

/** When each kind of goods comes; what is picked up or comes from the factory has no such day. */
function shipmentsOf(quotation: Quotation, language: string): QuotationShipment[] {
  const delivered = quotation.lines.filter((line) => !line.isPickedUp && !comesAlong(line));
  const sellers = [...new Set(delivered.map(sellerOf))];
  // Every seller is paired with every kind, so two sellers give six pairs, and those without a
  // line are dropped below. The store's own lines have no merchant and share the empty seller.
  const parts = sellers.flatMap((seller) => (['S', 'L', 'KivL'] as const).map((kind) => ({ seller, kind })));
  const shipments = parts.flatMap(({ seller, kind }): QuotationShipment[] => {
    if (!delivered.some((line) => sellerOf(line) === seller && kindOfLine(line) === kind)) return [];
    const shipmentType = shipmentTypes[kind];
    const delivery = deliveryOf(quotation, kind, seller);
    const { calendarType = 0, shipmentDate, shipmentTime, installDate, installTime } = delivery;
    // A missing date is treated like a delivery to be arranged later, so the fields for date and
    // week are never sent half filled.
    if (calendarType === ARRANGED_LATER || !shipmentDate) return [{ shipmentType, calendarType: ARRANGED_LATER }];
    return [
      {
        shipmentType,
        calendarType,
        shipmentDateStr: shipmentDate,
        shipmentWeekStr: weekOf(shipmentDate, language),
        shipmentTime,
        ...(installDate && { installDateStr: installDate, installWeekStr: weekOf(installDate, language), installTime }),
      },
    ];
  });
  // Merchants may deliver at the same time as the store.
  return [...new Map(shipments.map((one) => [JSON.stringify(one), one])).values()];
}

/** The entries of the cart: goods with what comes with them. What comes with all stands with the first. */
export function entriesOf(quotation: Quotation): QuotationEntry[] {
  const goods = quotation.lines.filter(({ kind }) => kind === 'goods');
  const others = quotation.lines.filter(({ kind }) => kind !== 'goods');
  // The place of the goods that a line belongs to. With goods A and B, an accessory of B gets 1; a
  // gift without goodsUuid isn't found, and max lifts its -1 to 0, the first entry. Without that
  // it would match no entry and vanish.
  const placeOf = ({ goodsUuid }: SoldLine) =>
    Math.max(
      0,
      goods.findIndex(({ uuid }) => uuid === goodsUuid),
    );
  // A quotation without goods still shows its lines, each as an entry of its own.
  const entries = goods.length
    ? goods.map((line, at) => [line, ...others.filter((one) => placeOf(one) === at)])
    : others.map((line) => [line]);
  // The two prices are spread after quotedLine so that what they return takes the place of its
  // fields. The goods stand first in their entry and therefore give it its type.
  return entries.map((lines) => ({
    itemType: lines[0] && itemTypes[lines[0].kind],
    provisionalOrderSkuDTOList: lines.map((line) => ({
      ...quotedLine(line, quotation),
      ...reducedPrice(line, quotation),
      ...depositPrice(line, quotation),
    })),
  }));
}

export function quotationDetail(quotation: Quotation, { language }: Pick<Call, 'language'>): QuotationDetail {
  const { lines, off, invoice = {}, address } = quotation;
  // Goods picked up at the store don't count, even if they are of the factory kind.
  const isFromFactory = lines.some((line) => !line.isPickedUp && kindOfLine(line) === 'KivFD');
  const { shipmentDate: leaves } = deliveryOf(quotation, 'KivFD');
  // -1 stands for no invoice, in keeping with invoiceOf in the order detail, which takes negative
  // types that way.
  const { invoiceType = -1, invoiceTitle, taxPhone = '', taxEmail = '' } = invoice;
  // The dates of the factory are sent only if such goods are there and a shipment date is known,
  // otherwise null. Discounts of partner and store are shown as one: 50 and 30 give 80, and a
  // missing one counts as 0. If no title type was kept, a company name makes it 1 and its absence
  // 0. Phone and email of the invoice are masked, and addedTaxPhone is filled for invoice type 1
  // only.
  return {
    ...quotationBase(quotation),
    totalNum: countOf(quotation),
    realPrice: quotation.toPay,
    ...offersOf(quotation),
    oneMoreOrderFlag: !quotation.kind && quotation.settleType === orderTypeEnum.normal,
    createTime: quotation.createTime,
    receiverAddress: fullAddressOf(address),
    remark: quotation.remark,
    provisionalCartProductDTOList: entriesOf(quotation),
    provisionalOrderShipmentInfoDTOList: shipmentsOf(quotation, language),
    kivFactoryFlag: isFromFactory,
    kivFactoryInfo: isFromFactory && leaves ? { pickDate: leaves, deliveredDate: arrivalFromFactory(leaves) } : null,
    totalVariousMatesDiscount: (off.partner ?? 0) + (off.store ?? 0),
    ...orderSums(quotation),
    totalFirstOrderNewCashGift: off.newCustomer ?? 0,
    oldExchangeNewCashGift: off.renewal ?? 0,
    recycleFlag: quotation.takesOldGoods ? '1' : '0',
    invoiceType,
    invoiceTitle: invoiceTitle ?? (invoice.invoiceCompanyName ? 1 : 0),
    invoiceContent: invoice.invoiceContent,
    invoicePersonalName: invoice.invoicePersonalName,
    invoiceCompanyName: invoice.invoiceCompanyName,
    invoiceTaxpayerCode: invoice.invoiceTaxpayerCode,
    taxPhone: maskedPhone(taxPhone),
    addedTaxPhone: invoiceType === 1 ? maskedPhone(taxPhone) : '',
    taxEmail: maskedEmail(taxEmail),
  };
}
