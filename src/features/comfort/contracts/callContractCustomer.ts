/*
 * Requests a privacy call to a customer for the user whose pin the store holds at that moment.
 */
import { requestPrivacyCall } from '#/features/followUp/call/privacyCall';
import { getStore } from '#/shell/store';

/** Neither sees the other's number. */
export function callContractCustomer(customerPhone: string): void {
  requestPrivacyCall({ customerPhone, userPin: getStore().getState().Common.userInfo.pin });
}
