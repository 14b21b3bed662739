/*
 * Keeps the page choice of the configurable home as a store model with one shared starting state.
 * Both init and resetState go back to it, and the reset also empties matching fields on Global.
 */
import { Global, type HomeTemplate } from '#/shell/Global';
import { defineModel, type Effects, mergeState } from '#/shell/store';

export interface NewHomeState {
  templateType: HomeTemplate | '';
  homeTemplateCode: string;
  pageCode: string;
}

const initial: NewHomeState = { templateType: '', homeTemplateCode: '', pageCode: '' };

/** Which page the configurable home shows. */
export const newHome = defineModel({
  namespace: 'NewHome',
  state: initial,
  effects: {
    async init({ payload }: { payload: Partial<NewHomeState> }, { put }: Effects): Promise<void> {
      // The starting state is spread first, so a field that the payload leaves out becomes ''
      // again.
      put({ type: 'NewHome/updateState', payload: { ...initial, ...payload } });
    },
  },
  reducers: {
    updateState: mergeState<NewHomeState>,
    resetState(): NewHomeState {
      Object.assign(Global, { homeTemplateCode: '', pageCode: '', siteCode: '' });
      return initial;
    },
  },
});

declare module '#/shell/store' {
  interface Models {
    NewHome: typeof newHome;
  }
}
