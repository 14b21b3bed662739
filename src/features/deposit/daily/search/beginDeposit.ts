/*
 * Starts a new deposit: tracks the press, checks that money may be taken, asks for the customer
 * and opens the goods search.
 */
import { Actions } from '#/shell/Actions';
import { dispatch } from '#/shell/store';
import { setAddDeposit } from '#/shell/tracks/deposits';
import { askWhoPays } from '../../askWhoPays';
import { mayTakeMoney } from '../../mayTakeMoney';

export const mayTakeDeposits = (): boolean => mayTakeMoney({ isDailyDeposit: true });

/** A customer agrees, then the goods are looked for. */
export function beginDeposit(): void {
  setAddDeposit();
  if (!mayTakeDeposits()) return;
  askWhoPays((customerPin) => {
    // The basket is emptied before the search opens, so it shows no earlier goods.
    dispatch({ type: 'DepositSearchView/begin', customerPin });
    Actions.replace({ routeName: 'DepositSearchView' });
  });
}
