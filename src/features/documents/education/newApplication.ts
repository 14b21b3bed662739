import { Actions, getCurrentRouteName } from '#/shell/Actions';
import { getStore } from '#/shell/store';
import { askForCustomer } from '../papers/newPaper';

const IS_STUDENT = 7;
const APPLY_LIST = 'AppleEduDiscountsApplyList';

/** Whoever was served when the last application was filed: the next one may be somebody else's. */
let filedFor: object | undefined;

/** Whose application it is: the customer who is served already, or one who agrees now on a page that `goOn` replaces. */
export function findApplicant(goOn: (customerPin: string, hasAgreed: boolean) => void): void {
  const { currentCpin, isPublicPin, serving } = getStore().getState().Common;
  if (currentCpin && !isPublicPin && serving !== filedFor) goOn(currentCpin, false);
  else askForCustomer(IS_STUDENT, (customerPin) => goOn(customerPin, true));
}

export const beginApplication = (): void =>
  findApplicant((customerPin) =>
    Actions.replace({ routeName: 'AppleEduDiscountsApplyProductList', props: { customerPin } }),
  );

/** `customer` is whoever was served when it was sent: a notice may have begun another sale before the answer. */
export function noteFiled(customer: object): void {
  filedFor = customer;
}

/** Shows the applications anew. Where products took the list's place, a new one takes theirs. */
export function toApplyList(): void {
  if (Actions.has(APPLY_LIST)) {
    Actions.popToWithRefresh(APPLY_LIST, { needReloadId: Date.now() });
    return;
  }
  const routes = getCurrentRouteName();
  const isAboveForm = routes.at(-2) === 'AppleEduDiscountsSubmitApply' && routes.at(-3)?.endsWith('ApplyProductList');
  Actions.replace({ routeName: APPLY_LIST });
  if (isAboveForm) Actions.deleteRoutes(routes.length - 3, 2);
}
