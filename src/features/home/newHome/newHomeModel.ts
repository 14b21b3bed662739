import { Global, type HomeTemplate } from '#/shell/Global';
import { defineModel, later, mergeState } from '#/shell/store';
import type { Banner, DataDashboard } from '../homeService';
import type { SectionName } from './templateConfig';

export interface NewHomeState {
  templateType: HomeTemplate | '';
  homeTemplateCode: string;
  pageCode: string;
  /** What the configured page shows, in the server's order. */
  apiSections: readonly SectionName[];
  /** Of the page's news. */
  sectionCodes: string;
  siteCode: string;
  dataDashboardRes: DataDashboard | null;
  unreadMessageNotice: unknown;
  bannerList: readonly Banner[];
  /** Undefined until it was looked up, null when there is none. */
  positionCode: string | null | undefined;
  loading: boolean;
  /** The page has answered, or there is none to ask for. Until then nobody knows what it shows. */
  isPageKnown: boolean;
  /** Account and store that everything above and in `answers` belongs to. */
  owner: string;
  /** What sections showed last, by name: a home opened again begins with it. */
  answers: Readonly<Record<string, unknown>>;
  /** Names of the sections whose newest load is over, whatever came of it. */
  settled: Readonly<Record<string, boolean>>;
}

export const initial: NewHomeState = {
  templateType: '',
  homeTemplateCode: '',
  pageCode: '',
  apiSections: [],
  sectionCodes: '',
  siteCode: '',
  dataDashboardRes: null,
  unreadMessageNotice: null,
  bannerList: [],
  positionCode: undefined,
  loading: false,
  isPageKnown: false,
  owner: '',
  answers: {},
  settled: {},
};

/** The configurable home: its page, and what its sections have loaded. */
export const newHome = defineModel({
  namespace: 'NewHome',
  state: initial,
  effects: later(() => import('./newHomeEffects')),
  reducers: {
    updateState: mergeState<NewHomeState>,
    keepAnswer: (state: NewHomeState, { name, answer }: { name: string; answer: unknown }): NewHomeState => ({
      ...state,
      answers: { ...state.answers, [name]: answer },
    }),
    settle: (state: NewHomeState, { name, isSettled }: { name: string; isSettled: boolean }): NewHomeState => ({
      ...state,
      settled: { ...state.settled, [name]: isSettled },
    }),
    /** Another store: no figure of the old one remains. The page stays. */
    changeOwner: (state: NewHomeState, { owner }: { owner: string }): NewHomeState =>
      state.owner === owner ? state : { ...state, owner, dataDashboardRes: null, answers: {}, settled: {} },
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
