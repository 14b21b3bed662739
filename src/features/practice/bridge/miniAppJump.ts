import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { ai_simulation_uuid, ma_from_page_enum } from '#/shell/miniApps';
import { isRecord } from '#/shell/utils/records';
import { textOf } from '../talk/values';

/** Where one lands in the practice's mini-app. */
export const AI_SIMULATION_JUMP_TARGET = { practiceList: 'practiceList', evaluationList: 'PxaminationPaper' } as const;

/** What can stand in an address. */
function plain(extra: object): Record<string, unknown> {
  const values = Object.entries(extra).flatMap(([name, value]) => {
    if (typeof value === 'boolean') return [[name, value]];
    const text = typeof value === 'function' || isRecord(value) ? '' : textOf(value);
    return text ? [[name, text]] : [];
  });
  return Object.fromEntries(values);
}

/** Leads back to the practice's mini-app, and tells it what has happened. */
export function jumpToAiSimulationMiniApp(
  jumpTo: string,
  extra: object = {},
  { replacePage = true }: { replacePage?: boolean } = {},
): void {
  const uriParams = { ...plain(extra), jumpTo };
  const item = { fromPage: ma_from_page_enum.OtherPage, uuid: ai_simulation_uuid, path: '/Home', uriParams };
  jumpToMiniAppFunc(item, null, false, replacePage);
}
