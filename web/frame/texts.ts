/** In simplified Chinese, traditional Chinese and English. */
const texts: Record<string, readonly [string, string, string]> = {
  APP: ['手机', '手機', 'Phone'],
  PDA: ['POS', 'POS', 'POS'],
  PAD: ['平板', '平板電腦', 'Tablet'],
  PAD2: ['场景平板', '場景平板電腦', 'Showroom tablet'],
  LARGE_SCREEN: ['大屏', '大螢幕', 'Large screen'],
  theme: ['深色或浅色', '深色或淺色', 'Dark or light'],
  back: ['返回键', '返回鍵', 'Back key'],
};

const language = new URLSearchParams(location.search).get('language') ?? navigator.language;
const isChinese = language.startsWith('zh');
const isTraditional = /^zh.(Hant|HK|TW|MO)/i.test(language);

document.documentElement.lang = language.replace('_', '-');

/** A text beside the device, in the language that the device starts with. */
export const frameText = (key: string): string => texts[key]?.[isChinese ? (isTraditional ? 1 : 0) : 2] ?? key;
