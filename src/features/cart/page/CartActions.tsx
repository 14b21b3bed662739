/*
 * Supplies the two feet of the cart page: one for deleting ticked lines, one for going on with the
 * sale. DeletionFoot works on a selection owned by its parent and asks for confirmation before
 * handing it to deleteCart. SaleFoot reads its count from the store and offers either the
 * checkout, with parking beside it where that is possible, or the submission of negotiated prices.
 * That submission runs from a second confirmation through a dispatch to leaving the screen.
 */
import { type Dispatch, type SetStateAction, useState } from 'react';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { canPark } from '#/features/product/list/saleTypes';
import { useSaleKind } from '#/features/product/saleKind';
import { t } from '#/i18n/i18n';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { CartFoot, EditFoot } from './CartFoot';
import type { CartOperations } from './cartOperations';
import { nothing, type Selection, wholeCart } from './selection';
import { useCart } from './useCart';
import type { CartScreen } from './useCartScreen';

interface DeletionProps {
  isBeside: boolean;
  selection: Selection;
  select: Dispatch<SetStateAction<Selection>>;
  deleteCart: CartOperations['deleteCart'];
}

/** Takes the ticked lines out of the cart. */
export function DeletionFoot({ isBeside, selection, select, deleteCart }: DeletionProps) {
  const [showConfirmDelete, setShowConfirmDelete] = useState(false);
  const whole = useCart((cart) => cart.unusableSortProductList);
  // Products and suits are kept in separate lists but count alike: two products and one suit give
  // 3.
  const countOf = ({ productIdList, suitIdList }: Selection) => productIdList.length + suitIdList.length;
  const count = countOf(selection);
  const all = wholeCart(whole);
  // The counts alone are compared, which is enough as long as the selection holds no ids from
  // outside the cart. With 3 lines in the cart and 3 ticked, the next press on the box clears
  // them; with 2 ticked it selects all.
  const isAllTicked = count === countOf(all);
  const toggleConfirmDelete = () => setShowConfirmDelete((isShown) => !isShown);
  return (
    <>
      <EditFoot
        isBeside={isBeside}
        isAllTicked={isAllTicked}
        onTickAll={() => select(isAllTicked ? nothing : all)}
        main={{
          title: count ? `${t('delete')} ${count}` : t('delete'),
          disabled: !count,
          onPress: toggleConfirmDelete,
        }}
      />
      <KivDialog
        show={showConfirmDelete}
        titleText={t('delete')}
        contentText={t('cartDeleteProductDes', { count })}
        confirmText={t('delete')}
        onClose={toggleConfirmDelete}
        onConfirm={() => {
          // The deletion gets the selection of this render, so emptying the state right after
          // doesn't take anything away from it. It isn't waited for: the ticks and the dialog go
          // at once.
          deleteCart(selection);
          select(nothing);
          toggleConfirmDelete();
        }}
      />
    </>
  );
}

/** Asks once more, then tells the customer the prices. */
function submitBargain({ alone, leave }: CartScreen): void {
  KivDialog.showCommon({
    title: t('tips'),
    content: t('confirmNegotiationSubmission'),
    cancel: t('thinkAgain'),
    confirm: t('confirmSubmission'),
    onConfirm: () =>
      void alone(async () => {
        // The question is hidden before the loading indicator starts, so the two don't overlap.
        KivDialog.hide();
        // The id is read on confirming, not when the question was opened, so it belongs to the
        // cart as it is at that moment.
        const params = { cartId: getStore().getState().ProductCart.cartInfos.id };
        // Success is known from the callback, not from the promise: if the dispatch resolves
        // without having called back, the flag is still false and the failure toast follows.
        let isSent = false;
        const callBack = () => {
          isSent = true;
          leave();
        };
        await KivLoading.during(() => dispatch({ type: 'ProductCart/changePriceFinish', params, callBack }));
        if (!isSent) toast(t('operationFailed'));
      }),
  });
}

interface SaleProps {
  isBeside: boolean;
  screen: CartScreen;
  toggleCartIntent: () => void;
}

/** The way on: to the checkout, to the parked carts, or back to the customer with new prices. */
export function SaleFoot({ isBeside, screen, toggleCartIntent }: SaleProps) {
  const kind = useSaleKind();
  const isParkable = useSelect((state) => canPark(state.Common, kind)) && !kind.isQuick;
  const count = useCart(({ cartInfos }) => cartInfos.selectedCount);
  // This return comes after the hooks above, which have to run in the same order on each render.
  if (screen.isCustomerDiscussionPriceOrder)
    return (
      <CartFoot isBeside={isBeside} main={{ title: t('submitNegotiation'), onPress: () => submitBargain(screen) }} />
    );
  return (
    <CartFoot
      isBeside={isBeside}
      second={isParkable ? { title: t('pendingOrder'), onPress: toggleCartIntent } : undefined}
      main={{
        title: count ? `${t('goToCheckout')} ${count}` : t('goToCheckout'),
        onPress: () => void screen.clickOrderCheckout(),
      }}
    />
  );
}
