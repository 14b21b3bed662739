/*
 * Asks the gateway for filed applications and the product search for what can be applied for. Both
 * page loaders take a page counted from 0 and give a `PageAnswer`, so a list can load either in
 * the same way. Shop and staff member are read from the store on each call, not passed in, so a
 * change of shop counts from the next request on.
 */
import type { PageAnswer } from '#/components/list/recordPages';
import { getProductList } from '#/features/product/search/productSearchService';
import { SORT_TYPE } from '#/features/product/search/searchRecords';
import { request } from '#/net/request';
import { getStore } from '#/shell/store';
import type { Amount } from '#/shell/utils/amounts';
import { PAPERS, type PaperSearch } from '../papers/PaperList';
import { educationRange } from './educationRange';
import type { ApplicationDetail, ApplicationRow } from './educationRecords';

/**
 * Shared by the list and the details, so that both treat the same fields alike.
 */
const numKeys = ['status', 'totalPages', 'tokenSendStatus'];
const bigNumKeys = ['formNum', 'skuId'];

/** A page of what the staff member has applied for in this store. */
export function getApplyList(
  { word: appleNum, status }: PaperSearch,
  page: number,
): Promise<PageAnswer<ApplicationRow>> {
  const { userInfo, shopInfo } = getStore().getState().Common;
  const whose = { createBy: userInfo.vexaErp, storeCode: shopInfo.id };
  return request({
    functionId: 'app.appleEduDiscountForm.page',
    method: 'GET',
    numKeys,
    bigNumKeys,
    params: { page, size: PAPERS, status, appleNum, ...whose },
  });
}

/**
 * Asks with the current shop as well as the number, as the list does.
 */
export const getApplyDetails = (formNum: string) =>
  request<ApplicationDetail>({
    functionId: 'app.appleEduDiscountForm.detail',
    method: 'GET',
    numKeys,
    bigNumKeys,
    params: { formNum, storeCode: getStore().getState().Common.shopInfo.id },
  });

/** Found products, and those that are applied for. */
export interface EducationProduct {
  skuId: string;
  skuName?: string;
  /** The whole address. */
  picture?: string;
  salePrice?: Amount;
  skuPrice?: Amount;
  marketable?: boolean;
}

const FOUND = 20;

/** A page of the products that can be applied for. */
export async function findProducts({ word }: { word: string }, page: number): Promise<PageAnswer<EducationProduct>> {
  const { shopInfo } = getStore().getState().Common;
  // The search counts its pages from 1, so page 0 here asks for `pageNum` 1. Without a shop id the
  // last spread adds nothing, and the search goes out with neither shop nor address.
  const answer = await getProductList({
    pageNum: page + 1,
    pageSize: FOUND,
    skuSearchParam: word,
    sortType: SORT_TYPE.comprehensive,
    ...educationRange,
    ...(shopInfo.id && {
      shopId: shopInfo.id,
      provinceId: shopInfo.storeAddressProvince,
      cityId: shopInfo.storeAddressCity,
      countyId: shopInfo.storeAddressCountry,
      townId: shopInfo.storeAddressStreet,
    }),
  });
  // When the answer has no data, `content` and `totalPages` stay undefined, which differs from an
  // empty page. Whatever else the answer holds is passed on unchanged.
  const { list, pages: totalPages, addrPrefix = '' } = answer.data ?? {};
  const content = list?.map(({ skuId, skuName, mainPic, salePrice, skuPrice, marketable }) => ({
    skuId,
    skuName,
    salePrice,
    skuPrice,
    marketable,
    // The next search may have its pictures elsewhere.
    picture: mainPic ? addrPrefix + mainPic : undefined,
  }));
  return { ...answer, data: { content, totalPages } };
}
