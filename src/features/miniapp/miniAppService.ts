import { request } from '#/net/request';

interface LogFile {
  uploadUser: string;
  clientVersion: string;
  clientUuid: string;
  deviceUuid: string;
  ossUrl: string;
  extra?: string;
}

/** Where a log file may be put, and its key there. */
export const generateLogUploadPreSignUrl = (params: { clientUuid: string; originalFileName: string }) =>
  request<{ preSignUrl: string; key: string }>({
    functionId: 'ostra.consume.logFile.preSignUrl',
    method: 'GET',
    params,
  });

export const saveClientLogFile = (params: LogFile) =>
  request({ functionId: 'ostra.consume.logFile.save', method: 'POST', params });
