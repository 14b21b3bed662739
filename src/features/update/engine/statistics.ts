/*
 * Tells the service about updates twice: when a check offers them, and again once they are found
 * running. In between, at most one cold and one hot offer wait as JSON in kept storage, so they
 * outlast a restart. Recording an offer and settling it both go through one queue of read, change
 * and write, and an offer is dropped only after the service has noted its installation.
 */
import { KivMiniAppConsole } from '#/features/miniapp/sdk/console';
import { Global } from '#/features/miniapp/sdk/Global';
import { reportSdkUpdateEvent } from '#/features/miniapp/sdk/services';
import { isRecord, parseRecord } from '#/shell/utils/records';
import {
  SDK_UPDATE_STATS_EVENT_DISPATCH,
  SDK_UPDATE_STATS_EVENT_INSTALL,
  SDK_UPDATE_STATS_REPORT_SUCCESS_CODE,
  SDK_UPDATE_STATS_UPGRADE_COLD,
  SDK_UPDATE_STATS_UPGRADE_HOT,
  UPDATE_STATS_PENDING_INSTALL_STORAGE_KEY,
} from './constants';
import { keptText } from './keptText';
import { UpdateBridge } from './UpdateBridge';
import type { UpdateCheckParams, UpdateCheckResult } from './updateRecords';

/** Whom an update was offered to. */
interface Context {
  clientId: string | number;
  clientType: string;
  platform: string;
  pin?: string;
  erp?: string;
}

interface PendingInstall {
  version: string;
  context: Context;
}

/** Updates that were offered and don't run yet. */
interface Pending {
  cold: PendingInstall | null;
  hot: PendingInstall | null;
}

const upgradeTypes = { cold: SDK_UPDATE_STATS_UPGRADE_COLD, hot: SDK_UPDATE_STATS_UPGRADE_HOT } as const;
const kinds = ['cold', 'hot'] as const;
type Kind = (typeof kinds)[number];

const { warn } = KivMiniAppConsole;

/** Tells the service of one event, and answers whether it has noted it. */
async function report(name: string, eventType: number, kind: Kind, { version, context }: PendingInstall) {
  const event = { eventType, version, upgradeType: upgradeTypes[kind], ...context };
  try {
    const answer = await reportSdkUpdateEvent(event);
    // A request that goes through with another code counts as not noted, so a pending installation
    // stays for the next pass.
    const isNoted = answer.success === true && answer.code === SDK_UPDATE_STATS_REPORT_SUCCESS_CODE;
    if (!isNoted) warn(`${name} 非成功响应`, event, answer);
    return isNoted;
  } catch (error) {
    warn(`${name} 请求异常`, event, error);
    return false;
  }
}

const stored = keptText(UPDATE_STATS_PENDING_INSTALL_STORAGE_KEY);

const pendingOf = (entry: unknown): PendingInstall | null =>
  isRecord(entry) && entry.version && entry.context ? (entry as unknown as PendingInstall) : null;

async function readPending(): Promise<Pending> {
  const text = await stored.read();
  // Damaged text reads as nothing pending, and the next change that stores something overwrites
  // it.
  const record = parseRecord(text);
  if (text && !record) warn('loadPendingInstallState 解析失败');
  return { cold: pendingOf(record?.cold), hot: pendingOf(record?.hot) };
}

/**
 * The tail of the queue. Each link ends in a catch; without it, one failure would make the changes
 * after it be skipped.
 */
let last: Promise<void> = Promise.resolve();

/** Changes what is pending, one change after the other: each sees what the one before has left. */
function changePending(change: (pending: Pending) => Promise<Pending> | Pending): Promise<void> {
  last = last
    .then(async () => {
      const pending = await readPending();
      const changed = await change(pending);
      // Compares by identity: a change has to hand back the same object for an entry it leaves
      // alone, or the store is written needlessly.
      if (kinds.every((kind) => changed[kind] === pending[kind])) return;
      await stored.write(changed.cold || changed.hot ? JSON.stringify(changed) : '');
    })
    .catch((error) => warn('更新统计异常', error));
  return last;
}

/** Tells the service which updates a check has offered, and remembers them until they run. */
export function reportUpdateDispatchEventsIfNeeded(
  { success, data }: UpdateCheckResult,
  { clientType, vexaPin, vexaErp }: Pick<UpdateCheckParams, 'clientType' | 'vexaPin' | 'vexaErp'>,
  platform: string,
): void {
  if (!success || !data?.clientId) return;
  const pin = vexaPin || Global.getPin?.();
  const context: Context = {
    clientId: data.clientId,
    clientType,
    platform,
    ...(pin && { pin }),
    ...(vexaErp && { erp: vexaErp }),
  };
  const offered = (version?: string | number | null) => (version ? { version: String(version), context } : null);
  const offers: Pending = {
    cold: offered(data.nativeUpdateInfo?.buildVersion),
    hot: offered(data.hotUpdateInfo?.version),
  };
  // Not awaited: `report` catches a failed request itself, so the caller neither waits nor sees a
  // rejection.
  for (const kind of kinds) {
    const offer = offers[kind];
    if (offer) void report('reportSdkUpdateEvent', SDK_UPDATE_STATS_EVENT_DISPATCH, kind, offer);
  }
  // An offer already waiting is kept: with 3160 pending, a newly offered 3170 is announced above
  // but not remembered.
  void changePending(({ cold, hot }) => ({ cold: cold ?? offers.cold, hot: hot ?? offers.hot }));
}

/**
 * Scripts have to match exactly but for surrounding blanks, so a pending 3.16.0 isn't settled by a
 * running 3.16.1.
 */
const isHotVersionMatched = (current: string | undefined, { version }: PendingInstall) =>
  Boolean(version.trim()) && current?.trim() === version.trim();

/**
 * A later build settles an earlier offer: 3161 covers 3160, 3159 doesn't. A version that isn't a
 * positive number never counts as running.
 */
async function runsBuild(current: number | undefined, { version }: PendingInstall): Promise<boolean> {
  const build = Number(version);
  if (!(build > 0)) return false;
  // The host is asked only when the caller gave no positive build number.
  const known = Number(current) > 0 ? Number(current) : await UpdateBridge.getNativeBuildVersion();
  return known >= build;
}

/** Tells the service which of the updates that it has offered run by now. What it doesn't note is told again later. */
export function reconcilePendingUpdateInstallStats({
  curHotVersion,
  curNativeBuildVersion,
}: Partial<Pick<UpdateCheckParams, 'curHotVersion' | 'curNativeBuildVersion'>>): Promise<void> {
  const isToldInstalled = (kind: Kind, install: PendingInstall) =>
    report('fireInstallReportFromPending', SDK_UPDATE_STATS_EVENT_INSTALL, kind, install);
  // The reports are awaited inside the queue, so an offer that arrives meanwhile is recorded after
  // them and isn't overwritten.
  return changePending(async ({ cold, hot }) => {
    const hotIsDone = hot && isHotVersionMatched(curHotVersion, hot) && (await isToldInstalled('hot', hot));
    const coldIsDone = cold && (await runsBuild(curNativeBuildVersion, cold)) && (await isToldInstalled('cold', cold));
    return { cold: coldIsDone ? null : cold, hot: hotIsDone ? null : hot };
  });
}
