import { Actions } from '#/shell/Actions';

const hub = 'MarketingActivitiesVerification';

/** Back to the entry page. It takes the place of the page on top where none is open below. */
export function backToHub(): void {
  if (Actions.has(hub)) Actions.popTo(hub);
  else Actions.replace({ routeName: hub });
}
