import { useEffect, useEffectEvent, useRef } from 'react';
import { useWhenOnTop } from '#/components/webView/useWhenOnTop';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import type { DoCallback } from '../bridge/messages';

/** Leaves a result for the page that has opened this screen or mini-app. */
export const handBack = (result: unknown) =>
  dispatch({ type: 'CommonMiniApp/setPageJumpCallbackInfo', callBackInfo: { needCallBack: true, result } });
const forget = () => void dispatch({ type: 'CommonMiniApp/setPageJumpCallbackInfo', callBackInfo: {} });

/**
 * Brings what a screen or mini-app hands back to the page that has opened it. All screens of mini-apps hear of it; it is
 * for the one that comes up again.
 */
export function usePageJump(doCallback: DoCallback, isClosed: () => boolean) {
  const waiting = useRef<string>(undefined);
  const callBackInfo = useSelect((state) => state.CommonMiniApp.callBackInfo);
  const whenOnTop = useWhenOnTop();

  const answerExpected = (data?: unknown) => {
    if (waiting.current) doCallback(waiting.current, data);
    waiting.current = undefined;
  };
  const take = useSteady(() => {
    const { needCallBack, result } = getStore().getState().CommonMiniApp.callBackInfo;
    // Its own result is for the one below.
    if (!needCallBack || isClosed()) return;
    forget();
    answerExpected(result);
  });
  const takeOnTop = useEffectEvent(() => whenOnTop(take));
  useEffect(() => {
    if (callBackInfo.needCallBack) takeOnTop();
  }, [callBackInfo]);

  const expect = (callbackId?: string) => {
    waiting.current = callbackId;
    forget();
  };
  return { expect, answerExpected };
}
