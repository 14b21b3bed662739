import { defineModel, later, mergeState } from '#/shell/store';

interface CpsAuthorizeState {
  /** The staff member's id as an affiliate: null until it is known, empty when no account is bound. */
  pid: string | null;
  /** What the page for binding an account was last opened with. */
  encryptedAuthParams: string | null;
}

const initial: CpsAuthorizeState = { pid: null, encryptedAuthParams: null };

/** Whether the staff member earns as an affiliate. */
export const cpsAuthorize = defineModel({
  namespace: 'CpsAuthorize',
  state: initial,
  effects: later(() => import('./cpsAuthorizeEffects')),
  reducers: {
    updateState: mergeState<CpsAuthorizeState>,
    resetState: (): CpsAuthorizeState => initial,
  },
});

declare module '#/shell/store' {
  interface Models {
    CpsAuthorize: typeof cpsAuthorize;
  }
}
