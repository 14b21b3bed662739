import { CARTTYPEEnum } from '#/features/permissions/permissions';
import { handleParmasByIdentity } from '#/features/session/identityRules';
import { saleTypeOf } from '#/features/session/saleTypes';
import type { Effects } from '#/shell/store';
import type { CartOwner } from '../cartRecords';
import { getExternalOrderCode, handleCartBySmartComfort } from '../settle/smartComfort';

/** The cart of normal sales, or that of deposits on goods that are delivered later. */
export type SaleCartName = 'ProductCart' | 'DeliveryProductCart';
/** Or that of quick sales. */
export type CartName = SaleCartName | 'ProductCartForQuick';

type Select = Pick<Effects, 'select'>;

/** The kind of cart that the sale in progress fills. */
export const cartTypeOf = (cart: SaleCartName, { select }: Select): number =>
  cart === 'DeliveryProductCart' ? CARTTYPEEnum.deliveryDeposit : saleTypeOf(select((s) => s.Common.businessType));

/** A request as it goes out: smart-comfort sales and shopkeepers have carts of their own, except for deposits. */
export function cartRequest<P extends object>(params: P, { select }: Select): P {
  if ('cartType' in params && params.cartType === CARTTYPEEnum.deliveryDeposit) return params;
  const scene = select((s) => s.Common.salesScene);
  return handleParmasByIdentity(handleCartBySmartComfort(params, scene));
}

/** The request for a whole cart. That of a contract goes by its code, too. */
export function cartInfoRequest(owner: CartOwner, { select }: Select): CartOwner & { externalOrderCode?: string } {
  const { salesScene, smartContractInfo } = select((s) => s.Common);
  return cartRequest(
    { ...owner, externalOrderCode: getExternalOrderCode({ salesScene, smartContractInfo }) },
    { select },
  );
}

export const ownerOf = ({ cartType, userPin }: Partial<CartOwner>): string => `${cartType} ${userPin}`;

interface Question {
  /** Whether it is still about the customer who is served, and the cart that is open. */
  isCurrent: () => boolean;
  /** True when its answer may be stored: nothing newer has been. */
  take: () => boolean;
}

/** Begins a question about a cart. Ask before anything is awaited: the order of the questions decides. */
export function ask(cart: CartName, request: Partial<CartOwner>, { put, select }: Effects): Question {
  const { serving } = select((s) => s.Common);
  const isServed = () =>
    select(({ Common }) => Common.serving === serving && Common.currentCpin === (request.userPin ?? null));
  if (!isServed()) return { isCurrent: () => false, take: () => false };
  const owner = ownerOf(request);
  const held = select((s) => s[cart].owner);
  // Nothing of another cart shows until the answer comes, nor when none does.
  if (held && held !== owner) put({ type: `${cart}/initProductCart` as const });
  put({ type: `${cart}/beginQuestion` as const, owner });
  const question = select((s) => s[cart].asked);
  const isCurrent = () => isServed() && select((s) => s[cart].owner) === owner;
  return {
    isCurrent,
    take() {
      if (!isCurrent() || question <= select((s) => s[cart].answered)) return false;
      put({ type: `${cart}/endQuestion` as const, question });
      return true;
    },
  };
}
