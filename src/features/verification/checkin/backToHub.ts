import { Actions } from '#/shell/Actions';

const hub = 'MarketingActivitiesVerification';

/** Back to the entry page, as it opens. It takes the place of the page on top where none is open below. */
export function backToHub(): void {
  if (Actions.has(hub)) Actions.popToWithRefresh(hub, { needReloadId: Date.now() });
  else Actions.replace({ routeName: hub });
}
