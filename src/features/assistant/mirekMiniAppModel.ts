import { defineModel, later } from '#/shell/store';

interface MirekMiniAppState {
  /** The agent's mini-app stands over the lower part of the screen. */
  isVisible: boolean;
  /** The assistant's chat is open. */
  isNewMirekVisible: boolean;
  /** The device's own speech recognition is ready; it starts once. */
  isKivSherpaNcnnInitSDK: boolean;
}

const state: MirekMiniAppState = { isVisible: false, isNewMirekVisible: false, isKivSherpaNcnnInitSDK: false };

const store =
  <N extends keyof MirekMiniAppState>(name: N) =>
  (state: MirekMiniAppState, action: Pick<MirekMiniAppState, N>): MirekMiniAppState => ({
    ...state,
    [name]: action[name],
  });

/** The AI agent, in both of its forms. */
export const mirekMiniApp = defineModel({
  namespace: 'MirekMiniApp',
  state,
  effects: later(() => import('./mirekMiniAppEffects')),
  reducers: {
    setIsVisible: store('isVisible'),
    setIsNewMirekVisible: store('isNewMirekVisible'),
    setIsKivSherpaNcnnInitSDK: store('isKivSherpaNcnnInitSDK'),
  },
});

declare module '#/shell/store' {
  interface Models {
    MirekMiniApp: typeof mirekMiniApp;
  }
}
