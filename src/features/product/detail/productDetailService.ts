import { request } from '#/net/request';
import type { BusinessTypes, ProductDetail, ProductDeviceInfo, ProductShare, ProductSuits, Promotion } from './records';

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
  selectedDeliveryType?: number | string | null;
  /** The price known from the list. */
  vexaPrice?: string | number | null;
  sampleCode?: string;
  /** Of the customer. */
  pin?: string;
}

export interface WarrantyRequest {
  applicationEnum: 'YDAPP_CTXCX';
  bindSkuList: ReadonlyArray<{
    mainSkuId: string;
    mainSkuPrice?: string | number | null;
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
  ...['promType', 'promotionLabel', 'minItems', 'num', 'gt'],
];

const bigNumKeys = ['skuId'];

const get = <T>(url: string, data: object) =>
  request<T>({ sys: 'tarnGW', url, method: 'GET', numKeys, bigNumKeys, data });

export const getProductDetail = (params: DetailRequest) =>
  get<ProductDetail>('app.production.product.queryBySkuId', params);

/** The skus that services are offered for. */
export const getProductExtendedWarranty = (params: WarrantyRequest) =>
  get<Readonly<Record<string, unknown>>>('app.production.warranty.getFuwuSkuIds', params);

export const getExtendedWarranty = (params: WarrantyRequest) =>
  request<ProductDeviceInfo>({
    sys: 'tarnGW',
    url: 'app.production.warranty.getRelationZip',
    method: 'POST',
    numKeys,
    data: params,
  });

export const getProessionMessage = (params: DetailRequest) =>
  get<{ promoInfos?: readonly Promotion[] | null }>('app.production.discount.getProessionMes', params);

export const queryProductSuits = (params: DetailRequest) =>
  get<ProductSuits>('app.production.discount.getSuits', params);

export const getProductShare = (params: ShareRequest) =>
  get<ProductShare>('app.production.product.getSkuShareInfo', params);
