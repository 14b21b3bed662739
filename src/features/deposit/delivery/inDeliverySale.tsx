/*
 * Describes delivery deposits as a kind of sale and puts that description around shared screens.
 * `inDeliverySale` turns one loader into another, so a screen is still imported only when its
 * route asks for it.
 */
import type { ComponentType } from 'react';
import { depositSale } from '#/features/permissions/maySell';
import { type SaleKind, SaleKindProvider } from '#/features/product/saleKind';
import { DeliveryCartSheet } from './cart/DeliveryCartSheet';
import { AUTHORIZED_SCENE, deliverySale } from './deliverySale';

/**
 * The strings have to match the names in `deliveryRoutes` and the namespace of the settlement
 * model. The conversion checkout copies this object and replaces only `checkout`.
 */
export const deliveryGoods: SaleKind = {
  isDeposit: true,
  list: 'DeliveryProductList',
  detail: 'DeliveryProductDetail',
  cart: 'DeliveryProductCart',
  settlement: 'DeliveryOrderCheck',
  prefix: 'Delivery',
  right: depositSale,
  cartType: deliverySale.cartType,
  terms: { businessTypes: deliverySale.businessTypes, authorizedScene: AUTHORIZED_SCENE },
  checkout: 'DeliveryDedOrderCheckout',
  CartSheet: DeliveryCartSheet,
};

/** A screen of any kind of sale, for this one: `screen(inDeliverySale(() => import(...)))`. */
export const inDeliverySale =
  <P extends object>(load: () => Promise<{ default: (props: P) => void }>) =>
  async (): Promise<{ default: (props: P) => void }> => {
    const { default: screen } = await load();
    const Content = screen as ComponentType<P>;
    return {
      default: (props: P) => (
        <SaleKindProvider kind={deliveryGoods}>
          <Content {...props} />
        </SaleKindProvider>
      ),
    };
  };
