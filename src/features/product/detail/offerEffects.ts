/*
 * Loads all that surrounds a product once its detail is in the store: services, promotions, packs
 * and commission. getOffers decides by the kind of sale what to ask for and dispatches the other
 * effects, which ask the server and put their results into the same model. Since answers can come
 * late, each effect notes the product on show before it asks and drops the answer if another has
 * taken its place. The detail must therefore be stored before getOffers runs. offersKnown is set
 * when the services check, the promotions and the packs have ended.
 */
import { isCpsCommissionBusinessType } from '#/features/customer/affiliate/programme';
import { queryRulesDetail } from '#/features/results/commissionService';
import { isQuorlaTenant } from '#/i18n/tenant';
import type { Effects } from '#/shell/store';
import { isCpsCommissionProduct } from '../commission/cpsRules';
import { searchCpsProduct } from '../cpsService';
import type { SaleKind } from '../saleKind';
import {
  type DetailRequest,
  getExtendedWarranty,
  getProductExtendedWarranty,
  getProessionMessage,
  queryProductSuits,
  type WarrantyRequest,
} from './productDetailService';
import { businessTypesEnum, type ProductDetail } from './productRecords';
import { splitPromotions } from './splitPromotions';

export interface Load {
  params: DetailRequest;
  /** Only for samples and clearance goods: they come without offers. */
  prototypeItem?: object | null;
  /** Runs once the detail is there. */
  callBack?: () => void;
}

type Effect<P> = (action: { params: P }, tools: Effects) => Promise<void>;

export type OfferEffects = {
  /** What comes with the product that has just been loaded. */
  getOffers: (load: Load, tools: Effects) => Promise<void>;
  getProductExtendedWarrantyInfo: Effect<WarrantyRequest>;
  getPromoInfos: Effect<DetailRequest>;
  getProductSuits: Effect<DetailRequest>;
  queryCommissionRuleInfo: Effect<Parameters<typeof queryRulesDetail>[0]>;
  queryCpsCommissionInfo: Effect<Parameters<typeof searchCpsProduct>[0]>;
};

/**
 * Clearance is missing here but not below: such goods can have services, yet no packs. A normal
 * sale on credit is the reverse, with packs but no services.
 */
const withoutWarranty = ['publicSales', 'normal-sellOnCredit', 'publicSales-sellOnCredit'];
const withoutSuits = ['publicSales', 'publicSales-sellOnCredit', 'clearance'];

const { NORMAL, DELIVERYDEPOSIT, ENGINEMACH, APPLEEDU } = businessTypesEnum;
/** Sales with offers of their own. */
const withOwnOffers: ReadonlyArray<DetailRequest['businessTypes']> = [DELIVERYDEPOSIT, ENGINEMACH, APPLEEDU];

/**
 * The model is both the part of the state that is read and the prefix of the actions, so the same
 * effects serve the normal page and the deposit page without touching each other's state.
 */
export function offerEffects(model: SaleKind['detail']): OfferEffects {
  /** Whether what was on show when this was called still is. */
  function stillShown({ select }: Effects): () => boolean {
    // Compares the record itself, not its sku, so loading the same product again also makes
    // earlier answers stale. It has to be called before the first await; afterwards it would take
    // the new product for the old one.
    const shown = select((s) => s[model].productDetail);
    return () => select((s) => s[model].productDetail) === shown;
  }

  /** While nobody can say what services there are, those known of the same sku stay, and with them what was chosen. */
  const keepServices = ({ put, select }: Effects) =>
    put({
      type: `${model}/setProductDeviceInfo` as const,
      productDeviceInfo: select((s) => s[model].productDeviceInfo) ?? [],
    });

  /** Loads the services for a product, if there are any. */
  async function findWarranty(params: DetailRequest, detail: ProductDetail, tools: Effects): Promise<void> {
    const { put, select } = tools;
    const isShown = stillShown(tools);
    const { skuId, provinceId, cityId, countyId, townId } = params;
    // Area joins the four levels from province to town: 33, 3301, 0 and 0 become 33_3301_0_0.
    const request: WarrantyRequest = {
      applicationEnum: 'YDAPP_CTXCX',
      bindSkuList: [
        {
          mainSkuId: skuId,
          mainSkuPrice: detail.salePrice,
          shopId: select((s) => s.Common.shopInfo.id) || '',
          area: [provinceId, cityId, countyId, townId].join('_'),
        },
      ],
    };
    const { success, data } = await getProductExtendedWarranty(request);
    if (!isShown()) return;
    // Three outcomes: a failed check keeps the services known so far, a yes for this sku starts
    // the request for them, and anything else empties them. That last case is a real answer, so
    // old services must not stay.
    if (!success) keepServices(tools);
    else if (data?.[skuId]) void put({ type: `${model}/getProductExtendedWarrantyInfo` as const, params: request });
    else put({ type: `${model}/setProductDeviceInfo` as const, productDeviceInfo: [] });
  }

  return {
    async getOffers({ params, prototypeItem, callBack }, tools) {
      const { put, select } = tools;
      const isShown = stillShown(tools);
      // Read from the store rather than passed in, so this is the very object that isShown
      // compares with.
      const detail = select((s) => s[model].productDetail) as ProductDetail;
      const isDeposit = params.businessTypes === DELIVERYDEPOSIT;
      const { userInfo, ...sale } = select((s) => s.Common);
      // A deposit is the same in all of them.
      const businessType = isDeposit ? 'normal' : sale.businessType;
      // Holds what offersKnown waits for. Effects that aren't pushed here run on their own.
      const offers: unknown[] = [];
      // A sample, a product without a price (null, 0 or empty) or a sale without services skips
      // the request; the list is then emptied at once, so nothing from an earlier product remains.
      const hasServices = !prototypeItem && detail.salePrice && !withoutWarranty.includes(businessType);
      if (hasServices) offers.push(findWarranty(params, detail, tools));
      else put({ type: `${model}/setProductDeviceInfo` as const, productDeviceInfo: [] });
      if (!prototypeItem) {
        const { businessTypes, shopId, selectedDeliveryType, pin, provinceId, cityId, countyId, townId } = params;
        // Names its fields one by one, so nothing else from the detail request goes along. Kinds
        // without offers of their own ask as a normal sale: clearance comes in as 6 and goes out
        // as 1, while 5 stays 5.
        const request: DetailRequest = {
          skuId: detail.skuId,
          shopId,
          pin,
          businessTypes: withOwnOffers.includes(businessTypes) ? businessTypes : NORMAL,
          selectedDeliveryType,
          provinceId,
          cityId,
          countyId,
          townId,
        };
        // The detail of deposit goods brings its promotions along.
        if (isDeposit) {
          // Null when the detail has none. Nothing is requested in this case, so a deposit adds no
          // promotions to the wait.
          const promoInfos = detail.promotionResult?.promoInfos ?? null;
          put({ type: `${model}/setPromoInfos` as const, promoInfos });
        } else offers.push(put({ type: `${model}/getPromoInfos` as const, params: request }));
        if (!withoutSuits.includes(businessType))
          offers.push(put({ type: `${model}/getProductSuits` as const, params: request }));
      }
      // Not awaited, so a slow offer doesn't hold up the callback. A request that is answered with
      // a failure counts as ended too. The check for services ends before the services themselves
      // arrive, so these can still come after offersKnown.
      void Promise.all(offers).then(() => {
        if (isShown()) put({ type: `${model}/setOffersKnown` as const, offersKnown: true });
      });
      // Also asked for a sample, and kept out of the wait above, as commission is no offer to the
      // customer.
      void put({
        type: `${model}/queryCommissionRuleInfo` as const,
        params: {
          goodsCode: detail.skuId,
          productCategory: String(detail.thirdCategoryId ?? ''),
          brandCode: String(detail.brandId ?? ''),
          storeId: userInfo.shopId || '',
        },
      });
      // All of tenant, business type and product have to fit; otherwise the entry is hidden
      // straight away, which also clears what an earlier product left.
      const isInProgramme = !isDeposit && isQuorlaTenant() && isCpsCommissionBusinessType(businessType);
      if (isInProgramme && isCpsCommissionProduct(detail))
        void put({ type: `${model}/queryCpsCommissionInfo` as const, params: { skuSearchParam: detail.skuId } });
      else put({ type: `${model}/setCpsCommissionInfo` as const, cpsCommissionInfo: { visible: false } });
      // Runs once the requests are under way, without waiting for their answers.
      callBack?.();
    },

    async getProductExtendedWarrantyInfo({ params }, tools) {
      const isShown = stillShown(tools);
      const { success, data } = await getExtendedWarranty(params);
      if (!isShown()) return;
      // Success without data means there are no services, hence the empty list; a failure leaves
      // the known ones alone.
      if (success) tools.put({ type: `${model}/setProductDeviceInfo` as const, productDeviceInfo: data || [] });
      else keepServices(tools);
    },

    async getPromoInfos({ params }, tools) {
      const { put } = tools;
      const isShown = stillShown(tools);
      const { success, data } = await getProessionMessage(params);
      // Leaves the promotions as they are on a failure. A new product doesn't show old ones, since
      // they are emptied when it is loaded.
      if (!success || !data || !isShown()) return;
      const { promoInfos } = data;
      // Anything that isn't a list can't be split and is stored as it is, with null for undefined.
      if (!Array.isArray(promoInfos)) {
        put({ type: `${model}/setPromoInfos` as const, promoInfos: promoInfos ?? null });
        return;
      }
      // The special kinds go to fields of their own, so the remaining promotions don't show them
      // twice.
      const { oldToNewPromoInfo, thirdPayPromoInfo, thirdPayPromoInfoNew, ...others } = splitPromotions(promoInfos);
      put({ type: `${model}/setPromoInfos` as const, ...others });
      put({ type: `${model}/setOldToNewPromoInfo` as const, oldToNewPromoInfo });
      put({ type: `${model}/setThirdPayPromoInfo` as const, thirdPayPromoInfo });
      put({ type: `${model}/setThirdPayPromoInfoNew` as const, thirdPayPromoInfoNew });
    },

    async getProductSuits({ params }, tools) {
      const isShown = stillShown(tools);
      const { success, data } = await queryProductSuits(params);
      if (success && isShown()) tools.put({ type: `${model}/setProductSuits` as const, productSuits: data ?? null });
    },

    async queryCommissionRuleInfo({ params }, tools) {
      const isShown = stillShown(tools);
      const { success, data } = await queryRulesDetail(params);
      // Any record shows the entry; a failure or an empty answer hides it.
      const queryCommissionRuleShow = success && Boolean(data);
      if (isShown()) tools.put({ type: `${model}/setQueryCommissionRuleShow` as const, queryCommissionRuleShow });
    },

    async queryCpsCommissionInfo({ params }, tools) {
      const isShown = stillShown(tools);
      const { success, data } = await searchCpsProduct(params);
      if (!isShown()) return;
      // One sku is searched for, so the first match is taken; with no match all fields are
      // undefined.
      const { wlCommissionShare, discountPriceCommission } = data?.content?.[0] ?? {};
      // Text that is no number, or a missing value, becomes 0 and hides the entry: '3.5' gives 3.5
      // and shows it, 'x' gives NaN, then 0.
      const amount = Number(discountPriceCommission) || 0;
      const found = { visible: amount > 0, wlCommissionShare, discountPriceCommission: amount };
      const cpsCommissionInfo = success ? found : { visible: false };
      tools.put({ type: `${model}/setCpsCommissionInfo` as const, cpsCommissionInfo });
    },
  };
}
