import { createElement } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { whyFailed } from '#/components/dialog/sayFailure';
import { notBuilt } from '#/components/page/notBuilt';
import type { CodeOwner } from '#/features/customer/customerAuthModel';
import type { ScanResult } from '#/features/scan/scanPage';
import { t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import { Actions, isRoute, notePage } from '#/shell/Actions';
import { productSalesBusinessTypeEnum as sales, scanTypeCode } from '#/shell/enums';
import { Global } from '#/shell/Global';
import { dispatch, getStore } from '#/shell/store';
import { LookUpSign } from './LookUpSign';
import { client } from './productListModel';
import { salesTypeOf } from './salesTypes';
import type { DecodeResult } from './scanPageEffects';
import type { LookUpFailure } from './scanProductListEffects';
import { type SearchAnswer, type SearchRequest, SORT_TYPE, SOURCE_TYPE } from './searchRecords';
import { skuIdOf } from './skuIdOf';

const SAMPLE = 'sa';
const PRICE_TAG = 'priceTag';

/** Why a code leads nowhere. The scanner reads on meanwhile. */
const refuse = (text: string) => toast(text, 5000);
const refuseSample = () => refuse(t('sampleCodeNotSupportScanSearch'));

const businessType = () => getStore().getState().Common.businessType;

/** Whether the scanner that read a code still waits for what it leads to. */
type IsWanted = () => boolean;

/** In place of the scanner. Terminals scan on a page of the host: there, it is the search that lies on top. */
function open(routeName: string, props?: object): void {
  if (!isRoute(routeName)) notBuilt(routeName);
  else Actions[Global.isPosDevice ? 'push' : 'replace']({ routeName, props });
}

interface ListCode {
  scanType: string;
  source: string;
}

/** The code under which a tablet or large screen shows a customer's intention list. */
function listCodeOf(text: string): ListCode | undefined {
  try {
    const code: Partial<ListCode> | null = JSON.parse(text);
    const { scanType, source } = code ?? {};
    return scanType === scanTypeCode.intentionsList && (source === '1' || source === '3')
      ? { ...code, scanType, source }
      : undefined;
  } catch {
    return undefined;
  }
}

async function openIntentionsList(code: ListCode, content: string, isWanted: IsWanted): Promise<void> {
  dispatch({ type: 'Common/setScanResultInfo', scanResultInfo: code });
  let result: ServiceResult<CodeOwner> | string | undefined;
  await dispatch({
    type: 'CustomerAuth/resolveCustomerCode',
    params: { scanType: code.scanType, content, isIntentionsList: true },
    callback: (answer) => {
      result = answer;
    },
  });
  if (typeof result !== 'object' || !result.success || !isWanted()) return;
  const intentionsListInfo = result.data?.intentionInfo ?? {};
  await dispatch({ type: 'Common/getIntentionsList', payload: { intentionsListInfo, all: t('all') } });
  if (isWanted()) open('IntentionsListView');
}

async function openPriceTag(scan: ScanResult, isWanted: IsWanted): Promise<void> {
  let result: DecodeResult | undefined;
  await dispatch({
    type: 'scanPage/decodeScanResult',
    payload: { priceTagId: scan.data, codeType: PRICE_TAG },
    callback: (answer) => {
      result = answer;
    },
  });
  if (!isWanted()) return;
  const skuId = result?.success ? skuIdOf(result.data) : '';
  const isNormal = businessType() === sales.NORMAL.key || businessType() === sales.NORMAL_SELL_ON_CREDIT.key;
  if (!skuId) refuse((!result?.success && result?.message) || t('decodeFailed'));
  else if (isNormal) open('ProductDetail', { skuId });
  else await lookUp(skuId, scan, isWanted);
}

const query = (searchRequest: SearchRequest) =>
  new Promise<SearchAnswer>((resolve, reject: (failure: LookUpFailure) => void) => {
    void dispatch({ type: 'scanProductList/queryProduct', searchRequest, resolve, reject }).then(() => reject({}));
  });

/** The ways in which a code may name a product, the likeliest first. */
function requestsFor(code: string): SearchRequest[] {
  const { sourceType, isPublic } = salesTypeOf(businessType());
  const base: SearchRequest = {
    pageNum: 1,
    pageSize: 10,
    sortType: SORT_TYPE.comprehensive,
    sourceType,
    clientSource: client,
    ...(isPublic && { businessType: 1 }),
  };
  const requests = [
    { ...base, skuSearchParam: code },
    { ...base, scanParam: code },
  ];
  if (sourceType !== SOURCE_TYPE.store) return requests;
  return [...requests, ...requests.map((request) => ({ ...request, sourceType: SOURCE_TYPE.online }))];
}

async function lookUp(code: string, { data, codeType }: ScanResult, isWanted: IsWanted): Promise<void> {
  if (businessType() === sales.CLEARANCE.key) {
    await searchClearance(code, isWanted);
    return;
  }
  for (const request of requestsFor(code)) {
    const { list } = await query(request);
    if (!isWanted()) return;
    const [product, ...others] = list ?? [];
    if (product && others.length === 0) {
      const { skuId } = product;
      if (request.sourceType === SOURCE_TYPE.sample) open('prototypeProductDetail', { skuId, prototypeItem: product });
      else open('ProductDetail', { skuId });
      return;
    }
    if (product) break;
  }
  open('QrCodeProductListPage', { sourceType: businessType(), data, codeType });
}

/** The clearance list lies below, and shows what is found. */
async function searchClearance(code: string, isWanted: IsWanted): Promise<void> {
  const searchRequest: SearchRequest = {
    pageNum: 1,
    pageSize: 10,
    sortType: SORT_TYPE.comprehensive,
    sourceType: null,
    clientSource: client,
    skuSearchParam: code,
    searchValue: '',
    selectId: '',
    changeTabNum: 1,
    priceNum: 0,
    refreshing: false,
    clearSkuFlag: true,
  };
  await dispatch({ type: 'productList/getProductList', searchRequest, refreshFlag: true });
  if (isWanted()) Actions.popToWithProps('prototypeProductList', { code });
}

async function openCode(scan: ScanResult, isWanted: IsWanted): Promise<void> {
  const { data, codeType, isManualInput } = scan;
  const listCode = listCodeOf(data);
  if (listCode) await openIntentionsList(listCode, data, isWanted);
  else if (codeType === 'SA') refuseSample();
  // A search for nothing would find anything.
  else if (!data.trim()) refuse(t('decodeFailed'));
  // The address of a price tag may be typed too.
  else if (codeType === PRICE_TAG) await openPriceTag(scan, isWanted);
  else if (isManualInput && data.slice(0, 2).toLowerCase() === SAMPLE) refuseSample();
  else await lookUp(data, scan, isWanted);
}

let scanner = 0;
let isLooking = false;

/** Whatever the last scanner still looks for opens nothing any more. */
export function leaveScanner(): void {
  scanner += 1;
  if (isLooking) KivLoading.hide();
  isLooking = false;
}

/** Opens the scanner, whose codes lead to products. It ignores further codes while it looks one up. */
export function scanProducts(): void {
  leaveScanner();
  const own = scanner;
  const isOpen = () => scanner === own;
  const scanCallback = async (scan: ScanResult) => {
    if (isLooking || !isOpen()) return;
    // A notice may lead to a page above, which belongs to another sale.
    const isStillOnTop = notePage();
    const isWanted = () => isOpen() && isStillOnTop();
    isLooking = true;
    // The way back stays free.
    KivLoading.show({ loadingType: 1, loadingView: createElement(LookUpSign) });
    try {
      await openCode(scan, isWanted);
    } catch (failure) {
      const { resCodeToMessage } = failure as LookUpFailure;
      if (isWanted()) refuse(whyFailed({ resCodeToMessage }, 'systemErrorPleaseTryAgainLater'));
    }
    if (!isOpen()) return;
    KivLoading.hide();
    isLooking = false;
  };
  const payload = { useScanPageV2: true, returnV1ScanResult: true, scanOnce: false };
  void dispatch({ type: 'Common/toScanPage', payload, scanCallback });
}
