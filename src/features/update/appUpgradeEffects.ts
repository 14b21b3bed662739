import { miniAppsReady } from '#/features/miniapp/sdk/miniAppsReady';
import { KivUpgrade } from '#/host/KivUpgrade';
import { handleCatchError } from '#/net/errors';
import { within } from '#/shell/clock';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import type { Effects } from '#/shell/store';
import { whenIdle } from '#/shell/whenIdle';
import { runLegacyApkColdUpdate } from './check/legacyPackage';
import { UpdateFlowCoordinator } from './check/UpdateFlowCoordinator';
import { runUnifiedUpdateCheck, type UnifiedCheckResult } from './check/unifiedCheck';
import { wasJustRefused } from './engine/refusals';

export async function initUpgrade(_: object): Promise<void> {
  try {
    await KivUpgrade.setCurrentActivity();
  } catch (error) {
    handleCatchError('appUpgrade的initUpgrade方法', error);
  }
}

/** How long a look waits for the mini-apps, in ms. Without them the host may still know of something. */
const PATIENCE = 15_000;

async function look(manual: boolean): Promise<UnifiedCheckResult> {
  // They bring the engine its settings, its dialogs and its texts.
  await within(PATIENCE, miniAppsReady()).catch((error) => handleCatchError('appUpgrade的checkUpgrade方法', error));
  return runUnifiedUpdateCheck({ manual });
}

let foreseen: Promise<UnifiedCheckResult> | undefined;

/** The screen comes first. Sign-in and home ask at the same time: one look is enough. */
async function lookWhenIdle(): Promise<UnifiedCheckResult> {
  await new Promise<void>((done) => whenIdle(async () => done()));
  foreseen = undefined;
  return wasJustRefused() ? { handled: false } : look(false);
}

interface CheckPayload {
  /** The user asks for it. */
  manual?: boolean;
  /** Looks only for a new package, and only in the host's own way. */
  fromLegacyFallback?: boolean;
  limit?: boolean;
}

export async function checkUpgrade(
  { payload = {} }: { payload?: CheckPayload },
  tools: Effects,
): Promise<Partial<UnifiedCheckResult> & { legacyApkPresented?: boolean }> {
  const { manual = false, fromLegacyFallback = false } = payload;
  if (fromLegacyFallback) return { legacyApkPresented: await runLegacyApkColdUpdate(tools) };
  // Nothing leaves the device before the user has agreed, and the start of the mini-apps asks the gateway.
  if (Global.isAgreePrivacy === false) return { handled: false };
  if (manual) return look(true);
  if (UpdateFlowCoordinator.isBusy()) {
    KivLog.w('appUpgrade/checkUpgrade 跳过：unified 通道占用', { coordinatorBusy: true });
    return { handled: false };
  }
  foreseen ??= lookWhenIdle();
  return foreseen;
}
