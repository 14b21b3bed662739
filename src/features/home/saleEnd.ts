import { Actions } from '#/shell/Actions';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { isHome } from '#/shell/footerMenu';
import { dispatch, getStore } from '#/shell/store';

/** Ends the sale that is under way, if there is one: the next customer's goods are their own, and go to their own door. */
export function endSale(): void {
  const { currentCpin, salesScene } = getStore().getState().Common;
  if (salesScene) void dispatch({ type: 'Common/clearSmartComfortInfo' });
  else if (currentCpin !== null) void dispatch({ type: 'ProductCart/endSale' });
  // A region may have been chosen before anybody said who buys.
  else dispatch({ type: 'Common/setRegionalAddress' });
}

/** A sale is over as soon as a home is on top again, whichever way led there. */
export const endSalesAtHome = (): void =>
  EventEmitter.addEventListener(eventNameList.moved, () => {
    if (isHome(Actions.getCurrentRoutes().at(-1)?.routeName)) endSale();
  });
