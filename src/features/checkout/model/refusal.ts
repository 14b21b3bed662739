import { sayFailure } from '#/components/dialog/sayFailure';
import type { ServiceResult } from '#/net/result';

/** What the page does about a refused settlement. */
export interface RefusalCallbacks {
  /** Nothing of the order can be sold. */
  errorCallBack?: (answer: ServiceResult) => void;
  /** Prices aren't right any more: they are for the cart to mend. */
  changePriceErrorCallBack?: () => void;
  /** Without a settlement there is no checkout: closes its page, and no other that has opened above it. */
  closePage?: () => void;
}

const NOTHING_TO_SELL = ['80000101', '2010239'];
const PRICE_ERROR = '2010241';

export const isNothingToSell = ({ code }: ServiceResult): boolean => NOTHING_TO_SELL.includes(String(code));

/** Says why there is no settlement. True when the page sees to the rest. */
export function sayRefusal(answer: ServiceResult, callbacks: RefusalCallbacks): boolean {
  const { errorCallBack, changePriceErrorCallBack } = callbacks;
  if (errorCallBack && isNothingToSell(answer)) {
    errorCallBack(answer);
    return true;
  }
  sayFailure(answer, 'systemErrorPleaseTryAgainLater');
  if (!changePriceErrorCallBack || String(answer.code) !== PRICE_ERROR) return false;
  changePriceErrorCallBack();
  return true;
}
