import { Actions } from '#/shell/Actions';
import { backToList } from '#/shell/backToList';

/** Shows the deposits anew, where one that was just taken stands. */
export function toDepositList(): void {
  if (!backToList(undefined, 'DepositDepositList', 'RCDJ')) Actions.replace({ routeName: 'DepositDepositList' });
}
