import { Global } from './Global';
import { requestFailed, type SdkResult, sendCall, signedCall } from './transport';

interface LogLine {
  type: string;
  message: string;
}

async function send(data: LogLine): Promise<SdkResult> {
  // Until a login has started the mini-apps, there is no gateway of ours to tell.
  if (!Global.clientUid) return requestFailed();
  try {
    return await sendCall(await signedCall({ functionId: 'ostra.consume.recordLogs', data }));
  } catch {
    return requestFailed();
  }
}

let last: Promise<unknown> = Promise.resolve();

/**
 * Sends a line of the log to the platform. Logs nothing itself: that would be a line to send again. One line goes after
 * the other: a device calls a server only a few times at once, and what the user waits for would stand behind the log.
 */
export function recordLogs(data: LogLine): Promise<SdkResult> {
  const sent = last.then(() => send(data));
  last = sent;
  return sent;
}
