import { KivMiniAppUtil } from '#/host/KivMiniAppUtil';
import { parseRecord } from '#/shell/utils/records';
import { localAllVersionKey } from './constants';

/** The texts that the host keeps for the mini-apps, apart from the application's own. */
export const StorageUtil = {
  get: (key: string) => KivMiniAppUtil.getLocalValue(key),
  save: (key: string, value: string) => KivMiniAppUtil.saveLocalValue(key, value),
  update: (key: string, value: string) => KivMiniAppUtil.saveLocalValue(key, value),
  delete: (key: string) => KivMiniAppUtil.deleteLocalValue(key),
};

/** @public */
export const getLocalAppInfo = async (uid: string): Promise<Record<string, unknown>> =>
  parseRecord((await StorageUtil.get(`${uid}_info`)) ?? null) ?? {};

/** @public */
export const getLocalMaResourceStatus = (uid: string) => StorageUtil.get(`${uid}_resourceStatus`);

/** @public */
export const getAllLocalAppVersion = () => StorageUtil.get(localAllVersionKey);
