/*
 * Sends one recorded video from the device to storage and returns the address under which it can
 * be reported. The gateway first names an upload address for the session, then the host puts the
 * file there, while the caller hears of the progress. Before that, the hosts may delete expired
 * recordings, which depends on the queue of waiting uploads. Failures along the way become errors
 * with a translated text, while the technical details of a refused address go to the log.
 */
import { cameraRecorderHost } from '#/host/cameraRecorder';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { screenRecordHost } from '#/host/KivScreenRecordModule';
import { t } from '#/i18n/i18n';
import { today } from '#/shell/days';
import { KivLog } from '#/shell/log';
import { ageOf, normalizeLocalVideoPathForNative, RETENTION_DAYS } from './recordings';
import { fetchSimulationOssUploadUrl } from './sessionService';
import type { UploadAddress } from './talkRecords';
import { MAX_DAYS } from './uploads/queue';
import { signedIn, uploads } from './uploads/uploads';
import { textOf } from './values';

interface SendingProgress {
  stage: 'oss_url_fetch' | 'oss_put_start' | 'oss_put_done' | 'oss_upload_success';
  percent: number;
}

const TAG = 'SimulationVideoUpload';
const note = (step: string, details: object) => KivLog.i(`${TAG}/${step}`, JSON.stringify(details));

/**
 * The day of the last cleanup, kept in memory, so the first upload after a restart cleans up
 * again.
 */
let lastCleanup = '';

/** Has the host delete old recordings once a day, but none that still waits to be sent. */
async function ensureCleanupBeforeUpload(): Promise<void> {
  if (lastCleanup === today()) return;
  // Set before the first await, so that a second upload starting meanwhile doesn't clean up too. A
  // failed cleanup isn't repeated on the same day either.
  lastCleanup = today();
  // One day more than the age keeps the video itself out of reach: one that is 12 days old asks
  // for 13. MAX_DAYS limits how far a waiting video can extend this.
  const ages = uploads.waiting().map(({ localVideoPath }) => ageOf(localVideoPath) + 1);
  const options = { expireDays: Math.min(MAX_DAYS, Math.max(RETENTION_DAYS, ...ages)) };
  // A host that is absent or can't clean up is skipped, and a failure stops neither the other host
  // nor the upload.
  for (const host of [cameraRecorderHost(), screenRecordHost()]) {
    try {
      await host?.cleanupExpiredRecordFiles?.(options);
    } catch (error) {
      KivLog.w('KivRecordStorageCleaner/cleanup_failed', String(error));
    }
  }
}

/** Sends a recording to the place that the gateway names for it. Fails with a text for the user. */
export async function uploadLiveSimulationVideoResult(
  key: string,
  localPath: string,
  { onProgress }: { onProgress?: (progress: SendingProgress) => void } = {},
): Promise<UploadAddress & { videoUrl: string }> {
  // Taken before anything is awaited, to be compared once the file has been sent.
  const account = signedIn();
  await ensureCleanupBeforeUpload();
  const sessionKey = textOf(key);
  const path = normalizeLocalVideoPathForNative(localPath);
  if (!sessionKey) throw new Error(t('sessionNotReadyTip'));
  if (!path) throw new Error(t('videoPathEmptyTip'));

  onProgress?.({ stage: 'oss_url_fetch', percent: 15 });
  const { success, code, message, data } = await fetchSimulationOssUploadUrl({ sessionKey });
  const { uploadUrl, videoUrl, objectId, fileKey, expiresIn } = data ?? {};
  if (!success || String(code) !== '200' || !uploadUrl || !videoUrl) {
    KivLog.e('AISimulation/uploadLiveSimulationVideo', JSON.stringify({ step: 'fetchUploadUrl', code, message }));
    throw new Error(t('videoUploadFailedRetryTip'));
  }

  // The last part of the path without a query: `/a/k.mp4?x=1` gives `k.mp4`.
  const fileName = path.split('/').at(-1)?.split('?')[0] || 'recording.mp4';
  note('native_put_start', { sessionKey, fileName });
  onProgress?.({ stage: 'oss_put_start', percent: 30 });
  const file = { name: 'file', fileName, path, method: 'PUT', mimeType: 'video/mp4', headers: {} };
  const begin = Date.now();
  const answer = await KivNativeUtil.uploadFile({ url: uploadUrl, ...file }).catch(() => {
    throw new Error(t('videoUploadFailedRetryTip'));
  });
  note('native_put_done', { sessionKey, elapsedMs: Date.now() - begin, code: answer?.code });
  onProgress?.({ stage: 'oss_put_done', percent: 85 });
  // A missing answer counts as a failure too.
  if (answer?.code !== 0) {
    const reason = answer?.description || answer?.message;
    throw new Error([t('videoUploadFailedTip'), reason].filter(Boolean).join(': '));
  }
  // What follows would be reported in the next one's name.
  if (signedIn() !== account) throw new Error(t('videoUploadFailedRetryTip'));
  onProgress?.({ stage: 'oss_upload_success', percent: 88 });
  return { videoUrl, objectId, fileKey, expiresIn };
}
