/*
 * Repeats `checkAndPop` while the application is in front, and hands each result to the hook of
 * the polling that asked for it. A single timer drives it: a tick looks, sets the next due time
 * and schedules again. The state lives in the module, so there is one polling at a time, and
 * starting another replaces it. Going to the background drops the timer but keeps the due time,
 * from which the return to the front schedules anew.
 */
import { AppState, type AppStateStatus, type NativeEventSubscription } from 'react-native';
import { KivMiniAppConsole } from '#/features/miniapp/sdk/console';
import type { ConsumeUpdatePolling } from '#/features/miniapp/sdk/updateEngine';
import { isRecord } from '#/shell/utils/records';
import { checkAndPop } from './checkAndPop';
import {
  DEFAULT_CONSUME_UPDATE_POLL_INTERVAL_MS,
  SDK_UPDATE_ERR_GENERIC,
  SDK_UPDATE_ERR_INVALID_PARAM,
  SDK_UPDATE_SUCCESS_CODE,
} from './constants';
import { getConsumeUpdateFlowActiveSnapshot, isConsumeUpdateFlowActive } from './flowFlags';
import { wasJustRefused } from './refusals';
import { UpdateBridge } from './UpdateBridge';
import type { UpdateCheckParams, UpdateRunOptions, UpdateRunResult } from './updateRecords';

interface Polling {
  checkParams: ConsumeUpdatePolling['checkParams'];
  options: UpdateRunOptions;
  afterCheckAndPop?: ConsumeUpdatePolling['afterCheckAndPop'];
  /** When the next look is due, in ms. */
  dueAt: number;
}

const { warn, error: logError } = KivMiniAppConsole;

/**
 * Also serves as identity: a tick compares it with the object it started with, to notice that the
 * polling was stopped or replaced.
 */
let polling: Polling | undefined;
/** Stays for later pollings that name none. */
let interval = DEFAULT_CONSUME_UPDATE_POLL_INTERVAL_MS;
/**
 * Not part of `Polling`, because a look may outlast the polling that began it and must still hold
 * back the next one's.
 */
let isTicking = false;
let timer: ReturnType<typeof setTimeout> | undefined;
let appStateListener: NativeEventSubscription | undefined;

const failed = (code: number, message: string): UpdateRunResult => ({ success: false, code, message });
const isAppActive = () => AppState.currentState === 'active';

async function resolveConsumeUpdatePollParams({ checkParams }: Polling): Promise<Partial<UpdateCheckParams>> {
  try {
    // Asked anew for each look, so the versions may change while the polling runs.
    const params = await checkParams();
    // Anything but a record counts as empty, which `look` then answers with the code for invalid
    // parameters.
    return isRecord(params) ? params : {};
  } catch (error) {
    logError('consumeUpdatePoll checkParams 异常', error);
    return {};
  }
}

/**
 * Turns failures of `checkParams` and `checkAndPop` into results. It must not reject, since the
 * tick releases `isTicking` after it has returned.
 */
async function look(current: Polling): Promise<UpdateRunResult> {
  // Comes first, so `checkParams` isn't bothered during an update. The skipped look counts as a
  // success, marked by `updateDownloadInProgress`.
  if (isConsumeUpdateFlowActive()) {
    warn('[更新] 轮询 tick 跳过：更新流程占用中', getConsumeUpdateFlowActiveSnapshot());
    return { success: true, code: SDK_UPDATE_SUCCESS_CODE, updateDownloadInProgress: true };
  }
  const { curHotVersion, clientType, ...more } = await resolveConsumeUpdatePollParams(current);
  if (!curHotVersion || !clientType) {
    const message = 'checkParams missing curHotVersion or clientType';
    warn(`consumeUpdatePoll ${message}`);
    return failed(SDK_UPDATE_ERR_INVALID_PARAM, message);
  }
  try {
    return await checkAndPop({ ...more, curHotVersion, clientType }, current.options);
  } catch (error) {
    logError('consumeUpdatePoll checkAndPop 异常', error);
    return failed(SDK_UPDATE_ERR_GENERIC, (error as Error)?.message || 'checkAndPop exception');
  }
}

async function tellResult({ afterCheckAndPop }: Polling, result: UpdateRunResult): Promise<void> {
  try {
    await afterCheckAndPop?.(result);
  } catch (error) {
    logError('consumeUpdatePoll afterCheckAndPop 异常', error);
  }
}

async function runConsumeUpdatePollTick(): Promise<void> {
  const current = polling;
  // Needs no new timer: the return to the front or the next start schedules again.
  if (!current || !isAppActive()) return;
  if (isTicking) {
    warn('[更新] 轮询 tick 跳过：上一轮尚未结束', getConsumeUpdateFlowActiveSnapshot());
    return;
  }
  isTicking = true;
  const result = await look(current);
  isTicking = false;
  if (polling === current) {
    // Counts from the end of the look: with five minutes, a look from minute 5 to 12 makes the
    // next one due at minute 17.
    current.dueAt = Date.now() + interval;
    // Not awaited, so a slow hook doesn't delay the next look.
    void tellResult(current, result);
  }
  // A polling that began meanwhile is still due.
  scheduleConsumeUpdatePollTimer();
}

function scheduleConsumeUpdatePollTimer(): void {
  // Every scheduling replaces the former timer, so two can't be pending together.
  clearTimeout(timer);
  // During a look nothing is scheduled, because its tick does that when it ends.
  if (!polling || isTicking || !isAppActive()) return;
  // An overdue look gets a delay of 0 instead of a negative one.
  timer = setTimeout(runConsumeUpdatePollTick, Math.max(0, polling.dueAt - Date.now()));
}

function onConsumeUpdatePollAppStateChange(state: AppStateStatus): void {
  if (state === 'active') scheduleConsumeUpdatePollTimer();
  else clearTimeout(timer);
}

export function stopConsumeUpdatePolling(): void {
  // A look under way isn't interrupted, but its tick finds another `polling` and drops the result.
  polling = undefined;
  clearTimeout(timer);
  appStateListener?.remove();
  appStateListener = undefined;
}

/** Looks for updates at once and then regularly, as long as the application is in front. */
export function initConsumeUpdatePolling(
  checkParams: ConsumeUpdatePolling['checkParams'],
  checkAndPopOptions?: object,
  { intervalMs, afterCheckAndPop }: Pick<ConsumeUpdatePolling, 'intervalMs' | 'afterCheckAndPop'> = {},
): void {
  // Happens before the checks, so even a start that is turned down ends the former polling.
  stopConsumeUpdatePolling();
  if (!UpdateBridge.isSupported()) {
    warn('[更新] 宿主不支持更新，不启动轮询');
    return;
  }
  if (typeof checkParams !== 'function') {
    logError('[更新] 轮询缺少 checkParams 函数');
    return;
  }
  // Missing, infinite or smaller than 1, the value leaves the earlier interval in place; 1500.7
  // becomes 1500.
  if (typeof intervalMs === 'number' && Number.isFinite(intervalMs) && intervalMs >= 1)
    interval = Math.floor(intervalMs);
  // After a recent refusal the first look waits for one interval instead of asking again at once.
  const dueAt = Date.now() + (wasJustRefused() ? interval : 0);
  polling = { checkParams, options: checkAndPopOptions ?? {}, afterCheckAndPop, dueAt };
  appStateListener = AppState.addEventListener('change', onConsumeUpdatePollAppStateChange);
  scheduleConsumeUpdatePollTimer();
}
