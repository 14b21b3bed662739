import { defineModel, keeping } from '#/shell/store';

/** What a page that a mini-app has opened hands back to it. */
export interface PageJumpCallback {
  needCallBack?: boolean;
  result?: unknown;
}

interface CommonMiniAppState {
  callBackInfo: PageJumpCallback;
}

export const CommonMiniApp = defineModel({
  namespace: 'CommonMiniApp',
  state: { callBackInfo: {} } as CommonMiniAppState,
  reducers: {
    setPageJumpCallbackInfo: keeping<CommonMiniAppState>()('callBackInfo'),
  },
});

declare module '#/shell/store' {
  interface Models {
    CommonMiniApp: typeof CommonMiniApp;
  }
}
