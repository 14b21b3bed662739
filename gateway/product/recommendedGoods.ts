/*
 * Serves the start of the mixed range as recommendations, with badges handed out by position.
 */
import { pageFrom1 } from '../core/pageFrom';
import { isReduced, mixedGoods, priceNow } from './data/goods';

/**
 * Applied before paging, so it limits all pages together.
 */
const COUNT = 37;

/** What a service of the shopping app recommends to everybody, in pages from 1. */
export const recommendationServices = {
  recommendedGoods({ page, pageSize }: { page?: number; pageSize?: number }) {
    // Positions are counted before the list is cut into pages, so goods keep their badges whatever
    // the page size. Positions 4, 12 and 20 get a member price, 5, 13 and 21 the presale text.
    const wares = mixedGoods()
      .slice(0, COUNT)
      .map((goods, place) => ({
        wareId: goods.skuId,
        wname: goods.name,
        imageurl: goods.picture,
        vexaPrice: priceNow(goods),
        sourceValue: `place_${place}`,
        exposureSourceValue: `place_${place}`,
        ...(place % 8 === 4 && { icon3Price: priceNow(goods) * 0.95, priceIcon: '/selvo/memberPrice.svg' }),
        ...(place % 8 === 5 && { presaleText: '预售中' }),
        ...(isReduced(goods) && { popUnit: '限时优惠', popUrl: 'https://selvo.example/sale' }),
        ...(!isReduced(goods) && place % 3 === 0 && { stagesKinds: 3, stageDescription: '免息' }),
      }));
    return { exposeNum: 100, wareInfoList: pageFrom1(wares, page, pageSize).content };
  },
};
