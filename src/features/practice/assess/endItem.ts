import { getCurrentRouteName } from '#/shell/Actions';
import { closeRoute } from '#/shell/closePage';
import type { Effects } from '#/shell/store';
import { AI_SIMULATION_JUMP_TARGET, jumpToAiSimulationMiniApp } from '../bridge/miniAppJump';
import { pickSelectedPersonaSnapshot } from '../bridge/personaSnapshot';
import { textOf } from '../talk/values';
import { answerBridge } from './answerBridge';
import type { AssessResult } from './assessRecords';
import { codesOf } from './items';

/**
 * Leads from a recorded screen back to the mini-app, which was left for the recording. Whoever has gone on to another
 * page meanwhile stays there.
 */
export function backToMiniApp(page: 'ScreenRecordExam' | 'ScreenRecordPractice', jumpTo: string, extra?: object): void {
  const routeNames = getCurrentRouteName();
  const isOnTop = routeNames.at(-1) === page;
  if (!isOnTop && routeNames.includes(page)) closeRoute(page);
  else jumpToAiSimulationMiniApp(jumpTo, extra, { replacePage: isOnTop });
}

function endItem(ending: 'onComplete' | 'onExit', result: Partial<AssessResult>, tools: Effects): void {
  const { put, select } = tools;
  const state = select((s) => s.AISimulationAssess);
  if (state.examScreenRecordStarted) {
    const { selectedPersona: _, ...details } = result;
    put({ type: 'AISimulationAssess/resetExam' });
    const extra = { ...codesOf(state), recordCode: state.recordCode, ...details };
    backToMiniApp('ScreenRecordExam', AI_SIMULATION_JUMP_TARGET.evaluationList, extra);
    return;
  }
  answerBridge(ending, result, tools);
  put({ type: 'AISimulationAssess/resetExam' });
  closeRoute('LiveSimulationExam');
  closeRoute('ScreenRecordExam');
}

/** An item is handed in: its page closes, and the mini-app hears of it. */
export async function completeAssessBridgeSession(
  { payload }: { payload?: { selectedPersona?: unknown } },
  tools: Effects,
): Promise<{ success: true }> {
  const selectedPersona = pickSelectedPersonaSnapshot(payload?.selectedPersona) ?? undefined;
  const result = { success: true, reason: 'assess_item_enqueued', ...(selectedPersona && { selectedPersona }) };
  endItem('onComplete', result, tools);
  return { success: true };
}

/** An item is left without a result. */
export async function abandonAssessBridgeFlow(
  { payload }: { payload?: { reason?: unknown } },
  tools: Effects,
): Promise<void> {
  endItem('onExit', { success: false, reason: textOf(payload?.reason) || 'user_exit' }, tools);
}
