import { useEffect, useState } from 'react';
import { isQuorlaTenant } from '#/i18n/tenant';
import { Global } from '#/shell/Global';
import { dispatch, useSelect } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';

/** How long rows wait for what stands above them, in ms. */
const PATIENCE = 300;

/**
 * What the sales strategy pushes for a word; nothing where it isn't shown. It stands above the rows, and never pushes
 * them away: they wait for it a moment, and an answer that takes longer shows with the next rows.
 */
export function useRecommendData(searchKeyWord: string, areRowsThere: boolean) {
  const isShown = !Global.isPosDevice && isQuorlaTenant();
  const isAsked = isShown && Boolean(searchKeyWord);
  const newest = useSelect((state) => state.productRecommend.otherPage);
  const [recommendData, setRecommendData] = useState(newest);
  const [isAwaited, setAwaited] = useState(isAsked);
  if ((isAwaited || !areRowsThere) && recommendData !== newest) setRecommendData(newest);

  useEffect(() => {
    if (!isAsked) return;
    void dispatch({ type: 'productRecommend/fetchOtherPageData', searchKeyWord }).then(() => setAwaited(false));
  }, [isAsked, searchKeyWord]);
  useEffect(() => {
    if (!areRowsThere) return;
    const timer = setTimeout(() => setAwaited(false), PATIENCE);
    return () => clearTimeout(timer);
  }, [areRowsThere]);
  useRouteClosed(() => dispatch({ type: 'productRecommend/clearOtherPageData' }));
  return { recommendData: isShown ? recommendData : undefined, isAwaited };
}
