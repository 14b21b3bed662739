import { GoodsRow } from '#/features/deposit/documents/GoodsRow';
import type { AppliedProduct } from './educationRecords';
import { GrantMark } from './GrantMark';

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
