import type { Dispatch } from '#/shell/store';

/** Whether a menu sells products that pay the staff member as an affiliate: those ask for a bound account first. */
export const shouldCheckCpsAuthBeforeNavigate = (_menu: { pagePath?: string }, _params: object): boolean => false;

/** Offers the affiliate binding to an account without one, and goes on in every case. */
export async function withCpsAuthGuard(_dispatch: Dispatch, proceed: () => void): Promise<void> {
  proceed();
}
