import { defineModel, keeping, later } from '#/shell/store';

interface MirekMiniAppState {
  /** The agent's mini-app stands over the lower part of the screen. */
  isVisible: boolean;
  /** The assistant's chat is open. */
  isNewMirekVisible: boolean;
  /** The device's own speech recognition is ready; it starts once. */
  isKivSherpaNcnnInitSDK: boolean;
}

const state: MirekMiniAppState = { isVisible: false, isNewMirekVisible: false, isKivSherpaNcnnInitSDK: false };

const keep = keeping<MirekMiniAppState>();

/** The AI agent, in both of its forms. */
export const mirekMiniApp = defineModel({
  namespace: 'MirekMiniApp',
  state,
  effects: later(() => import('./mirekMiniAppEffects')),
  reducers: {
    setIsVisible: keep('isVisible'),
    setIsNewMirekVisible: keep('isNewMirekVisible'),
    setIsKivSherpaNcnnInitSDK: keep('isKivSherpaNcnnInitSDK'),
  },
});

declare module '#/shell/store' {
  interface Models {
    MirekMiniApp: typeof mirekMiniApp;
  }
}
