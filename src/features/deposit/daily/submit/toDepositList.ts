import { Actions } from '#/shell/Actions';

const LIST = 'DepositDepositList';

/** Shows all deposits, where one that was just taken stands. */
export function toDepositList(): void {
  if (Actions.has(LIST)) Actions.popToWithRefresh(LIST, { takenAt: Date.now() });
  else Actions.replace({ routeName: LIST });
}
