/*
 * Keeps one switch in the shared store, on at the start; its effect flips it through updateState.
 */
import { defineModel, type Effects, mergeState } from '#/shell/store';

interface SettingState {
  messagePushSwitch: boolean;
}

const state: SettingState = { messagePushSwitch: true };

export const setting = defineModel({
  namespace: 'Setting',
  state,
  effects: {
    async changeMessagePushSwitch(_: object, { put, select }: Effects): Promise<void> {
      // The new value comes from the store, not from the action: true becomes false, and a second
      // dispatch restores it.
      const messagePushSwitch = !select((state) => state.Setting.messagePushSwitch);
      put({ type: 'Setting/updateState', payload: { messagePushSwitch } });
    },
  },
  reducers: {
    updateState: mergeState<SettingState>,
  },
});

declare module '#/shell/store' {
  interface Models {
    Setting: typeof setting;
  }
}
