import type { DeliveryKind } from '#/features/checkout/model/deliveryKinds';
import { type Goods, kindOf } from '../../product/data/goods';

/** Machines that two people carry. */
const isLarge = (goods: Goods) => goods.kindId.startsWith('11') || Boolean(kindOf(goods).isInstalled);

/** Dishwashers are built to order: they come straight from the factory. */
const FROM_FACTORY = '1202';

/** Who brings goods, and how. Merchants send theirs themselves, in two kinds. A single piece is built already. */
export function deliveryKindOf(goods: Goods, isPiece = false): DeliveryKind {
  if (!isLarge(goods)) return 'S';
  if (goods.isOfMerchant) return 'L';
  if (goods.kindId === FROM_FACTORY) return isPiece ? 'L' : 'KivFD';
  return goods.isOwnBrand ? 'KivL' : 'L';
}

export const isInstalled = (goods: Goods): boolean => Boolean(kindOf(goods).isInstalled);

/** These are brought only to where someone can sign for them. */
export const needsSignature = ({ kindId, price }: Goods): boolean => kindId === '1501' && price >= 6000;

/** They can be changed to fit into the customer's kitchen. */
export const isRebuilt = ({ kindId }: Goods): boolean => kindId === '1204' || kindId === '1205';
