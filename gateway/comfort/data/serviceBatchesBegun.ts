/*
 * Sets up one store's quick sales for the demo from a single list of plans: the quotations for
 * goods, and the batches that hold the services, settled or still in the cart. The two are built
 * by separate functions and meet only in `codeOf`, which numbers by position in `plans`. Both must
 * therefore go through the same list in the same order.
 */
import { serviceCustomerStatusEnum } from '#/features/comfort/quick/serviceBatchRecords';
import { quotationStateEnum } from '#/features/order/rules/quotationStates';
import { salesSceneEnum } from '#/shell/enums';
import { askingFor } from '../../approvals/data/quotationApprovals';
import { openMinutesAgo } from '../../core/demoStart';
import { addressesOf, isReached } from '../../customer/data/customerAddresses';
import type { Quotation, SoldLine } from '../../order/data/orderRecords';
import { type Goods, mixedGoods, PICTURES } from '../../product/data/goods';
import { obstacleOf, type Place, placeOf, priceAt } from '../../product/data/goodsInStore';
import type { BatchService, ServiceBatch } from './serviceBatchRecords';

const SHOP_ID = 1001;
const STAFF = 'lin_xia';
const TIME = 'YYYY-MM-DD HH:mm:ss';

interface Begun {
  userPin: string;
  /** So many minutes of open stores ago. */
  ago: number;
  /** Kinds of the goods that the customer has a quotation for. */
  goods: readonly string[];
  isInApproval?: boolean;
  /** Codes of the services that are settled. */
  settled?: readonly string[];
  /** Codes of those that still lie in the cart. */
  waiting?: readonly string[];
  /**
   * Spread last into the batch, so it would win over any field set there.
   */
  house?: Partial<ServiceBatch>;
}

const flat = { roomNum: 3, hallNum: 2, kitchenNum: 1, toiletNum: 2, floorHeight: 2.8, totalArea: 118 };

/**
 * Each customer stands here once: all these batches begin open, and `openBatchOf` finds only the
 * newest open one of a customer in a store.
 */
const plans: readonly Begun[] = [
  {
    userPin: 'jian_ning',
    ago: 25,
    goods: ['1104', '1101'],
    settled: ['QS1101', 'QS1102', 'QS1002'],
    house: flat,
  },
  { userPin: 'wen_jing', ago: 70, goods: ['1102'] },
  { userPin: 'cen_yang', ago: 130, goods: ['1307'], settled: ['QS1301'], waiting: ['QS1302', 'QS1105'] },
  { userPin: 'ye_zhiqiu', ago: 200, goods: ['1104', '1105', '1307'], isInApproval: true },
  { userPin: 'lu_chen', ago: 260, goods: [], settled: ['QS1201'] },
];

/**
 * No codes give an empty list. Each call makes new objects, which matters because `changeService`
 * edits them in place.
 */
const servicesOf = (codes: readonly string[] = []): BatchService[] =>
  codes.map((productCode) => ({ productCode, quantity: 1, isTicked: true }));

const isWanted = (kindId: string, place: Place) => (goods: Goods) =>
  goods.kindId === kindId && goods.picture !== '' && !goods.isOfMerchant && !obstacleOf(goods, place);

/**
 * Takes the first fitting goods in the order of `mixedGoods`, or gives no line when the store
 * can't sell any of that kind.
 */
function lineFor(kindId: string, place: Place): SoldLine[] {
  const goods = mixedGoods().find(isWanted(kindId, place));
  if (!goods) return [];
  const { skuId, name } = goods;
  // Sold lines keep the picture without its `PICTURES` prefix; cutting by length relies on the
  // prefix being there.
  const picture = goods.picture.slice(PICTURES.length);
  return [
    { uuid: skuId, skuId, name, picture, price: priceAt(goods, place), num: 1, kind: 'goods', isPickedUp: false },
  ];
}

/** Goods and services only go where the vans do. */
const homeOf = (userPin: string) => addressesOf(userPin).find(isReached);

/**
 * Counts from 1 in two digits: the first plan gets BJ13100101.
 */
const codeOf = (at: number) => `BJ13${SHOP_ID}${String(at + 1).padStart(2, '0')}`;

/** What customers of quick sales are to get, made before the demo began. */
export function begunQuickQuotations(): ReadonlyMap<string, Quotation> {
  const place = placeOf({ shopId: SHOP_ID });
  return new Map(
    plans.flatMap(({ userPin, ago, goods, isInApproval }, at): Array<[string, Quotation]> => {
      const lines = goods.flatMap((kindId) => lineFor(kindId, place));
      // A customer who wants only services, like the last plan, gets no quotation.
      if (!lines.length) return [];
      // Leaves out `num` because `lineFor` sets it to 1; with other quantities the sum has to
      // multiply.
      const total = lines.reduce((sum, { price }) => sum + price, 0);
      const quotation: Quotation = {
        tenant: 'F0',
        shopId: SHOP_ID,
        staffPin: STAFF,
        userPin,
        settleType: Number(salesSceneEnum.quickSales),
        code: codeOf(at),
        state: isInApproval ? quotationStateEnum.IN_APPROVAL : quotationStateEnum.TO_SUBMIT,
        createTime: openMinutesAgo(ago).format(TIME),
        lines,
        total,
        off: {},
        freight: 0,
        toPay: total,
        address: homeOf(userPin),
      };
      // `askingFor` needs the finished quotation, so its fields are laid over it afterwards.
      // Without approval `asking` is falsy, and spreading it adds nothing.
      const asking = isInApproval && { ...askingFor(quotation, 'discount'), approval: 'discount' as const };
      return [[quotation.code, { ...quotation, ...asking }]];
    }),
  );
}

export function begunBatches(): Record<string, ServiceBatch> {
  // Settled services lie in a paper and waiting ones in the cart, as `settleServices` would leave
  // them. A plan with goods gets one paper that names the quotation, one with services alone gets
  // a paper without a code. Each batch begins 20 open minutes before its quotation: 25 becomes 45.
  const batches = plans.map(
    ({ userPin, ago, goods, settled, waiting, house }, at): ServiceBatch => ({
      code: `FW${SHOP_ID}${String(at + 1).padStart(4, '0')}`,
      tenant: 'F0',
      shopId: SHOP_ID,
      staffPin: STAFF,
      userPin,
      status: serviceCustomerStatusEnum.TO_BE_SUBMIT,
      createTime: openMinutesAgo(ago + 20).format(TIME),
      addressId: homeOf(userPin)?.addressId,
      services: servicesOf(waiting),
      papers: [
        ...(goods.length ? [{ quotationCode: codeOf(at), services: servicesOf(settled) }] : []),
        ...(!goods.length && settled ? [{ services: servicesOf(settled) }] : []),
      ],
      ...house,
    }),
  );
  // Keyed by code, since `batchByCode` looks batches up that way.
  return Object.fromEntries(batches.map((batch) => [batch.code, batch]));
}
