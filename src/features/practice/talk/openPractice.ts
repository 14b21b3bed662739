import { Actions, getCurrentRouteInfo } from '#/shell/Actions';
import type { Effects } from '#/shell/store';
import { aiSimulationSceneTypeEnum } from './enums';
import type { PracticeResult } from './talkRecords';
import { textOf } from './values';

type Tell = (result: PracticeResult) => void;
type PracticeRoute = 'ScreenRecordPractice' | 'LiveSimulationPractice';

type OpeningAnswer = { success: true; routeName: PracticeRoute } | { success: false; reason: string };

interface Opening {
  scenarioCode: string;
  /** Whoever has asked for it hears how the practice ends. */
  askers: Tell[];
  answer?: Promise<OpeningAnswer>;
  routeName?: PracticeRoute;
  /** Whether the page that asked for it is there to see it open. */
  isStillOnTop: () => boolean;
}

let last: Opening | undefined;

/** Whether this practice is opening, or has just been opened: a second tap must not open it again. */
const isOpening = ({ scenarioCode, routeName, isStillOnTop }: Opening, wanted: string): boolean =>
  scenarioCode === wanted && (routeName ? getCurrentRouteInfo()?.routeName === routeName : isStillOnTop());

/** Opens the page on which a scenario is practised. `onResult` hears once how it ends. */
export async function jumpToLiveSimulationPractice(
  { payload, onResult = () => {} }: { payload: { scenarioCode?: string }; onResult?: Tell },
  tools: Effects,
): Promise<OpeningAnswer> {
  const scenarioCode = textOf(payload.scenarioCode);
  if (!scenarioCode) {
    const answer = { success: false, reason: 'missing_scenario_code' } as const;
    onResult(answer);
    return answer;
  }
  if (last?.answer && isOpening(last, scenarioCode)) {
    last.askers.push(onResult);
    return last.answer;
  }
  const opening: Opening = { scenarioCode, askers: [onResult], isStillOnTop: tools.isStillOnTop };
  last = opening;
  opening.answer = open(opening, tools);
  return opening.answer;
}

async function open(opening: Opening, { put }: Effects): Promise<OpeningAnswer> {
  const { scenarioCode, askers, isStillOnTop } = opening;
  const tell: Tell = (result) => {
    for (const asker of askers) asker(result);
  };
  const scenario = await put({ type: 'AISimulationSession/fetchScenarioDetail', payload: { scenarioCode } });
  if (!scenario?.success || !isStillOnTop()) {
    if (last === opening) last = undefined;
    const reason = scenario?.success ? 'jump_failed' : 'fetch_scenario_failed';
    tell({ success: false, reason });
    return { success: false, reason };
  }
  const isScreen = scenario.data.sceneType === aiSimulationSceneTypeEnum.SCREEN_RECORD;
  const routeName = isScreen ? 'ScreenRecordPractice' : 'LiveSimulationPractice';
  opening.routeName = routeName;
  const props = { scenarioCode, onLiveSimulationSubmitResult: tell };
  if (routeName === 'ScreenRecordPractice') Actions.push({ routeName, props });
  else Actions.push({ routeName, props: { ...props, totalScenes: 1, sceneIndex: 1 } });
  return { success: true, routeName };
}
