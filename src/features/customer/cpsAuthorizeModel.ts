import { defineModel, mergeState } from '#/shell/store';

export interface CpsAuthorizeState {
  /** The staff member's id as an affiliate: null until asked for, empty when the account isn't bound. */
  pid: string | null;
  encryptedAuthParams: string | null;
}

const initial: CpsAuthorizeState = { pid: null, encryptedAuthParams: null };

/** Whether the staff member earns as an affiliate. */
export const cpsAuthorize = defineModel({
  namespace: 'CpsAuthorize',
  state: initial,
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
