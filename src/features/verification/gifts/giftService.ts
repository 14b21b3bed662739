import type { RecordsPage } from '#/components/list/recordPages';
import { request } from '#/net/request';
import type {
  GiftRecordsQuery,
  GiftsGiven,
  GiftVerificationDetail,
  GiftVerificationRow,
  ReceiptForm,
} from './giftRecords';

/** Numbers that can be too long for one, and a code that is compared as text. */
const bigNumKeys = ['receiveFormNum', 'verificationId', 'giftCode', 'giftType'];

const get =
  <T, P extends object>(functionId: string) =>
  (params: P) =>
    request<T>({ functionId, method: 'GET', bigNumKeys, params });

export const queryReceiveFormInfo = get<ReceiptForm, { receiveFormNum: string }>('app.store.gift.receiveForm.info');
export const queryGiftInfo = get<unknown, { cardNum: string; giftCode: string }>('app.store.gift.info');
export const queryGiftVerificationDetail = get<GiftVerificationDetail, { verificationId: string }>(
  'app.store.gift.verification.detail',
);

export const giftVerify = (params: GiftsGiven) =>
  request({ functionId: 'app.store.gift.verify', method: 'POST', params });

/** Pages count from 0 here, and from 1 at the gateway. */
export const queryGiftVerificationPage = (query: GiftRecordsQuery, page: number) =>
  request<RecordsPage<GiftVerificationRow>>({
    functionId: 'app.store.gift.verification.page',
    method: 'GET',
    bigNumKeys,
    params: { ...query, page: page + 1 },
  });
