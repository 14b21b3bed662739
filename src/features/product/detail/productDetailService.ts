/*
 * Asks the gateway for a product's detail, promotions, packs, warranties and share data. The GET
 * calls go through one helper, so they use the same gateway name and key lists, while the warranty
 * bindings are fetched by a POST with an extended list. Answers are handed back as they come,
 * except for share data, whose two possible shapes are brought to one result. Nothing is kept here
 * between calls.
 */
import { request } from '#/net/request';
import type { ServiceResult } from '#/net/result';
import type { Amount } from '#/shell/utils/amounts';
import type {
  BusinessTypes,
  ProductDetail,
  ProductDeviceInfo,
  ProductShare,
  ProductSuits,
  Promotion,
} from './productRecords';

export interface Region {
  provinceId?: string | number;
  cityId?: string | number;
  countyId?: string | number;
  townId?: string | number;
}

export interface DetailRequest extends Region {
  skuId: string;
  shopId?: number | string;
  businessTypes?: BusinessTypes;
  /**
   * Undefined on a page's first load, as no delivery has been wished for yet.
   */
  selectedDeliveryType?: number | string | null;
  /** The price known from the list. */
  vexaPrice?: Amount;
  /**
   * useProduct sends an empty string for a single piece without a code, and leaves the field out
   * for other products.
   */
  sampleCode?: string;
  /** Of the customer. */
  pin?: string;
}

export interface WarrantyRequest {
  applicationEnum: 'YDAPP_CTXCX';
  bindSkuList: ReadonlyArray<{
    mainSkuId: string;
    mainSkuPrice?: Amount;
    shopId: number | string;
    /** The region's ids, joined by "_". */
    area: string;
  }>;
}

export interface ShareRequest {
  skuId?: string;
  skuIdList?: readonly string[];
  shopId?: number | string;
  showAppletCode: boolean;
  /** 0: WeChat, 1: WeCom, 2: the page decides. */
  shareWay: 0 | 1 | 2;
  shareScene?: number;
}

/** The same question, about goods that a deposit is paid for. */
export interface DepositShareRequest extends Pick<ShareRequest, 'skuId' | 'shopId'> {
  hasAppletCode: '1';
  client: '2';
}

/** What products and their promotions say in numbers. */
const numKeys = [
  ...[
    'yn',
    'itemType',
    'skuType',
    'factoryShip',
    'prototypeType',
    'inventoryType',
    'inventory',
    'collectStatus',
    'resultCode',
  ],
  ...['availableDeliveryTypes', 'selectedDeliveryType', 'isDefault', 'sequence', 'cacFlag', 'cacInstallFlag', 'sX'],
  ...['promType', 'promotionLabel', 'minItems', 'num', 'gt', 'charge'],
];

const bigNumKeys = ['skuId'];

const get = <T>(url: string, data: object) =>
  request<T>({ sys: 'tarnGW', url, method: 'GET', numKeys, bigNumKeys, data });

export const getProductDetail = (params: DetailRequest) =>
  get<ProductDetail>('app.production.product.queryBySkuId', params);

/** The skus that services are offered for. */
export const getProductExtendedWarranty = (params: WarrantyRequest) =>
  get<Readonly<Record<string, unknown>>>('app.production.warranty.getFuwuSkuIds', params);

/**
 * Copies numKeys to add `p`, the price of a WarrantyItem, so the list that the GET calls share
 * stays unchanged.
 */
export const getExtendedWarranty = (params: WarrantyRequest) =>
  request<ProductDeviceInfo>({
    sys: 'tarnGW',
    url: 'app.production.warranty.getRelationZip',
    method: 'POST',
    numKeys: [...numKeys, 'p'],
    data: params,
  });

export const getProessionMessage = (params: DetailRequest) =>
  get<{ promoInfos?: readonly Promotion[] | null }>('app.production.discount.getProessionMes', params);

export const queryProductSuits = (params: DetailRequest) =>
  get<ProductSuits>('app.production.discount.getSuits', params);

type ShareAnswer =
  ProductShare | { success: boolean; data?: ProductShare | null; resultData?: { msg?: string } | null };

/** What customers are shown of a product. For deposits, the answer may hold one of its own. */
export async function getProductShare(
  params: ShareRequest | DepositShareRequest,
): Promise<ServiceResult<ProductShare>> {
  const answer = await get<ShareAnswer>('app.production.product.getSkuShareInfo', params);
  const { data } = answer;
  // Tests for the key, not its value, so an inner failure is unwrapped too: an outer success of
  // true around { success: false, resultData: { msg: 'x' } } gives success false, no data and the
  // message 'x'.
  if (!data || !('success' in data)) return { ...answer, data };
  return { success: data.success, data: data.data ?? undefined, resCodeToMessage: data.resultData?.msg };
}
