/*
 * Answers the calls that order services of a contract, show such an order and take its payment.
 * Saving checks the contract first, then matches the requested services against what is still open
 * on it, and passes the lines with address and invoice to the data module, which makes the order.
 * The calls about one existing order go through a shared wrapper that finds it and compares its
 * tenant. Pay status is asked of the data module on each call, so a transfer can move on between
 * two calls. The refund functions share the small helper that turns a refusal text into an answer.
 */
import type { BilledOrderQuery } from '#/features/comfort/contracts/contractService';
import { ServiceGoodsOrderStatusEnum as PAY, servicePayWayEnum } from '#/features/comfort/enums';
import type { PayQuery } from '#/features/comfort/serviceOrders/serviceGoodsService';
import type {
  PayWay,
  ServiceOrderDetail,
  ServicePayInfo,
  ServicePayState,
  ServiceSettlement,
} from '#/features/comfort/serviceOrders/serviceOrderRecords';
import type { MasterOrderPage } from '#/features/order/model/orderService';
import { refused } from '../cart/cartAdd';
import { isCount } from '../core/amounts';
import { pageFrom1 } from '../core/pageFrom';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { addressesOf } from '../customer/data/customerAddresses';
import type { Order, SoldLine } from '../order/data/orderRecords';
import { allOrders } from '../order/data/orders';
import { masterDetail } from '../order/orderDetail';
import { masterRow } from '../order/orderRows';
import { PICTURES } from '../product/data/goods';
import { workplaceOf } from '../session/data/workplaces';
import type { Contract } from './data/contractRecords';
import { contractByCode, standingOf, unpaidOf } from './data/contracts';
import { soldLines } from './data/contractsBegun';
import {
  beginCode,
  orderServices,
  payByTransfer,
  payStatusOf,
  serviceOrderById,
  tradeNumOf,
} from './data/serviceOrders';

/**
 * The same answer serves for an order that does not exist, one of another tenant and a wrong trade
 * number, so the caller cannot tell these apart.
 */
const isUnknown = refused('没有找到该订单');

/** What a request wants of a contract, at the contract's prices; nothing when a colleague was faster. */
function linesOf(contract: Contract, { skuList }: ServiceSettlement): SoldLine[] | undefined {
  const open = standingOf(contract).services;
  // Codes may come as numbers or text, hence String. The set reveals a service named twice: with 2
  // units open, two entries of 2 would each pass the test below, but one code against two entries
  // makes the request fail.
  const codes = new Set(skuList.map(({ skuCode }) => String(skuCode)));
  // Everything but the quantity is taken from the contract. With 3 units open, a request for 2
  // gives a line of 2, while a request for 4 finds no service and drops out.
  const wanted = skuList.flatMap(({ skuCode, skuQuantity }) => {
    const service = open.find(({ skuId, num }) => skuId === String(skuCode) && num >= Number(skuQuantity));
    return service && isCount(skuQuantity) ? [{ ...service, num: Number(skuQuantity) }] : [];
  });
  // All or nothing: a single dropped entry refuses the whole request, and so does an empty list,
  // instead of ordering a part of what was asked.
  const isWhole = wanted.length === skuList.length && codes.size === skuList.length;
  return wanted.length && isWhole ? soldLines(contract.code, wanted, 'service') : undefined;
}

/**
 * Requests and answers use 2 for this type where the stored order has 1. A request with 2 is
 * stored as 1 and shown as 2; any other type is stored as 0 and shown as 3.
 */
const FOR_TAX = 2;
const FOR_COMPANY = 5;

function order(request: ServiceSettlement, call: Call): Answer {
  const { externalOrderCode, customerPin, invoice } = request;
  const contract = contractByCode(externalOrderCode);
  // A contract that is not found has no tenant to match and is refused here too, so the lines
  // below can rely on having one.
  if (contract?.tenant !== call.tenant || contract.userPin !== customerPin) return refused('合同不存在');
  if (contract.state !== 'agreed') return refused('合同当前状态不能下单');
  // This refusal has a code of its own, unlike the others here. It must come before the lines are
  // matched, because it holds even for services that the waiting order does not contain.
  if (unpaidOf(contract)) return { success: false, resCode: 'RA1824', message: '该合同有待支付的订单，请先完成支付' };
  const lines = linesOf(contract, request);
  if (!lines) return refused('服务已下单或已变更，请返回合同查看');
  // The order belongs to the shop where the caller works; the contract's shop is used when the
  // workplace names none.
  const { shopId = contract.shopId, bStoreId } = workplaceOf(call.pin, call.tenant);
  // The customer's first saved address fills in what the contract's address lacks, and empty text
  // does so for a customer without any.
  const { name = '', mobile = '', areaCode = '' } = addressesOf(customerPin)[0] ?? {};
  // The order of the address fields matters: the contract's address is spread after the customer's
  // name, mobile and area code and so replaces them, while the empty id and the default flag come
  // last and cannot be replaced.
  const made = orderServices({
    tenant: call.tenant,
    shopId,
    bStoreId,
    staffPin: call.pin ?? '',
    userPin: customerPin,
    lines,
    address: { name, mobile, areaCode, ...contract.address, addressId: '', addressDefault: false },
    externalCode: contract.code,
    invoice: {
      invoiceType: Number(invoice.invoiceType === FOR_TAX),
      invoiceTitle: Number(invoice.electronHeaderType === FOR_COMPANY),
      invoiceContent: invoice.electronContent,
      invoicePersonalName: invoice.electronTitleName,
      invoiceCompanyName: invoice.companyName ?? invoice.electronTitleName,
      invoiceTaxpayerCode: invoice.taxpayerCode ?? '',
      taxPhone: invoice.taxPhone,
      taxEmail: invoice.taxEmail,
    },
  });
  return { data: { orderId: made.id } };
}

/** Orders of services number their invoices in another way than orders of goods. */
const invoiceTypeOf = (type?: number | null) => (type === 1 ? FOR_TAX : 3);

function detailOf(sold: Order): ServiceOrderDetail {
  // The invoice type and content are taken out of the general detail to be put inside the invoice,
  // and the sub-orders are dropped. The rest is spread first, so the fields named below win. The
  // amount still to pay is 0 once the payment succeeded, and otherwise the full sum.
  const { orderInvoice, invoiceType, electronContent, customerOrderSubs: _, ...rest } = masterDetail(sold);
  return {
    ...rest,
    orderId: sold.id,
    externalOrderCode: sold.externalCode,
    waitPayAmount: payStatusOf(sold) === PAY.SUCCESSFUL ? 0 : sold.toPay,
    customerPin: sold.userPin,
    skuList: sold.lines.map(({ skuId, uuid, name, price, num, picture }) => ({
      skuId,
      skuUuid: uuid,
      skuName: name,
      vexaPrice: price,
      skuQuantity: num,
      imgUrl: picture && PICTURES + picture,
    })),
    orderInvoice: orderInvoice && { ...orderInvoice, invoiceType: invoiceTypeOf(invoiceType), electronContent },
  };
}

const ways: readonly PayWay[] = [
  { payCode: servicePayWayEnum.QRCodePay, payName: '扫码支付' },
  { payCode: servicePayWayEnum.BankTransferPay, payName: '对公转账' },
  { payCode: servicePayWayEnum.CashierPay, payName: '收银台支付' },
];

const statusNames: Readonly<Record<number, string>> = {
  [PAY.PENDING]: '待支付',
  [PAY.PROCESSING]: '支付处理中',
  [PAY.SUCCESSFUL]: '支付成功',
  [PAY.FAILED]: '支付失败',
  [PAY.CANCELLED]: '已取消',
};

/**
 * The trade number given here is the one that the confirmation compares with, so both must ask for
 * it with the same way of paying. The remittance mark ends in the last six characters of the order
 * id: an id ending in 004217 gives HK004217.
 */
const accountFor = (sold: Order): ServicePayInfo => ({
  tradeNum: tradeNumOf(sold, servicePayWayEnum.BankTransferPay),
  serviceSupplierName: '杉禾舒适家服务有限公司',
  amount: sold.toPay,
  bankName: '东浙银行杭州分行营业部',
  bankAccount: '6200 0000 0000 0268 01',
  remittanceIdentificaCode: `HK${sold.id.slice(-6)}`,
});

/** Answers for an order of services of the tenant. */
const forOrder =
  <P extends object>(answer: (sold: Order, params: P) => Answer) =>
  (params: P & { orderId?: string; orderNum?: string }, { tenant }: Call): Answer => {
    // Callers name the order in either of two fields; when both are filled, orderId counts.
    const sold = serviceOrderById(params.orderId ?? params.orderNum);
    return sold?.tenant === tenant ? answer(sold, params) : isUnknown;
  };

/** What the customer scans, or where the money goes. */
function payInfo(sold: Order, { payCode }: PayQuery): Answer {
  // Pending, processing and failed orders pass these two checks, so a customer whose payment
  // failed can try again.
  if (payStatusOf(sold) === PAY.SUCCESSFUL) return refused('订单已支付');
  if (payStatusOf(sold) === PAY.CANCELLED) return refused('订单已取消，不能支付');
  // Showing the account leaves the pay status alone; a transfer starts with its confirmation. The
  // code may arrive as a number, hence String.
  if (String(payCode) === servicePayWayEnum.BankTransferPay) return { data: accountFor(sold) };
  // Each way of paying other than the transfer comes here, the cashier's included. This call makes
  // a failed order pending again, so it has to come after the checks above.
  beginCode(sold);
  const orCodeUrl = `https://pay.selvo.example/?services=${sold.id}`;
  const data: ServicePayInfo = { tradeNum: tradeNumOf(sold, payCode), amount: sold.toPay, orCodeUrl };
  return { data };
}

/** The answer to what was refused for a reason, or is done. */
export const done = (refusal?: string): Answer => (refusal ? refused(refusal) : { data: true });

/** Services of a contract: ordered, shown and paid. */
export const serviceOrderFunctions: GatewayFunctions = {
  'app.xhOrder.save': order,
  'app.xhOrder.detail': forOrder((sold) => ({ data: detailOf(sold) })),
  'app.xhOrder.phs.payments': () => ({ data: ways }),
  'app.xhOrder.phs.pay': forOrder<PayQuery>(payInfo),
  'app.xhOrder.phs.pay.detail': forOrder((sold) => {
    const payStatus = payStatusOf(sold);
    const data: ServicePayState = { payStatus, payStatusDes: statusNames[payStatus] };
    // Spreading false adds nothing, so the account appears just for orders paid by transfer.
    return { data: { ...(sold.isTransfer && accountFor(sold)), ...data } };
  }),
  'app.xhOrder.phs.pay.confirm': forOrder<{ tradeNum?: string }>((sold, { tradeNum }) =>
    tradeNum === tradeNumOf(sold, servicePayWayEnum.BankTransferPay) ? done(payByTransfer(sold)) : isUnknown,
  ),
  /** All that was ordered for a contract or an opportunity. */
  'app.sch.order.page'({ pageNum, pageSize, bizCodeList, externalOrderCode }: BilledOrderQuery, { tenant }) {
    // Orders of services go by B3 and all others by B1; a list with both codes brings both kinds.
    const found = allOrders().filter(
      (sold) =>
        sold.tenant === tenant &&
        sold.externalCode === externalOrderCode &&
        bizCodeList.includes(sold.kind === 'service' ? 'B3' : 'B1'),
    );
    const { content, totalPages } = pageFrom1(found, pageNum, pageSize);
    // The page number is returned as it was asked for, and the count of pages is renamed to what
    // the order list expects.
    return { data: { orderList: content.map(masterRow), pageNum, totalPage: totalPages } satisfies MasterOrderPage };
  },
};
