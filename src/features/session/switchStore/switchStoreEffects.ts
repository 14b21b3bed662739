import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { accountOf } from '#/features/home/owner';
import { type MessageKey, t } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import { hasNoAnswer, isLoginOver, type ServiceResult } from '#/net/result';
import { Global } from '#/shell/Global';
import { inTurn } from '#/shell/inTurn';
import type { Effects } from '#/shell/store';
import { holdNotices } from '../holdNotices';
import { login } from '../sessionService';
import { askAgain } from './askAgain';
import {
  type Division,
  getUserDeptStores,
  type SavedStore,
  STORE_TYPE,
  type StoreType,
  SWITCH_STORE_UPDATE_FLAG,
  saveSelectedShop as save,
  type TenantStore,
} from './switchStoreService';

export interface SwitchResult {
  success: boolean;
  data?: SavedStore;
}

const text = (value: string | number | null | undefined): string => (value ? String(value) : '');

/** The store with an id and its division. */
function findStore(divisions: readonly Division[], shopId: string): { division?: Division; store?: TenantStore } {
  for (const division of divisions) {
    const store = division.storeList?.find((candidate) => String(candidate.shopId) === shopId);
    if (store) return { division, store };
  }
  return {};
}

const franchiseName = (divisions: readonly Division[], shopId: string, bStoreId: string): string =>
  divisions
    .flatMap((division) => division.storeList ?? [])
    .filter((store) => String(store.shopId) === shopId)
    .flatMap((store) => store.franchiseStoreList ?? [])
    .find((franchise) => String(franchise.bStoreId) === bStoreId)?.bStoreName ?? '';

/** Waits for a call; a refusal or a failure is told to the user and gives undefined, as does no result at all. */
async function answerOf<T>(
  place: string,
  failure: MessageKey,
  call: () => Promise<ServiceResult<T> | undefined>,
): Promise<T | undefined> {
  try {
    const result = await call();
    if (!result) return undefined;
    const { success, data, resCodeToMessage } = result;
    if (success && data) return data;
    sayFailure({ success, resCodeToMessage }, failure);
  } catch (error) {
    toast(t('networkError'));
    handleCatchError(`SwitchStore/${place}`, error);
  }
  return undefined;
}

/** A store with the franchise store within it, as text to compare. */
const placeOf = (store: { shopId?: string | number | null; bStoreId?: string | number }): string =>
  `${text(store.shopId)}/${text(store.bStoreId)}`;

/**
 * Saves a choice of store. When the answer is lost, the staff record tells which store holds: until that is known
 * nobody goes on, or the next sale would be booked to the other one. Nothing when the user signs out instead, or has meanwhile.
 */
async function saveChoice(
  params: Parameters<typeof save>[0],
  isTheirs: () => boolean,
  { put, select }: Effects,
): Promise<ServiceResult<SavedStore> | undefined> {
  const answer = await KivLoading.during(() => save(params));
  if (!isTheirs()) return undefined;
  if (!hasNoAnswer(answer)) return answer;
  const before = placeOf(select((s) => s.Common.userInfo));
  const { currTenant: tenantId } = Global.identityInfo;
  for (;;) {
    const record = await KivLoading.during(() => login({ tenantId }));
    if (!isTheirs()) return undefined;
    if (record.success && record.data) {
      const now = placeOf(record.data);
      // Nobody but the gateway knows the account's own store: going back to it shows as a change.
      const isDone = params.shopId ? now === placeOf(params) : now !== before;
      return isDone ? { success: true, data: record.data as SavedStore } : answer;
    }
    // The next login asks for the store anyway.
    if (isLoginOver(record)) return answer;
    if (!(await askAgain())) {
      if (isTheirs()) await put({ type: 'login/logout', keepAccount: true });
      return undefined;
    }
  }
}

export async function fetchDeptStores(
  { payload }: { payload?: object },
  { put, select }: Effects,
): Promise<readonly Division[]> {
  put({ type: 'SwitchStore/updateState', payload: { loading: true } });
  const user = select((s) => s.Common.userInfo);
  const divisionList = await answerOf('fetchDeptStores', 'getStoreListFailed', () =>
    KivLoading.during(() => getUserDeptStores(payload)),
  );
  if (!divisionList) {
    put({ type: 'SwitchStore/updateState', payload: { loading: false } });
    return [];
  }
  const selectedShopId = text(user.shopId);
  const selectedBStoreId = text(user.bStoreId);
  const { division, store } = findStore(divisionList, selectedShopId);
  put({
    type: 'SwitchStore/updateState',
    payload: {
      divisionList,
      selectedDivisionCode: text(division?.divisionCode),
      selectedDivisionName: text(division?.divisionName),
      selectedShopId,
      selectedStoreName: text(store?.shopName),
      selectedBStoreId,
      selectedBStoreName: text(user.bStoreName),
      selectedStoreType: selectedBStoreId ? STORE_TYPE.VEXA_ZHUAN : STORE_TYPE.SUPER_STAR,
      loading: false,
      dataLoaded: true,
    },
  });
  return divisionList;
}

interface Change {
  choice: Parameters<typeof save>[0];
  /** What the staff record says of the store beside its id and name. */
  franchise: { franchiseStoreRole: number | null; bStoreId: string; bStoreName: string };
  /** For the log. */
  place: string;
  failure: MessageKey;
  done: MessageKey;
}

/** Saves a choice, and works for its store from then on. */
async function changeStore(change: Change, isTheirs: () => boolean, tools: Effects): Promise<SwitchResult> {
  const { choice, franchise, place, failure, done } = change;
  const { put, select } = tools;
  const data = await answerOf(place, failure, () => saveChoice(choice, isTheirs, tools));
  if (!data) return { success: false };
  const store = { shopId: data.shopId ? Number(data.shopId) : null, shopName: text(data.shopName) };
  put({ type: 'Common/setUserInfo', userInfo: { ...select((s) => s.Common.userInfo), ...store, ...franchise } });
  put({ type: 'Common/updateState', payload: { shopInfoLoadFinish: false } });
  await KivLoading.during(() => put({ type: 'Common/getShopInfo' }));
  if (!isTheirs()) return { success: false };
  put({
    type: 'SwitchStore/updateState',
    payload: {
      selectedShopId: text(data.shopId),
      selectedStoreName: store.shopName,
      selectedDivisionCode: text(data.divisionCode),
      selectedDivisionName: text(data.divisionName),
      selectedBStoreId: franchise.bStoreId,
      selectedBStoreName: franchise.bStoreName,
      selectedStoreType: choice.storeType ?? STORE_TYPE.SUPER_STAR,
    },
  });
  toast(t(done));
  return { success: true, data };
}

const changes = inTurn();

/** One change after the other, so that the last choice holds here and at the gateway. None is left to the next colleague. */
async function changeInTurn(change: Change, tools: Effects): Promise<SwitchResult> {
  const account = tools.select(accountOf);
  const isTheirs = () => tools.select(accountOf) === account;
  const letOpen = holdNotices(tools);
  try {
    const own = async () => (isTheirs() ? changeStore(change, isTheirs, tools) : { success: false });
    return await KivLoading.during(() => changes(own));
  } finally {
    void letOpen();
  }
}

/** Works for another store from now on. */
export async function saveSelectedShop(
  { shopId, bStoreId, storeType = STORE_TYPE.SUPER_STAR }: { shopId: string; bStoreId?: string; storeType?: StoreType },
  tools: Effects,
): Promise<SwitchResult> {
  const isFranchise = storeType === STORE_TYPE.VEXA_ZHUAN;
  // The page may close before the answer, and takes the list along.
  const { divisionList } = tools.select((s) => s.SwitchStore);
  const store =
    isFranchise && bStoreId
      ? { bStoreId, bStoreName: franchiseName(divisionList, shopId, bStoreId) }
      : { bStoreId: '', bStoreName: '' };
  const change = {
    choice: { shopId, ...(isFranchise && { bStoreId }), storeType, updateFlag: SWITCH_STORE_UPDATE_FLAG.SAVE },
    franchise: { franchiseStoreRole: isFranchise ? 1 : null, ...store },
    place: 'saveSelectedShop',
    failure: 'switchStoreFailed',
    done: 'switchSuccess',
  } as const;
  return changeInTurn(change, tools);
}

/** Goes back to the account's own store. */
export async function resetToDefault(_action: object, tools: Effects): Promise<SwitchResult> {
  const change = {
    choice: { updateFlag: SWITCH_STORE_UPDATE_FLAG.RESET },
    franchise: { franchiseStoreRole: null, bStoreId: '', bStoreName: '' },
    place: 'resetToDefault',
    failure: 'operationFailed',
    done: 'resetPermissionSuccess',
  } as const;
  return changeInTurn(change, tools);
}
