/*
 * Holds the state of request recording and switches the wrappers around `fetch` and
 * `XMLHttpRequest` on and off. The wrappers ask `isInBlacklist` first, then hand a pending record
 * to the recorder and later complete it through `end`, which may also print it. The blacklist and
 * the console switch are read from storage before the wrappers go on. Whether requests are
 * recorded hangs on `takeOff` and `wish`, while `isEnabled` only keeps the last choice for whoever
 * asks.
 */
import { StorageUtil } from '#/shell/storage';
import { Recorder } from '../recorder';
import { debugKeys } from '../storageKeys';
import { interceptFetch } from './interceptFetch';
import { interceptXHR } from './interceptXHR';
import type { RequestRecord } from './requestRecords';

/**
 * Starts with room for 100 requests; `setMaxRequests` changes that through `recorder.most`.
 */
const recorder = new Recorder<RequestRecord>(100);
let isEnabled = true;
let logsToConsole = true;
/**
 * `setBlacklist` puts a new set in this variable, so read it afresh at every check and don't hand
 * the set itself out.
 */
let blacklist = new Set<string>();
/** Takes the wrappers off again; there while they are on. */
let takeOff: (() => void) | undefined;
/** The newest wish to record or not to: an older one ends when its settings have come. */
let wish = 0;

/**
 * Blank names are refused too: `'  '` trims to an empty string and fails.
 */
const isNamed = (id: unknown): id is string => typeof id === 'string' && Boolean(id.trim());

const isInBlacklist = (functionId: string | null): boolean => Boolean(functionId && blacklist.has(functionId));

/**
 * The switch governs printing alone; the record stays in the recorder either way.
 */
function logRequestToConsole(record: RequestRecord): void {
  if (!logsToConsole) return;
  const { url, method, functionId, headers, params, body, status, statusCode, duration, response: data } = record;
  console.group(`%c🌐 ${method} ${functionId || url}`, 'color: #1890ff; font-weight: bold');
  console.log('📤 Request:', { url, method, functionId, headers, params, body });
  console.log('📥 Response:', { status, statusCode, duration: `${duration}ms`, data });
  console.groupEnd();
}

/**
 * A failed `fetch` carries `error` and isn't printed. A failed XHR is noted without that field, so
 * it does appear in the console.
 */
function end(id: number, fields: Partial<RequestRecord>): void {
  const record = recorder.complete(id, fields);
  if (record && !record.error) logRequestToConsole(record);
}

/**
 * Catches its own failure, so callers can leave it unawaited without an unhandled rejection.
 */
async function saveBlacklist(): Promise<void> {
  try {
    await StorageUtil.save(debugKeys.NETWORK_BLACKLIST, JSON.stringify([...blacklist]));
  } catch (error) {
    console.error('NetworkMonitor 保存黑名单设置失败:', error);
  }
}

async function loadSettings(): Promise<void> {
  try {
    const flag = await StorageUtil.get(debugKeys.NETWORK_CONSOLE_LOG_ENABLED);
    // With nothing stored the default stays. Any stored text other than `'true'` turns printing
    // off.
    if (flag) logsToConsole = flag === 'true';
    const list = await StorageUtil.get(debugKeys.NETWORK_BLACKLIST);
    if (list) setStoredBlacklist(list);
  } catch (error) {
    console.error('NetworkMonitor 加载设置失败:', error);
  }
}

function setStoredBlacklist(text: string): void {
  try {
    // The list has just come from storage, so it isn't saved again. It replaces the current set,
    // which is why the start-up code adds its fixed names only after `init` has finished.
    NetworkMonitor.setBlacklist(JSON.parse(text), false);
  } catch (error) {
    console.error('NetworkMonitor 解析黑名单设置失败:', error);
  }
}

/** Records the requests that the application sends, in its memory only. They go their way as without it. */
export const NetworkMonitor = {
  async init(): Promise<void> {
    // Wrapping twice would record a request twice, so a second call does nothing while the
    // wrappers are on.
    if (takeOff) return;
    wish += 1;
    const own = wish;
    await loadSettings();
    // For example, `init` takes wish 1 and waits for storage, then `setEnabled(false)` raises it
    // to 2. Once the settings are there, 1 is no longer 2 and nothing gets wrapped.
    if (own !== wish) return;
    if (NetworkMonitor.isRemoteDebugging()) console.log('检测到远程调试模式，NetworkMonitor 控制台输出已启用');
    const watcher = { isInBlacklist, begin: (record: RequestRecord) => recorder.add(record), end };
    const ends = [interceptFetch(watcher), interceptXHR(watcher)];
    takeOff = () => {
      for (const takeOne of ends) takeOne();
    };
    console.log('✅ NetworkMonitor 已初始化');
  },
  restore(): void {
    // Counts even when no wrappers are on, since an `init` may still be waiting for its settings.
    wish += 1;
    takeOff?.();
    takeOff = undefined;
  },
  setEnabled(flag: boolean): void {
    isEnabled = flag;
    if (flag) void NetworkMonitor.init();
    else NetworkMonitor.restore();
    console.log(`NetworkMonitor 网络监听已${flag ? '启用' : '禁用'}`);
  },
  isEnabled: (): boolean => isEnabled,
  setLogToConsole(flag: boolean): void {
    logsToConsole = flag;
    console.log(`NetworkMonitor 控制台输出 ${flag ? '已启用' : '已禁用'}`);
  },
  isLogToConsoleEnabled: (): boolean => logsToConsole,
  setMaxRequests(value: number | string): void {
    const most = Number.parseInt(String(value), 10);
    // Written as a negation so that `NaN`, which fails both comparisons, is refused as well.
    // `'250'` passes, `'12.7'` becomes 12, and `'0'` or `'abc'` leaves the old limit.
    if (!(most >= 1 && most <= 1000)) {
      console.warn('⚠️ maxRequests 配置无效，应为 1-1000 之间的数字:', value);
      return;
    }
    recorder.most = most;
    console.log(`NetworkMonitor 最大请求数量已设置为: ${most}`);
  },
  getMaxRequests: (): number => recorder.most,
  setBlacklist(list: unknown, save = true): void {
    if (!Array.isArray(list)) {
      console.warn('⚠️ blacklist 配置无效，应为字符串数组:', list);
      return;
    }
    // Entries that aren't strings or are blank drop out, and the set merges doubles: `['a', 'a',
    // '', 5]` leaves one name.
    blacklist = new Set(list.filter(isNamed));
    console.log(`NetworkMonitor 黑名单已更新，共 ${blacklist.size} 个functionId`);
    if (save) void saveBlacklist();
  },
  addToBlacklist(functionId: string): void {
    if (!isNamed(functionId)) return;
    blacklist.add(functionId.trim());
    console.log(`NetworkMonitor 已将 ${functionId} 添加到黑名单`);
    void saveBlacklist();
  },
  removeFromBlacklist(functionId: string): void {
    // `delete` answers false for a name that isn't there, and then nothing is logged or saved.
    if (!blacklist.delete(functionId)) return;
    console.log(`NetworkMonitor 已将 ${functionId} 从黑名单移除`);
    void saveBlacklist();
  },
  // Gives a copy, so a caller that changes the array doesn't change what is recorded.
  getBlacklist: (): string[] => [...blacklist],
  clearBlacklist(): void {
    blacklist.clear();
    console.log('NetworkMonitor 黑名单已清空');
    void saveBlacklist();
  },
  isInBlacklist,
  getRequests: recorder.all,
  clear: (): void => recorder.clear(),
  addListener: recorder.addListener,
  /** Whether the scripts run in a developer's browser instead of the device. */
  isRemoteDebugging: (): boolean => 'DedicatedWorkerGlobalScope' in globalThis,
};
