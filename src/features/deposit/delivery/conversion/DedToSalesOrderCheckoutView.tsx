import { useState } from 'react';
import OrderCheckoutView from '#/features/checkout/page/OrderCheckoutView';
import type { PaidDeposit } from '#/features/checkout/page/terms';
import { type SaleKind, SaleKindProvider } from '#/features/product/saleKind';
import { deliveryGoods } from '../inDeliverySale';
import { saleTerms } from './saleTerms';

const kind: SaleKind = { ...deliveryGoods, checkout: 'DeliveryDedToSalesOrderCheckout' };

/** A deposit becomes a sale: the checkout once more, of an order in place of a cart. */
export default function DedToSalesOrderCheckoutView({ trialOrderCode, userPin, isCommonPin }: PaidDeposit) {
  const [terms] = useState(() => saleTerms({ trialOrderCode, userPin, isCommonPin }));
  return (
    <SaleKindProvider kind={kind}>
      <OrderCheckoutView terms={terms} />
    </SaleKindProvider>
  );
}
