import { Actions, getCurrentRouteName } from '#/shell/Actions';
import type { RouteProps } from '#/shell/feature';

export type CustomerAuthRequest = RouteProps<'CustomerAuth'>;

/** Opens the page on which a customer agrees to be served. A second press finds it open. */
export function openCustomerAuth(props: CustomerAuthRequest): void {
  if (getCurrentRouteName().at(-1) !== 'CustomerAuth') Actions.push({ routeName: 'CustomerAuth', props });
}
