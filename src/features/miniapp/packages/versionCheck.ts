/*
 * Asks the platform whether installed mini-apps are out of date, either for one app as it starts
 * or for all local ones together. The check of a single app maps the answer to a callback and
 * downloads nothing itself. The check of all sends the local rows and then starts updates that go
 * on after the call has returned: mini-apps pass through the shared queue and are saved after a
 * successful download, while web apps just have their versions saved. A download that somebody
 * waits for uses the same queue at high priority.
 */
import { isNullStr } from '#/shell/utils/texts';
import { KivMiniAppConsole } from '../sdk/console';
import { AppTypeEnum, ResourceStatusEnum } from '../sdk/enums';
import { Global } from '../sdk/Global';
import { type BoundApp, checkClientBindAndUpdate, checkOstraAppVersion } from '../sdk/services';
import { DownloadTaskQueue, PriorityEnum, type TaskResult } from './DownloadTaskQueue';
import { getAllLocalVersion, saveOstraVersion, type VersionRecord } from './database';

const queue = new DownloadTaskQueue();

interface AppStartCheck {
  uid: string;
  /** What is installed. */
  maInfo?: Partial<VersionRecord>;
  /** The platform has taken it offline, or this application may not have it. */
  appOfflineCallback: () => void;
  appNeedUpdateCallback: (target: VersionRecord) => void;
  appNoUpdateCallback: () => void;
  failCallback: (error: unknown) => void;
}

/** Asks the platform for an app's version. One of the callbacks runs, once. */
export async function checkUpdateOnAppStart(check: AppStartCheck): Promise<void> {
  // The callback is chosen inside the try but runs after it. If it ran inside, an error thrown by
  // appNoUpdateCallback would be caught here and failCallback would run as a second one.
  let tell: () => void;
  try {
    tell = await askForUpdate(check);
  } catch (error) {
    KivMiniAppConsole.error('checkUpdateOnAppStart异常', error);
    tell = () => check.failCallback(error);
  }
  tell();
}

/**
 * Resolves to the callback to run instead of running it. Whatever is thrown here, a failed request
 * included, becomes failCallback in the caller.
 */
async function askForUpdate({ uid, maInfo = {}, ...callbacks }: AppStartCheck): Promise<() => void> {
  const { clientUid, getPin } = Global;
  if (isNullStr(clientUid)) KivMiniAppConsole.error('ERR: clientUid is null, please init sdk');
  const pin = getPin?.();
  // A resourceStatus that is missing, empty, 0 or not numeric is sent as normal: 'abc' becomes
  // NaN, and NaN || normal gives normal. Without a pin, whiteAccount is left out altogether, since
  // spreading false adds nothing.
  const question = {
    uid,
    version: maInfo.version,
    clientUid,
    resourceStatus: Number(maInfo.resourceStatus || ResourceStatusEnum.normal) || ResourceStatusEnum.normal,
    ...(!isNullStr(pin) && { whiteAccount: pin }),
  };
  KivMiniAppConsole.log('检查轻应用版本,传参：', question);
  const answer = await checkOstraAppVersion(question);
  KivMiniAppConsole.log('检查Ostra应用版本：', uid, answer);
  if (!answer?.success) {
    const error = new Error(answer?.message || '检查版本失败');
    return () => callbacks.failCallback(error);
  }
  // The order of the checks matters. An app that isn't bound counts as offline even if needUpdate
  // is set, and a successful answer without data ends there too, because binding is then
  // undefined.
  const { binding, needUpdate, result } = answer.data ?? {};
  if (!binding) return callbacks.appOfflineCallback;
  if (!needUpdate) return callbacks.appNoUpdateCallback;
  if (!result) throw new Error('检查版本失败');
  return () => callbacks.appNeedUpdateCallback(result);
}

/** Tells the platform what is installed, and gets what has changed since. Downloads go on afterwards. */
export async function checkAppUpdateAndBind(): Promise<void> {
  const rows = await getAllLocalVersion();
  // Any status other than back is reported as normal.
  const localAppVersions = rows?.map(({ uid, version, resourceStatus }) => ({
    uid,
    version,
    resourceStatus: resourceStatus === ResourceStatusEnum.back ? ResourceStatusEnum.back : ResourceStatusEnum.normal,
  }));
  KivMiniAppConsole.log('获取客户端绑定的所有轻应用和更新信息:', localAppVersions);
  const answer = await checkClientBindAndUpdate({ clientUid: Global.clientUid, localAppVersions });
  // Not awaited, so the caller gets control back before the downloads end. Empty entries are
  // dropped first, because the filters that follow destructure each entry and would throw on null.
  if (answer?.success) void queueDownLoadMiniApp((answer.data ?? []).filter(Boolean));
  else KivMiniAppConsole.log('获取客户端绑定的所有轻应用失败:', answer);
}

async function queueDownLoadMiniApp(apps: readonly BoundApp[]): Promise<void> {
  const changed = apps.filter(({ needUpdate }) => needUpdate);
  // Number() also matches a type that comes as numeric text. The updates aren't awaited one by
  // one; the queue decides how they run.
  for (const app of changed) if (Number(app.type) === AppTypeEnum.miniApp) void updateMiniApp(app);
  const webApps = changed.filter(({ type }) => Number(type) === AppTypeEnum.webApp);
  if (webApps.length > 0) await saveOstraVersion(webApps);
}

/** A version counts once it is installed; until then the next start asks again. */
async function updateMiniApp(app: BoundApp): Promise<void> {
  KivMiniAppConsole.log('类型为Ostra轻应用且需要更新,准备下载：', app);
  const { success } = await queue.add({
    uid: app.uid,
    version: app.updateVersion,
    resourceUrl: app.updateResourceUrl,
    resourceStatus: app.updateResourceStatus,
    applicationType: app.type,
  });
  if (!success) return;
  KivMiniAppConsole.log('下载成功,开始存储对应的版本号:');
  await saveOstraVersion([app]);
}

/** Downloads an app that someone waits for, ahead of the others. */
export const downloadSingleMiniApp = (target: VersionRecord): Promise<TaskResult> =>
  queue.add(target, PriorityEnum.HIGH);
