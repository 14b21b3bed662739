import { onScreenRecordStatus, screenRecordHost } from '#/host/KivScreenRecordModule';
import type { ScreenRecorder, Tell } from './platformRecorder';

/** Android records by itself, and ends it when it is asked to. */
export function ownRecorder(tell: Tell): ScreenRecorder {
  let forget = () => {};
  function listen(): void {
    forget();
    forget = onScreenRecordStatus(tell);
  }
  return {
    isAvailable: () => Boolean(screenRecordHost()?.startRecording),
    async start(recording) {
      const host = screenRecordHost();
      if (!host?.startRecording) throw new Error('当前环境不支持屏幕录制');
      listen();
      await host.startRecording(recording);
    },
    async stop() {
      // The recording may have outlasted the application that has begun it.
      listen();
      await screenRecordHost()?.stopRecording?.();
      return true;
    },
    isRecording: async () =>
      (await screenRecordHost()
        ?.isRecording?.()
        .catch(() => false)) ?? false,
  };
}
