import { requestFailed, type SdkResult, sendCall, signedCall } from './transport';

/** Sends a line of the log to the platform. Logs nothing itself: that would be a line to send again. */
export async function recordLogs(data: { type: string; message: string }): Promise<SdkResult> {
  try {
    return await sendCall(await signedCall({ functionId: 'ostra.consume.recordLogs', data }));
  } catch {
    return requestFailed();
  }
}
