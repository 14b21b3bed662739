import { DEFAULT_LANGUAGE, i18n } from '#/i18n/i18n';
import { isANDROID, isIOS } from '#/shell/platform';

/** Languages of Android's picture selector. */
const PictureSelectorLanguageEnum = { zh_CN: 'zh-CN', zh_HK: 'zh-HK', en: 'en' } as const;

export const AndroidPictureSelectorLanguageMap: Readonly<Record<string, string>> = {
  ...PictureSelectorLanguageEnum,
  en_US: PictureSelectorLanguageEnum.en,
};

const IOSPictureSelectorLanguageEnum: Readonly<Record<string, string>> = {
  zh_CN: 'zh-Hans',
  zh_HK: 'zh-Hant',
  en: 'en',
  ar: 'ar',
  de: 'de',
  es: 'es',
  fr: 'fr',
  ja: 'ja',
  ko_KP: 'ko-KP',
  pt: 'pt',
  ru: 'ru',
  vi: 'vi',
};

export interface PictureOptions {
  type?: 'image';
  needUri?: boolean;
  /** Number of pictures. */
  limit?: number;
  /** Offers the camera in the selector. */
  isCamera?: boolean;
  isCompress?: boolean;
  /** 100 leaves the picture as it is. */
  compressQuality?: number;
  isOriginal?: boolean;
  uiStyle?: 'default' | 'vexaRed';
  /** Columns of the grid. */
  imageSpanCount?: number;
  /** Size of the grid's thumbnails. */
  loadGridImageOverride?: number;
  /** A language of the application; the current one by default. */
  language?: string;
}

export interface PickedFile {
  imagePath?: string;
  uri?: string;
  fullPath?: string;
  /** In bytes. */
  size: number;
}

/** Gives the options the selector's own name of the language. */
export function setSelectorLanguage(options: PictureOptions): PictureOptions {
  const language = options.language || i18n.language || DEFAULT_LANGUAGE;
  if (isANDROID) options.language = AndroidPictureSelectorLanguageMap[language];
  if (isIOS) options.language = IOSPictureSelectorLanguageEnum[language];
  return options;
}
