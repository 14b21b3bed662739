/*
 * Hands a page's wish to practise or to take a test item to the store, and turns the callbacks of
 * that action into the promise the page waits for. Missing codes are answered at once, with
 * nothing dispatched. After that only a callback can settle the promise, since what dispatch
 * returns is ignored.
 */
import { dispatch } from '#/shell/store';
import type { AssessResult } from '../assess/assessRecords';
import { textOf, wholeSeconds } from '../talk/values';
import { type AiSimulationAnswer, failResult, type PageParams } from './aiPages';
import { pickSelectedPersonaSnapshot } from './personaSnapshot';

/** The fields that say something. */
const filled = (fields: Readonly<Record<string, unknown>>): object =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value));

/** Opens a practice in the application. It answers once that was handed in, and never when it was left. */
export function jumpToPractice(params: PageParams): Promise<AiSimulationAnswer> {
  const scenarioCode = textOf(params.scenarioCode);
  if (!scenarioCode) return Promise.resolve(failResult('missing_scenario_code'));
  return new Promise((resolve) => {
    void dispatch({
      type: 'AISimulationSession/jumpToLiveSimulationPractice',
      payload: { scenarioCode },
      // A duration counts only as a finite number: 0 is kept, while '12' or undefined leaves the
      // field out. Empty texts are left out too.
      onResult({ success, reason, sessionKey, localVideoPath, scenarioCode: practised, videoDurationSec }) {
        resolve({
          success: Boolean(success),
          reason: reason || (success ? 'practice_enqueued' : 'practice_submit_failed'),
          ...filled({ sessionKey, localVideoPath, scenarioCode: practised }),
          ...(Number.isFinite(videoDurationSec) && { videoDurationSec: wholeSeconds(videoDurationSec) }),
        });
      },
    });
  });
}

/** Opens an item of a test in the application, and answers how it has ended. */
export function jumpToAssessItem(params: PageParams): Promise<AiSimulationAnswer> {
  const [paperCode, itemCode, recordCode, scenarioCode] = [
    textOf(params.paperCode),
    textOf(params.itemCode),
    textOf(params.recordCode),
    textOf(params.scenarioCode),
  ];
  const item = { paperCode, itemCode, recordCode };
  if (!paperCode || !itemCode) return Promise.resolve(failResult('missing_paper_or_item_code', item));
  if (!recordCode) return Promise.resolve(failResult('missing_record_code', item));
  return new Promise((resolve) => {
    // Every ending comes through here. The codes asked for are spread first and those of the
    // result after them, with empty ones dropped: asked for item A, a result with B answers B, and
    // a result without a code leaves A.
    const answer = (success: boolean, reason: string, result: Partial<AssessResult>) => {
      const selectedPersona = pickSelectedPersonaSnapshot(result.selectedPersona);
      resolve({
        success,
        reason,
        ...item,
        scenarioCode,
        ...filled({ paperCode: result.paperCode, itemCode: result.itemCode, selectedPersona }),
        ...filled({ resCodeToMessage: result.resCodeToMessage }),
      });
    };
    void dispatch({
      type: 'AISimulationAssess/startAssessItemBridgeFlow',
      payload: { ...item, scenarioCode },
      // The undefined after the spread keeps any message of the ended flow out of a successful
      // answer.
      onComplete: ({ selectedPersona, ...ended }) =>
        answer(true, 'assess_item_enqueued', { ...ended, selectedPersona, resCodeToMessage: undefined }),
      onExit: ({ reason, paperCode: paper, itemCode: code }) =>
        answer(false, reason || 'assess_exit', { paperCode: paper, itemCode: code }),
      onError: ({ resCodeToMessage }) => answer(false, 'assess_open_error', { resCodeToMessage }),
    });
  });
}
