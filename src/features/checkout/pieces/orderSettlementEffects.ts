import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { handleLocationId } from '#/features/cart/settle/locationId';
import type { AddressBook, CustomerAddress } from '#/features/customer/address/addressRecords';
import { getAddress } from '#/features/customer/address/addressService';
import { handleSampleQrCodeType } from '#/features/customer/auth/codeTypes';
import { QUOTATIONS } from '#/features/order/list/lists';
import { openOrderList } from '#/features/order/list/orderPages';
import { KivNetInfo } from '#/host/KivNetInfo';
import { t } from '#/i18n/i18n';
import { hasNoAnswer, NotSent, type ServiceResult } from '#/net/result';
import { Actions, idOf, pageOnTop } from '#/shell/Actions';
import { pageCloser } from '#/shell/closePage';
import type { Effects } from '#/shell/store';
import { DRONE_REGULATION_RES_CODE, isDroneRegulationEnabledByTenant } from '../model/droneRegulation';
import type { FillInContent } from '../model/fillInEffects';
import { covered } from '../model/operate';
import {
  type AddressAnswer,
  businessTypeEnum,
  type PieceBinding,
  type PieceOrderRequest,
  pieceOrderTypes,
  type TradeRequest,
} from './pieceRecords';
import * as service from './pieceService';

export { saveReceiptByAddress } from '../model/addressEffects';

/** The settlement and its delivery. */
const PAGES = ['OrderSettlement', 'CQDistribution'];

/** The page that waits for a settlement. Those of another sale may lie below or above it. */
function waitingPage() {
  const page = Actions.getCurrentRoutes().findLast(({ routeName }) => PAGES.includes(routeName));
  const id = page ? idOf(page) : '';
  return { isOnTop: () => pageOnTop() === id, close: pageCloser(id) };
}

/** Tells whether the sale that is open now is still open. */
function sameSale({ select }: Effects): () => boolean {
  const visit = select((s) => s.OrderSettlement.visit);
  return () => select((s) => s.OrderSettlement.visit) === visit;
}

/** The public customer's addresses are strangers'. */
const addressBookOf = async (pin: string, { select }: Effects): Promise<ServiceResult<AddressBook>> =>
  select((s) => s.Common.isPublicPin) ? { success: true, data: { addAddressPermission: true } } : getAddress({ pin });

export async function getUserAddressList(
  { payload }: { payload: { pin: string } },
  tools: Effects,
): Promise<AddressAnswer> {
  const answer = await addressBookOf(payload.pin, tools);
  const { addressList, addAddressPermission = false } = answer.data ?? {};
  return { ...answer, data: addressList ?? [], addAddressPermission };
}

/** Keeps a piece for a customer. */
export const bindSample = ({ payload }: { payload: PieceBinding }): Promise<ServiceResult> =>
  covered(() => service.bindSample(payload));

/** After an order whose answer was lost, a piece may be gone because it was ordered here. */
const isOrderUnsure = (refusal: ServiceResult, { select }: Effects): boolean =>
  !hasNoAnswer(refusal) && select((s) => s.OrderSettlement.isAnswerLost);

/** Above what is open, which stays as it is. */
const showQuotations = (): void => openOrderList(QUOTATIONS);

/** Numbers the questions of all sales. */
let asked = 0;

interface Question {
  params: TradeRequest;
  /** Where the piece goes. */
  address: CustomerAddress | null;
  /** Runs when no answer comes and the earlier settlement stays. */
  lostCallBack?: () => void;
  /** Runs before the new settlement shows. */
  callBack?: () => void;
  page?: ReturnType<typeof waitingPage>;
}

async function settle(question: Question, tools: Effects): Promise<void> {
  const { params, address, lostCallBack, callBack, page = waitingPage() } = question;
  const { put, select } = tools;
  const isOpen = sameSale(tools);
  const number = ++asked;
  const isLate = () => !isOpen() || number < select((s) => s.OrderSettlement.answered);
  const isClearance = params.businessType === businessTypeEnum.CLEARANCE;
  const request: TradeRequest = {
    ...params,
    locationId: address ? handleLocationId(address) : '',
    addressVO: address ?? {},
    addressId: isClearance ? address?.addressId : null,
  };
  const answer = await covered(() => service.getCartByProtoType(request));
  if (isLate()) return;
  const { success, data } = answer;
  if (!success || !data) {
    sayFailure(answer, 'prototypeSettlementQueryException');
    // What was entered stays, and the order shows whether the piece is there.
    if (hasNoAnswer(answer) && select((s) => s.OrderSettlement.settlementObj)) {
      lostCallBack?.();
      return;
    }
    const mayBeOrdered = isOrderUnsure(answer, tools) && page.isOnTop();
    page.close();
    if (mayBeOrdered) showQuotations();
    return;
  }
  put({ type: 'OrderSettlement/setAnswered', answered: number });
  callBack?.();
  await put({ type: 'Distribution/initData', data });
  if (isLate()) return;
  put({ type: 'OrderSettlement/setSettlementObj', settlementObj: data });
  put({ type: 'CustomersFilInOrders/setTotalPrice', totalPrice: data.superCartVo?.totalPrice ?? '' });
  put({ type: 'CustomersFilInOrders/setTotalNum', totalNum: data.superCartVo?.productNum ?? '' });
}

function goTo(address: CustomerAddress, { put }: Effects): void {
  put({ type: 'OrderSettlement/setSettleAddress', address });
  put({ type: 'address/setUseAddress', address });
}

interface Load extends Omit<Question, 'address' | 'page' | 'lostCallBack'> {
  /** It stays with the address of the request. */
  hasAddress?: boolean;
  /** Runs in every case. */
  finishCallback?: () => void;
}

/** Settles a piece: for the customer's usual address, as long as no other is chosen. */
export async function getOrdersettlement(load: Load, tools: Effects): Promise<void> {
  const { params, hasAddress = false, callBack, finishCallback } = load;
  const isOpen = sameSale(tools);
  const page = waitingPage();
  try {
    await covered(async () => {
      const { success, data } = await addressBookOf(params.pin, tools);
      if (!isOpen()) return;
      const userAddressList = success ? (data?.addressList ?? []) : null;
      const addAddressPermission = data?.addAddressPermission ?? false;
      tools.put({ type: 'OrderSettlement/setAddressBook', addAddressPermission, userAddressList });
      const usual = userAddressList?.find((one) => one.addressDefault === true && one.effectiveFlag === true);
      if (usual && !hasAddress) goTo(usual, tools);
      const address = hasAddress ? (params.addressVO as CustomerAddress) : (usual ?? null);
      await settle({ params, address, callBack, page }, tools);
    });
  } finally {
    finishCallback?.();
  }
}

/** Settles the piece for another address. */
export async function changeAddress(
  { address, params }: Pick<Question, 'params'> & { address: CustomerAddress },
  tools: Effects,
): Promise<void> {
  const { put, select } = tools;
  const { settleAddress: earlier, invoiceInfo } = select((s) => s.OrderSettlement);
  // An order names only its number, and the piece goes where that leads now. The days on offer are those of its region.
  const isCorrected =
    address.addressId === earlier?.addressId && handleLocationId(address) === handleLocationId(earlier ?? {});
  const lostCallBack = () => {
    put({ type: 'OrderSettlement/setSettleAddress', address: earlier });
    put({ type: 'OrderSettlement/setInvoiceInfo', invoiceInfo });
    put({ type: 'address/setUseAddress', address: earlier ?? {} });
    const { businessType, pin } = params;
    if (businessType !== businessTypeEnum.CLEARANCE)
      void put({ type: 'OrderSettlement/saveReceiptByAddress', addressId: earlier?.addressId, pin });
  };
  goTo(address, tools);
  // An order waits for all of it.
  await covered(() => settle({ params, address, lostCallBack: isCorrected ? undefined : lostCallBack }, tools));
}

/** Settles the piece as it is, after another sale: whether it can still be had, and on which days. */
export async function renewSettlement({ params }: Pick<Question, 'params'>, tools: Effects): Promise<void> {
  const address = tools.select((s) => s.OrderSettlement.settleAddress);
  await covered(() => settle({ params, address }, tools));
}

async function orderOf(payload: PieceOrderRequest, tools: Effects): Promise<string | null> {
  const { put, select } = tools;
  const made = select((s) => s.OrderSettlement.orderCode);
  if (made) return made;
  const isOpen = sameSale(tools);
  const isOffline = await KivNetInfo.isOffline();
  if (!isOpen()) return null;
  if (isOffline) {
    toast(t('networkError'));
    return null;
  }
  const answer = await covered(() => service.createProvisionalOrder(payload));
  if (!isOpen()) return null;
  const orderCode = (answer.success && answer.data?.orderCode) || null;
  if (orderCode) put({ type: 'OrderSettlement/setOrderCode', orderCode });
  else if (answer.resCode === DRONE_REGULATION_RES_CODE && isDroneRegulationEnabledByTenant())
    put({ type: 'OrderSettlement/setShowDroneRegulationDialog', show: true });
  else {
    sayFailure(answer, 'prototypeCreateOrderException');
    const isLost = hasNoAnswer(answer) && !(answer.error instanceof NotSent);
    if (isLost) put({ type: 'OrderSettlement/setAnswerLost', isAnswerLost: true });
    else if (isOrderUnsure(answer, tools) && tools.isStillOnTop()) showQuotations();
  }
  return orderCode;
}

/** Makes the order and shows the customer's code for it. When the code alone has failed, it only asks for that again. */
export async function createProvisionalOrder(
  { payload }: { payload: PieceOrderRequest },
  tools: Effects,
): Promise<void> {
  const { put, select } = tools;
  const orderCode = await orderOf(payload, tools);
  // Whoever is on another page by now gets the code with the next press: the order is kept.
  if (!orderCode || !tools.isStillOnTop()) return;
  const { orderType, pin, shopId } = payload;
  const [line] = select((s) => s.OrderSettlement.settlementObj)?.superCartVo?.productInfos ?? [];
  const content: FillInContent = {
    ssChannel: 1,
    ssType: orderType,
    customerPin: pin,
    shopId: String(shopId ?? ''),
    tempBillCode: orderCode,
    corvaneStoreId: '',
    sampleCode: line?.product?.mainSku?.prototypeCode,
  };
  const code = { businessTypeCode: '2', content: JSON.stringify(content) };
  await put({
    type: 'CustomersFilInOrders/createProvisionalMiniQrcode',
    payload: orderType === pieceOrderTypes.sample ? handleSampleQrCodeType(code) : code,
  });
}
