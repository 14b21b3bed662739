import { t } from '#/i18n/i18n';
import { numberFixTwoWithZero } from '#/shell/utils/amounts';
import type { QuotedGoods } from './documents';
import { GoodsFigures } from './GoodsFigures';
import { discountShare } from './shares';

/** Goods of a quotation, with what is taken off them. */
export const quotedGoodsRow = (goods: QuotedGoods, at: number) => (
  <GoodsFigures
    key={at}
    code={goods.skuId}
    name={goods.skuName}
    num={goods.num}
    figures={[
      [numberFixTwoWithZero(goods.originalPrice), t('goodsPrice')],
      [numberFixTwoWithZero(goods.realPrice), t('dealPrice')],
      [numberFixTwoWithZero(goods.promotionPrice), t('discountAmount')],
      [discountShare(goods), t('discountPercentage')],
    ]}
  />
);
