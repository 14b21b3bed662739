import { View } from 'react-native';
import { RedTag } from '#/features/cart/page/RedTag';
import { categoryOf } from '#/features/cart/sortQuickCart';
import { useSelect } from '#/shell/store';
import { useCheckout } from '../useCheckout';
import type { SettledProduct } from './settledGoods';

/** The kind of goods, at the end of its line. */
export const CategoryTag = ({ name }: { name?: string }) =>
  name ? (
    <View style={{ marginLeft: 'auto' }}>
      <RedTag text={name} />
    </View>
  ) : null;

/** In quick sales goods and services of one kind belong together. */
export function CategoryOf({ product }: { product: SettledProduct }) {
  const isQuick = useSelect((state) => state.Common.salesScene === 'quickSales');
  const names = useCheckout((checkout) => checkout.orderCheck?.cartVO?.productAttrsMap);
  return isQuick ? <CategoryTag name={names?.[categoryOf(product)]} /> : null;
}
