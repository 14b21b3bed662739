import { defineModel, mergeState } from '#/shell/store';
import type { CommonMiniAppProps } from '../container/records';
import type { PageJumpCallback } from '../sdk/commonMiniAppModel';

export interface HalfPanelState {
  panelVisible: boolean;
  /** What the mini-app was opened with, as its full screen would get it. */
  extrasInfo: CommonMiniAppProps;
  callBackInfo: PageJumpCallback;
}

const store =
  <N extends keyof HalfPanelState>(name: N) =>
  (state: HalfPanelState, action: Pick<HalfPanelState, N>): HalfPanelState => ({ ...state, [name]: action[name] });

/** The mini-app that stands over the lower part of whatever screen is open. */
export const CommonHalfMiniAppPanel = defineModel({
  namespace: 'CommonHalfMiniAppPanel',
  state: { panelVisible: false, extrasInfo: {}, callBackInfo: {} } as HalfPanelState,
  reducers: {
    setPageJumpCallbackInfo: store('callBackInfo'),
    setPanelVisible: store('panelVisible'),
    setExtrasInfo: store('extrasInfo'),
    updateState: mergeState<HalfPanelState>,
  },
});

declare module '#/shell/store' {
  interface Models {
    CommonHalfMiniAppPanel: typeof CommonHalfMiniAppPanel;
  }
}
