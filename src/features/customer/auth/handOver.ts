import { dispatch } from '#/shell/store';

export type OnCustomer = (customerPin: string) => void;

/** A customer chosen on a page above the authorization page: they are served, and whoever asked takes over. */
export async function handOver(pin: string, callback?: OnCustomer): Promise<void> {
  // The authorization page tells who asked. Once it is gone, after a failure, they lie right below this one.
  if (!(await dispatch({ type: 'CustomerAuth/setPinAndFetchUserInfo', num: 2, pin }))) return;
  if (!callback) return;
  await dispatch({ type: 'CustomerAuth/breakGetAuthResult' });
  await dispatch({ type: 'CustomerAuth/deleteCustomerAuthRoutes' });
  callback(pin);
}
