/*
 * Loads the details of a sku that may replace a cart line, then the services on offer for it.
 * Details are stored first; a second request finds out whether there are services for the sku, and
 * only then does a further effect fetch them. In `productDeviceInfo`, null means not known yet and
 * an empty object means there are none. Answers that come after a newer query or a change of cart
 * owner are dropped.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import {
  type DetailRequest,
  getExtendedWarranty,
  getProductDetail,
  getProductExtendedWarranty,
  type WarrantyRequest,
} from '#/features/product/detail/productDetailService';
import type { ProductDeviceInfo } from '#/features/product/detail/productRecords';
import { t } from '#/i18n/i18n';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import type { Amount } from '#/shell/utils/amounts';
import type { CartName } from './question';

interface SkuQuery {
  params: DetailRequest & {
    /** The line's price without the cash gifts that were chosen. */
    mainSkuPrice?: Amount;
  };
}

export interface SkuPanel {
  /** The sku that is to take a line's place, with the services on offer for it. */
  getProductDetailInfo: (action: SkuQuery, tools: Effects) => Promise<void>;
  getProductExtendedWarrantyInfo: (action: { params: WarrantyRequest }, tools: Effects) => Promise<void>;
}

/**
 * Missing or empty parts become '0': '1-72' gives province '1', city '72', county '0' and town
 * '0', and null gives four zeros.
 */
function regionOf(locationId: string | null | undefined) {
  const [provinceId, cityId, countyId, townId] = (locationId ?? '').split('-');
  return { provinceId: provinceId || '0', cityId: cityId || '0', countyId: countyId || '0', townId: townId || '0' };
}

export function skuPanel(cart: CartName): SkuPanel {
  const queries = newestOnly();
  return {
    async getProductDetailInfo({ params }, { put, select }) {
      const isNewest = queries.begin();
      const { owner, cartInfos } = select((s) => s[cart]);
      // Being the newest isn't enough: the cart may have passed to another owner without a new
      // query.
      const isWanted = () => isNewest() && select((s) => s[cart].owner) === owner;
      const region = regionOf(cartInfos.locationId);
      put({ type: `${cart}/setProductDetailLoading` as const, productDetailLoading: 1 });
      const { success, data } = await KivLoading.during(() => getProductDetail({ ...params, ...region })).finally(
        () => {
          // Runs on rejection, too. An older query leaves the flag alone, since the newer one is
          // still loading.
          if (isNewest()) put({ type: `${cart}/setProductDetailLoading` as const, productDetailLoading: -1 });
        },
      );
      if (!isWanted()) return;
      // A failure clears the details; a success without data keeps the former ones and only shows
      // a message.
      if (!success) put({ type: `${cart}/setProductDetail` as const, productDetail: {} });
      if (!success || !data) return toast(t(success ? 'systemBusy' : 'requestFailed'));
      put({ type: `${cart}/setProductDetail` as const, productDetail: data });
      const tellServices = (productDeviceInfo: ProductDeviceInfo | null) =>
        put({ type: `${cart}/setProductDeviceInfo` as const, productDeviceInfo });
      // No services are asked for here, and the empty object says so at once.
      if (Number((data as { prototype?: unknown }).prototype) === 1) return tellServices({});
      // Nothing is known yet of what goes with this one.
      tellServices(null);

      const { skuId, mainSkuPrice } = params;
      const shopId = select((s) => s.Common.shopInfo.id) || '';
      // `area` depends on the order of the keys that `regionOf` returns: '1-72' becomes
      // '1_72_0_0'.
      const request: WarrantyRequest = {
        applicationEnum: 'YDAPP_CTXCX',
        bindSkuList: [{ mainSkuId: skuId, mainSkuPrice, shopId, area: Object.values(region).join('_') }],
      };
      const services = await getProductExtendedWarranty(request);
      if (!isWanted()) return;
      if (services.success && services.data?.[skuId])
        void put({ type: `${cart}/getProductExtendedWarrantyInfo` as const, params: request });
      else tellServices({});
    },

    async getProductExtendedWarrantyInfo({ params }, { put, select }) {
      const { productDetail } = select((s) => s[cart]);
      const { success, data } = await getExtendedWarranty(params);
      // Compares the object itself: if other details were stored meanwhile, these services belong
      // to a sku that no longer shows.
      if (select((s) => s[cart].productDetail) === productDetail)
        put({ type: `${cart}/setProductDeviceInfo` as const, productDeviceInfo: (success && data) || {} });
    },
  };
}
