import { showLoginExpiredDialog } from '#/components/dialog/loginExpiredDialog';
import { messageOf } from './answer';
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

/** The same for a call whose answer was to be a stream, and is a record: `answer` may say that the login is over. */
export function tellExpiryIn(
  answer: Readonly<Record<string, unknown>>,
  xhr: XMLHttpRequest,
  tellExpired: ReturnType<typeof expiryTeller>,
): void {
  const loginStatus = xhr.getResponseHeader(LOGIN_STATUS_HEADER) || '0';
  if (loginStatus !== '0' || String(answer.code) === '401') tellExpired();
  else if (answer.resCode === TENANRIDEXP) tellExpired(messageOf(answer));
}
