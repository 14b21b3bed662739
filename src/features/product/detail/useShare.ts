import { useRef } from 'react';
import { dispatch, getStore } from '#/shell/store';
import { openPage } from './openPage';
import type { Product } from './useProduct';

const PAUSE = 500;

/** Opens the page that shares the product; a second press opens no second one. */
export function useShare({ isOnTop }: Product) {
  const shareLocked = useRef(false);
  return async (): Promise<void> => {
    if (shareLocked.current) return;
    shareLocked.current = true;
    let isOpen = false;
    try {
      const { Common, productDetail } = getStore().getState();
      const { skuId } = productDetail.productDetail;
      const request = { skuId, shopId: Common.userInfo.shopId ?? undefined, showAppletCode: true };
      await dispatch({
        type: 'productDetail/getProductShareInfo',
        params: { ...request, shareWay: 2 },
        callback: (shareInfo) => {
          if (!isOnTop()) return;
          isOpen = true;
          const shareExt = { wxParams: { ...request, shareWay: 0 }, qyWxParams: { ...request, shareWay: 1 } };
          openPage('SharePage', { skuId, shareInfo, shareExt });
        },
      });
    } finally {
      setTimeout(
        () => {
          shareLocked.current = false;
        },
        isOpen ? PAUSE : 0,
      );
    }
  };
}
