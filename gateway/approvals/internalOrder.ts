/*
 * Answers the requests around ordering goods from the warehouse: browsing categories and products,
 * looking at stock, applying, and following what became of a plan. Applying checks the store and
 * the quantities before it hands the plan to the book, which numbers it and files it for approval.
 * The list and the detail read the same book and work out the status anew from the approval flow
 * on each request.
 */
import {
  type AlloInfo,
  type OrderableGoods,
  type PlanLine,
  type PoPlan,
  type PoPlanDetail,
  planStatusEnum,
} from '#/features/approvals/delivery/deliveryRecords';
import type * as service from '#/features/approvals/delivery/deliveryService';
import { isCount } from '../core/amounts';
import type { GatewayFunctions } from '../core/types';
import { dice, type Goods, goodsBySku } from '../product/data/goods';
import { obstacleOf, placeOf, priceAt } from '../product/data/goodsInStore';
import { groups } from '../product/data/goodsKinds';
import { noSuchGoods } from '../product/productDetail';
import { storeById } from '../session/data/company';
import { workplaceOf } from '../session/data/workplaces';
import { nameOf } from './data/approvals';
import type { Plan } from './data/goodsMoves';
import { allPlans, filePlan, outcomeOf } from './data/goodsMovesBook';
import { inStore, inWarehouse } from './data/stock';
import { findGoods, stockPage } from './stock';

/**
 * Takes the parameter type from the client's service function, so a change there shows up here as
 * a type error.
 */
type Query<K extends keyof typeof service> = Parameters<(typeof service)[K]>[0];

/**
 * A withdrawn plan shares the status of a rejected one and differs only in its text, so a search
 * for rejected plans finds both.
 */
const states = {
  pending: [planStatusEnum.pending, '待审批'],
  approved: [planStatusEnum.approved, '已通过'],
  rejected: [planStatusEnum.rejected, '已驳回'],
  withdrawn: [planStatusEnum.rejected, '已撤回'],
} as const;

/**
 * The total adds up the pieces and not the lines: quantities of 2, 5 and 8 give 15. Number() is
 * there for quantities that come as text.
 */
function rowOf(plan: Plan): PoPlan {
  const [flwStatus, flwStatusStr] = states[outcomeOf(plan).state];
  return {
    poPlanNo: plan.number,
    flwStatus,
    flwStatusStr,
    planDate: plan.at.replaceAll('-', '.'),
    totalNum: plan.lines.reduce((sum, { skuPlanNum }) => sum + Number(skuPlanNum), 0),
    poPlanItemDtoList: plan.lines,
  };
}

/**
 * Kind ids begin with the id of their group, which is why the detail below can cut the group out
 * of the first two characters.
 */
const isIn = ({ kindId }: Goods, group: string) => kindId.startsWith(group);

/** The name on a line comes in the language of whoever asks; the company keeps it in its own. */
const inOwnWords = (line: PlanLine): PlanLine => ({ ...line, skuName: goodsBySku(line.skuId)?.name ?? line.skuName });

/** Goods that stores order from their warehouse. */
export const internalOrderFunctions: GatewayFunctions = {
  'app.internalAllo.queryPoPlanByPage'(search: Query<'getPoPlanList'>) {
    const { shopId, flwStatus, poPlanNo } = search;
    // The status isn't part of a plan, so rows are built first and filtered by status afterwards.
    // Part of a number is enough to match, and paging comes last so that the page count fits the
    // filtered rows.
    const found = allPlans()
      .filter((plan) => String(plan.shopId) === String(shopId) && plan.number.includes(poPlanNo ?? ''))
      .map(rowOf)
      .filter((row) => !flwStatus || String(row.flwStatus) === flwStatus);
    return { data: stockPage(found, search) };
  },
  'app.internalAllo.queryPoPlanDetail'({ poPlanNo, shopId }: Query<'getPoPlanDetail'>) {
    // Number and store must both match, so a plan of another store is answered as not found.
    const plan = allPlans().find((one) => one.number === poPlanNo && String(one.shopId) === String(shopId));
    if (!plan) return { success: false, message: '没有找到该申请' };
    // The first line's product stands for the whole plan. If it is unknown, the category name is
    // left undefined and the rest is still answered.
    const kindId = goodsBySku(plan.lines[0]?.skuId)?.kindId ?? '';
    return {
      data: {
        ...rowOf(plan),
        shopName: storeById(plan.shopId)?.name,
        firstCategoryName: groups[kindId.slice(0, 2)]?.name,
        planByName: nameOf(plan.by),
        reason: plan.reason,
        approveRemark: outcomeOf(plan).remark,
      } satisfies PoPlanDetail,
    };
  },
  'app.internalAllo.category': () => ({
    data: { noBookList: Object.entries(groups).map(([id, { name }]) => ({ id, name })) },
  }),
  'app.internalAllo.findSkuDtoPageInfo'(search: Query<'getProductList'>) {
    const place = placeOf({ shopId: search.shopId });
    // Offers only goods of the chosen category that the company sells itself and that nothing
    // stands in the way of at this store. Both the obstacle and the price depend on the place.
    const found = findGoods(search.skuId ?? search.skuName ?? '')
      .filter((goods) => isIn(goods, search.firstCategoryId) && !goods.isOfMerchant && !obstacleOf(goods, place))
      .map(
        (goods): OrderableGoods => ({
          id: goods.skuId,
          skuId: goods.skuId,
          skuName: goods.name,
          completeMainPic: goods.picture || null,
          skuPrice: priceAt(goods, place),
        }),
      );
    return { data: stockPage(found, search) };
  },
  'app.internalAllo.findDtoPageInfo'({ skuId, shopId }: Query<'getAlloInfo'>) {
    const goods = goodsBySku(skuId);
    if (!goods) return noSuchGoods;
    const place = placeOf({ shopId });
    // The pieces under way are drawn from a seed of product and store, so filing a plan doesn't
    // raise the number.
    const data: AlloInfo = {
      stock: inWarehouse(goods, place),
      storeStock: inStore(goods, place),
      onWayNum: dice(4, goods.at, place.storeId, 61),
    };
    return { data };
  },
  'app.internalAllo.applyPoPlan'(
    { storeId, reason, poPlanItems: lines }: Query<'saveApplyPoPlan'>,
    { pin = '', tenant },
  ) {
    // The store in the request must be the one where the caller works. It is compared as a number
    // because the id may come as text.
    if (workplaceOf(pin, tenant).shopId !== Number(storeId)) return { success: false, message: '只能为所在门店订货' };
    if (!lines?.length) return { success: false, message: '请先选择商品' };
    // One bad quantity turns down the whole plan, and the message names the first such line;
    // nothing has been filed by then.
    const wrong = lines.find(({ skuPlanNum }) => !isCount(skuPlanNum));
    if (wrong) return { success: false, message: `请填写订货数量：${wrong.skuName}` };
    // Names are replaced before filing because the approver's text is put together from them at
    // once.
    filePlan({ tenant, shopId: Number(storeId), by: pin, reason, lines: lines.map(inOwnWords) });
    return {};
  },
};
