import { ContentTypeEnum } from './enums';
import { Global } from './Global';
import { request } from './request';
import { getMaListData } from './sampleList';

/** A version of a mini-app as the platform names it. */
export interface OstraVersion {
  uid: string;
  version: string;
  resourceUrl: string;
  resourceStatus: number;
  applicationType: number;
}

interface LocalAppVersion {
  uid: string;
  version: string;
  resourceStatus: number;
}

interface VersionQuestion {
  uid: string;
  /** None when nothing is installed. */
  version?: string;
  clientUid: string;
  resourceStatus: number;
  /** The account, for versions that only some staff get. */
  whiteAccount?: string;
}

interface VersionAnswer {
  needUpdate?: boolean;
  /** The mini-app is online and open to this application. */
  binding?: boolean;
  result?: OstraVersion;
}

/** What the platform says of one mini-app when the application starts. */
export interface BoundApp {
  uid: string;
  needUpdate: boolean;
  /** An `AppTypeEnum` value. */
  type: number;
  updateVersion: string;
  updateResourceUrl: string;
  updateResourceStatus: number;
}

interface LogFile {
  uploadUser: string;
  clientVersion: string;
  clientUuid: string;
  deviceUuid: string;
  ossUrl: string;
  extra?: string;
}

const get = <T>(functionId: string, params: object = {}) => request<T>({ functionId, method: 'GET', params });
const postJson = <T>(functionId: string, params: object, needLog = true) =>
  request<T>({ functionId, method: 'POST', params, headers: { 'Content-Type': ContentTypeEnum.json }, needLog });

export const checkOstraAppVersion = (question: VersionQuestion) =>
  get<VersionAnswer>('ostra.consume.checkAppUpdate', question);

/** Names what is installed; the answer tells which mini-apps this application has, and what is new. */
export const checkClientBindAndUpdate = (params: { clientUid: string; localAppVersions?: LocalAppVersion[] }) =>
  get<BoundApp[]>('ostra.consume.checkClientBindAndUpdate', params);

/** @public */
export const checkAllMiniAppVersion = (params: object) => get('ma.consume.checkClientMaVersion', params);
/** @public */
export const getAllMaList = (params: object) => get('ma.consume.getMaListWithClientId', params);
/** @public */
export const getCheckUpdateInterval = () => get('ostra.consume.getCheckUpdateInterval');

/** Where a log file may be put, and its key there. */
export const generateLogUploadPreSignUrl = (params: { clientUuid: string; originalFileName: string }) =>
  get<{ preSignUrl: string; key: string }>('ostra.consume.logFile.preSignUrl', params);

export const saveClientLogFile = (params: LogFile) =>
  request({ functionId: 'ostra.consume.logFile.save', method: 'POST', params });

export const checkSdkUpdate = (params: object) =>
  postJson('ostra.consume.update.check', { clientUuid: Global.clientUid, ...params });

export const reportSdkUpdateEvent = (event: object) => postJson('ostra.consume.stats.report', event, false);

export const getVersionLogPublicList = ({ pageNum, pageSize }: { pageNum: number; pageSize: number }) =>
  postJson('ostra.consume.versionLog.publicList', { clientUuid: Global.clientUid, pageNum, pageSize });

/** A list to try with; nothing is asked for it. @public */
export const getMaList = async (_?: object) => getMaListData;
