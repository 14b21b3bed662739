/*
 * Builds the full detail of a master order from the kept order and lookups of its customer, store
 * and goods. `masterDetail` starts with the fields of the order's row and lays the sums, the
 * invoice and the delivery track over them, so a later field replaces an earlier one of the same
 * name. The helpers derive their parts from the order each time and return an empty list or object
 * where a part does not apply. Nothing here changes the order itself.
 */
import dayjs from 'dayjs';
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import type { DeliveryPromise, MasterOrderDetail, RelatedOrderInfo, ServiceOffers } from '#/features/order/records';
import { storeById } from '../data/company';
import type { KeptAddress } from '../data/customerAddresses';
import { customerOf, maskedPhone } from '../data/customers';
import { goodsBySku } from '../data/goods';
import { servicesOf } from '../data/goodsServices';
import { type Order, PAY_LIMIT } from '../data/orderRecords';
import { allOrders } from '../data/orders';
import { deliveryKindOf, isInstalled } from '../data/settleGoods';
import { staffByPin } from '../data/staff';
import { seal } from '../sealed';
import { isOfCompany, masterOrder, orderSums } from './orderRows';

export const fullAddressOf = (address: KeptAddress | undefined): string => {
  // Where city and province share a name it is written once: 北京市, 北京市, 朝阳区 gives 北京市朝阳区. Without
  // an address the result is empty.
  const { provinceName = '', cityName = '', countyName = '', townName = '', addressDetail = '' } = address ?? {};
  return `${provinceName}${cityName === provinceName ? '' : cityName}${countyName}${townName}${addressDetail}`;
};

/**
 * Only goods still to be delivered: gifts, services and pieces already picked up are left out, and
 * so is a SKU that the goods data no longer knows.
 */
const goodsIn = ({ lines }: Order) =>
  lines.flatMap((line) => (line.kind === 'goods' && !line.isPickedUp ? (goodsBySku(line.skuId) ?? []) : []));

/**
 * Without a day it counts from today, because dayjs(undefined) is now.
 */
const dayAfter = (day: string | undefined, offset: number) => dayjs(day).add(offset, 'day').format('YYYY-MM-DD');

/** Large goods of the store's own brand, and what comes from the factory. */
function promisesOf(order: Order): DeliveryPromise[] {
  // A set, so several goods of one kind still make one promise, while an order with both kinds
  // gets two. For an order due on the 1st, installation is promised for the 2nd and arrival from
  // the factory for the 4th.
  const kinds = new Set(goodsIn(order).map(deliveryKindOf));
  return [
    ...(kinds.has('KivL') ? [{ businessType: 2, installDate: dayAfter(order.day, 1) }] : []),
    ...(kinds.has('KivFD')
      ? [{ businessType: 3, shipmentDate: order.day, arriveDate: dayAfter(order.day, 3), defaultFlag: false }]
      : []),
  ];
}

/** Warranties that were sold with an order or later. */
const warrantiesOf = ({ id }: Order): RelatedOrderInfo[] =>
  allOrders().flatMap(({ protects, state, lines: [line], ...warranty }) =>
    protects?.orderId === id && state !== STATE.CANCELLED
      ? [
          {
            relatedType: 0,
            relatedOrderCode: warranty.id,
            relatedSkuId: line?.skuId,
            relatedSkuName: line?.name,
            relatedSkuNum: line?.num,
            relatedSkuImgUrl: line?.picture,
            extInfo: { type: 0, bindTime: warranty.createTime },
          },
        ]
      : [],
  );

/** Services that can still be added to the goods. */
const offersFor = ({ lines }: Order): ServiceOffers[] =>
  lines.flatMap((line) => {
    // Gifts and services are no base for an offer, so they end up without services and drop out
    // below.
    const goods = line.kind === 'goods' ? goodsBySku(line.skuId) : undefined;
    // Services flagged with `cacInstallFlag` are not offered; goods that have no others give no
    // entry at all.
    const services = goods ? servicesOf(goods).filter(({ cacInstallFlag }) => !cacInstallFlag) : [];
    return services.length
      ? [
          {
            orderSubDTO: { skuId: line.skuId, skuName: line.name, imgUrl: line.picture },
            serviceProductDetailSpuDTOList: services.map(({ dNm, fds }) => ({
              displayName: dNm ?? '',
              minPrice: Math.min(...(fds ?? []).map(({ p }) => Number(p))),
              categoryDesc: (fds ?? []).map(({ bsRn }) => bsRn).join('、'),
              discountDesc: fds?.find(({ aW }) => aW)?.aW ?? '',
            })),
          },
        ]
      : [];
  });

/**
 * Also decides whether there is a track: a state without a text here shows neither delivery nor
 * installation.
 */
const news: Readonly<Record<number, string>> = {
  8: '商品已出库，正在运往配送站',
  [STATE.PENDING_RECEIPT]: '配送员已出发，送达前会电话联系',
  [STATE.COMPLETED]: '商品已签收',
};

/** The last that is known of its delivery and installation. */
function trackOf(order: Order): Partial<MasterOrderDetail> {
  const content = news[order.state];
  // Warranties and services have nothing to deliver, whatever their state.
  if (!content || order.kind === 'warranty' || order.kind === 'service') return {};
  const isDone = order.state === STATE.COMPLETED;
  const installContent = isDone ? '安装完成，顾客已验收' : '已预约安装师傅，送达后上门';
  // Installation is added only if some of the goods to be delivered need it, and the promised time
  // only until the order is completed. If the time of day is missing, the promise is the day
  // alone.
  return {
    distributionShowFlag: true,
    distributionResDTO: {
      distributionResult: [
        { groupTypeName: '商品配送', groupTypeInfoResDTO: [{ content, msgTime: `${order.day} 09:12:00` }] },
      ],
    },
    ...(goodsIn(order).some(isInstalled) && {
      installationShowFlag: true,
      installationResDTO: {
        installInfoDTO: [
          { installCodeName: isDone ? '安装完成' : '等待安装', installContent, installTime: `${order.day} 14:00:00` },
        ],
      },
    }),
    ...(!isDone && { orderTrackInfo: { promiseTime: [order.day, order.time].filter(Boolean).join(' ') } }),
  };
}

function invoiceOf({ invoice = {}, userPin }: Order): Pick<MasterOrderDetail, 'invoiceType' | 'orderInvoice'> {
  // The default makes a missing type null, so it meets the same test as an explicit null.
  const { invoiceType = null, invoicePersonalName, invoiceCompanyName, invoiceTaxpayerCode } = invoice;
  const { phone = '', email = '' } = customerOf(userPin) ?? {};
  // 0 is a valid type; only null and negative numbers mean no invoice. Phone and email given for
  // the invoice go before the customer's own, and the phone leaves masked either way.
  return invoiceType === null || invoiceType < 0
    ? { invoiceType: null, orderInvoice: null }
    : {
        invoiceType,
        orderInvoice: {
          electronTitleName: invoiceCompanyName || invoicePersonalName,
          electronTaxpayerCode: invoiceTaxpayerCode || null,
          phone: maskedPhone(invoice.taxPhone || phone),
          email: invoice.taxEmail || email,
          invoiceContent: invoice.invoiceContent,
        },
      };
}

/** A place for the photo of the serial numbers that have to be known before the payment. */
const SERIAL_NUMBERS = 5;

/**
 * An order without a `kind` is an ordinary sale: only that can be ordered once more, and only that
 * is offered further services, once it is paid.
 */
export function masterDetail(order: Order): MasterOrderDetail {
  const { userPin, staffPin, shopId, address, off, payTime = null, limit, state } = order;
  const store = storeById(shopId);
  const customer = customerOf(userPin);
  // `payTime` defaults to null above, so an order that lacks the field counts as unpaid.
  const isPaid = payTime !== null;
  // The order of the spreads matters: `variousMatesDiscount` has to follow the sums to hold
  // partner and store discount together. A cancelled order promises no delivery, and the place for
  // a photo appears only while the limit asks for numbers.
  return {
    ...masterOrder(order),
    pin: userPin,
    customerPhoneEncrypt: customer?.phone ? seal(customer.phone) : '',
    shopName: store?.name,
    shopGuideName: staffByPin(staffPin)?.name ?? '',
    orderPayTime: payTime,
    orderPayType: order.payWay ?? null,
    remark: order.remark,
    receiverName: address?.name ?? customer?.name,
    receiverPhone: maskedPhone(address?.mobile ?? customer?.phone ?? ''),
    receiverAddress: fullAddressOf(address),
    ...orderSums(order),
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
    followUpResult: order.followUp ?? null,
    deliveryPromises: state === STATE.CANCELLED ? [] : promisesOf(order),
    imageUploadInfos: limit === PAY_LIMIT.numbers ? [{ type: SERIAL_NUMBERS, imageUploadBtnShowFlag: true }] : [],
    orderRelatedInfo: { relatedList: warrantiesOf(order) },
    orderSubExtendedWarrantyDTOList: isPaid && !order.kind ? offersFor(order) : [],
    ...trackOf(order),
  };
}
