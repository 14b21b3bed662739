import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { openScanner, type ScanRequest } from '#/features/scan/scanPage';
import { VexaNativeToast } from '#/kit/VexaNativeToast';
import { Global } from '#/shell/Global';
import { type Effects, keeping } from '#/shell/store';
import type { CommonState, IntentionsListInfo } from './commonState';
import { type ShortData, shortDataDecompress } from './sessionService';

/** Its name in the language of the screen on which the customer put the list together. */
const namesOfAll = ['全部', 'All'];

/** The name of the group that holds all goods of an intention list; `all` is its name here. */
export const groupOfAll = (groups: IntentionsListInfo, all: string): string =>
  [all, ...namesOfAll].find((name) => Object.hasOwn(groups, name)) ?? all;

function showBusy(message: string | undefined): void {
  const text = message || '系统开小差了，请稍后重试～～';
  if (Global.isPosDevice) VexaNativeToast.show(text);
  else toast(text);
}

export const saleEffects = {
  toScanPage: (request: ScanRequest): Promise<void> => openScanner(request),

  /** Shortens a text or gives back what a short code stands for; false when that fails. */
  async shortDataDecompress({ payload }: { payload: ShortData }): Promise<string | object | false | undefined> {
    const { success, data, resCodeToMessage } = await KivLoading.during(() => shortDataDecompress(payload));
    if (success) return data;
    showBusy(resCodeToMessage);
    return false;
  },

  async getIntentionsList(
    { payload }: { payload: { intentionsListInfo: IntentionsListInfo; all: string } },
    { put }: Effects,
  ): Promise<void> {
    const { intentionsListInfo, all } = payload;
    put({ type: 'Common/setIntentionsListInfo', intentionsListInfo });
    const skuIds = (intentionsListInfo[groupOfAll(intentionsListInfo, all)] ?? []).map(({ sku }) => sku);
    // What an earlier search has found is none of the customer's.
    const search = { searchRequest: { skuIds }, refreshFlag: true, sift: false };
    await put({ type: 'productList/getProductList', ...search });
  },
};

const keep = keeping<CommonState>();

export const saleReducers = {
  setBusinessType: keep('businessType'),
  setScanResultInfo: keep('scanResultInfo'),
  setIntentionsListInfo: keep('intentionsListInfo'),
  setSalesScene: keep('salesScene'),
  setSmartContractInfo: keep('smartContractInfo'),
  setSmartOpportunityInfo: keep('smartOpportunityInfo'),
};
