import { NativeUtils } from '#/host/VexaKivI18nBundleFetcher';
import type { LanguageData } from '#/i18n/i18n';
import { recall, remember } from '#/shell/storage';

/** Opens every console line about language packs. */
export const TAG = '🚀 KivI18nBundleFetcher';

const LOCAL_LANG_VERSION_PREFIX = 'KivI18nBundleFetcher-LocalLang-';
export const LANG_DEFAULT_VERSION = 0;

/** Version ids are long digit texts; 0 stands for "none". */
export type VersionId = string | number;

const getAsyncStorageKey = (langCode: string): string => `${LOCAL_LANG_VERSION_PREFIX}${langCode}`;

/** Version of the texts in the language's file on this device. */
export const getLocalVersionId = async (langCode: string): Promise<VersionId> =>
  (await recall(getAsyncStorageKey(langCode))) ?? LANG_DEFAULT_VERSION;

export const updateLocalVersionId = (langCode: string, versionId: VersionId): Promise<void> =>
  remember(getAsyncStorageKey(langCode), String(versionId));

/** Negative, zero or positive, as `a` is older than, the same as or newer than `b`. */
export function compareLongString(a: VersionId, b: VersionId): number {
  const [first, second] = [String(a), String(b)];
  if (first === second) return 0;
  return (first.length === second.length ? first > second : first.length > second.length) ? 1 : -1;
}

/** The texts in the language's file, or null when it can't be read. */
export async function getLocalLangData(langCode: string): Promise<LanguageData | null> {
  console.log(TAG, '加载本地词条');
  const { code, data, message } = await NativeUtils.readLocalJsonFile(langCode);
  try {
    if (code === 0) return JSON.parse(data ?? '');
    console.warn(TAG, '读取本地词条失败', message);
  } catch (error) {
    console.warn(TAG, '读取本地词条失败', error);
  }
  return null;
}

/** Writes the language's file, and its version only once the file is there. */
export async function updateLocalJsonAndVersionId(
  langCode: string,
  data: LanguageData,
  versionId: VersionId,
): Promise<void> {
  const { code, message } = await NativeUtils.writeLocalJsonFile(langCode, JSON.stringify(data));
  if (code !== 0) {
    console.error(TAG, '写入本地词条失败', message);
    return;
  }
  console.log(TAG, '写入本地词条成功，准备更新本地版本号', langCode, versionId);
  void updateLocalVersionId(langCode, versionId);
}
