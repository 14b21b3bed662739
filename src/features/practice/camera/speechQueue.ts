import { currentTimestamp, wait } from '#/shell/clock';
import { logSseKeyEvent } from '../talk/chatStream';
import { type CutMode, cutOf, type SegmentPolicy } from './cutSpeech';
import type { PlayTtsText } from './speech';
import { longestSpeech } from './ttsStream';

interface SpeechQueueOptions {
  sessionKey: string;
  playTtsText: PlayTtsText;
  stopTts?: () => Promise<unknown>;
  segmentPolicy: SegmentPolicy;
  /** Whether the talk was stopped. */
  shouldAbort?: () => boolean;
  /** The first piece goes to the player. */
  onFirstPlaybackStart?: () => void;
}

interface SpeechQueue {
  onChunk: (text: string) => void;
  /** The stream has ended; may be told twice. Answers as `waitFinish` does. */
  onDone: () => Promise<boolean>;
  /** Drops what isn't spoken yet and silences the player. */
  cancel: () => Promise<boolean>;
  /** True once everything was spoken, false after `cancel`. */
  waitFinish: () => Promise<boolean>;
}

/** Speaks a reply piece by piece while it still arrives. One queue is one reply. */
export function createSseTtsQueue(options: SpeechQueueOptions): SpeechQueue {
  const { sessionKey, playTtsText, stopTts, segmentPolicy: policy, shouldAbort = () => false } = options;
  let buffer = '';
  const segments: string[] = [];
  let firstChunkAt: number | undefined;
  let cutTimer: ReturnType<typeof setTimeout> | undefined;
  let idleTimer: ReturnType<typeof setTimeout> | undefined;
  let isCancelled = false;
  let isDone = false;
  let isPlaying = false;
  /** The player has a piece of this reply. It may have one of the next talk. */
  let isSpeaking = false;
  /** The voice hangs: the rest of the reply is only read. */
  let isMute = false;
  let count = 0;
  let settle: (isSpoken: boolean) => void = () => {};
  const finish = new Promise<boolean>((resolve) => {
    settle = resolve;
  });

  async function speak(segment: string): Promise<void> {
    const about = { sessionKey, segIndex: count++, segLen: segment.length };
    for (const isRetry of [false, true]) {
      if (isRetry) await wait(policy.segmentPlayRetryDelayMs);
      if (isMute || isCancelled || shouldAbort()) return;
      const startedAt = currentTimestamp();
      const playing = playTtsText(segment, {}, { sessionKey });
      if (!playing) {
        logSseKeyEvent('tts_segment_skip', { ...about, reason: 'play_unavailable' }, 'w');
        return;
      }
      isSpeaking = true;
      const isSpoken = await playing.catch(() => false);
      isSpeaking = false;
      if (isSpoken || isCancelled || shouldAbort()) return;
      isMute = currentTimestamp() - startedAt >= longestSpeech(segment);
      const isOver = isRetry || isMute;
      logSseKeyEvent(isOver ? 'tts_segment_failed' : 'tts_segment_retry', about, isOver ? 'e' : 'w');
    }
  }

  /** Speaks what waits, one piece after the other. */
  async function play(): Promise<void> {
    if (isPlaying || isCancelled) return;
    isPlaying = true;
    for (let segment = segments.shift(); segment !== undefined; segment = segments.shift()) {
      if (shouldAbort()) {
        void cancel();
        return;
      }
      if (!count) options.onFirstPlaybackStart?.();
      await speak(segment);
    }
    isPlaying = false;
    if (isDone && !isCancelled) settle(true);
  }

  function cut(mode: CutMode = {}): void {
    for (let next = mode; ; next = {}) {
      const isFirst = !segments.length && !count;
      const waited = firstChunkAt === undefined ? 0 : currentTimestamp() - firstChunkAt;
      const end = cutOf(buffer, policy, { ...next, isFirst, waited });
      if (end === undefined) break;
      const segment = buffer.slice(0, end).trim();
      // What is too short to be spoken alone waits for what follows.
      if (!next.takesAll && segment && segment.length < policy.minPlayableSegmentChars) break;
      buffer = buffer.slice(end);
      if (segment) segments.push(segment);
    }
    void play();
  }

  function cutWhenIdle(): void {
    clearTimeout(idleTimer);
    idleTimer = setTimeout(() => {
      if (!buffer.trim()) return;
      cut({ isIdle: true, takesSecondary: true });
      if (buffer.trim()) cutWhenIdle();
    }, policy.streamIdleMs);
  }

  function clearTimers(): void {
    clearTimeout(cutTimer);
    clearTimeout(idleTimer);
  }

  async function cancel(): Promise<boolean> {
    isCancelled = true;
    clearTimers();
    buffer = '';
    segments.length = 0;
    if (isSpeaking) await stopTts?.().catch(() => {});
    settle(false);
    return finish;
  }

  return {
    onChunk(text) {
      if (isCancelled || !text) return;
      firstChunkAt ??= currentTimestamp();
      buffer += text;
      cutTimer ??= setTimeout(() => {
        cutTimer = undefined;
        cut();
      }, policy.flushDebounceMs);
      cutWhenIdle();
    },
    onDone() {
      if (isDone || isCancelled) return finish;
      clearTimers();
      cut({ takesSecondary: true });
      isDone = true;
      cut({ takesAll: true });
      return finish;
    },
    cancel,
    waitFinish: () => finish,
  };
}
