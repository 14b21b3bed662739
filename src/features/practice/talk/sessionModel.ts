/*
 * Holds the scenario loaded last and whether one is being loaded, and ties this state to the
 * effects of a practice, which are imported dynamically.
 */
import { defineModel, later } from '#/shell/store';
import type { Scenario } from './talkRecords';

interface AISimulationSessionState {
  /** The one that was loaded last. */
  scenarioDetail: Scenario | null;
  scenarioDetailLoading: boolean;
}

type State = AISimulationSessionState;
const state: State = { scenarioDetail: null, scenarioDetailLoading: false };

/** Practises a sales talk with the AI, and sends its video. */
export const aiSimulationSession = defineModel({
  namespace: 'AISimulationSession',
  state,
  effects: later(() => import('./sessionEffects')),
  reducers: {
    saveScenarioDetail: (state: State, { payload }: { payload: Scenario }): State => ({
      ...state,
      scenarioDetail: payload,
    }),
    setScenarioDetailLoading: (state: State, { loading }: { loading: boolean }): State => ({
      ...state,
      scenarioDetailLoading: loading,
    }),
    // Leaves the loading flag as it is.
    clearScenarioDetail: (state: State): State => ({ ...state, scenarioDetail: null }),
  },
});

/**
 * Adds the model to the store's own list of types by declaration merging, so that its namespace is
 * known there.
 */
declare module '#/shell/store' {
  interface Models {
    AISimulationSession: typeof aiSimulationSession;
  }
}
