/*
 * Downloads a file into memory with timeouts, progress events and retries. downloadPackage puts a
 * controller into `running` for each try, and fetchOnce does the work with it. cancelDownload
 * removes the entry before it aborts, which is how the retry loop tells a cancelled download from
 * a failed one. The requestId is the key, so two downloads at once must not share it.
 */
import type { HostDownload } from '#/host/maFileModule';
import { emit } from './events';

const running = new Map<string, AbortController>();

/**
 * The timer only aborts the controller; the wait ends because `work` depends on the same signal
 * and rejects.
 */
async function within<T>(seconds: number, controller: AbortController, work: Promise<T>): Promise<T> {
  const timer = setTimeout(() => controller.abort(new Error('timeout')), seconds * 1000);
  try {
    return await work;
  } finally {
    clearTimeout(timer);
  }
}

function progressOf({ requestId, minProgressStep }: HostDownload, contentLength: number) {
  let told = 0;
  return (totalBytesRead: number) => {
    const percent = contentLength ? (100 * totalBytesRead) / contentLength : 0;
    // With a step of 5 and 5% told last, 9% is held back and 10% is sent; reaching the full length
    // is told in any case. Without a content length the percent stays 0, so a positive step holds
    // progress back.
    if (percent < told + minProgressStep && totalBytesRead !== contentLength) return;
    told = percent;
    emit('onKivMaNativeApiDownloadProgress', { requestId, totalBytesRead, contentLength });
  };
}

async function fetchOnce(download: HostDownload, controller: AbortController): Promise<Uint8Array<ArrayBuffer>> {
  const { url, connectTimeout, readTimeout } = download;
  const response = await within(connectTimeout, controller, fetch(url, { signal: controller.signal }));
  if (!response.ok || !response.body) throw new Error(`${response.status}`);
  const tell = progressOf(download, Number(response.headers.get('content-length')));
  const reader = response.body.getReader();
  const pieces: Uint8Array<ArrayBuffer>[] = [];
  for (let read = 0; ; ) {
    // The time starts anew for each piece, so it limits silence and not the whole download.
    const { done, value } = await within(readTimeout, controller, reader.read());
    if (done) break;
    pieces.push(value);
    read += value.length;
    tell(read);
  }
  return new Uint8Array(await new Blob(pieces).arrayBuffer());
}

/** Gets a file of the web, trying again after failures. */
export async function downloadPackage(download: HostDownload): Promise<Uint8Array<ArrayBuffer>> {
  const { requestId, retryCount } = download;
  for (let tries = 0; ; tries++) {
    // An aborted controller stays aborted, so each try needs a new one.
    const controller = new AbortController();
    running.set(requestId, controller);
    try {
      return await fetchOnce(download, controller);
    } catch (error) {
      // Checked before the finally block deletes the entry, as otherwise every failure would look
      // cancelled.
      if (tries >= retryCount || !running.has(requestId)) throw error;
    } finally {
      running.delete(requestId);
    }
  }
}

export function cancelDownload(requestId: string): void {
  const controller = running.get(requestId);
  running.delete(requestId);
  controller?.abort(new Error('cancelled'));
}
