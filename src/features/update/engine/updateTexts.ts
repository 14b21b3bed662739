/*
 * Finds the update engine's texts: the host's language data is searched first, and the built-in
 * zh_CN pack fills in what it lacks. Keys are passed without the `ostra-` prefix that the pack
 * carries, while the host may use either form. `getUpdateI18nString` fetches the language data
 * anew at each call, so a change of language shows in the next text asked for.
 */
import { Global } from '#/features/miniapp/sdk/Global';
import builtIn from '#/i18n/packs/zh_CN/updateEngine.json';

type HostKey = keyof typeof builtIn;
/**
 * Turns `ostra-cancel` into `cancel`; a pack key without the prefix drops out of the type.
 */
type UpdateTextKey = HostKey extends `ostra-${infer Key}` ? Key : never;

/** Where the host's language data holds the engine's texts. */
const OSTRA_MINI_APP_UPDATE_I18N_LANG_SEG = 'ostraKivMiniAppUpdate';
const OSTRA_UPDATE_I18N_KEY_PREFIX = 'ostra-';
/**
 * In order of precedence: a usable text in the first segment beats those in the second.
 */
const segments = [OSTRA_MINI_APP_UPDATE_I18N_LANG_SEG, 'kivMiniAppUpdate'];

/** The texts that show where the host has none. */
const DEFAULT_OSTRA_MINI_APP_UPDATE_I18N = Object.fromEntries(
  Object.entries(builtIn).map(([key, text]) => [key.slice(OSTRA_UPDATE_I18N_KEY_PREFIX.length), text]),
) as Readonly<Record<UpdateTextKey, string>>;
export const DEFAULT_KIV_MINI_APP_UPDATE_I18N = DEFAULT_OSTRA_MINI_APP_UPDATE_I18N;

const ostraMiniAppUpdateHostKey = (key: string): string => `${OSTRA_UPDATE_I18N_KEY_PREFIX}${key}`;

const fieldOf = (record: unknown, name: string): unknown =>
  record && typeof record === 'object' ? (record as Record<string, unknown>)[name] : undefined;

/**
 * Within a segment the prefixed name goes first; blank or non-text values are passed over.
 */
const pickFromSegment = (key: string, segment: unknown): string | undefined =>
  [ostraMiniAppUpdateHostKey(key), key]
    .map((name) => fieldOf(segment, name))
    .find((text): text is string => typeof text === 'string' && text.trim() !== '');

/** The host's own text. */
function resolveOstraMiniAppUpdateI18n(key: string, langData: unknown): string | undefined {
  for (const segment of segments) {
    const text = pickFromSegment(key, fieldOf(langData, segment));
    if (text) return text;
  }
  return undefined;
}

/** One text with two names: a host may have it under either. */
const oneText = ['updateInProgress', 'coldDownloadInProgress'];

export function getOstraMiniAppUpdateI18nString(key: string, langData: unknown): string | undefined {
  // Both names are tried in the same order whichever was asked for, and both end in the built-in
  // text of `updateInProgress`.
  const names = oneText.includes(key) ? oneText : [key];
  for (const name of names) {
    const text = resolveOstraMiniAppUpdateI18n(name, langData);
    if (text) return text;
  }
  return builtInText(names[0]);
}

const builtInText = (key?: string): string | undefined =>
  (DEFAULT_OSTRA_MINI_APP_UPDATE_I18N as Readonly<Record<string, string | undefined>>)[key ?? ''];

/** A text of the engine in the current language. */
export function getUpdateI18nString(key: UpdateTextKey): string;
export function getUpdateI18nString(key: string): string | undefined;
export function getUpdateI18nString(key: string): string | undefined {
  try {
    // Without a `getInternationalData` the language data is undefined, and the search falls
    // through to the built-in text.
    return getOstraMiniAppUpdateI18nString(key, Global.getInternationalData?.().langData);
  } catch {
    return builtInText(key);
  }
}
