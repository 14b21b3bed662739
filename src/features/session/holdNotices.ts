import type { Effects } from '#/shell/store';

/**
 * Where somebody works is about to change: notices and links wait from now on. What it gives ends that, and opens those
 * that wait when they still have a home. Only the newest change does so, and none after a sign-out.
 */
export function holdNotices({ put, select }: Effects): () => Promise<void> {
  const waitsFor = {};
  put({ type: 'nativeModel/updateState', payload: { waitsFor } });
  return async () => {
    if (select((s) => s.nativeModel.waitsFor) !== waitsFor) return;
    put({ type: 'nativeModel/updateState', payload: { waitsFor: null } });
    if (!select((s) => s.messageCenter.loginCompleteFlag)) return;
    const launchData = select((s) => s.nativeModel.cacheLaunchData);
    if (launchData) await put({ type: 'nativeModel/receiveNativeMessageHandler', payload: { launchData } });
    const pushMessageArgs = select((s) => s.messageCenter.cachePushMessageArgs);
    if (pushMessageArgs) await put({ type: 'messageCenter/receivePushMessageHandler', payload: { pushMessageArgs } });
  };
}
