/*
 * Registers the practice feature with the shell: its pages, each imported only when it is needed,
 * its models, the overlay for screen recording, and the two calls made at the start.
 */
import { defineFeature, screen } from '#/shell/feature';
import { aiSimulationAssess } from './assess/assessModel';
import { ScreenRecordLayer } from './assess/screen/ScreenRecordLayer';
import { connectPages } from './bridge/connectPages';
import { aiSimulationSession } from './talk/sessionModel';
import { sendAfterSignIn } from './talk/uploads/sendAfterSignIn';

const routes = {
  ScreenRecordExam: screen(() => import('./assess/review/ScreenRecordExam')),
  ScreenRecordPractice: screen(() => import('./assess/review/ScreenRecordPractice')),
  LiveSimulationExam: screen(() => import('./pages/LiveSimulationExam')),
  LiveSimulationPractice: screen(() => import('./pages/LiveSimulationPractice')),
};

export const practiceFeature = defineFeature({
  name: 'practice',
  routes,
  models: [aiSimulationSession, aiSimulationAssess],
  overlays: { screenRecorder: ScreenRecordLayer },
  start() {
    connectPages();
    sendAfterSignIn();
  },
});

/**
 * Merges the type of `routes` into the shell's interface, so a page added above is known there
 * without a second list.
 */
declare module '#/shell/feature' {
  interface FeatureRoutes {
    practice: typeof routes;
  }
}
