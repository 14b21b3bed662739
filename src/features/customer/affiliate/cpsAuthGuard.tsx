import { KivLoading } from '#/components/dialog/KivLoading';
import { TopView } from '#/components/page/TopView';
import type { MenuItem } from '#/features/permissions/powerInfoModel';
import { isQuorlaTenant } from '#/i18n/tenant';
import { Actions, notePage } from '#/shell/Actions';
import { within } from '#/shell/clock';
import { Global } from '#/shell/Global';
import { AppLog } from '#/shell/log';
import { newestOnly } from '#/shell/newest';
import { type Dispatch, getStore, dispatch as storeDispatch } from '#/shell/store';
import { CpsAuthBindDialog } from './CpsAuthBindDialog';
import { CPS_AUTH_CHANNEL, CPS_AUTH_PRODUCT_SALES_PAGE_PATH, reasonOf } from './programme';

const TAG = 'cpsAuthGuard';
const warn = (text: string) => AppLog.w(TAG, text);

/** How long a sale waits to learn whether an account is bound, in ms. */
const PATIENCE = 3000;

/** The staff member's id as an affiliate: empty when no account is bound, null when nobody can tell. */
export async function ensureCpsPidInModel(dispatch: Dispatch = storeDispatch): Promise<string | null> {
  try {
    const answer = await dispatch({ type: 'CpsAuthorize/queryPidBind', payload: { ...CPS_AUTH_CHANNEL } });
    if (answer?.success) return answer.data?.pid || '';
    warn(`PID query failed: ${answer?.message || 'unknown'}`);
  } catch (error) {
    warn(`PID bind query error: ${reasonOf(error)}`);
  }
  return null;
}

async function checkCpsAuthBound(dispatch?: Dispatch): Promise<boolean | null> {
  const pid = await ensureCpsPidInModel(dispatch);
  return pid === null ? null : pid !== '';
}

/** Whether a menu sells products that pay the staff member as an affiliate: those ask for a bound account first. */
export const shouldCheckCpsAuthBeforeNavigate = ({
  pagePath,
  fixObj,
}: Pick<MenuItem, 'pagePath' | 'fixObj'>): boolean =>
  isQuorlaTenant() && (pagePath || fixObj?.pagePath) === CPS_AUTH_PRODUCT_SALES_PAGE_PATH;

let shownDialog = '';

/** Offers to bind an account. One dialog at a time: whoever waits for an earlier one gets no answer any more. */
export function showCpsAuthBindDialog(): Promise<'cancel' | 'bind'> {
  TopView.remove(shownDialog);
  return new Promise((resolve) => {
    const end = (choice: 'cancel' | 'bind') => () => {
      TopView.remove(key);
      resolve(choice);
    };
    const key = TopView.addForPage(<CpsAuthBindDialog visible onClose={end('cancel')} onConfirm={end('bind')} />);
    shownDialog = key;
  });
}

/** Opens the page for binding an account, and waits until it has closed. */
export async function openCpsAuthH5AndWait(dispatch: Dispatch): Promise<void> {
  const isStillOnTop = notePage();
  try {
    const payload = { ...CPS_AUTH_CHANNEL };
    const authUrl = await KivLoading.during(() => dispatch({ type: 'CpsAuthorize/getAuthEncryptUrl', payload }));
    if (!authUrl) return warn('Get auth url failed');
    // Whoever waited has left, or of two presses the first has opened it.
    if (!isStillOnTop()) return undefined;
    await new Promise<void>((onClose) => {
      Actions.push({ routeName: 'CpsAuthH5', props: { authUrl, onClose } });
    });
    // It may have been left after the account was bound, and before anybody heard of that.
    if (!getStore().getState().CpsAuthorize.pid) dispatch({ type: 'CpsAuthorize/updateState', payload: { pid: null } });
  } catch (error) {
    warn(`Open CpsAuthH5 error: ${reasonOf(error)}`);
  }
}

/** For staff who want to bind an account without selling anything. */
export async function bindAffiliateAccount(): Promise<void> {
  if (await checkCpsAuthBound()) return;
  await openCpsAuthH5AndWait(storeDispatch);
  await ensureCpsPidInModel();
}

const runs = newestOnly();

/** Offers an account without a binding to make one, and goes on in every case. Of two presses, the later one goes on. */
export async function withCpsAuthGuard(dispatch: Dispatch, proceed: () => unknown): Promise<void> {
  const isNewest = runs.begin();
  const isStillOnTop = notePage();
  const login = Global.vexaLoginInfo;
  // Whoever has gone elsewhere meanwhile, or signed out, isn't selling any more.
  const isWanted = () => isNewest() && isStillOnTop() && login === Global.vexaLoginInfo;
  const goOn = () => (isWanted() ? proceed() : undefined);
  try {
    const isBound = await KivLoading.during(() => within(PATIENCE, checkCpsAuthBound(dispatch)));
    if (isBound === false && isWanted() && (await showCpsAuthBindDialog()) === 'bind')
      await openCpsAuthH5AndWait(dispatch);
    await goOn();
  } catch (error) {
    warn(`withCpsAuthGuard error: ${reasonOf(error)}`);
    await goOn();
  }
}
