/*
 * Carries out what pages dispatch to the practice model: loading a scenario, creating a session,
 * talking, speaking and ending. The calls go through the session service, and outcomeOf turns
 * their answers into data or a text for the user. Loading a scenario also writes to the model's
 * state; the other effects here just answer their caller. The effects for opening a practice and
 * for uploads are exported along with them, so that the model finds them in one module.
 */
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import type { Effects } from '#/shell/store';
import { type Outcome, outcomeOf, refused } from './outcome';
import {
  buildSessionEndParams,
  type ChatCall,
  fetchChatSession,
  fetchCreateSession,
  fetchSessionEnd,
  fetchSessionTts,
  fetchScenarioDetail as loadScenario,
} from './sessionService';
import type { ChatReply, Scenario, SessionEnd, SpeechAudio } from './talkRecords';
import { textOf } from './values';

export { jumpToLiveSimulationPractice } from './openPractice';
export * from './uploadEffects';

/**
 * Refusals with a text of their own, by the gateway's code. Property names are strings, so 80000
 * is found whether the code comes as a number or as a text.
 */
const scenarioRefusals = { 80000: 'scenarioParamsWrong', KZ0801: 'scenarioGone', KZ0802: 'scenarioForbidden' } as const;

export async function fetchScenarioDetail(
  { payload }: { payload: { scenarioCode?: string } },
  { put }: Effects,
): Promise<Outcome<Scenario>> {
  const scenarioCode = textOf(payload.scenarioCode);
  if (!scenarioCode) return refused(t('scenarioCodeEmpty'));
  put({ type: 'AISimulationSession/setScenarioDetailLoading', loading: true });
  const answer = await loadScenario({ scenarioCode });
  put({ type: 'AISimulationSession/setScenarioDetailLoading', loading: false });
  const { success, code = '', data } = answer;
  if (success && String(code) === '200' && data) {
    put({ type: 'AISimulationSession/saveScenarioDetail', payload: data });
    return { success, data };
  }
  // Drops the scenario loaded earlier, which would otherwise stay in the state as if it were the
  // one asked for.
  put({ type: 'AISimulationSession/clearScenarioDetail' });
  const refusal = scenarioRefusals[code as keyof typeof scenarioRefusals];
  // Success is forced to false because an answer may claim it and still have another code than
  // 200. outcomeOf would pass its data on, and reasonOf would ignore the gateway's own message.
  return refusal ? refused(t(refusal)) : outcomeOf({ ...answer, success: false }, 'scenarioFetchFailed');
}

export async function createSession({
  payload,
}: {
  payload: { scenarioCode?: string; personaCode?: string };
}): Promise<Outcome<{ sessionKey?: string }>> {
  return outcomeOf(await fetchCreateSession(payload), 'sessionCreateFailed');
}

export async function chatSession({ payload }: { payload: ChatCall }): Promise<Outcome<ChatReply>> {
  const answer = await fetchChatSession(payload);
  const outcome = outcomeOf(answer, 'chatTurnFailed');
  if (!outcome.success) {
    const { sessionKey, beginTime } = payload;
    const { resCodeToMessage, sseEndReason } = answer;
    // The log gets the session and the reasons, but not what the user said.
    const details = { sessionKey, beginTime, resCodeToMessage, sseEndReason };
    KivLog.w('AISimulationSession/chatSession/error', JSON.stringify(details));
  }
  return outcome;
}

export async function sessionTts({
  payload,
}: {
  payload: { sessionKey: string; text: string };
}): Promise<Outcome<SpeechAudio>> {
  return outcomeOf(await fetchSessionTts(payload), 'speechFailed');
}

export async function endSession({
  payload,
}: {
  /**
   * The values are unknown because buildSessionEndParams converts them; without a session key it
   * returns nothing, and no call is made.
   */
  payload: { [K in keyof SessionEnd]?: unknown };
}): Promise<Outcome<object>> {
  const params = buildSessionEndParams(payload);
  return params ? outcomeOf(await fetchSessionEnd(params), 'endPracticeFailedTip') : refused(t('sessionKeyEmpty'));
}
