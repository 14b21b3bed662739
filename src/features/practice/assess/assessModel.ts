import { defineModel, later } from '#/shell/store';
import { isRecord } from '#/shell/utils/records';
import { textOf } from '../talk/values';
import type { AssessBridgeCallbacks, AssessPaper, ScreenRecordResume } from './assessRecords';

export interface AISimulationAssessState {
  /** The test that is taken. */
  paperCode: string;
  /** The mini-app's own name for this attempt. */
  recordCode: string;
  paperDetail: AssessPaper | null;
  /** Of the items in their order. */
  currentItemIndex: number;
  /** How far each session has come, of `assessItemStatusEnum`. */
  itemStatusByCode: Readonly<Record<string, number>>;
  /** Whoever has opened the item, until they have heard how it ended. */
  assessBridgeCallbacks: AssessBridgeCallbacks | null;
  screenRecordResume: ScreenRecordResume | null;
  floatButtonVisible: boolean;
  /** The screen is recorded, or is about to be. */
  screenRecorderActive: boolean;
  /** The open item is done on the phone: its mini-app was left for that. */
  examScreenRecordStarted: boolean;
}

type State = AISimulationAssessState;

const initial: State = {
  paperCode: '',
  recordCode: '',
  paperDetail: null,
  currentItemIndex: 0,
  itemStatusByCode: {},
  assessBridgeCallbacks: null,
  screenRecordResume: null,
  floatButtonVisible: false,
  screenRecorderActive: false,
  examScreenRecordStarted: false,
};

type Paper = Pick<State, 'paperCode' | 'paperDetail'> & Partial<Pick<State, 'recordCode' | 'currentItemIndex'>>;

/** Takes a test, item by item, and records the screen. */
export const aiSimulationAssess = defineModel({
  namespace: 'AISimulationAssess',
  state: initial,
  effects: later(() => import('./assessEffects')),
  reducers: {
    savePaper: (state: State, { payload }: { payload: Paper }): State => ({
      ...state,
      paperCode: payload.paperCode,
      recordCode: textOf(payload.recordCode),
      paperDetail: payload.paperDetail,
      currentItemIndex: payload.currentItemIndex ?? 0,
      itemStatusByCode: {},
      examScreenRecordStarted: false,
    }),
    saveItemStatus(state: State, { payload }: { payload: { sessionKey: string; status: number } }): State {
      const itemStatusByCode = { ...state.itemStatusByCode, [payload.sessionKey]: payload.status };
      return { ...state, itemStatusByCode };
    },
    /** A recording that still runs is known of until the button has ended it. */
    resetExam: ({ screenRecorderActive }: State): State => ({ ...initial, screenRecorderActive }),
    setAssessBridgeCallbacks: (state: State, { payload }: { payload: AssessBridgeCallbacks }): State => ({
      ...state,
      assessBridgeCallbacks: payload,
    }),
    clearAssessBridgeCallbacks: (state: State): State => ({ ...state, assessBridgeCallbacks: null }),
    setFloatButtonVisible: (state: State, { visible }: { visible: boolean }): State => ({
      ...state,
      floatButtonVisible: visible,
    }),
    setScreenRecorderActive: (state: State, { active }: { active: boolean }): State => ({
      ...state,
      screenRecorderActive: active,
    }),
    setScreenRecordResume: (state: State, { payload }: { payload: ScreenRecordResume }): State => ({
      ...state,
      screenRecordResume: payload,
    }),
    /** Adds to a recording's record; one that was given up stays so. */
    mergeScreenRecordResume(state: State, { payload }: { payload: Partial<ScreenRecordResume> }): State {
      const { screenRecordResume } = state;
      if (!screenRecordResume || !isRecord(payload)) return state;
      return { ...state, screenRecordResume: { ...screenRecordResume, ...payload } };
    },
    clearScreenRecordResume: (state: State): State => ({ ...state, screenRecordResume: null }),
    setExamScreenRecordStarted: (state: State, { payload }: { payload: { started: boolean } }): State => ({
      ...state,
      examScreenRecordStarted: payload.started,
    }),
  },
});

declare module '#/shell/store' {
  interface Models {
    AISimulationAssess: typeof aiSimulationAssess;
  }
}
