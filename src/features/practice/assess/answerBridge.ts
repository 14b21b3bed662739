/*
 * Reports the end of an item to the callbacks kept in the store. The result is layered from the
 * fixed ending, the codes of the state and the details, where the later ones win.
 */
import { KivLog } from '#/shell/log';
import type { Effects } from '#/shell/store';
import type { AssessBridgeCallbacks, AssessResult } from './assessRecords';
import { codesOf } from './items';

const endings = {
  onComplete: { success: true, reason: 'assess_item_enqueued' },
  onExit: { success: false, reason: 'assess_exit' },
  onError: { success: false, reason: 'assess_error' },
} as const satisfies Record<keyof AssessBridgeCallbacks, AssessResult>;

/** Tells whoever has opened the item how it has ended. They hear it once. */
export function answerBridge(
  ending: keyof AssessBridgeCallbacks,
  details: Partial<AssessResult>,
  { put, select }: Effects,
): void {
  const state = select((s) => s.AISimulationAssess);
  // The callbacks were read above, so they are still at hand. Clearing comes before the call, or a
  // callback that opens the next item would lose the new ones.
  put({ type: 'AISimulationAssess/clearAssessBridgeCallbacks' });
  try {
    state.assessBridgeCallbacks?.[ending]?.({ ...endings[ending], ...codesOf(state), ...details });
  } catch (error) {
    // A callback that throws must not keep the caller from closing the item.
    KivLog.e(`AISimulationAssess/${ending}`, error);
  }
}
