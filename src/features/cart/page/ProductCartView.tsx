import { ofEducation } from '#/features/product/shared/detail/ofEducation';
import { CartFrame } from '../shared/page/CartFrame';
import { type ProductCartProps, useCartScreen } from '../shared/page/useCartScreen';
import { saleLines } from './saleLines';

/** The cart of the customer who is served. */
function ProductCartView(props: ProductCartProps) {
  return <CartFrame screen={useCartScreen(props)} rules={saleLines} isParked={props.fromHandingOrder} />;
}

export default ofEducation(ProductCartView);
