/**
 * Picks the display language once, from the hash of the address, and makes lookup functions out of
 * tables with three texts per key.
 */
const languages = ['zh_CN', 'zh_HK', 'en_US'];

export const language = /[?&]ostra_lang=(\w+)/.exec(location.hash)?.[1] ?? 'zh_CN';
/** The same as browsers write it. */
export const locale = language.replace('_', '-');
/**
 * An unknown language is -1 in the list, raised to 0, so its texts come from the first column.
 */
const place = Math.max(0, languages.indexOf(language));

/**
 * The columns stand in the order of `languages`, since `place` is found there and used as an index
 * here.
 */
type Words = readonly [zh_CN: string, zh_HK: string, en_US: string];

/** The texts of a page in the staff member's language. Values stand as {0}, {1}. */
export const wording =
  <K extends string>(table: Readonly<Record<K, Words>>) =>
  (key: K, ...values: readonly (string | number)[]): string =>
    table[key][place]?.replace(/\{(\d)\}/g, (_, at) => String(values[at])) ?? '';

export const common = wording({
  back: ['返回', '返回', 'Back'],
  cancel: ['取消', '取消', 'Cancel'],
  reload: ['重新加载', '重新載入', 'Reload'],
  failed: ['请求失败，请稍后重试', '未能完成要求，請稍後再試', 'Request failed. Try again later.'],
  uploadFailed: ['照片上传失败，请重试', '照片上載失敗，請再試一次', "Couldn't upload the photo. Try again."],
});

/** "12月3日", "Dec 3". */
export const dayOf = (date: string | number): string =>
  new Date(typeof date === 'string' ? `${date.slice(0, 10)}T00:00` : date).toLocaleDateString(locale, {
    month: 'short',
    day: 'numeric',
  });
