import dayjs from 'dayjs';
import { ActionType } from '#/features/permissions/permissions';
import { Actions } from '#/shell/Actions';
import { getHomeRoute, getHomeRouteByAppCodeLegacy, isNewHomeEnabled } from '#/shell/edition';
import { type HomePageRoute, homePageEnum } from '#/shell/footerMenu';
import { KivLog } from '#/shell/log';
import { backToSale, leaveForSaleOrHome, openHome } from '#/shell/openHome';
import { recall, remember } from '#/shell/storage';
import { type Dispatch, getStore } from '#/shell/store';
import { accountOf } from './owner';

/** The home of an edition; under the new home all have the same. @public */
export const getHomeRouteByAppCode = (code: string): HomePageRoute =>
  isNewHomeEnabled() ? homePageEnum.DEFAULT : getHomeRouteByAppCodeLegacy(code);

/**
 * Returns to where staff have begun: to a sale that waits, to the workbench when it is open, else to the home of the
 * current edition. `replace` opens a home where none is; never a second one above what is open.
 */
export function backHomePage(type: ActionType = ActionType.popTo): void {
  const routeName = openHome();
  KivLog.i('backHomePage', JSON.stringify({ type, routeName }));
  if (type === ActionType.popTo) {
    if (!backToSale()) Actions.popTo(routeName);
  } else if (type === ActionType.replace) leaveForSaleOrHome();
}

/** Closes everything but the home of the current edition. */
export function resetToHomePage(): void {
  const routeName = getHomeRoute();
  KivLog.i('resetToHomePage', JSON.stringify({ routeName }));
  Actions.resetTo({ routeName });
}

/** The avatar of a home screen leads back to the choice of the edition. */
export async function handleAvatarClick({ dispatch }: { dispatch: Dispatch }): Promise<void> {
  // Notices wait for the home that is chosen.
  dispatch({ type: 'messageCenter/updateState', payload: { loginCompleteFlag: false } });
  await dispatch({ type: 'PowerInfo/clearUsualPower' });
  Actions.replace({ routeName: 'IdentityConfirmView', props: { isHideLeft: false } });
}

const LAST_SHOWN_KEY = 'isfirstShowDailyQuestiont';

/** Calls `show` unless the daily question was shown to the same account today. `show` gets what notes it as shown. */
export async function firstShowDailyQuestiontHandler(
  show: (markAsShown: () => Promise<void>) => void | Promise<void>,
): Promise<void> {
  const key = `${LAST_SHOWN_KEY}/${accountOf(getStore().getState())}`;
  const lastShown = await recall(key);
  if (lastShown && dayjs(lastShown).isSame(dayjs(), 'day')) return;
  await show(() => remember(key, dayjs().format()));
}
