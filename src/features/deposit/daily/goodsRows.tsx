import { GoodsRow } from '../documents/GoodsRow';
import type { DepositGoods } from './depositRecords';

/** The goods of a deposit, a row each. */
export const goodsRows = (goods: readonly DepositGoods[] | null | undefined) =>
  goods?.map(({ skuCode, skuName, skuImage, skuQuantity }, at) => (
    <GoodsRow
      key={skuCode}
      image={skuImage}
      code={skuCode}
      name={skuName}
      quantity={skuQuantity}
      isLast={at === goods.length - 1}
    />
  ));
