import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import { Actions, getCurrentRouteName } from '#/shell/Actions';
import { salesSceneTypes, scanTypeCode } from '#/shell/enums';
import type { Effects } from '#/shell/store';
import type { CustomerCode } from '../customerAuthModel';
import { getBindCusList, checkCustomerStatus as getStatus, resolveCustomerCode as resolveCode } from './authService';
import { endVisit, sameVisit } from './visit';

const AUTHORIZATION = 'CustomerAuth';
/** These get a customer of their own through their callback, and a sale below them keeps its own. */
const withOwnCustomer: readonly (string | undefined)[] = [
  'CommonH5',
  'CommonMiniApp',
  'RenewOrderSubmit',
  'VIZOrderSubmit',
  'DepositDepositList',
  'PrestoreActivityDetails',
  'OperatorOrderList',
  'AppleEduDiscountsApplyList',
];

/** The page that asks for a customer lies below the authorization page; without one, `num` places from the top. */
function askingPage(num: number): string | undefined {
  const routeNames = getCurrentRouteName();
  const authorization = routeNames.lastIndexOf(AUTHORIZATION);
  return authorization < 0 ? routeNames.at(-num) : routeNames[authorization - 1];
}

/** A contract on sale is its own customer's. Says so to anybody else. */
function isOfContract(pin: string, { select }: Effects): boolean {
  const { salesScene, smartContractInfo } = select((state) => state.Common);
  const contractCustomer: { pin?: string } | undefined = smartContractInfo.customerInfo;
  const isTheirs = salesScene !== salesSceneTypes.contractSales || pin === contractCustomer?.pin;
  if (!isTheirs) toast(t('authorizationCustomerPinMismatch'));
  return isTheirs;
}

/** Serves this customer from now on. False: the contract on sale belongs to someone else. */
export async function setPinAndFetchUserInfo(
  { num, pin }: { num: number; pin: string },
  tools: Effects,
): Promise<boolean> {
  if (!isOfContract(pin, tools)) return false;
  if (!withOwnCustomer.includes(askingPage(num))) await tools.put({ type: 'Common/serveCustomer', pin });
  return true;
}

/** Serves whoever is not known by name. False: the store has no account for them. */
export async function selectCommonPin(_: object, tools: Effects): Promise<boolean> {
  const known = () => tools.select((state) => state.Common.publicPin);
  const isSameVisit = sameVisit();
  const isServedHere = !withOwnCustomer.includes(askingPage(2));
  if (isServedHere && !(await tools.put({ type: 'Common/mayServeStranger' }))) return false;
  // It comes with the store.
  if (!known()) await tools.put({ type: 'Common/getShopInfoCache' });
  if (!isSameVisit() || !tools.isStillOnTop()) return false;
  const publicPin = known();
  if (!publicPin) {
    toast(t('publicPinMissing'));
    return false;
  }
  endVisit();
  if (isServedHere) await tools.put({ type: 'Common/serveCustomer', pin: publicPin, isPublicPin: true });
  return true;
}

/** Takes the authorization page away from below the top page, which then leads back to whoever asked. */
export async function deleteCustomerAuthRoutes(): Promise<void> {
  const routeNames = getCurrentRouteName();
  const below = routeNames.length - 2;
  if (routeNames[below] === AUTHORIZATION) Actions.deleteRoutes(below, 1);
}

/** Whether the customer may be served; says why not. */
export async function checkCustomerStatus({ pin }: { pin: string }): Promise<boolean> {
  const answer = await getStatus({ customerPin: pin });
  if (answer.data?.status === true) return true;
  const reason = answer.data?.resCodeToMessage;
  sayFailure(reason ? { resCodeToMessage: reason } : answer, 'requestFailed');
  return false;
}

/** Serves a customer of whom only the pin is known, if they still let the store do so. */
export async function checkAndSelectCustomerAuth(
  { shopId, customerPin }: { shopId: string | number; customerPin: string },
  { put }: Effects,
): Promise<boolean> {
  const search = { shopId, customerPin, interfaceVersion: 1, page: 0, size: 10 };
  const { success, data, resCodeToMessage } = await KivLoading.during(() => getBindCusList(search));
  if (!success) {
    sayFailure({ resCodeToMessage }, 'requestFailed');
    return false;
  }
  if (!data?.content?.some((customer) => customer.customerPin === customerPin)) {
    toast(t('customerAuthorizationExpired'));
    return false;
  }
  if (!(await put({ type: 'CustomerAuth/checkCustomerStatus', pin: customerPin }))) return false;
  return (await put({ type: 'CustomerAuth/setPinAndFetchUserInfo', num: 3, pin: customerPin })) === true;
}

/** Finds out to whom a scanned code belongs. */
export async function resolveCustomerCode({ params, callback }: CustomerCode, { put }: Effects): Promise<void> {
  const isSameVisit = sameVisit();
  const result = await KivLoading.during(() => resolveCode({ ...params }));
  const { success, data, resCodeToMessage } = result;
  const isForCaller = params.scanType === scanTypeCode.largeScreen || params.isIntentionsList;
  const pin = data?.pin;
  if (!success || (!pin && !(isForCaller && callback))) {
    sayFailure({ success, resCodeToMessage }, 'requestFailed');
    return;
  }
  if (isForCaller && callback) {
    callback(result);
    return;
  }
  if (!pin || !isSameVisit()) return;
  if (!(await put({ type: 'CustomerAuth/setPinAndFetchUserInfo', num: 3, pin }))) return;
  endVisit();
  await put({ type: 'CustomerAuth/deleteCustomerAuthRoutes' });
  if (callback) setTimeout(() => callback(pin));
}
