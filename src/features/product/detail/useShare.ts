import { notePage } from '#/shell/Actions';
import { wait } from '#/shell/clock';
import { dispatch, getStore } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useGoodsSale } from '../goodsSale';
import { openPage } from './openPage';

const PAUSE = 500;

/** Opens the page that shares the product; a second press opens no second one. */
export function useShare() {
  const { detail } = useGoodsSale();
  const alone = useAlone();
  return () =>
    alone(async () => {
      const isStillOnTop = notePage();
      const { Common, [detail]: shown } = getStore().getState();
      const { skuId } = shown.productDetail;
      const request = { skuId, shopId: Common.userInfo.shopId ?? undefined, showAppletCode: true };
      let isOpen = false;
      await dispatch({
        type: `${detail}/getProductShareInfo` as const,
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
