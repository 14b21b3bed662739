/*
 * Carries out what staff press in an answer: a jump, a product or an order. Products and orders
 * are checked for permission first, then the current sale is interrupted, the page pushed and the
 * chat closed. If a check fails, they return early and the chat stays open, whereas a plain jump
 * closes it in any case.
 */
import { maySell } from '#/features/permissions/maySell';
import { interruptSale } from '#/features/session/waitingSales';
import { Actions, notePage } from '#/shell/Actions';
import { OrderDetailQuerySceneEnum } from '#/shell/enums';
import { dispatch } from '#/shell/store';
import type { OrderCard, ProductCard } from '../chat/cards/cardRecords';
import { isHaveModulePower, JumpAction } from './actionJumps';
import type { Jump } from './commands';

/** Closes the chat. */
type Close = () => void;

export function jumpToPage({ operation, keyword }: Jump, onClose: Close): void {
  void JumpAction(operation, { keyword });
  onClose();
}

/** Sells a product of an answer. */
export async function jumpToProductDetail({ skuId, price }: ProductCard, onClose: Close): Promise<void> {
  if (!isHaveModulePower('OPEN_PRODUCT_DETAIL')) return;
  // Taken before the wait, so that a page opened meanwhile isn't covered by the product.
  const isStillOnTop = notePage();
  // The record of the store comes with it.
  await dispatch({ type: 'Common/getShopInfoCache' });
  const businessType = 'normal';
  if (!isStillOnTop() || !maySell({ businessType })) return;
  // Comes before the new business type is set, since the waiting sale must come back with its own,
  // for example "publicSales".
  interruptSale();
  dispatch({ type: 'Common/setBusinessType', businessType });
  Actions.push({ routeName: 'ProductDetail', props: { skuId: `${skuId}`, skuPrice: price } });
  onClose();
}

export function jumpToOrderDetail(order: OrderCard, onClose: Close): void {
  // Nothing is awaited from here on, so there is no need to check which page is on top.
  if (!isHaveModulePower('OPEN_MASTERORGER_DETAIL')) return;
  const { orderId, userPin } = order;
  interruptSale();
  Actions.push({
    routeName: 'MasterOrderDetail',
    props: {
      masterOrderId: orderId,
      userPin,
      masterOrderInfo: order,
      queryScene: OrderDetailQuerySceneEnum.COMMON,
      from: 'AIAssistant',
    },
  });
  onClose();
}
