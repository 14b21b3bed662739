import { defineModel, keeping, mergeState } from '#/shell/store';
import type { CommonMiniAppProps } from '../container/miniAppProps';
import type { PageJumpCallback } from '../sdk/commonMiniAppModel';

interface HalfPanelState {
  panelVisible: boolean;
  /** What the mini-app was opened with, as its full screen would get it. */
  extrasInfo: CommonMiniAppProps;
  callBackInfo: PageJumpCallback;
}

const keep = keeping<HalfPanelState>();

/** The mini-app that stands over the lower part of whatever screen is open. */
export const CommonHalfMiniAppPanel = defineModel({
  namespace: 'CommonHalfMiniAppPanel',
  state: { panelVisible: false, extrasInfo: {}, callBackInfo: {} } as HalfPanelState,
  reducers: {
    setPageJumpCallbackInfo: keep('callBackInfo'),
    setPanelVisible: keep('panelVisible'),
    setExtrasInfo: keep('extrasInfo'),
    updateState: mergeState<HalfPanelState>,
  },
});

declare module '#/shell/store' {
  interface Models {
    CommonHalfMiniAppPanel: typeof CommonHalfMiniAppPanel;
  }
}
