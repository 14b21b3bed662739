/*
 * Builds the full record of one order for display. masterDetail starts from the row that
 * masterOrder makes and lays sums, invoice, delivery promises, photos, offers of services, news
 * and place over it, most of them worked out by a helper from the same order. The parts are joined
 * by spreading, so a later part wins over an earlier one with the same key, and a helper returns
 * an empty object to add nothing. The code here assigns nothing to the order itself.
 */
import dayjs from 'dayjs';
import type { DeliveryKind } from '#/features/checkout/model/deliveryKinds';
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import type { DeliveryPromise, MasterOrderDetail, ServiceOffers } from '#/features/order/orderRecords';
import { servicesIn } from '../comfort/data/contracts';
import { seal } from '../core/sealed';
import type { KeptAddress } from '../customer/data/customerAddresses';
import { customerOf, maskedEmail, maskedPhone } from '../customer/data/customers';
import { visitResultOf } from '../followUp/data/followUps';
import { goodsBySku } from '../product/data/goods';
import { servicesOf } from '../product/data/goodsServices';
import { storeById } from '../session/data/company';
import { staffByPin } from '../session/data/staff';
import { arrivalFromFactory, arrivalOf, deliveriesIn, deliveryKindIn, deliveryOf } from './data/orderDeliveries';
import { isDeposit, isOfCompany, type Order } from './data/orderRecords';
import { isCancelled } from './data/orders';
import { orderPhotos } from './orderPhotos';
import { masterOrder, orderSums } from './orderRows';
import { trackOf } from './orderTrack';
import { relationsOf } from './warranty';

/**
 * Where province and city have the same name, it is written once: 北京, 北京 and 朝阳区 give 北京朝阳区.
 * Without an address the result is an empty text. Quotations use this too.
 */
export const fullAddressOf = (address: KeptAddress | undefined): string => {
  const { provinceName = '', cityName = '', countyName = '', townName = '', addressDetail = '' } = address ?? {};
  return `${provinceName}${cityName === provinceName ? '' : cityName}${countyName}${townName}${addressDetail}`;
};

/**
 * L and KivL share number 2, so businessType alone doesn't tell them apart.
 */
const businessTypes: Readonly<Record<DeliveryKind, number>> = { S: 1, L: 2, KivL: 2, KivFD: 3 };

/** When the goods come, each kind by itself. */
function promisesOf(order: Order): DeliveryPromise[] {
  const { arrangement } = order;
  // An arranged delivery replaces the kinds of the goods: the whole order then has one promise at
  // most, of kind S.
  const kinds = arrangement ? (['S'] as const) : deliveriesIn(order);
  return kinds.flatMap((kind): DeliveryPromise[] => {
    const businessType = businessTypes[kind];
    const { shipmentDate, shipmentTime, installDate } = deliveryOf(order, kind);
    // Without a date a kind has nothing to promise and is left out, except KivL, which is still
    // listed as one whose delivery can be reserved.
    if (!shipmentDate) return kind === 'KivL' ? [{ businessType, cxSupportReserveDelivery: true }] : [];
    // Counted from midnight, because diff drops parts of a day: measured from noon today, tomorrow
    // would come out as 0 instead of 1. Today gives 0, and a day that has passed gives a negative
    // number.
    const shipmentOffset = dayjs(shipmentDate).diff(dayjs().startOf('day'), 'day');
    return [
      {
        businessType,
        shipmentDate,
        shipmentTime,
        shipmentOffset,
        installDate,
        ...(kind === 'KivFD' && { arriveDate: arrivalFromFactory(shipmentDate), defaultFlag: false }),
      },
    ];
  });
}

/** Services that can still be added to the goods: those of kinds that nobody has bought for them. */
function offersFor(order: Order): ServiceOffers[] {
  const bound = relationsOf(order)?.relatedList?.map(({ relatedSkuId }) => relatedSkuId) ?? [];
  const agreed = servicesIn(order.externalCode);
  return order.lines.flatMap((line) => {
    const goods = line.kind === 'goods' ? goodsBySku(line.skuId) : undefined;
    // A line without goodsUuid takes that of the goods being looked at, and so counts as belonging
    // to each goods line. A service sold for the order as a whole thus keeps its kind from being
    // offered for any of them.
    const own = order.lines.filter(({ goodsUuid = line.uuid }) => goodsUuid === line.uuid);
    const bought = [...own.map(({ skuId }) => skuId), ...bound, ...agreed];
    // One variant already bought, bound or agreed in a contract removes the whole kind. Lines that
    // aren't goods have no services and drop out below.
    const services = (goods ? servicesOf(goods) : []).filter(
      ({ cacInstallFlag, fds }) => !cacInstallFlag && !fds?.some(({ bs }) => bought.includes(bs)),
    );
    // The price shown is that of the cheapest variant, while skuId is that of the first: with 199
    // and then 99 the price is 99 beside the sku that costs 199. The discount text is the first
    // that a variant has.
    return services.length
      ? [
          {
            orderSubDTO: { skuId: line.skuId, skuName: line.name, imgUrl: line.picture, realPrice: line.price },
            serviceProductDetailSpuDTOList: services.map(({ c, dNm, fds }) => ({
              skuId: fds?.[0]?.bs,
              categoryCode: c,
              displayName: dNm ?? '',
              minPrice: Math.min(...(fds ?? []).map(({ p }) => Number(p))),
              categoryDesc: (fds ?? []).map(({ bsRn }) => bsRn).join('、'),
              discountDesc: fds?.find(({ aW }) => aW)?.aW ?? '',
            })),
          },
        ]
      : [];
  });
}

/** The last that is known of its delivery and installation. */
function newsOf(order: Order): Partial<MasterOrderDetail> {
  // Its goods are on their way once it has become a sale.
  if (isDeposit(order) && order.state === STATE.COMPLETED) return {};
  const { distributionResDTO, installationResDTO } = trackOf(order);
  const latest = distributionResDTO?.distributionResult?.[0];
  // Without a step of delivery nothing is shown, not even an installation that trackOf may have
  // returned.
  if (!latest) return {};
  return {
    distributionShowFlag: true,
    distributionResDTO: {
      distributionResult: [{ ...latest, groupTypeInfoResDTO: latest.groupTypeInfoResDTO?.slice(0, 1) }],
    },
    ...(installationResDTO && { installationShowFlag: true, installationResDTO }),
  };
}

/** Where it goes, as changes of the order name it. */
function placeOf({ address, lines, kind }: Order): Partial<MasterOrderDetail> {
  // access is 1 without an address, 4 for small goods unless the order is a sample, and 2 for the
  // rest. The clients' next step hangs on this number, so the cases must stay apart.
  if (!address) return { access: 1 };
  const { provinceId, provinceName, cityId, cityName, countyId, countyName, townId, addressDetail } = address;
  const region = { provinceId, provinceName, cityId, cityName, countyId, countyName, townId };
  const isSmall = deliveryKindIn({ lines }) === 'S';
  return { ...region, address: addressDetail, access: isSmall && kind !== 'sample' ? 4 : 2 };
}

function arrangedOf({ arrangement }: Order): MasterOrderDetail['prototypeDistributeInfo'] {
  if (!arrangement) return null;
  const { name, phone, address } = arrangement;
  // Day and time come from arrivalOf, not straight from the arrangement, whose own day and time
  // are those of the pickup when a courier is sent.
  const { day, time } = arrivalOf(arrangement);
  return {
    deliveryDate: day,
    deliveryTime: time,
    shippingAddress: address,
    customerName: name,
    customerPhone: maskedPhone(phone),
  };
}

type Invoiced = Pick<MasterOrderDetail, 'invoiceType' | 'orderInvoice' | 'electronContent'>;

function invoiceOf({ invoice = {}, userPin }: Order): Invoiced {
  const { invoiceType = null, invoicePersonalName, invoiceCompanyName, invoiceTaxpayerCode } = invoice;
  const { phone = '', email = '' } = customerOf(userPin) ?? {};
  // Compared with null and 0 explicitly, because 0 is a type of its own and must not be taken for
  // no invoice; a negative type does mean none. Below, || lets an empty text fall through too: an
  // empty taxPhone gives way to the customer's phone. Both contacts are masked before they leave.
  return invoiceType === null || invoiceType < 0
    ? { invoiceType: null, orderInvoice: null }
    : {
        invoiceType,
        orderInvoice: {
          electronTitleName: invoiceCompanyName || invoicePersonalName,
          electronTaxpayerCode: invoiceTaxpayerCode || null,
          electronPhone: maskedPhone(invoice.taxPhone || phone),
          electronEmail: maskedEmail(invoice.taxEmail || email),
        },
        electronContent: invoice.invoiceContent,
      };
}

export function masterDetail(order: Order): MasterOrderDetail {
  const { userPin, staffPin, shopId, address, arrangement, off, payTime = null, state } = order;
  const store = storeById(shopId);
  const customer = customerOf(userPin);
  const isPaid = payTime !== null;
  // Kept in a variable because it is used twice: as the base of the record and as the source of
  // the lines that orderPhotos extends.
  const row = masterOrder(order);
  // Only a paid order with something to deliver counts; services and warranties have no promised
  // time, and neither has a completed order.
  const isUnderWay = isPaid && order.kind !== 'service' && order.kind !== 'warranty' && state !== STATE.COMPLETED;
  // The row must come first. orderPhotos may return customerOrderSubs with serial numbers and
  // pictures, which would be lost if the row were spread after it. The receiver is taken from the
  // arrangement, then the address, then the customer. The full phone leaves only sealed, under the
  // same label contact that sendCourier opens it with; the readable one is masked.
  return {
    ...row,
    pin: userPin,
    customerPhoneEncrypt: customer?.phone ? seal('contact', customer.phone) : '',
    shopName: store?.name,
    shopGuideName: staffByPin(staffPin)?.name ?? '',
    orderPayTime: payTime,
    orderPayType: order.payWay ?? null,
    remark: order.remark,
    receiverName: arrangement?.name ?? address?.name ?? customer?.name,
    receiverPhone: maskedPhone(arrangement?.phone ?? address?.mobile ?? customer?.phone ?? ''),
    receiverAddress: arrangement?.address ?? fullAddressOf(address),
    ...orderSums(order),
    totalPromotionPrice: (off.promotion ?? 0) + (off.newCustomer ?? 0) + (off.renewal ?? 0),
    // Most tenants show the store's own discount as one with the partners'.
    variousMatesDiscount: (off.partner ?? 0) + (off.store ?? 0),
    ...invoiceOf(order),
    superOrderType: 1,
    isCorporateOrder: isOfCompany(order) ? 1 : 0,
    corporateTransferFlag: Boolean(order.isTransfer),
    orderCancelState: state === STATE.CANCELLING ? 1 : 0,
    printAble: isPaid ? 3 : 1,
    oneMoreOrderFlag: !order.kind,
    recycleFlag: order.takesOldGoods ? '1' : '0',
    followUpResult: visitResultOf(order) ?? null,
    premiseInfos: isCancelled(order) ? [] : promisesOf(order),
    ...orderPhotos(order, row.customerOrderSubs),
    orderRelatedInfo: relationsOf(order),
    orderSubExtendedWarrantyDTOList: isPaid && !order.kind && !isCancelled(order) ? offersFor(order) : [],
    ...newsOf(order),
    ...(isUnderWay &&
      (address || arrangement) && {
        orderTrackInfo: { promiseTime: [order.day, order.time].filter(Boolean).join(' ') },
      }),
    ...placeOf(order),
    prototypeDistributeInfo: arrangedOf(order),
  };
}
