/*
 * Loads, edits and saves a user's favourite menus and keeps the PowerInfo state in step with the
 * server. The server stores only codes; a query matches them against the granted menus, and an
 * edit sends the whole new list back. usualYuanShuJu holds the saved list that edits start from,
 * while usualPower is the list on show. Two counters shared by the module, together with the owner
 * of the list, decide whether an answer may still be used. State is changed only after the server
 * has accepted a save.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { whyFailed } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import { getRequestProductAppCode, isNewHomeEnabled } from '#/shell/edition';
import { Global } from '#/shell/Global';
import type { Effects } from '#/shell/store';
import { queryFavoriteMenu, queryNewUsualPower, updateFavoriteMenu, updateNewUsualPower } from './menuService';
import { grantedItems, idsOf, type MenuItem } from './powerInfoModel';

/** A favourite as it is saved: without what the application adds to a menu. */
const toSaved = ({ fixObj, ...item }: MenuItem): MenuItem => ({
  ...item,
  powerId: item.powerId || item.id,
  powerParentId: item.powerParentId || item.parentId,
});

/**
 * Both marks are required, and the code is compared as text, so a number 200 would not count.
 */
const isDone = ({ success, code }: ServiceResult) => success && code === '200';

/**
 * Hides which of the two services holds the favourites. A refused request is reported through
 * done, so that callers can tell it from an empty list.
 */
async function fetchCodes(accountType: number | undefined): Promise<{ done: boolean; codes: readonly string[] }> {
  if (isNewHomeEnabled()) {
    const answer = await queryFavoriteMenu();
    return { done: isDone(answer), codes: answer.data?.menuCodes ?? [] };
  }
  const answer = await queryNewUsualPower({ productAppCode: getRequestProductAppCode(), accountType });
  return { done: isDone(answer), codes: answer.data?.moduleAppCodes ?? [] };
}

const saveCodes = (codes: string[]): Promise<ServiceResult> =>
  KivLoading.during(() =>
    isNewHomeEnabled()
      ? updateFavoriteMenu({ menuCodes: codes })
      : updateNewUsualPower({ productAppCode: getRequestProductAppCode(), moduleAppCodes: codes }),
  );

const tell = (text: string) => toast(text, 1500);

interface FavouriteEdit {
  type: 'add' | 'remove';
  item: MenuItem;
}

/** The saved favourites after an edit; undefined when there is nothing to add. */
function edited(saved: readonly MenuItem[], { type, item }: FavouriteEdit): readonly MenuItem[] | undefined {
  if (type === 'add') return saved.some((entry) => entry.id === item.id) ? undefined : [item, ...saved];
  // If nothing matches, the place is -1, which equals no index, and the list stays as it is.
  const place = saved.findIndex((entry) => entry.powerId === item.id);
  return saved.filter((_, index) => index !== place);
}

/**
 * Number of the newest question. With questions 1 and 2 under way and 2 answered first, settled
 * becomes 2 and the answer to 1 is dropped, since 1 <= 2.
 */
let asked = 0;
/** The newest question whose answer came, or was overtaken by an edit. */
let settled = 0;
const listOwner = () => [Global.pin, Global.identityInfo.currTenant, getRequestProductAppCode()].join('/');

/** False for an answer that came too late: newer favourites are there, or somebody else works here. */
async function queryFavourites({ put, select }: Effects): Promise<boolean> {
  const request = ++asked;
  // Must be taken before the wait, as it is compared with the owner at the time the answer
  // arrives.
  const owner = listOwner();
  const { done, codes } = await fetchCodes(select((s) => s.Common.userInfo.accountType));
  if (request <= settled || listOwner() !== owner) return false;
  settled = request;
  const granted = grantedItems(select((s) => s.PowerInfo));
  // Going through the codes keeps the saved order, and a code without a granted menu drops out. A
  // refused request gives an empty list here, and usualPowerKnown then stops edits from building
  // on it.
  const saved = done ? codes.flatMap((code) => granted.find((item) => item.id === code) ?? []) : [];
  const ids = idsOf(granted);
  put({
    type: 'PowerInfo/updateModelUsualPower',
    payload: { usualPower: saved.filter((item) => ids.has(item.powerId)) },
  });
  // filter returns a new array, so reversing it leaves the order of saved alone.
  const usualDeleteShuJu = saved.filter((item) => !ids.has(item.powerId)).reverse();
  put({ type: 'PowerInfo/updateState', payload: { usualYuanShuJu: saved, usualDeleteShuJu, usualPowerKnown: done } });
  return true;
}

export async function queryUsualPower({ finishCb }: { finishCb?: () => void }, tools: Effects): Promise<void> {
  // Stays true if the query throws, so the loaded flag is set then too and nobody waits for it
  // forever. Only an answer that came too late leaves the flag alone. finishCb runs in all these
  // cases.
  let isWanted = true;
  try {
    isWanted = await queryFavourites(tools);
  } finally {
    if (isWanted) tools.put({ type: 'PowerInfo/updateState', payload: { usualPowerLoaded: true } });
    finishCb?.();
  }
}

export async function updateUsualPower({ payload }: { payload: FavouriteEdit }, tools: Effects): Promise<void> {
  const { put, select } = tools;
  const { type, item } = payload;
  // An edit that started from an empty list would wipe out what is saved.
  if (!select((s) => s.PowerInfo.usualPowerKnown)) await KivLoading.during(() => queryFavourites(tools));
  // Read from the state again, because the query above may have been refused or overtaken. Saving
  // is then not attempted.
  if (!select((s) => s.PowerInfo.usualPowerKnown)) return tell(t('pleaseRetryLater'));

  const list = edited(
    select((s) => s.PowerInfo.usualYuanShuJu),
    payload,
  )?.map(toSaved);
  // The menu is already a favourite, so neither a request nor a message is needed.
  if (!list) return;
  // The complete list goes out, not just the change: adding A to C sends A, C.
  const answer = await saveCodes(list.map((entry) => entry.moduleCode));
  if (!isDone(answer)) return tell(whyFailed(answer, 'pleaseRetryLater'));
  // Marks every question asked so far as answered. A query still under way may carry the list from
  // before this edit and would otherwise undo it on screen.
  settled = asked;

  tell(t(type === 'add' ? 'addedSuccessfully' : 'alreadyCanceled'));
  // Read after the save, so that changes made to the state during the wait are kept.
  const { usualPower, usualDeleteShuJu } = select((s) => s.PowerInfo);
  const others = (entries: readonly MenuItem[]) => entries.filter((entry) => entry.id !== item.id);
  const shown = type === 'add' ? [item, ...usualPower].map(toSaved) : others(usualPower);
  put({ type: 'PowerInfo/updateModelUsualPower', payload: { usualPower: shown } });
  put({
    type: 'PowerInfo/updateState',
    payload: {
      usualYuanShuJu: list,
      usualDeleteShuJu: type === 'add' ? usualDeleteShuJu : others(usualDeleteShuJu),
    },
  });
}

/**
 * Replaces all favourites at once and resolves to whether the save succeeded. After a refusal the
 * state is untouched, so the caller can keep its own draft.
 */
export async function saveWorkbenche(
  { payload }: { payload: { usualPower: readonly MenuItem[] } },
  { put }: Effects,
): Promise<boolean> {
  // A Set keeps the first place of each code, so A, C, A is sent as A, C.
  const answer = await saveCodes([...new Set(payload.usualPower.map((item) => item.moduleCode))]);
  if (!isDone(answer)) {
    tell(t('saveFailedPleaseRetryLater'));
    return false;
  }
  // As after a single edit, queries still under way must not bring the former list back.
  settled = asked;
  const saved = payload.usualPower.map(toSaved);
  put({ type: 'PowerInfo/updateModelUsualPower', payload: { usualPower: saved } });
  // Adding and removing elsewhere start from what is saved now.
  put({ type: 'PowerInfo/updateState', payload: { usualYuanShuJu: saved, usualPowerKnown: true } });
  tell(t('saveSuccess'));
  return true;
}

/** The granted menu that leads to a page. */
export async function queryMenuWithPagePath(
  { payload }: { payload: { pagePath: string } },
  { select }: Effects,
): Promise<MenuItem | undefined> {
  // Gives the first match, or undefined when no granted menu has that path.
  return grantedItems(select((s) => s.PowerInfo)).find((item) => item.pagePath === payload.pagePath);
}
