import type { Amount } from '#/shell/utils/amounts';

/** How a customer's quick sale stands. */
export const serviceCustomerStatusEnum = { TO_BE_SUBMIT: 1, PARTIAL_SUBMIT: 2, ALL_SUBMIT: 3, FAIL_SUBMIT: 4 } as const;

/** A quick sale in a list. */
export interface CustomerBatch {
  batchCode: string;
  customerPin: string;
  customerNickName?: string;
  /** One of `serviceCustomerStatusEnum`. */
  status?: number;
}

/** What submitting a batch leads to; a batch also says which of them it calls for. */
export const InformationFillSceneTypes = {
  /** Orders to pay: no contract is needed. */
  unrequired: 'unrequired',
  /** A contract that the manager approves and hands out the code of. */
  save: 'save',
  /** A contract that the customer confirms by its code. */
  submit: 'submit',
  fail: 'fail',
} as const;

/** Work at the customer's home. */
export interface ServiceProduct {
  productCode: string;
  productName?: string;
  mainImage?: string | null;
  /** Null: nobody has worked out a price yet. */
  price?: Amount;
  quantity?: number;
  category?: number;
  categoryName?: string;
}

/** Goods in a quotation, or what comes with them. */
export interface QuotedSku {
  skuId: string;
  skuName?: string;
  imgPrefix?: string;
  imgUrl?: string;
  price?: Amount;
  num?: number;
  /** 0: goods, 1: attachment, 2 and 3: gift, 5: service. */
  itemType?: number;
  /** The class of the goods: a `category` of services. */
  smartComfortItemType?: number;
}

export interface QuotedProduct {
  /** 3: a bundle. */
  itemType?: number;
  childProvisionalCartProductList?: readonly QuotedProduct[] | null;
  provisionalOrderSkuDTOList?: readonly QuotedSku[] | null;
}

export interface BatchQuotation {
  /** One of `quotationStateEnum`. */
  state?: number;
  stateName?: string;
  totalPrice?: Amount;
  provisionalCartProductDTOList?: readonly QuotedProduct[] | null;
  serviceProductInfos?: readonly ServiceProduct[] | null;
}

/** The rooms of a home. */
export interface HouseType {
  roomNum?: number;
  hallNum?: number;
  kitchenNum?: number;
  toiletNum?: number;
}

/** All that is known of one customer's quick sale. */
export interface BatchDetail extends HouseType {
  batchCode: string;
  customerPin?: string;
  addressId?: string | null;
  /** "YYYY-MM-DD": when work on the home begins. */
  plannedCommenceDate?: string | null;
  floorHeight?: number | string | null;
  totalArea?: number | string | null;
  /** One of `InformationFillSceneTypes`. */
  submitType?: string;
  provisionalOrderResDTOList?: readonly BatchQuotation[] | null;
}

export interface SubmitOutcome {
  /** One of `InformationFillSceneTypes`. */
  sceneType?: string;
  /** The orders that came of it. */
  externalCodes?: readonly string[] | null;
  contractCode?: string | null;
}

/** What a batch learns, by the page that tells it. */
export type BatchChange = { batchCode: string } & (
  | ({ sceneType: 'opportunity'; floorHeight?: string | null; totalArea?: string | null } & HouseType)
  | { sceneType: 'construction'; plannedCommenceDate: string }
  | ({ sceneType: 'address' } & Partial<
      Record<
        | ('addressId' | 'provinceName' | 'cityName' | 'countyName' | 'townName' | 'addressDetail')
        | ('provinceId' | 'cityId' | 'countyId' | 'townId'),
        string | number | null
      >
    >)
);
