import { AppState } from 'react-native';
import { addTexts, getDataByLanguage, i18n } from '#/i18n/i18n';
import { isPrdEnv } from '#/shell/config';
import { AppLog } from '#/shell/log';
import { KivI18nBundleFetcher } from './KivI18nBundleFetcher';

const INTERVAL = isPrdEnv ? 3600000 : 300000;
/** For as long as the current language has no texts at all, and shows another's. */
const UNTIL_THE_FIRST = 30000;

const interval = () => (Object.keys(getDataByLanguage(i18n.language)).length ? INTERVAL : UNTIL_THE_FIRST);

let timer: ReturnType<typeof setTimeout> | undefined;
let lastCheck = 0;
let subscription: { remove(): void } | undefined;

/** Adds what the service changed in the current language since the last time. */
export async function updateCurrentLanguageJson(): Promise<void> {
  const langCode = i18n.language;
  try {
    const texts = await KivI18nBundleFetcher.updateAndGetChangeLangEntry(langCode);
    if (!texts) return;
    AppLog.i('updateCurrentLanguageJson', '加载更新的词条数据');
    addTexts(langCode, texts);
  } catch (error) {
    AppLog.e('updateCurrentLanguageJson异常', error);
  }
}

function check(): void {
  lastCheck = Date.now();
  void updateCurrentLanguageJson();
}

function scheduleCheck(delay: number): void {
  clearTimeout(timer);
  timer = setTimeout(() => {
    check();
    scheduleCheck(interval());
  }, delay);
}

/** Timers may stand still while the application is in the background. */
function catchUp(): void {
  const elapsed = Date.now() - lastCheck;
  const pause = interval();
  if (elapsed >= pause) check();
  scheduleCheck(elapsed >= pause ? pause : pause - elapsed);
}

/** Keeps the current language's texts up to date from now on. */
export function startPolling(): void {
  lastCheck = Date.now();
  scheduleCheck(interval());
  subscription?.remove();
  subscription = AppState.addEventListener('change', (appState) => {
    if (appState === 'active') catchUp();
  });
}

/** @public */
export function cleanupPolling(): void {
  clearTimeout(timer);
  subscription?.remove();
  subscription = undefined;
  lastCheck = 0;
}
