/*
 * Shows the cart screen built by useCartScreen inside CartFrame, with saleLines as its rules. A
 * cart opened from a handing order is shown as parked.
 */
import { ofEducation } from '#/features/product/detail/ofEducation';
import { CartFrame } from './CartFrame';
import { saleLines } from './saleLines';
import { type ProductCartProps, useCartScreen } from './useCartScreen';

/** The cart of the customer who is served. */
function ProductCartView(props: ProductCartProps) {
  return <CartFrame screen={useCartScreen(props)} rules={saleLines} isParked={props.fromHandingOrder} />;
}

export default ofEducation(ProductCartView);
