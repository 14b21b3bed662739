/*
 * Carries out the collection's actions: changes on the server, the paged product query, the share
 * data and the groups. A change puts nothing in the store, so a caller that wants to see its
 * result must reload from a callback. The queries write their answers to the store. For the
 * product list, `beginSearch` marks each query, and an answer is used only while its mark is still
 * the current one.
 */
import { sayFailure } from '#/components/dialog/sayFailure';
import { oneRowEach } from '#/components/list/recordPages';
import type { ServiceResult } from '#/net/result';
import { ListLoadingStateEnum } from '#/shell/enums';
import { Global } from '#/shell/Global';
import type { Effects } from '#/shell/store';
import { getProductShare, type ShareRequest } from '../detail/productDetailService';
import { businessTypesEnum, type ProductShare } from '../detail/productRecords';
import { terminal } from './collectionConstants';
import * as service from './productCollectService';

interface Change<P> {
  params: P;
  /** Runs when it has worked. */
  callBack?: (data: unknown) => void;
  /** Runs in every case. */
  finishCallback?: () => void;
}

/** A change of the collection: when it fails, the staff member is told why. */
const change =
  <P>(send: (params: P) => Promise<ServiceResult>): ((action: Change<P>) => Promise<void>) =>
  async ({ params, callBack, finishCallback }) => {
    // There is no catch: if `send` or `callBack` throws, `finishCallback` still runs and the error
    // goes on to the caller.
    try {
      const { success, data, resCodeToMessage } = await send(params);
      if (success) callBack?.(data);
      else sayFailure({ resCodeToMessage }, 'requestFailed');
    } finally {
      finishCallback?.();
    }
  };

/**
 * The type of `params` follows from the service function, here and in the changes below.
 */
export const productCollect = change(service.productCollect);
export const cancelCollectProduct = change(service.cancelCollectProduct);
export const addCollectProductGroup = change(service.addCollectProductGroup);
export const updateCollectProductGroup = change(service.updateCollectProductGroup);
export const deleteCollectProductGroup = change(service.deleteCollectProductGroup);
export const topUpCollectProduct = change(service.topUpCollectProduct);
export const cancelTopUpCollectProduct = change(service.cancelTopUpCollectProduct);
export const moveGroupCollectProduct = change(service.moveGroupCollectProduct);

interface Search {
  searchRequest: service.CollectionSearch;
  /** Replaces the list instead of adding to it. */
  refreshFlag?: boolean;
  /**
   * Runs only after an answer with data has been stored, not for an outdated, failed or empty one.
   */
  successCallBack?: () => void;
}

/** One page of the collected products. The newest query wins. */
export async function queryCollectProduct(wanted: Search, effects: Effects): Promise<void> {
  const { put, select } = effects;
  // Must come before `search` is read, so that the value read belongs to this query and not to the
  // one before.
  put({ type: 'ProductCollection/beginSearch' });
  const { search } = select((s) => s.ProductCollection);
  try {
    // The await keeps a rejection inside this try; returning the promise would bypass the catch.
    await showPage(wanted, effects);
  } catch (error) {
    const now = select((s) => s.ProductCollection);
    // A newer query keeps its own state. If the list was already stored and `successCallBack`
    // threw, the state is no longer loading and is left as it is.
    if (now.search === search && now.loadingState === ListLoadingStateEnum.loading)
      put({ type: 'ProductCollection/updateData', ...now, loadingState: ListLoadingStateEnum.error });
    throw error;
  }
}

async function showPage(
  { searchRequest, refreshFlag = false, successCallBack }: Search,
  { put, select }: Effects,
): Promise<void> {
  // Read before the request: `search` to recognise this query later, the list and page count to
  // add to or put back.
  const { search, collectionList: shown, totalPages: pages } = select((s) => s.ProductCollection);
  const { success, data, resCodeToMessage } = await service.queryCollectProduct({
    ...searchRequest,
    businessTypes: businessTypesEnum.NORMAL,
    terminal: Global.isPosDevice ? terminal.PDA : terminal.APP,
  });
  // Outdated answers go without a message, even failed ones.
  if (select((s) => s.ProductCollection.search) !== search) return;
  const end = (collectionList: typeof shown, loadingState: ListLoadingStateEnum, totalPages = 0) =>
    put({ type: 'ProductCollection/updateData', collectionList, loadingState, totalPages });

  if (!success) {
    sayFailure({ resCodeToMessage }, 'systemErrorPleaseTryAgainLater');
    // A further page that is missing takes nothing away, and can be asked for again.
    if (!refreshFlag) return void end(shown, ListLoadingStateEnum.error, pages);
    // A failed refresh stores its request and clears the list, so rows of the former search do not
    // stand under the new one.
    put({ type: 'ProductCollection/setSearchRequest', searchRequest });
    return void end([], ListLoadingStateEnum.error);
  }
  // For a further page this is reached only on success. When page 2 fails, the stored request
  // stays at page 1.
  put({ type: 'ProductCollection/setSearchRequest', searchRequest });
  if (!data) return void end(refreshFlag ? [] : shown, ListLoadingStateEnum.complete);
  // Shown rows go first and keep their places: A, B followed by a page with B, C gives A, B, C.
  const products = oneRowEach([...(refreshFlag ? [] : shown), ...(data.content ?? [])], ({ skuId }) => skuId);
  end(products, data.last ? ListLoadingStateEnum.complete : ListLoadingStateEnum.end, data.totalPages);
  successCallBack?.();
}

interface ShareQuery {
  params: ShareRequest;
  callback?: (share: ProductShare) => void;
  failCallback?: () => void;
}

/** What several products are shared with. */
export async function getProductShareInfo(
  { params, callback, failCallback }: ShareQuery,
  { put }: Effects,
): Promise<void> {
  const { success, data, resCodeToMessage } = await getProductShare(params);
  // On failure null replaces the former share data, so products chosen now are not shared with
  // what was fetched for others.
  put({ type: 'ProductCollection/setProductShareInfo', productShareInfo: (success && data) || null });
  if (!success || !data) {
    sayFailure({ success, resCodeToMessage }, 'requestFailed');
    failCallback?.();
    return;
  }
  // An error in `callback` counts as a failure for the caller too, and is then passed on.
  try {
    callback?.(data);
  } catch (error) {
    failCallback?.();
    throw error;
  }
}

/** The groups, as the staff member has named them. */
export async function queryCollectProductGroup(
  { callBack }: { callBack?: (groups: readonly service.CollectionGroup[]) => void },
  { put }: Effects,
): Promise<void> {
  const { success, data, resCodeToMessage } = await service.queryCollectProductGroup();
  // The groups in the store stay as they were, and `callBack` does not run.
  if (!success) return sayFailure({ resCodeToMessage }, 'requestFailed');
  // An empty list, unlike a missing one, lets `SelectGroupPanel` offer a new group.
  const groupList = data ?? [];
  put({ type: 'ProductCollection/setGroupList', groupList });
  callBack?.(groupList);
}
