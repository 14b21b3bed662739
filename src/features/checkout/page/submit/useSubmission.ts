import { useSaleKind } from '#/features/product/saleKind';
import { useSale } from '#/shell/useSale';
import { showOrders } from '../afterOrder';
import { checkoutOf } from '../useCheckout';
import type { CheckoutScreen } from '../useCheckoutScreen';
import type { Choices } from '../useChoices';

/** What staff have to answer before the order is made. */
export type SubmitPrompt = { name: 'outbound'; text: string } | { name: 'agreement' } | { name: 'drone' };

/** What an order is made of and with: the page, its sale, and what staff have chosen. */
export function useSubmission(screen: CheckoutScreen, choices: Choices, ask: (prompt: SubmitPrompt) => void) {
  const { settlement: model, right } = useSaleKind();
  const sale = useSale();
  const state = () => ({ ...sale.getState(), orderCheck: checkoutOf(model, sale) });
  return {
    ...screen,
    choices,
    ask,
    model,
    right,
    dispatch: sale.dispatch,
    state,
    /** Notes the checkout before a wait. What it gives tells whether that is still open. */
    noteCheckout(): () => boolean {
      const { visit } = state().orderCheck;
      return () => state().orderCheck.visit === visit;
    },
    showOrders: screen.terms?.showOrders ?? showOrders,
  };
}

export type Submission = ReturnType<typeof useSubmission>;
