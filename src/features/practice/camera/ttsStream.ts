import { onTtsStreamEvent, ttsStreamHost } from '#/host/speechPlayers';
import { KivLog } from '#/shell/log';
import { uuid } from '#/shell/utils/records';
import type { SessionSpeech } from './speech';
import { buildSessionTtsStreamRequest, type SpeechRequest } from './ttsRequest';

/** In ms: the slowest that a voice begins, and speaks a character. A host that hasn't told the end by then never will. */
const BEGINNING = 15_000;
const CHARACTER = 500;
export const longestSpeech = (text: string): number => BEGINNING + text.length * CHARACTER;

const FAILED = 'TTS流式播放失败';
const messageOf = (error: unknown, fallback: string) => (error instanceof Error && error.message) || fallback;
const logWarning = (message: string) => KivLog.w('KivNativeAudio/ttsStream', message);

/** Speaks texts of a session in the AI's voice. Warnings are for the log. */
export function createKivTtsStream({
  onWarn = logWarning,
}: {
  onWarn?: (message: string) => void;
} = {}): SessionSpeech {
  let active: { requestId: string; finish: (isSpoken: boolean) => void } | undefined;
  /** Counts texts and stops: a text that was on its way to the host is never spoken after a newer one. */
  let turn = 0;

  /** What plays answers at once, before the host has fallen silent. */
  async function silence(): Promise<boolean> {
    const requestId = active?.requestId ?? '';
    active?.finish(false);
    const host = ttsStreamHost();
    if (!host?.stopStream) return false;
    try {
      await host.stopStream(requestId);
      return true;
    } catch (error) {
      onWarn(messageOf(error, 'TTS停止失败'));
      return false;
    }
  }

  function play(request: SpeechRequest, limit: number, onPlaybackStarted?: () => void): Promise<boolean> {
    const { url, headers, body, sampleRate, channels, bitsPerSample } = request;
    const requestId = `${Date.now()}_${uuid()}`;
    return new Promise((resolve) => {
      const finish = (isSpoken: boolean) => {
        if (active?.requestId !== requestId) return;
        active = undefined;
        clearTimeout(timer);
        stopHearing();
        resolve(isSpoken);
      };
      const fail = (message: string) => {
        if (active?.requestId === requestId) onWarn(message);
        finish(false);
      };
      const timer = setTimeout(() => {
        onWarn(FAILED);
        void silence();
      }, limit);
      const stopHearing = onTtsStreamEvent((event) => {
        if (event.requestId !== requestId) return;
        if (event.type === 'playback_started') onPlaybackStarted?.();
        else if (event.type === 'complete') finish(true);
        else if (event.type === 'error') fail(event.message || FAILED);
      });
      active = { requestId, finish };
      ttsStreamHost()
        ?.startStreamAndPlay?.(requestId, url, headers, body, sampleRate, channels, bitsPerSample)
        .catch((error) => fail(messageOf(error, FAILED)));
    });
  }

  return {
    async streamAndPlay({ sessionKey, text, onPlaybackStarted }) {
      turn += 1;
      const own = turn;
      const host = ttsStreamHost();
      if (!host?.startStreamAndPlay || !host.addListener || !host.removeListeners) return false;
      const request = await buildSessionTtsStreamRequest({ sessionKey, text });
      if (own === turn) await silence();
      return own === turn && play(request, longestSpeech(text), onPlaybackStarted);
    },
    stop() {
      turn += 1;
      return silence();
    },
  };
}
