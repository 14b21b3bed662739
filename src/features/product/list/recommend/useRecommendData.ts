import { useEffect, useState } from 'react';
import { isQuorlaTenant } from '#/i18n/tenant';
import { Global } from '#/shell/Global';
import { dispatch, useSelect } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';

/** How long rows wait for what stands above them, in ms. */
const PATIENCE = 300;

/** What the sales strategy pushes for a word; nothing where it isn't shown. Rows wait for it, but only a moment. */
export function useRecommendData() {
  const isShown = !Global.isPosDevice && isQuorlaTenant();
  const recommendData = useSelect((state) => state.productRecommend.otherPage);
  const areRowsThere = useSelect((state) => state.productList.productListInfo.length > 0);
  const [isAwaited, setAwaited] = useState(isShown);

  useEffect(() => {
    if (!areRowsThere) return;
    const timer = setTimeout(() => setAwaited(false), PATIENCE);
    return () => clearTimeout(timer);
  }, [areRowsThere]);
  useRouteClosed(() => dispatch({ type: 'productRecommend/clearOtherPageData' }));
  return {
    recommendData: isShown ? recommendData : undefined,
    isAwaited,
    async askFor(searchKeyWord: string): Promise<void> {
      if (isShown && searchKeyWord) await dispatch({ type: 'productRecommend/fetchOtherPageData', searchKeyWord });
      setAwaited(false);
    },
  };
}
