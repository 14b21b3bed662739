import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import { getAddress } from '#/features/customer/address/addressService';
import { getQRCode as loadCode } from '#/features/customer/auth/authService';
import { codePictureOf } from '#/features/customer/auth/codePicture';
import type { CodeRequest } from '#/features/customer/auth/customerRecords';
import { writeOnce } from '#/net/writeOnce';
import { type Newest, newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import * as service from './batchService';
import {
  type BatchChange,
  type BatchDetail,
  type SubmitOutcome,
  serviceCustomerStatusEnum,
} from './serviceBatchRecords';

const TIME = 5000;

/** Whose sale it is: what comes for another one changes nothing. */
const batchOf = (select: Effects['select']): string => select((s) => s.SmartComfortHome.smartQuickPayInfo.batchCode);

/** By batch: another one may be loaded on a page above. */
const details = new Map<string, Newest>();

function beginDetail(batchCode: string): () => boolean {
  const requests = details.get(batchCode) ?? newestOnly();
  details.set(batchCode, requests);
  return requests.begin();
}

/** Loads a batch, and then the address that it goes to. Tells whether the batch is there. */
export async function getInvoiceQualification(
  { params }: { params: { batchCode: string } },
  { put, select }: Effects,
): Promise<BatchDetail | null> {
  const isNewest = beginDetail(params.batchCode);
  const answer = await KivLoading.during(() => service.queryInteractionBatchDetail(params));
  if (!isNewest() || batchOf(select) !== params.batchCode) return null;
  if (!answer.success || !answer.data) {
    sayFailure(answer, 'serverError', TIME);
    return null;
  }
  const detail = answer.data;
  const addressId = detail.addressId ?? '';
  put({ type: 'SmartComfortHome/setSmartQuickPayInfo', smartQuickPayInfo: { isCanChangeAddress: !addressId } });
  put({ type: 'SmartComfortInformationFill/setInformationFillDetail', informationFillDetail: detail });
  await put({ type: 'SmartComfortInformationFill/queryAddressAndUpdate', params: { addressId } });
  return detail;
}

/** Makes the address of the batch that of the sale. */
export async function queryAddressAndUpdate(
  { params: { addressId } }: { params: { addressId?: string | null } },
  { put, select }: Effects,
): Promise<void> {
  const { batchCode, quickSaleAddressVo } = select((s) => s.SmartComfortHome.smartQuickPayInfo);
  if (addressId && String(quickSaleAddressVo?.addressId) === String(addressId)) return;
  const setAddress = (address: typeof quickSaleAddressVo, isGone = false) =>
    put({
      type: 'SmartComfortHome/setSmartQuickPayInfo',
      smartQuickPayInfo: { quickSaleAddressVo: address, ...(isGone && { isCanChangeAddress: true }) },
    });
  if (!addressId) {
    setAddress({});
    return;
  }
  const pin = select((s) => s.Common.currentCpin) ?? '';
  // Nothing goes to the one that stood there before.
  if (quickSaleAddressVo?.addressId) setAddress(null);
  const { success, data } = await getAddress({ addressId: String(addressId), pin });
  if (batchOf(select) !== batchCode) return;
  const address = data?.addressList?.[0] ?? null;
  // Where the customer has deleted it, another one has to do.
  setAddress(address, success && !address);
}

export async function updateInteractionBatch({
  params,
  callBack,
}: {
  params: BatchChange;
  callBack?: () => void;
}): Promise<unknown> {
  const answer = await KivLoading.during(() => service.updateInteractionBatch(params));
  if (!answer.success) {
    sayFailure(answer, 'serverError', TIME);
    return null;
  }
  callBack?.();
  return answer.data ?? true;
}

const SUBMITTED: readonly number[] = [serviceCustomerStatusEnum.PARTIAL_SUBMIT, serviceCustomerStatusEnum.ALL_SUBMIT];

/** Gives an empty outcome when the batch is submitted, but the answer that told what has become of it was lost. */
export async function submitInteractionBatch({
  params,
}: {
  params: { batchCode: string; virtualAssetsFlag: boolean };
}): Promise<SubmitOutcome | null> {
  const { batchCode } = params;
  const answer = await KivLoading.during(() =>
    writeOnce({
      place: `batch ${batchCode}`,
      write: () => service.submitInteractionBatch(params),
      look: () => service.queryCustomerList({}),
      isDone: ({ data }) => data?.some((one) => one.batchCode === batchCode && SUBMITTED.includes(Number(one.status))),
    }),
  );
  if (answer.success) return answer.data ?? {};
  sayFailure(answer, 'serverError', TIME);
  return null;
}

/** The picture of a code; nothing when there is none. */
export async function getQRCode({ scene }: { scene: CodeRequest }): Promise<string | undefined> {
  const answer = await loadCode(scene);
  if (answer.success) return (await codePictureOf(scene, answer.data ?? {})) || undefined;
  sayFailure(answer);
  return undefined;
}
