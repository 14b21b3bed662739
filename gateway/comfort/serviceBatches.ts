/*
 * Answers the calls about quick sales: a batch per customer gathers services and quotations until
 * it is submitted. Most calls pass through withBatch, which finds the open batch of the caller's
 * store; changes then go through changeBatch. Services are first added and ticked, then settled
 * into entries together with an address, and submitting turns the entries into orders or a
 * contract. Amounts and states shown are worked out from the quotations and services at each call.
 */
import type {
  BatchChange,
  BatchDetail,
  BatchQuotation,
  ServiceProduct,
} from '#/features/comfort/quick/serviceBatchRecords';
import { quotationStateEnum as STATE } from '#/features/order/rules/quotationStates';
import { refused } from '../cart/cartAdd';
import { cartOf } from '../cart/data/carts';
import { cents, isCount } from '../core/amounts';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { addressOf, isReached, type KeptAddress } from '../customer/data/customerAddresses';
import { customerOf, isWalkIn } from '../customer/data/customers';
import { cancelQuotation, quotationByCode } from '../order/data/orderQuotations';
import type { Quotation } from '../order/data/orderRecords';
import { entriesOf } from '../order/orderQuotes';
import { categories, goodsBySku } from '../product/data/goods';
import { storeOf } from '../session/storeOf';
import {
  addService,
  allBatches,
  batchByCode,
  beginBatch,
  changeBatch,
  changeService,
  deleteBatch,
  isOpen,
  type ServiceChange,
  settleServices,
  shownServices,
} from './data/serviceBatches';
import type { BatchPaper, BatchService, ServiceBatch } from './data/serviceBatchRecords';
import { papersOf, submitBatch, submitTypeOf } from './data/submitBatch';

const QUICK_CART = 13;

const stateNames: Readonly<Record<number, string>> = {
  [STATE.CANCELLED]: '已取消',
  [STATE.IN_APPROVAL]: '审批中',
  [STATE.TO_SUBMIT]: '待提交',
  [STATE.SUBMITTED]: '已提交',
  [STATE.SUBMISSION_FAILED]: '提交失败',
};

/** Names of the kinds of goods, which services belong to, too. */
export const kindNames: Readonly<Record<string, string>> = Object.fromEntries(
  categories.map(({ categoryId, categoryName }) => [categoryId, categoryName]),
);

/**
 * Drops the tick and turns the category into a number, with its name beside it.
 */
const productsOf = (services: readonly BatchService[]): ServiceProduct[] =>
  shownServices(services).map(({ selectedFlag, category, ...service }) => ({
    ...service,
    category: Number(category),
    categoryName: kindNames[category],
  }));

/**
 * A missing price or quantity counts as 0, so a sum alone doesn't reveal a service without a
 * price; settle checks for that separately.
 */
const sumOf = (services: readonly ServiceProduct[]): number =>
  cents(services.reduce((sum, { price, quantity = 0 }) => sum + Number(price ?? 0) * quantity, 0));

const goodsOf = (quotation: Quotation): BatchQuotation['provisionalCartProductDTOList'] =>
  entriesOf(quotation).map(({ itemType, provisionalOrderSkuDTOList }) => ({
    itemType,
    provisionalOrderSkuDTOList: provisionalOrderSkuDTOList?.map(
      ({ skuId, skuName, imgPrefix, imgUrl, price, num, itemType: kind }) => ({
        skuId: String(skuId),
        skuName,
        imgPrefix,
        imgUrl,
        price,
        num,
        itemType: kind,
        smartComfortItemType: Number(goodsBySku(skuId)?.kindId ?? 0),
      }),
    ),
  }));

/**
 * An entry may hold services only. It then shows as still to be submitted, with no goods, and its
 * total is that of the services. With a quotation of 3000 and two services at 149 the total is
 * 3298.
 */
function quotationFor({ quotationCode, services }: BatchPaper): BatchQuotation {
  const quotation = quotationByCode(quotationCode);
  const state = quotation?.state ?? STATE.TO_SUBMIT;
  const serviceProductInfos = productsOf(services);
  return {
    state,
    stateName: stateNames[state] ?? '处理中',
    totalPrice: cents((quotation?.toPay ?? 0) + sumOf(serviceProductInfos)),
    provisionalCartProductDTOList: quotation ? goodsOf(quotation) : [],
    serviceProductInfos,
  };
}

/** Where everything goes: what was chosen in the cart counts until the batch has an address of its own. */
const destinationOf = ({ userPin, addressId }: ServiceBatch): string =>
  addressId ?? cartOf({ userPin, cartType: QUICK_CART })?.addressId ?? '';

/**
 * Shows the batch's own address only, not the one from the cart that destinationOf would fall back
 * on.
 */
function detailOf(batch: ServiceBatch): BatchDetail {
  const { code, userPin, addressId = '', plannedCommenceDate = '', floorHeight, totalArea } = batch;
  const { roomNum, hallNum, kitchenNum, toiletNum } = batch;
  return {
    batchCode: code,
    customerPin: userPin,
    addressId,
    plannedCommenceDate,
    floorHeight,
    totalArea,
    roomNum,
    hallNum,
    kitchenNum,
    toiletNum,
    submitType: submitTypeOf(batch),
    provisionalOrderResDTOList: papersOf(batch).map(quotationFor),
  };
}

/**
 * One answer for a batch that is unknown, closed or of another store.
 */
const isGone = refused('该顾客的快速开单已结束，请刷新');

interface Named {
  batchCode: string;
}

/** Answers with a batch of the store that is still open. */
const withBatch =
  <P extends Named>(answer: (batch: ServiceBatch, params: P, call: Call) => Answer) =>
  (params: P, call: Call): Answer => {
    // Looked up at each call, so a batch that was submitted or deleted meanwhile is noticed.
    const batch = batchByCode(params.batchCode);
    // A caller without a store is turned away as well: undefined equals no shopId.
    return batch && batch.shopId === storeOf(call)?.id && isOpen(batch) ? answer(batch, params, call) : isGone;
  };

function checkAddress(batch: ServiceBatch, address: Named & Partial<KeptAddress>): Answer {
  const { addressId, countyId = 0 } = address;
  const known = addressOf(batch.userPin, batch.addressId);
  // Entries already settled bind the batch to its address. Without entries, or while no address is
  // known, another one may be chosen. The id is compared as text because it may arrive as a
  // number.
  if (papersOf(batch).length && known && addressId && String(addressId) !== known.addressId)
    return refused('已有报价单送往另一地址，请使用同一收货地址');
  // An address without a county is checked as county 0.
  if (!isReached({ countyId })) return refused('该地址暂不支持配送和上门服务，请更换地址');
  return { data: true };
}

const houseFields = ['floorHeight', 'totalArea', 'roomNum', 'hallNum', 'kitchenNum', 'toiletNum'] as const;

/**
 * The scene decides what is written: construction sets the planned date, address the address, and
 * anything else the measures of the home.
 */
function learn(batch: ServiceBatch, change: BatchChange): Answer {
  changeBatch(batch.code, (one) => {
    if (change.sceneType === 'construction') one.plannedCommenceDate = change.plannedCommenceDate;
    else if (change.sceneType === 'address') one.addressId = String(change.addressId ?? '');
    else
      Object.assign(
        one,
        Object.fromEntries(houseFields.filter((key) => key in change).map((key) => [key, change[key]])),
      );
  });
  return { data: true };
}

interface Settling extends Named {
  serviceProductItemDTOList?: ReadonlyArray<{ productCode: string; quantity?: number }>;
}

/** Only what the settlement has shown is settled. */
function settle(batch: ServiceBatch, { serviceProductItemDTOList = [] }: Settling): Answer {
  // Settled services lose their place here, so a second submission of the same page ends at the
  // next line.
  const ticked = batch.services.filter(({ isTicked }) => isTicked);
  if (!ticked.length) return refused('服务商品已提交，请刷新');
  // Equal length plus a match for every ticked service: if the page showed 2 of A and the cart now
  // has 3, or another service was ticked, the customer would be charged something not shown.
  const isSame =
    ticked.length === serviceProductItemDTOList.length &&
    ticked.every((one) =>
      serviceProductItemDTOList.some(
        ({ productCode, quantity }) => productCode === one.productCode && Number(quantity) === one.quantity,
      ),
    );
  if (!isSame) return refused('服务商品已变化，请返回购物车重新结算');
  // Such a service would enter the total as 0, so it has to stop here.
  if (productsOf(ticked).some(({ price }) => price === null)) return refused('存在无报价商品，请联系业务维护');
  const addressId = destinationOf(batch);
  if (!addressId) return refused('请先选择收货地址');
  // Address and services are stored in one change. From then on the batch has its own address, and
  // a later choice in the cart doesn't move it.
  changeBatch(batch.code, (one) => {
    one.addressId = addressId;
    settleServices(one);
  });
  return { data: true };
}

/** Ticks a service in the cart, changes its number, or takes it out. */
export const updateService = withBatch((batch, change: Named & ServiceChange) => {
  // Filled inside the callback and read after it, which works because changeBatch runs the
  // callback before it returns.
  let refusal: string | undefined;
  changeBatch(batch.code, (one) => {
    refusal = changeService(one, change);
  });
  return refusal ? refused(refusal) : { data: true };
});

/** Quick sales: everything about a customer's comfort at home, until it becomes orders or a contract. */
export const serviceBatchFunctions: GatewayFunctions = {
  'app.sch.stagingBatch.query'(_, call) {
    // Doesn't ask whether a batch is open, so submitted ones stay listed with their status.
    // Batches of colleagues and of other stores are left out.
    const own = allBatches().filter(({ staffPin, shopId }) => staffPin === call.pin && shopId === storeOf(call)?.id);
    const data = own.map(({ code, userPin, status }) => ({
      batchCode: code,
      customerPin: userPin,
      status,
      customerNickName: customerOf(userPin)?.nickname ?? '',
    }));
    return { data };
  },
  'app.sch.stagingBatch.add'({ customerPin }: { customerPin: string }, call) {
    const shopId = storeOf(call)?.id;
    // Walk-in customers are refused, as are pins that belong to no customer and callers without a
    // store.
    if (!shopId || !customerOf(customerPin) || isWalkIn(customerPin)) return refused('请选择有会员账号的顾客');
    const visit = { userPin: customerPin, shopId, tenant: call.tenant, staffPin: call.pin ?? '' };
    const { batch, isNew } = beginBatch(visit);
    // newFlag is false when the customer already had a batch, which is then continued.
    return { data: { batchCode: batch.code, newFlag: isNew } };
  },
  'app.sch.stagingBatch.detail': withBatch((batch) => ({ data: detailOf(batch) })),
  'app.sch.stagingBatch.del': withBatch(({ code, papers, staffPin }, _, { pin }) => {
    // withBatch has only compared the store; deleting is further limited to the staff member who
    // began the batch.
    if (staffPin !== pin) return refused('该顾客已由其他同事跟进');
    // Quotations are cancelled before the batch goes, because its papers are what lists their
    // codes.
    for (const { quotationCode } of papers) cancelQuotation(quotationCode);
    deleteBatch(code);
    return { data: true };
  }),
  'app.sch.stagingBatch.check': withBatch(checkAddress),
  'app.sch.stagingBatch.update': withBatch(learn),
  'app.sch.stagingBatch.submit'({ batchCode, virtualAssetsFlag }: Named & { virtualAssetsFlag?: boolean }, call) {
    // Goes without withBatch, which would turn away a closed batch: whoever submits again must get
    // the earlier outcome.
    const batch = batchByCode(batchCode);
    if (!batch || batch.shopId !== storeOf(call)?.id) return isGone;
    const outcome = submitBatch(batch, virtualAssetsFlag === true);
    // A string is the reason for a refusal, an object the outcome.
    return typeof outcome === 'string' ? refused(outcome) : { data: outcome };
  },
  'app.sch.serviceProduct.query': withBatch((batch) => {
    // The page sends this list back to serviceProduct.submit, where settle compares it with what
    // is ticked by then.
    const serviceProductItemDTOList = productsOf(batch.services.filter(({ isTicked }) => isTicked));
    const totalPrice = sumOf(serviceProductItemDTOList);
    return { data: { serviceProductItemDTOList, totalPrice, addressId: destinationOf(batch) } };
  }),
  'app.sch.serviceProduct.submit': withBatch(settle),
  'app.sch.serviceProduct.add': withBatch(
    (batch, { serviceProductItemDTOList = [], category }: Settling & { category?: string }) => {
      // All quantities are checked before the first service is added, so one wrong number leaves
      // the batch unchanged. A missing quantity counts as 1.
      if (!serviceProductItemDTOList.every(({ quantity = 1 }) => isCount(quantity))) return refused('数量不正确');
      changeBatch(batch.code, (one) => {
        for (const { productCode, quantity = 1 } of serviceProductItemDTOList)
          addService(one, { productCode, quantity, category });
      });
      return { data: true };
    },
  ),
  'app.sch.serviceProduct.update': updateService,
};
