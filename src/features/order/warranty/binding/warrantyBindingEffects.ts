/*
 * Carries out the slow work of the warrantyBinding model: searching main orders, binding,
 * unbinding and uploading proof pictures. A search marks itself in the state as the newest one and
 * writes its result only while that mark stands. Binding and unbinding don't take a failure at its
 * word: they read the warranty's order detail and count as done if it already shows the wanted
 * outcome. Failures are told by toast, and a callback, where given, learns the outcome last.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { type MessageKey, t } from '#/i18n/i18n';
import { hasNoAnswer, type ServiceResult } from '#/net/result';
import { ListLoadingStateEnum, OrderDetailQuerySceneEnum } from '#/shell/enums';
import type { Effects } from '#/shell/store';
import { getMasterOrderDetail } from '../../model/orderService';
import type { RelatedOrderInfo } from '../../orderRecords';
import type { PhotoBlob } from '../../photos/photoRecords';
import { baseGeneratePreSignUrl, uploadFileToVexa } from '../../photos/photoService';
import type { BindRequest, MainOrderSearch, ProofImage, UnbindRequest } from './bindingRecords';
import * as service from './warrantyBindingService';

/**
 * A call that got no answer always has the network text. Otherwise the failure goes to sayFailure,
 * with the given key as the text to fall back on.
 */
function say(answer: ServiceResult, otherwise?: MessageKey): void {
  if (hasNoAnswer(answer)) toast(t('warrantyBindingNetworkError'));
  else sayFailure(answer, otherwise);
}

/**
 * Shared by a successful binding and by clearSelectedProducts, so that goods and their proofs go
 * together. The search and its results stay.
 */
const nothingChosen = { selectedProducts: [], invoiceImage: [], productImage: [], otherImage: [] };

/** Only the newest search counts. True: it has found an answer. */
export async function searchProducts(
  { payload }: { payload: MainOrderSearch },
  { put, select }: Effects,
): Promise<boolean> {
  // Only the identity of this object counts: two empty objects are never equal, so each search has
  // a mark of its own, even with the same parameters.
  const asked = {};
  // Reads the state anew at each call, as another search may have begun during the wait.
  const isNewest = () => select((state) => state.warrantyBinding.asked) === asked;
  put({ type: 'warrantyBinding/updateState', payload: { asked, loadingState: ListLoadingStateEnum.loading } });
  KivLoading.show();
  let answer: Awaited<ReturnType<typeof service.searchMainOrders>>;
  try {
    answer = await service.searchMainOrders(payload);
  } finally {
    // Runs even if the search throws. An older search leaves the indicator alone, because it now
    // belongs to the newer one.
    if (isNewest()) KivLoading.hide();
  }
  // Comes before any write, so a late answer can neither replace the list nor show a toast.
  if (!isNewest()) return false;
  const { success, data } = answer;
  if (!success || !data) {
    // The parameters are kept although nothing was found, but bindMethod is left out and so keeps
    // its value from the last search that had an answer.
    const nothing = { productList: [], totalCount: 0, hasMore: false, searchParams: payload, asked: null };
    put({ type: 'warrantyBinding/updateState', payload: { ...nothing, loadingState: ListLoadingStateEnum.error } });
    say(answer, 'warrantyBindingNetworkError');
    return false;
  }
  const { totalItem = 0, pageNum = 1, pageSize = 10 } = data;
  const found = data.orderList ?? [];
  // With 25 in total and 10 a page, page 2 has more (20 < 25) and page 3 has not (30). An empty
  // page ends the list whatever the total says, or the same question could be asked on and on.
  const hasMore = found.length > 0 && pageNum * pageSize < totalItem;
  put({
    type: 'warrantyBinding/updateState',
    payload: {
      // A function, so that further pages are added to the list as it is at the moment of writing.
      // Page 1, or a search without a page number (NaN > 1 is false), replaces the list.
      productList: ({ productList }) => (Number(payload.pageNum) > 1 ? [...productList, ...found] : found),
      totalCount: totalItem,
      hasMore,
      searchParams: payload,
      bindMethod: payload.bindMethod ?? null,
      asked: null,
      loadingState: hasMore ? ListLoadingStateEnum.end : ListLoadingStateEnum.complete,
    },
  });
  return true;
}

/** What a warranty is bound to now; nothing when it can't be found out. */
async function boundTo(orderId = ''): Promise<readonly RelatedOrderInfo[] | undefined> {
  const { success, data } = await getMasterOrderDetail({ orderId, queryScene: OrderDetailQuerySceneEnum.COMMON });
  // An empty list and undefined must stay apart: the first says that the warranty is bound to
  // nothing, the second that nobody knows. Unbinding relies on this.
  return success && data ? (data.orderRelatedInfo?.relatedList ?? []) : undefined;
}

async function isBound({ docId, mainSku }: BindRequest): Promise<boolean> {
  const bound = await boundTo(docId);
  // Each line needs an entry with both its order number and its SKU; the number may match either
  // of two codes. Both sides are compared as strings, since ids may come as numbers. If the detail
  // couldn't be read, a line finds no match and counts as not bound.
  return mainSku.every(({ mainSkuOrderNo, mainSkuCode }) =>
    bound?.some(
      ({ outOrderCode, relatedOrderCode, relatedSkuId }) =>
        [outOrderCode, relatedOrderCode].map(String).includes(String(mainSkuOrderNo)) &&
        String(relatedSkuId) === String(mainSkuCode),
    ),
  );
}

interface Work<P> {
  payload: P;
  callback?: (isDone: boolean) => void;
}

export async function submitBind({ payload, callback }: Work<BindRequest>, { put }: Effects): Promise<void> {
  const answer = await KivLoading.during(async () => {
    const given = await service.bindWarranty(payload);
    // It may have been bound although nobody said so, or a try before this one.
    return given.success || !(await isBound(payload)) ? given : { success: true };
  });
  if (answer.success) {
    toast(t('warrantyBindingBindSuccess'));
    // Only after a success: after a refusal the choice and the pictures stay for another try.
    put({ type: 'warrantyBinding/updateState', payload: nothingChosen });
  } else say(answer, 'warrantyBindingBindFailed');
  callback?.(answer.success);
}

export async function executeUnbindAll({ payload, callback }: Work<UnbindRequest>): Promise<void> {
  const answer = await KivLoading.during(async () => {
    // An unknown state gives undefined, which is not 0, so the failure stands. Only a list that
    // was read and is empty turns it into a success.
    const given = await service.unbindWarranty(payload);
    // A colleague may have been faster, or only the answer was lost.
    return given.success || (await boundTo(payload.docId))?.length !== 0 ? given : { success: true };
  });
  if (answer.success) toast(t('warrantyBindingUnbindSuccess'));
  else say(answer, 'warrantyBindingNetworkError');
  callback?.(answer.success);
}

interface Upload {
  payload: { businessType: number; blob: PhotoBlob };
  callback?: (image: ProofImage | null) => void;
}

/**
 * Works in two steps: a signed address is fetched for the file name, then the picture is sent
 * there. Either step can fail, which shows a toast and gives the callback null.
 */
export async function uploadPic({ payload: { businessType, blob }, callback }: Upload): Promise<void> {
  // Cuts from the first dot to the end, so 'a.b.png' becomes 'a.jpg'.
  const name = (blob.data?.name ?? 'photo').replace(/\..*$/s, '.jpg');
  const image = await KivLoading.during(async (): Promise<ProofImage | null> => {
    const signed = await baseGeneratePreSignUrl({ fileNames: [name], businessType });
    // A failed call or one without data gives an empty list here, so taking the first entry yields
    // undefined instead of throwing.
    const [place] = (signed.success && signed.data) || [];
    if (!place) {
      sayFailure(signed, 'warrantyBindingImageUploadFailed');
      return null;
    }
    const { fileName, ossUrl, preSignUrl } = place;
    const { data } = await uploadFileToVexa(blob, preSignUrl);
    // Only data of length zero counts as a finished upload; missing data is a failure as well. The
    // time serves as the id of the picture.
    if (data?.length === 0) return { fileName, ossUrl, uri: ossUrl, id: Date.now() };
    toast(t('warrantyBindingImageUploadFailed'));
    return null;
  });
  callback?.(image);
}

/**
 * Puts the whole model back to its initial state, the search included. The callback runs after
 * that and already finds it reset.
 */
export function clearState({ callback }: { callback?: () => void }, { put }: Effects): void {
  put({ type: 'warrantyBinding/resetState' });
  callback?.();
}

export function clearSelectedProducts({ callback }: { callback?: () => void }, { put }: Effects): void {
  put({ type: 'warrantyBinding/updateState', payload: nothingChosen });
  callback?.();
}
