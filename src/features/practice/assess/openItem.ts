/*
 * Opens one item of a test on request of the mini-app: it loads the test, finds the item, loads
 * its scenario, saves the test in the store and pushes the page that suits the scene type. The
 * callbacks of the request are kept in the store, where a refusal answers them with onError and a
 * request for another item answers them with onExit. Two module variables hold requests apart: one
 * tells whether a request is still the newest, the other remembers the last one so that a second
 * tap can join it.
 */
import { toast } from '#/components/dialog/KivToast';
import { whyFailed } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import { Actions, getCurrentRouteInfo } from '#/shell/Actions';
import { KivLog } from '#/shell/log';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import { aiSimulationModeEnum, aiSimulationSceneTypeEnum } from '../talk/enums';
import { outcomeOf } from '../talk/outcome';
import { textOf } from '../talk/values';
import { answerBridge } from './answerBridge';
import type { AssessBridgeCallbacks, AssessExamProps, AssessItem, AssessResult } from './assessRecords';
import { fetchAssessPaperDetail } from './assessService';
import { itemsOf } from './items';
import { forgetTask, recordedFor } from './review/recordScreen';
import { isBusy } from './screen/isBusy';

type Opened = { success: true } | { success: false; resCodeToMessage: string };

interface Wanted {
  paperCode: string;
  itemCode: string;
  recordCode: string;
}

/**
 * Each call of open takes a turn here, and the check of an earlier turn then fails, so a slow
 * answer cannot push its page over that of a later request.
 */
const newest = newestOnly();
/**
 * Kept after the answer has come: codes name the item in the onExit of a replaced request, and
 * answer is handed to a second tap.
 */
let last: { place: string; codes: Partial<AssessResult>; answer: Promise<Opened>; isOver?: true } | undefined;

/** Two taps on the same item open it once, and both hear what comes of it. */
function joined(first: AssessBridgeCallbacks, second: AssessBridgeCallbacks): AssessBridgeCallbacks {
  // A request may bring only some of the three callbacks, hence the optional calls.
  const both = (name: keyof AssessBridgeCallbacks) => (result: AssessResult) => {
    first[name]?.(result);
    second[name]?.(result);
  };
  return { onError: both('onError'), onComplete: both('onComplete'), onExit: both('onExit') };
}

/** Opens an item of a test, for the mini-app that lists them. One of the callbacks hears how it ends. */
export async function startAssessItemBridgeFlow(
  {
    payload,
    ...callbacks
  }: { payload: { [K in keyof Wanted]?: unknown } & { scenarioCode?: unknown } } & AssessBridgeCallbacks,
  tools: Effects,
): Promise<Opened> {
  const { put, select } = tools;
  const [paperCode, itemCode] = [textOf(payload.paperCode), textOf(payload.itemCode)];
  const place = `${paperCode}/${itemCode}`;
  const before = select((s) => s.AISimulationAssess.assessBridgeCallbacks);
  const setCallbacks = (told: AssessBridgeCallbacks) =>
    put({ type: 'AISimulationAssess/setAssessBridgeCallbacks', payload: told });
  const isOnTop = () => getCurrentRouteInfo()?.props.itemCode === itemCode;
  // Joins while the item is still being opened, or later as long as its page is on top. Two quick
  // taps on PA/1 share one promise; once that page was left, the same tap opens the item anew.
  if (before && last?.place === place && (!last.isOver || isOnTop())) {
    setCallbacks(joined(before, callbacks));
    return last.answer;
  }
  // Nothing comes of the item that was asked for before.
  if (before) answerBridge('onExit', last?.codes ?? {}, tools);
  // The order matters: the earlier request is answered while its own callbacks are stored, and the
  // new ones are in place before open runs, which refuses at once when a code is empty.
  setCallbacks(callbacks);
  const answer = open({ paperCode, itemCode, recordCode: textOf(payload.recordCode) }, tools);
  const opening: typeof last = { place, codes: { paperCode, itemCode }, answer };
  // Set before the await, or a tap during the loading would find no request to join.
  last = opening;
  await answer;
  // Marks this request and not last, which may be a later one by now.
  opening.isOver = true;
  return answer;
}

async function open({ paperCode, itemCode, recordCode }: Wanted, tools: Effects): Promise<Opened> {
  const { put, isStillOnTop } = tools;
  const isNewest = newest.begin();
  // Logs every refusal, but only the newest request shows a text and answers the callbacks; by the
  // time an older one fails, the stored callbacks belong to its successor.
  function refuse(reason: string, resCodeToMessage: string): Opened {
    KivLog.w('AISimulationAssess/openItem', JSON.stringify({ paperCode, itemCode, reason, resCodeToMessage }));
    if (isNewest()) {
      if (isStillOnTop()) toast(resCodeToMessage, reason === 'missing_params' ? 2000 : 2500);
      answerBridge('onError', { paperCode, itemCode, reason, resCodeToMessage }, tools);
    }
    return { success: false, resCodeToMessage };
  }
  const isWanted = () => isNewest() && isStillOnTop();
  const openFailed = () => refuse('open_question_failed', t('openQuestionFailedTip'));

  if (!paperCode || !itemCode) return refuse('missing_params', t('missingPaperOrItemCodeTip'));
  if (await isBusy()) {
    // Its video would be handed in for the wrong item.
    return refuse('open_question_failed', t('screenRecordBusyTip'));
  }
  const paper = outcomeOf(await fetchAssessPaperDetail({ paperCode }), 'openQuestionFailedTip');
  if (!paper.success) return refuse('paper_detail_failed', paper.resCodeToMessage);
  const items = itemsOf(paper.data);
  // The index counts in the sorted list, because openItemOf sorts the saved test again before it
  // picks. An item listed first with sortOrder 2, before one with sortOrder 1, gets index 1. An
  // unknown code gives -1, for which items holds nothing, so the check below refuses it.
  const currentItemIndex = items.findIndex((item) => item.itemCode === itemCode);
  const item = items[currentItemIndex];
  if (!item) return refuse('item_not_found', t('assessItemNotFoundTip'));
  // Asked again after each loading. If the page was left meanwhile, no text is shown, but the
  // newest request still hears onError.
  if (!isWanted()) return openFailed();
  const { scenarioCode } = item;
  const scenario = await put({ type: 'AISimulationSession/fetchScenarioDetail', payload: { scenarioCode } });
  if (!scenario?.success) {
    return refuse('scenario_load_failed', whyFailed(scenario, 'scenarioLoadFailedTip'));
  }
  if (!isWanted()) return openFailed();
  // The video of another task would be handed in as the result of this item.
  if (!recordedFor({ mode: aiSimulationModeEnum.EXAM, paperCode, itemCode, scenarioCode })) void forgetTask();
  const isScreen = scenario.data.sceneType === aiSimulationSceneTypeEnum.SCREEN_RECORD;
  const routeName = isScreen ? 'ScreenRecordExam' : 'LiveSimulationExam';
  const payload = { paperCode, recordCode, paperDetail: paper.data, currentItemIndex };
  // Saved before the push, since the exam page can look up the open item in the store.
  put({ type: 'AISimulationAssess/savePaper', payload });
  Actions.push({ routeName, props: propsOf(paperCode, item) });
  return { success: true };
}

function propsOf(paperCode: string, { itemCode, scenarioCode, personaList, ...item }: AssessItem): AssessExamProps {
  const personas = personaList ?? [];
  // Only a single persona is settled beforehand. With none or with two, code and name stay empty
  // and the list goes along for the page to decide.
  const hasNoChoice = personas.length === 1;
  return {
    mode: 'exam',
    paperCode,
    itemCode,
    scenarioCode,
    totalScenes: 1,
    sceneIndex: 1,
    personaCode: hasNoChoice ? textOf(item.personaCode) : '',
    personaName: hasNoChoice ? textOf(item.personaName) : '',
    assessBridgeMode: true,
    personaList: personas,
  };
}
