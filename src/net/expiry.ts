import { showLoginExpiredDialog } from '#/components/common/loginExpiredDialog';
import { currentTicket } from './disposal';

/** Of the tenant, whose end is that of the login, too. */
export const TENANRIDEXP = 'RA0306';

/** Says "0", or nothing, while the login holds. */
export const LOGIN_STATUS_HEADER = 'x-api-wl-message';

/**
 * For a call that goes out: tells that the login is over. What was asked by nobody, or by someone who has signed out
 * since, says nothing of the login of now.
 */
export function expiryTeller(): (message?: string) => void {
  const ticket = currentTicket();
  return (message) => {
    if (ticket && ticket === currentTicket()) showLoginExpiredDialog(message);
  };
}
