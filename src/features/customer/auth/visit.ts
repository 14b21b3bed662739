import { getCurrentRouteName } from '#/shell/Actions';

/** A customer is sought once at a time: from the opening of the authorization page until one is found or it closes. */
let visit = Symbol('visit');

export function beginVisit(): void {
  visit = Symbol('visit');
}

export function endVisit(): void {
  visit = Symbol('visit');
}

/** Tells, once an answer has come, whether nobody has been found and nobody has left since it was asked for. */
export function sameVisit(): () => boolean {
  const own = visit;
  return () => visit === own;
}

const pages: readonly (string | undefined)[] = [
  'CustomerAuth',
  'CustomerList',
  'CustomerRegister',
  'CommonAgreementPage',
];

/** Whether staff look at the visit. A notice may have led them to an order above it, which nobody may close. */
export const isVisitOnTop = (): boolean => pages.includes(getCurrentRouteName().at(-1));
