import { toast } from '#/components/common/KivToast';
import { sayFailure } from '#/components/common/sayFailure';
import { isCpsCommissionBusinessType } from '#/features/customer/affiliate/programme';
import { queryRulesDetail } from '#/features/results/commissionService';
import { t } from '#/i18n/i18n';
import { isQuorlaTenant } from '#/i18n/tenant';
import type { Effects } from '#/shell/store';
import { isCpsCommissionProduct } from '../commission/cpsRules';
import { searchCpsProduct } from '../commission/cpsService';
import { buyerKeyOf, buyerOf } from './buyer';
import {
  type DetailRequest,
  getExtendedWarranty,
  getProductDetail,
  getProductExtendedWarranty,
  getProductShare,
  getProessionMessage,
  queryProductSuits,
  type ShareRequest,
  type WarrantyRequest,
} from './productDetailService';
import { businessTypesEnum, type ProductDetail, type ProductShare } from './records';
import { splitPromotions } from './splitPromotions';

interface Load {
  params: DetailRequest;
  /** Only for samples and clearance goods: they come without offers. */
  prototypeItem?: object | null;
  /** Runs once the detail is there. */
  callBack?: () => void;
}

/** The newest load wins. The promise ends with the detail itself; offers follow. */
export async function getProductDetailInfo(
  { params, prototypeItem, callBack }: Load,
  { put, select }: Effects,
): Promise<void> {
  put({ type: 'productDetail/beginLoad' });
  const number = select((s) => s.productDetail.load);
  const buyer = buyerOf(select((s) => s.Common));
  const loadedFor = buyerKeyOf(select((s) => s.Common));
  const { success, data, resCodeToMessage } = await getProductDetail({ ...params, ...buyer });
  if (select((s) => s.productDetail.load) !== number) return;
  if (!success || !data) {
    put({ type: 'productDetail/failLoad', loadedFor });
    toast(success ? t('systemBusy') : resCodeToMessage || t('systemErrorPleaseTryAgainLater'));
    return;
  }
  put({ type: 'productDetail/endLoad', productDetail: data, loadedFor });
  void put({ type: 'productDetail/getOffers', params: { ...params, ...buyer }, prototypeItem, callBack });
}

/** Whether what was on show when this was called still is. */
const stillShown = ({ select }: Effects): (() => boolean) => {
  const shown = select((s) => s.productDetail.productDetail);
  return () => select((s) => s.productDetail.productDetail) === shown;
};

const withoutWarranty = ['publicSales', 'normal-sellOnCredit', 'publicSales-sellOnCredit'];
const withoutSuits = ['publicSales', 'publicSales-sellOnCredit', 'clearance'];

/** What comes with the product that has just been loaded. */
export async function getOffers({ params, prototypeItem, callBack }: Load, tools: Effects): Promise<void> {
  const { put, select } = tools;
  const isShown = stillShown(tools);
  const detail = select((s) => s.productDetail.productDetail) as ProductDetail;
  const { businessType, userInfo } = select((s) => s.Common);
  const offers: unknown[] = [];
  if (!prototypeItem) {
    if (detail.salePrice && !withoutWarranty.includes(businessType)) await findWarranty(params, detail, tools);
    if (!isShown()) return;
    const { ENGINEMACH, APPLEEDU, NORMAL } = businessTypesEnum;
    const { businessTypes, shopId, selectedDeliveryType, pin, provinceId, cityId, countyId, townId } = params;
    const request: DetailRequest = {
      skuId: detail.skuId,
      shopId,
      pin,
      businessTypes: businessTypes === APPLEEDU || businessTypes === ENGINEMACH ? businessTypes : NORMAL,
      selectedDeliveryType,
      provinceId,
      cityId,
      countyId,
      townId,
    };
    offers.push(put({ type: 'productDetail/getPromoInfos', params: request }));
    if (!withoutSuits.includes(businessType)) {
      offers.push(put({ type: 'productDetail/getProductSuits', params: request }));
    }
  }
  void Promise.all(offers).then(() => {
    if (isShown()) put({ type: 'productDetail/setOffersKnown', offersKnown: true });
  });
  void put({
    type: 'productDetail/queryCommissionRuleInfo',
    params: {
      goodsCode: detail.skuId,
      productCategory: String(detail.thirdCategoryId ?? ''),
      brandCode: String(detail.brandId ?? ''),
      storeId: userInfo.shopId || '',
    },
  });
  if (isQuorlaTenant() && isCpsCommissionBusinessType(businessType) && isCpsCommissionProduct(detail))
    void put({ type: 'productDetail/queryCpsCommissionInfo', params: { skuSearchParam: detail.skuId } });
  else put({ type: 'productDetail/setCpsCommissionInfo', cpsCommissionInfo: { visible: false } });
  callBack?.();
}

/** Loads the services for a product, if there are any. */
async function findWarranty(params: DetailRequest, detail: ProductDetail, tools: Effects): Promise<void> {
  const { put, select } = tools;
  const isShown = stillShown(tools);
  const { skuId, provinceId, cityId, countyId, townId } = params;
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
  if (success && data?.[skuId]) void put({ type: 'productDetail/getProductExtendedWarrantyInfo', params: request });
  else put({ type: 'productDetail/setProductDeviceInfo', productDeviceInfo: [] });
}

export async function getProductExtendedWarrantyInfo(
  { params }: { params: WarrantyRequest },
  tools: Effects,
): Promise<void> {
  const isShown = stillShown(tools);
  const { success, data } = await getExtendedWarranty(params);
  if (isShown()) tools.put({ type: 'productDetail/setProductDeviceInfo', productDeviceInfo: (success && data) || [] });
}

export async function getPromoInfos({ params }: { params: DetailRequest }, tools: Effects): Promise<void> {
  const { put } = tools;
  const isShown = stillShown(tools);
  const { success, data } = await getProessionMessage(params);
  if (!success || !data || !isShown()) return;
  const { promoInfos } = data;
  if (!Array.isArray(promoInfos)) {
    put({ type: 'productDetail/setPromoInfos', promoInfos: promoInfos ?? null });
    return;
  }
  const { oldToNewPromoInfo, thirdPayPromoInfo, thirdPayPromoInfoNew, ...others } = splitPromotions(promoInfos);
  put({ type: 'productDetail/setPromoInfos', ...others });
  put({ type: 'productDetail/setOldToNewPromoInfo', oldToNewPromoInfo });
  put({ type: 'productDetail/setThirdPayPromoInfo', thirdPayPromoInfo });
  put({ type: 'productDetail/setThirdPayPromoInfoNew', thirdPayPromoInfoNew });
}

export async function getProductSuits({ params }: { params: DetailRequest }, tools: Effects): Promise<void> {
  const isShown = stillShown(tools);
  const { success, data } = await queryProductSuits(params);
  if (success && isShown()) tools.put({ type: 'productDetail/setProductSuits', productSuits: data ?? null });
}

export async function queryCommissionRuleInfo(
  { params }: { params: Parameters<typeof queryRulesDetail>[0] },
  tools: Effects,
): Promise<void> {
  const isShown = stillShown(tools);
  const { success, data } = await queryRulesDetail(params);
  if (isShown())
    tools.put({ type: 'productDetail/setQueryCommissionRuleShow', queryCommissionRuleShow: success && Boolean(data) });
}

export async function queryCpsCommissionInfo(
  { params }: { params: Parameters<typeof searchCpsProduct>[0] },
  tools: Effects,
): Promise<void> {
  const isShown = stillShown(tools);
  const { success, data } = await searchCpsProduct(params);
  if (!isShown()) return;
  const { wlCommissionShare, discountPriceCommission } = data?.content?.[0] ?? {};
  const amount = Number(discountPriceCommission) || 0;
  const found = { visible: amount > 0, wlCommissionShare, discountPriceCommission: amount };
  tools.put({ type: 'productDetail/setCpsCommissionInfo', cpsCommissionInfo: success ? found : { visible: false } });
}

interface Share {
  params: ShareRequest;
  callback?: (share: ProductShare) => void;
  failCallback?: () => void;
}

export async function getProductShareInfo({ params, callback, failCallback }: Share, { put }: Effects): Promise<void> {
  const { success, data, resCodeToMessage } = await getProductShare(params);
  const productShareInfo = (success && data) || null;
  put({ type: 'productDetail/setProductShareInfo', productShareInfo });
  if (!productShareInfo) {
    sayFailure({ resCodeToMessage }, 'requestFailed');
    failCallback?.();
    return;
  }
  try {
    callback?.(productShareInfo);
  } catch (error) {
    failCallback?.();
    throw error;
  }
}

/** The record alone: nothing that is on show changes. */
export async function getProductDetailInfoOnly({
  params,
}: {
  params: DetailRequest;
}): Promise<ProductDetail | undefined> {
  const { success, data } = await getProductDetail(params);
  return (success && data) || undefined;
}
