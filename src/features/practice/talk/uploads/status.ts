import { practiceUploadStatusEnum, type UploadStatus } from '../enums';
import { MAX_RETRY_TIMES, type UploadTask } from './queue';

/** How a video stands, for the pages of the practice. */
export interface StatusRow {
  status: UploadStatus;
  errorMessage: string;
  retryCount: number;
  maxRetryTimes: number;
  /** Once it has failed for good. */
  failureContext: object | null;
}

/** `subject` names in the failure what the video belongs to. */
export function statusOf({ status, errorMessage, retryCount }: UploadTask, subject: object): StatusRow {
  const attempts = { retryCount, maxRetryTimes: MAX_RETRY_TIMES };
  const hasFailed = status === practiceUploadStatusEnum.FAILED;
  const failureContext = hasFailed ? { ...subject, ...attempts, errorMessage } : null;
  return { status, errorMessage, ...attempts, failureContext };
}
