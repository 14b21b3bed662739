import { notePage } from '#/shell/Actions';
import { wait } from '#/shell/clock';
import { dispatch, getStore } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { openPage } from './openPage';

const PAUSE = 500;

/** Opens the page that shares the product; a second press opens no second one. */
export function useShare() {
  const alone = useAlone();
  return () =>
    alone(async () => {
      const isStillOnTop = notePage();
      const { Common, productDetail } = getStore().getState();
      const { skuId } = productDetail.productDetail;
      const request = { skuId, shopId: Common.userInfo.shopId ?? undefined, showAppletCode: true };
      let isOpen = false;
      await dispatch({
        type: 'productDetail/getProductShareInfo',
        params: { ...request, shareWay: 2 },
        callback: (shareInfo) => {
          if (!isStillOnTop()) return;
          isOpen = true;
          const shareExt = { wxParams: { ...request, shareWay: 0 }, qyWxParams: { ...request, shareWay: 1 } };
          openPage('SharePage', { skuId, shareInfo, shareExt });
        },
      });
      if (isOpen) await wait(PAUSE);
    });
}
