import { Global } from '#/shell/Global';
import { defineModel, type Effects, mergeState } from '#/shell/store';

export interface MessageCenterState {
  /** What the application was started with from a push notice. */
  cachePushMessageArgs: unknown;
}

const initial: MessageCenterState = { cachePushMessageArgs: null };

/** The messages of the signed-in staff member and the push notices that announce them. */
export const messageCenter = defineModel({
  namespace: 'messageCenter',
  state: initial,
  effects: {
    /** Opens the notice that led here; without one `noPushDataCallback` goes on. */
    async getLocalPushData({ payload }: { payload?: { noPushDataCallback?: () => void } }): Promise<void> {
      payload?.noPushDataCallback?.();
    },
    async jumpToHomeHandle(_: object): Promise<void> {},
    async appActive(_: object): Promise<void> {},
    async receivePushMessageArrivedHandler(_: { payload: { pushMessageArgs: unknown } }): Promise<void> {},
    async receivePushMessageHandler(_: { payload: { pushMessageArgs: unknown } }): Promise<void> {},

    async messageLogout(_: object, { put, select }: Effects): Promise<void> {
      const { pin } = select((s) => s.login.loginInfo);
      put({ type: 'messageCenter/updateState', payload: initial });
      // Without a gateway login the gateway knows of no device.
      if (pin && Global.token) await put({ type: 'PersonalCenter/unbindPush', payload: { pin } });
    },
  },
  reducers: {
    updateState: mergeState<MessageCenterState>,
  },
});

declare module '#/shell/store' {
  interface Models {
    messageCenter: typeof messageCenter;
  }
}
