import { productTypes } from '#/features/cart/cartRecords';
import { categoryOf, codeOf } from '#/features/cart/sortQuickCart';
import type { Settlement } from '../../settlementRecords';
import type { GoodsLine } from './settledGoods';

/** By its category; what has none comes last. */
function keyOf({ service, product }: GoodsLine): string | undefined {
  if (service) return codeOf(service.category) || undefined;
  return product?.extInfo ? categoryOf(product) : undefined;
}

function compare(a: GoodsLine, b: GoodsLine): number {
  const [one, other] = [keyOf(a), keyOf(b)];
  if (one === undefined || other === undefined) return Number(one === undefined) - Number(other === undefined);
  return one.localeCompare(other);
}

/** What a quick sale settles: sets and promotions first, then single goods and services by category. */
export function quickLines({ cartVO, cartResDTO }: Pick<Settlement, 'cartVO' | 'cartResDTO'>): readonly GoodsLine[] {
  const lines: readonly GoodsLine[] = cartVO?.productInfos ?? [];
  const isSingle = ({ productType }: GoodsLine) => productType === productTypes.product;
  const services = (cartResDTO?.serviceProductInfos ?? []).map((service) => ({ service }));
  return [...lines.filter((line) => !isSingle(line)), ...[...lines.filter(isSingle), ...services].sort(compare)];
}
