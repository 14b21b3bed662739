import { LOGIN_TYPE, miniAppPageKey } from '#/shell/config';

export { DEFAULT_INTERNATIONAL_CONTEXT as DEFAULT_INTERNATIONAL_DATA } from '#/shell/Global';

export const LOGIN_TYPE_DEFAULT = LOGIN_TYPE;
export const localAllVersionKey = 'versionInfo';

/** The field of an address whose value only mini-app pages can read, with this key. */
export const ENCRYPTED_PARAMS_KEY = 'encryptedParams';
export const AES_KEY = miniAppPageKey;

/** Names the messages that the mini-apps' own scripts send. */
export const OSTRA_FUNCTION_ID = 'ostraInnerFunc';

/** @public */
export const OSTRA_DOWNLOAD_PROGRESS_EVENT = 'onKivMaNativeApiDownloadProgress';
/** In seconds. */
export const DOWNLOAD_FILE_CONNECT_TIMEOUT = 10;
export const DOWNLOAD_FILE_READ_TIMEOUT = 20;
export const DOWNLOAD_FILE_RETRY_COUNT = 3;
/** In percent. @public */
export const DOWNLOAD_FILE_READ_MIN_PROGRESS_STEP = 5;

export const WEBVIEW_BLANK_URL = 'about:blank';

/** Tells a page that it runs as a mini-app, and in which language. */
export const OSTRA_URL_PARAM_KEY = 'ostra';
export const OSTRA_URL_PARAM_VALUE = 1;
export const OSTRA_URL_LANG_KEY = 'ostra_lang';
