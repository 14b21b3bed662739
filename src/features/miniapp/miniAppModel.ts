import { isPrdEnv } from '#/shell/config';
import { recall, remember } from '#/shell/storage';
import { defineModel, type Effects, mergeState } from '#/shell/store';

const DEBUG_URI = 'debugUri';

export interface MiniAppState {
  /** Where developers serve the mini-app that they work on. */
  debugUri: string | null;
}

/** Keeps the mini-apps ready that the tenant uses. */
export const miniApp = defineModel({
  namespace: 'miniApp',
  state: { debugUri: null } as MiniAppState,
  effects: {
    async initMaApp(_: { payload?: { deferConsumePollBoot?: boolean } }, { put }: Effects): Promise<void> {
      put({ type: 'miniApp/updateState', payload: { debugUri: (await recall(DEBUG_URI)) ?? '' } });
    },
    async startConsumeUpdatePolling(_: object): Promise<void> {},

    async setDebugMiniApp({ payload: { uri } }: { payload: { uri?: string } }, { put }: Effects): Promise<void> {
      if (isPrdEnv) {
        console.warn('生产环境不支持轻应用调试');
        return;
      }
      put({ type: 'miniApp/updateState', payload: { debugUri: uri ?? '' } });
      await remember(DEBUG_URI, uri ?? '');
    },
  },
  reducers: {
    updateState: mergeState<MiniAppState>,
  },
});

declare module '#/shell/store' {
  interface Models {
    miniApp: typeof miniApp;
  }
}
