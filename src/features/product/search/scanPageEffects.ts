import type { ServiceResult } from '#/net/result';
import type { Effects } from '#/shell/store';
import { client } from './productListModel';
import { getRealUrl, queryByScanParam } from './productSearchService';
import type { ProductItem } from './searchRecords';

export interface DecodeRequest {
  codeType: string;
  /** What a price tag's code holds. */
  priceTagId?: string;
  barCode?: string;
}

export interface DecodeResult {
  codeType: string;
  success: boolean;
  message?: string;
  /** Of a price tag the address of its product, of a bar code the products. */
  data?: string | readonly ProductItem[] | null;
}

interface Decoding {
  payload: DecodeRequest;
  /** Isn't called when there is nothing to ask for. */
  callback?: (result: DecodeResult) => void;
}

const resultOf = (
  codeType: string,
  { success, resCodeToMessage, data }: ServiceResult<string | readonly ProductItem[]>,
): DecodeResult => ({ codeType, success, message: resCodeToMessage, data });

/** Asks what a price tag or a bar code stands for. */
export async function decodeScanResult({ payload, callback }: Decoding, { put, select }: Effects): Promise<void> {
  const { codeType, priceTagId, barCode } = payload;
  const { shopId } = select((s) => s.Common.userInfo);
  if (codeType === 'priceTag') {
    if (!priceTagId) {
      console.warn('价签码内容id为空');
      return;
    }
    const answer = await getRealUrl({ priceTag: priceTagId, client });
    if (answer.success) put({ type: 'scanPage/updateState', payload: { priceTagData: answer.data ?? '' } });
    callback?.(resultOf(codeType, answer));
  } else if (codeType === 'barCode') {
    if (!barCode || !shopId) {
      console.warn(`条码内容(${barCode})或门店id(${shopId})为空`);
      return;
    }
    const answer = await queryByScanParam({ scanParam: barCode, shopId });
    if (answer.success) put({ type: 'scanPage/updateState', payload: { barCodeData: answer.data ?? null } });
    callback?.(resultOf(codeType, answer));
  }
}
