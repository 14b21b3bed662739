/*
 * Holds the keys, titles and colours that the local data pages share. Lists with translated texts
 * are functions, so each call takes the current language.
 */
import { t } from '#/i18n/i18n';

export const MENU_KEY_ENUM = { version: 1, localData: 2 } as const;
export const LOCAL_DATA_TITLE_ENUM = { manualCache: 'manualCache', cleanCache: 'cleanCache' } as const;
/**
 * Made from the keys, while the list below assigns the values. Both fit only as long as each key
 * equals its value.
 */
export type LocalDataTab = keyof typeof LOCAL_DATA_TITLE_ENUM;

export const LOCAL_DATA_TITLE_ARRAY = (): { title: string; key: LocalDataTab }[] => [
  { title: t('manualCache'), key: LOCAL_DATA_TITLE_ENUM.manualCache },
  { title: t('personalCcenter-cleanCache'), key: LOCAL_DATA_TITLE_ENUM.cleanCache },
];

/**
 * `id` is also the key under which a group's size is looked up, so it has to match the keys in
 * `ContentGroups`.
 */
interface ContentCategory {
  id: string;
  name: string;
  color: string;
}

/** Kinds of content, in the order in which they are shown. */
const CATEGORY_COLOR_ENUM = (): ContentCategory[] => [
  { id: '1', name: t('product2DResource'), color: '#FA2C19' },
  { id: '2', name: t('product3DResource'), color: '#4965F2' },
  { id: '3', name: t('matchingContentResource'), color: '#28CC28' },
  { id: '4', name: t('digitalAlbumResource'), color: '#FFC20D' },
  { id: '5', name: t('others'), color: '#8699BF' },
];

/** What the application itself keeps. It can only be cleared. */
const APP_CACHE_CATEGORY = (): ContentCategory => ({ id: 'appCache', name: t('appCache'), color: '#CCCCCC' });

/**
 * The clearing tab gets the same five kinds plus the application's cache at the end.
 */
export const categoriesOn = (tab: LocalDataTab): ContentCategory[] =>
  tab === LOCAL_DATA_TITLE_ENUM.cleanCache ? [...CATEGORY_COLOR_ENUM(), APP_CACHE_CATEGORY()] : CATEGORY_COLOR_ENUM();
