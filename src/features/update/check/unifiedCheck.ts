import { KivToast } from '#/components/dialog/KivToast';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { checkAndPop } from '../engine/checkAndPop';
import { wasJustRefused } from '../engine/refusals';
import type { UpdateRunResult } from '../engine/updateRecords';
import { getUpdateI18nString } from '../engine/updateTexts';
import { buildConsumeUpdateCheckAndPopOptions } from './checkOptions';
import { buildConsumeUpdateCheckParams } from './checkParams';
import { runLegacyUpdateFallback } from './legacyFallback';
import {
  isConsumeUpdateDownloadInProgress,
  shouldManualCheckShowAlreadyLatest,
  shouldRunLegacyAfterConsume,
  wasConsumeUpdateUiEngaged,
} from './runVerdicts';
import { UpdateFlowCoordinator } from './UpdateFlowCoordinator';

export interface UnifiedCheckResult {
  /** The user has seen something of an update, or one is under way. */
  handled: boolean;
  updateInProgress?: true;
  /** Somebody asked by hand, and the update service has nothing new. */
  alreadyLatest?: boolean;
}

const inProgress: UnifiedCheckResult = { handled: true, updateInProgress: true };

function skip(reason: string, details: object): void {
  KivLog.w(reason, { coordinatorBusy: UpdateFlowCoordinator.isBusy(), ...details });
}

/** Takes the way to updates. Who asks by hand gets it also from a question that is still open. */
function acquire(manual: boolean): boolean {
  if (UpdateFlowCoordinator.tryAcquire('unified')) return true;
  if (!manual) return false;
  UpdateFlowCoordinator.resetForManualCheck();
  return UpdateFlowCoordinator.tryAcquire('unified');
}

async function runEngine(manual: boolean): Promise<UpdateRunResult> {
  const params = await buildConsumeUpdateCheckParams();
  try {
    return await checkAndPop(params, buildConsumeUpdateCheckAndPopOptions({ manual }));
  } catch (error) {
    const message = (error as Error)?.message || 'checkAndPop exception';
    KivLog.w('runUnifiedUpdateCheck checkAndPop 异常', message);
    return { success: false, code: -1, message };
  }
}

function tellInProgress({ coldDownloadSuperseded, message }: UpdateRunResult): void {
  const reason = coldDownloadSuperseded && (message || getUpdateI18nString('coldDownloadSuperseded'));
  KivToast.showString(reason || getUpdateI18nString('updateInProgress'), 2000, 'center');
}

async function check(manual: boolean): Promise<UnifiedCheckResult> {
  const result = await runEngine(manual);
  if (isConsumeUpdateDownloadInProgress(result)) {
    skip('runUnifiedUpdateCheck 跳过：checkAndPop 返回进行中', { manual, updateDownloadInProgress: true });
    if (manual && !result.updateInProgressNotified) tellInProgress(result);
    return inProgress;
  }
  if (manual && shouldManualCheckShowAlreadyLatest(result)) {
    const { success, code, data } = result;
    KivLog.i('runUnifiedUpdateCheck 手动检查：Ostra无待更新', { success, code, hasData: Boolean(data) });
    return { handled: false, alreadyLatest: true };
  }
  if (shouldRunLegacyAfterConsume(result)) {
    const { handled } = await runLegacyUpdateFallback({ nested: true, manual });
    return { handled: handled || wasConsumeUpdateUiEngaged(result) };
  }
  if (result.builtinRollbackSilentlyAcked) return { handled: false, alreadyLatest: manual };
  return { handled: wasConsumeUpdateUiEngaged(result) };
}

/** Looks for updates at the update service, then in the host's own ways. It lasts as long as its questions. */
export async function runUnifiedUpdateCheck({ manual = false } = {}): Promise<UnifiedCheckResult> {
  if (Global.isAgreePrivacy === false) return { handled: false };
  if (!acquire(manual)) {
    skip('runUnifiedUpdateCheck 跳过：unified 通道占用', { manual, entry: 'tryAcquireUnified' });
    return inProgress;
  }
  try {
    return await check(manual);
  } finally {
    if (!UpdateFlowCoordinator.isAwaitingUser()) UpdateFlowCoordinator.release();
  }
}

/** After each of the regular looks: what the engine has left alone may come in the host's own ways. */
export async function runLegacyAfterConsumeIfNeeded(result?: UpdateRunResult | null): Promise<void> {
  const from = 'pollAfterCheckAndPop';
  if (result?.hotUpdateSilentlyApplied) {
    skip('runLegacyAfterConsumeIfNeeded 跳过：无感热更已安装待冷启动', { from, hotUpdateSilentlyApplied: true });
    return;
  }
  if (isConsumeUpdateDownloadInProgress(result)) {
    const { updateDownloadInProgress = false, coldDownloadSuperseded = false } = result ?? {};
    const flags = { updateDownloadInProgress, coldDownloadSuperseded };
    skip('runLegacyAfterConsumeIfNeeded 跳过：更新进行中', { from, ...flags });
    return;
  }
  if (!shouldRunLegacyAfterConsume(result)) return;
  // A package whose download was given up may still come in the host's own way.
  if (wasJustRefused() && !result?.coldDownloadAborted) return;
  if (UpdateFlowCoordinator.isBusy()) skip('runLegacyAfterConsumeIfNeeded 跳过：unified 通道占用', { from });
  else await runLegacyUpdateFallback();
}
