import type { ComponentType } from 'react';
import type { DoCallback } from '../bridge/messages';

export interface AiSimulationOptions {
  /** The page wants a dark screen around it, or no longer does. */
  onScreenPageChromeChange: (active: boolean, options?: { drawIntoBottomInset?: boolean }) => void;
  getBottomBarHeight: () => number;
}

export interface AiCameraHostProps {
  /** Tells the page something that it hasn't asked for. */
  tellPage: (event: object) => void;
  runInPage: (script: string) => void;
  onOverlayChange: (overlay: { active?: boolean; keepBottomInset?: boolean }) => void;
  bottomBarHeight: number;
}

export interface AiSimulation {
  handleAiSimulationMessage: (
    method: string | undefined,
    params: unknown,
    callbackId: string | undefined,
    doCallback: DoCallback,
    options: AiSimulationOptions,
  ) => void;
  /** Draws the camera behind a page that records the staff member. */
  AiSimulationCameraHost?: ComponentType<AiCameraHostProps>;
}

/** What pages can do in the practice of sales talks. That feature opens mini-apps itself, so it fills this in when it starts. */
export const aiSimulation: AiSimulation = {
  handleAiSimulationMessage(method, _params, callbackId, doCallback) {
    doCallback(callbackId, { success: false, reason: 'unsupported_ai_simulation_method', method });
  },
};
