import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { openScanner, type ScanRequest } from '#/features/scan/shared/scanPage';
import { VexaNativeToast } from '#/kit/VexaNativeToast';
import { Global } from '#/shell/Global';
import { type Effects, keeping } from '#/shell/store';
import { comfortSaleEffects } from './comfortSale';
import type { CommonState } from './commonModel';
import { type ShortData, shortDataDecompress } from './sessionService';

/** Products by the name of their group. */
export type IntentionsListInfo = Readonly<Record<string, ReadonlyArray<{ sku: string; num?: number }>>>;

/** Its name in the language of the screen on which the customer put the list together. */
const namesOfAll = ['全部', 'All'];

/** The name of the group that holds all goods of an intention list; `all` is its name here. */
export const groupOfAll = (groups: IntentionsListInfo, all: string): string =>
  [all, ...namesOfAll].find((name) => Object.hasOwn(groups, name)) ?? all;

/** The customer of a contract, with what has been decrypted for the sale. */
interface ContractCustomer {
  pin?: string;
  name?: string;
  mobile?: string;
  customerName?: string;
  cumstomerPhone?: string;
  addressDetail?: object;
}

/** A sale that goes on once what has opened above its page is closed. */
export interface WaitingSale {
  /** The route of that page. */
  page?: string;
  /** Whether it is a walk-in customer's. */
  isPublicPin: boolean;
}

/** The sale in progress. */
export interface SaleState {
  /** Kind of sale that the menu has begun. */
  businessType: string;
  /** What the code of a tablet or large screen held. */
  scanResultInfo: { scanType?: string; source?: string; content?: { intentionId?: string } };
  intentionsListInfo: IntentionsListInfo;
  salesScene: '' | 'opportunitySales' | 'contractSales' | 'quickSales';
  smartContractInfo: { customerInfo?: ContractCustomer; externalOrderCode?: string };
  smartOpportunityInfo: { externalOrderCode?: string };
  /** Those that are put aside, the newest last. */
  waitingSales: readonly WaitingSale[];
  /** Whether products show the selling points of the AI. */
  isNewAIHelperFlag: boolean;
}

export const saleState: SaleState = {
  businessType: '',
  scanResultInfo: {},
  intentionsListInfo: {},
  salesScene: '',
  smartContractInfo: {},
  smartOpportunityInfo: {},
  waitingSales: [],
  isNewAIHelperFlag: true,
};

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

  ...comfortSaleEffects,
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
