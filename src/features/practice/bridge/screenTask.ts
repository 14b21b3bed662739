import { isRecord } from '#/shell/utils/records';
import type { AutoEndTexts } from '../assess/assessRecords';
import { aiSimulationModeEnum } from '../talk/enums';
import { textOf } from '../talk/values';
import { type PageParams, pageOnTop } from './aiPages';
import { jumpToAiSimulationMiniApp } from './miniAppJump';
import { buildHashRoute, navigateH5ByHash } from './navigation';

const { PRACTICE, EXAM } = aiSimulationModeEnum;

/** What a page wants the screen to be recorded for. */
export function pickScreenBizParams(params: PageParams) {
  const path = textOf(params.returnPath ?? '/ScreenRecord');
  return {
    sessionKey: textOf(params.sessionKey),
    scenarioCode: textOf(params.scenarioCode),
    mode: textOf(params.mode) === EXAM ? EXAM : PRACTICE,
    paperCode: textOf(params.paperCode),
    itemCode: textOf(params.itemCode),
    recordCode: textOf(params.recordCode),
    terminalType: textOf(params.terminalType),
    returnPath: path && !/^[/#]/.test(path) ? `/${path}` : path,
    returnJumpTo: textOf(params.returnJumpTo ?? 'ScreenRecord'),
  };
}
type ScreenBizParams = ReturnType<typeof pickScreenBizParams>;

/** These are read by their names. Whatever else a page gives comes back to it. */
const screenFlowReservedKeys =
  /^(sessionKey|scenarioCode|mode|paperCode|itemCode|recordCode|terminalType|returnPath|returnJumpTo|returnQuery|leaveToHome|skipIfHashIncludes)$/;

const filled = (fields: object): Record<string, string> =>
  Object.fromEntries(
    Object.entries(fields).flatMap(([name, value]) => {
      const text = String(value ?? '');
      return text ? [[name, text]] : [];
    }),
  );

/** What the page is opened again with. */
function buildScreenReturnQuery(base: object, startParams: PageParams): Record<string, string> {
  const { returnQuery } = startParams;
  const own = Object.entries(startParams).filter(
    ([name, value]) => !screenFlowReservedKeys.test(name) && !isRecord(value) && !Array.isArray(value),
  );
  return { ...filled(base), ...filled(isRecord(returnQuery) ? returnQuery : {}), ...filled(Object.fromEntries(own)) };
}

/** What is said when the recording of a practice ends by itself; a page may have words of its own for it. */
export function dialogTexts(asked: unknown, mode: string): AutoEndTexts | undefined {
  if (isRecord(asked)) return filled(asked);
  return mode === PRACTICE ? {} : undefined;
}

/** Opens the page again that has asked for the recording. */
export function goBackToPage(task: ScreenBizParams, startParams: PageParams, durationSec: number): void {
  const { returnPath, returnJumpTo, ...subject } = task;
  const base = { jumpTo: returnJumpTo, recorded: '1', ...subject, durationSec };
  const query = buildScreenReturnQuery(base, startParams);
  const below = pageOnTop();
  jumpToAiSimulationMiniApp(returnJumpTo, query, { replacePage: false });
  navigateH5ByHash(buildHashRoute(returnPath, query), {
    skipIfHashIncludes: String(startParams.skipIfHashIncludes ?? 'recorded=1'),
    isMeant: (page) => page !== below,
  });
}
