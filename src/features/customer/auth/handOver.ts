import { dispatch } from '#/shell/store';

export type OnCustomer = (customerPin: string) => void;

/** A customer chosen on a page above the authorization page: they are served, and whoever asked takes over. */
export async function handOver(pin: string, callback?: OnCustomer): Promise<void> {
  // While the authorization page is open it tells who asked.
  if (!(await dispatch({ type: 'CustomerAuth/setPinAndFetchUserInfo', num: 3, pin }))) return;
  if (!callback) return;
  await dispatch({ type: 'CustomerAuth/breakGetAuthResult' });
  await dispatch({ type: 'CustomerAuth/deleteCustomerAuthRoutes' });
  callback(pin);
}
