/*
 * Holds at most one subscription to network changes for a component. The returned function
 * replaces the earlier subscription, and the cleanup of the effect ends the last one when the
 * component goes.
 */
import { useEffect, useRef } from 'react';
import { pageCall } from '#/components/webView/pageScripts';
import { KivNetInfo } from '#/host/KivNetInfo';
import { KivLog } from '#/shell/log';
import { isANDROID } from '#/shell/platform';

const TAG = '场景化';

/** Tells the page of every change of the network, through the function that it has named last. */
export function useNetNotices(run: (script: string) => void): (listenFunctionName: string) => Promise<void> {
  const unsubscribe = useRef<() => void>(undefined);
  const isClosed = useRef(false);
  useEffect(() => {
    // Refs outlive a cleanup when React runs the effect again, as in StrictMode, so the mark is
    // taken back.
    isClosed.current = false;
    return () => {
      isClosed.current = true;
      unsubscribe.current?.();
    };
  }, []);
  return async (listenFunctionName) => {
    if (!isANDROID) return KivLog.w(TAG, 'listenNetState方法不支持iOS端');
    if (!(await KivNetInfo.getNetInfoOnce())) return KivLog.w(TAG, 'listenNetState方法暂不支持');
    // The component may have gone during the wait; its cleanup has then run already, and nothing
    // would end a new subscription.
    if (isClosed.current) return;
    unsubscribe.current?.();
    unsubscribe.current = KivNetInfo.onNetInfoChange((info) => {
      const script = pageCall(listenFunctionName, info);
      if (script) run(script);
    });
  };
}
