/*
 * Looks up goods by sku and passes them to the data modules for services, promotions and packs, or
 * works out the commission itself. The functions differ on an unknown sku: the warranty ones leave
 * it out, promotions and packs answer with the shared refusal, and commission answers null.
 */
import type { DetailRequest, WarrantyRequest } from '#/features/product/detail/productDetailService';
import type { GatewayFunctions } from '../core/types';
import { COMMISSION } from '../home/data/figures';
import { type Goods, goodsBySku } from './data/goods';
import { placeOf } from './data/goodsInStore';
import { promotionsOf, suitsOf } from './data/goodsOffers';
import { deviceInfoOf, servicesOf } from './data/goodsServices';
import { noSuchGoods } from './productDetail';

/**
 * An unknown sku becomes an empty array, which `flatMap` drops, so the result may be shorter than
 * the request.
 */
const goodsOf = ({ bindSkuList }: WarrantyRequest): Goods[] =>
  bindSkuList.flatMap(({ mainSkuId }) => goodsBySku(mainSkuId) ?? []);

/** What can be had with a product: services, promotions, packs, and what staff earn with it. */
export const productOffersFunctions: GatewayFunctions = {
  'app.production.warranty.getFuwuSkuIds': (request: WarrantyRequest) => ({
    data: Object.fromEntries(
      goodsOf(request).flatMap((goods) => {
        // Services without `fds` add no ids. Goods left without ids get no entry at all, not an
        // empty list.
        const ids = servicesOf(goods).flatMap(({ fds }) => fds?.map(({ bs }) => bs) ?? []);
        return ids.length ? [[goods.skuId, ids]] : [];
      }),
    ),
  }),
  'app.production.warranty.getRelationZip': (request: WarrantyRequest) => ({ data: deviceInfoOf(goodsOf(request)) }),
  'app.production.discount.getProessionMes'(request: DetailRequest) {
    const goods = goodsBySku(request.skuId);
    if (!goods) return noSuchGoods;
    return { data: { promoInfos: promotionsOf(goods, placeOf(request), Number(request.businessTypes)) } };
  },
  'app.production.discount.getSuits'(request: DetailRequest) {
    const goods = goodsBySku(request.skuId);
    return goods ? { data: suitsOf(goods, placeOf(request)) } : noSuchGoods;
  },
  'app.commission.rule.queryDetail'({ goodsCode }: { goodsCode: string }) {
    const goods = goodsBySku(goodsCode);
    // Unknown goods give undefined and goods of a merchant give false; both end as null below.
    const rule = goods && !goods.isOfMerchant && { ruleName: '门店销售佣金', rate: COMMISSION };
    return { data: rule || null };
  },
};
