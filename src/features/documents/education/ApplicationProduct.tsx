import { GoodsRow } from '#/features/deposit/documents/GoodsRow';
import { GrantMark } from './GrantMark';
import type { AppliedProduct } from './records';

/** A product of an application, with what became of its discount. */
export const ApplicationProduct = ({ product, isLast }: { product: AppliedProduct; isLast: boolean }) => (
  <GoodsRow
    image={product.mainPicUrl}
    code={product.skuId}
    name={product.skuName}
    price={product.buyoutPrice}
    isLarge
    isLast={isLast}
    cover={<GrantMark product={product} />}
  />
);
