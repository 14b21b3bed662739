/*
 * Hands a deposit to keepAndPay together with the call that saves it, and picks the page that
 * follows.
 */
import { Actions } from '#/shell/Actions';
import type { Effects } from '#/shell/store';
import { keepAndPay } from '../../keepAndPay';
import type { DepositToSave } from '../depositRecords';
import * as service from '../depositService';
import { toDepositList } from './toDepositList';

export { payAhead as Pay } from '../../payAhead';

export const submitDeposit = ({ payload }: { payload: DepositToSave }, tools: Effects): Promise<void> =>
  keepAndPay(
    {
      orderType: 'RCDJ',
      form: payload,
      customerPin: payload.customerPin,
      save: () => service.submitDeposit(payload),
      unclear: 'depositUnclear',
      // An unpaid end goes to the list and not to the result page. Both ways leave the form
      // behind.
      onEnd(isPaid) {
        if (isPaid) Actions.replace({ routeName: 'DepositPayResult' });
        else toDepositList();
      },
    },
    tools,
  );
