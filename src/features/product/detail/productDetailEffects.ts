/*
 * Loads the detail and the share record of a product and hands over to the offers.
 * getProductDetailInfo numbers each load, asks the server, and stores the answer if no newer load
 * has begun; then it dispatches getOffers, which reads that detail from the store. Failures are
 * told in a toast and recorded, and no offers are requested after them. The share and the bare
 * record run beside this and don't touch the load number.
 */
import { toast } from '#/components/dialog/KivToast';
import { sayFailure, whyFailed } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import type { Effects } from '#/shell/store';
import type { SaleKind } from '../saleKind';
import { buyerKeyOf, buyerOf } from './buyer';
import { type Load, type OfferEffects, offerEffects } from './offerEffects';
import {
  type DepositShareRequest,
  type DetailRequest,
  getProductDetail,
  getProductShare,
  type ShareRequest,
} from './productDetailService';
import { businessTypesEnum, type ProductDetail, type ProductShare } from './productRecords';

interface Share {
  params: ShareRequest | DepositShareRequest;
  callback?: (share: ProductShare) => void;
  failCallback?: () => void;
}

type DetailEffects = OfferEffects & {
  /** The newest load wins. The promise ends with the detail itself; offers follow. */
  getProductDetailInfo: (wanted: Load, tools: Effects) => Promise<void>;
  getProductShareInfo: (wanted: Share, tools: Effects) => Promise<void>;
  /** The record alone: nothing that is on show changes. */
  getProductDetailInfoOnly: (wanted: { params: DetailRequest }) => Promise<ProductDetail | undefined>;
};

export const detailEffects = (model: SaleKind['detail']): DetailEffects => ({
  ...offerEffects(model),

  async getProductDetailInfo({ params, prototypeItem, callBack }, { put, select }) {
    put({ type: `${model}/beginLoad` as const });
    // Has to be read after beginLoad, which starts the new load. If product 2 is asked for while 1
    // is under way, the answer for 1 finds another number and is dropped.
    const number = select((s) => s[model].load);
    const isDeposit = params.businessTypes === businessTypesEnum.DELIVERYDEPOSIT;
    // The buyer's fields come last and so win over those in params. Parts of the address that
    // aren't known are sent empty for a deposit, and as 0 otherwise.
    const request = {
      ...params,
      ...buyerOf(
        select((s) => s.Common),
        isDeposit ? '' : '0',
      ),
    };
    // Taken before the wait: the answer belongs to the customer it was asked for, even if another
    // one is chosen meanwhile.
    const loadedFor = buyerKeyOf(select((s) => s.Common));
    const { success, data, resCodeToMessage } = await getProductDetail(request);
    if (select((s) => s[model].load) !== number) return;
    if (!success || !data) {
      put({ type: `${model}/failLoad` as const, loadedFor });
      // A success without a record has no reason to give, so it gets the general text.
      toast(success ? t('systemBusy') : whyFailed({ resCodeToMessage }, 'systemErrorPleaseTryAgainLater'));
      return;
    }
    if (isDeposit && data.itemType === 1 && data.factoryShip === 1) toast(t('quorlaFactoryNotSupportDeposit'), 2500);
    // Must come before getOffers, which takes the product from the store and compares later
    // answers with it.
    put({ type: `${model}/endLoad` as const, productDetail: data, loadedFor });
    void put({ type: `${model}/getOffers` as const, params: request, prototypeItem, callBack });
  },

  async getProductShareInfo({ params, callback, failCallback }, { put }) {
    const { success, data, resCodeToMessage } = await getProductShare(params);
    const productShareInfo = (success && data) || null;
    put({ type: `${model}/setProductShareInfo` as const, productShareInfo });
    if (!productShareInfo) {
      sayFailure({ success, resCodeToMessage }, 'requestFailed');
      failCallback?.();
      return;
    }
    // A callback that throws counts as a failed share, so the caller can tidy up, and the error
    // still goes on to whoever waits for the promise.
    try {
      callback?.(productShareInfo);
    } catch (error) {
      failCallback?.();
      throw error;
    }
  },

  async getProductDetailInfoOnly({ params }) {
    const { success, data } = await getProductDetail(params);
    return (success && data) || undefined;
  },
});
