/*
 * Starts a system broadcast and turns what becomes of it into the statuses that `tell` passes on.
 * Each start drops the poll and listener of the run before, listens for the end, asks the host to
 * broadcast, and then polls its status until it reads recording or the time allowed runs out. The
 * end stops the poll too and comes with the file, so the start is reported without one.
 */
import { patience } from '#/host/hostService';
import { onBroadcastFinished, screenRecordHost } from '#/host/KivScreenRecordModule';
import { t } from '#/i18n/i18n';
import { IOS_BROADCAST_EXTENSION_BUNDLE_ID } from '#/shell/config';
import { KivLog } from '#/shell/log';
import type { ScreenRecorder, Tell } from './platformRecorder';

/** In ms. The system doesn't say when a broadcast begins. */
const LOOK_EVERY = 500;

/** iPhones broadcast their screen to an extension of the application. Only the system's own control ends that. */
export function broadcastRecorder(tell: Tell): ScreenRecorder {
  let looking: ReturnType<typeof setInterval> | undefined;
  let forget = () => {};

  const status = async () => (await screenRecordHost()?.getBroadcastStatus?.())?.status;
  function stopLooking(): void {
    clearInterval(looking);
    looking = undefined;
  }
  async function look(until: number): Promise<void> {
    // The user has closed the system's question, which nobody hears of.
    if (Date.now() > until) return stopLooking();
    try {
      // The second check follows the await: if the broadcast ended while its status was fetched,
      // the timer is gone, and a start must not be told after the end.
      if ((await status()) !== 'recording' || !looking) return;
    } catch (error) {
      return KivLog.w('KivScreenRecorder/getBroadcastStatus', error);
    }
    stopLooking();
    tell({ status: 'started', outputPath: '' });
  }

  return {
    isAvailable: () => Boolean(screenRecordHost()?.startBroadcast),
    async start({ sessionKey }) {
      const host = screenRecordHost();
      if (!host?.startBroadcast) throw new Error('当前环境不支持屏幕录制');
      stopLooking();
      forget();
      // Listens before the broadcast is asked for, so that an end which comes before that call
      // settles is heard as well.
      forget = onBroadcastFinished(({ success, filePaths, message }) => {
        stopLooking();
        forget();
        const outputPath = filePaths?.[0];
        if (success && outputPath) tell({ status: 'stopped', outputPath });
        else tell({ status: 'error', code: 'BROADCAST_FINISHED', message: message || t('screenRecordIosEndFailTip') });
      });
      await host.startBroadcast(IOS_BROADCAST_EXTENSION_BUNDLE_ID, sessionKey);
      const until = Date.now() + patience.long;
      looking = setInterval(() => void look(until), LOOK_EVERY);
    },
    stop: async () => false,
    async isRecording() {
      const now = await status().catch(() => undefined);
      return now === 'recording' || now === 'starting';
    },
  };
}
