/*
 * Streams speech from a server and plays it, one stream at a time. Starting a stream aborts the
 * one before, and its progress is told by events that carry the requestId.
 */
import type { KivTtsStreamModule, TtsStreamEvent } from '#/host/speechPlayers';
import { emit } from '../events';

/** How to end the stream that plays. */
let playing: { requestId: string; controller: AbortController } | undefined;

const stop = (): void => {
  playing?.controller.abort();
  playing = undefined;
};

export default {
  async startStreamAndPlay(requestId, url, headers, body, sampleRate, channels, bitsPerSample) {
    stop();
    const controller = new AbortController();
    // Set before the import, so a stop during loading finds this stream, and playStream then
    // receives an aborted signal.
    playing = { requestId, controller };
    const { signal } = controller;
    const tell = (type: TtsStreamEvent['type'], message?: string) => {
      // An aborted stream falls silent: neither its end nor the error from aborting is told.
      if (!signal.aborted) emit('KivTtsStreamEvent', { requestId, type, message });
    };
    const { playStream } = await import('../sound/playStream');
    const format = { sampleRate, channels, bitsPerSample };
    // Not awaited, so the call resolves while the sound still plays.
    playStream({ url, headers, body, format, signal, onStart: () => tell('playback_started') }).then(
      () => tell('complete'),
      (error: Error) => tell('error', error.message),
    );
  },
  async stopStream(requestId) {
    // Without an id whatever plays is stopped; a late stop for 'a' leaves 'b' playing.
    if (!requestId || playing?.requestId === requestId) stop();
  },
  addListener() {},
  removeListeners() {},
} satisfies KivTtsStreamModule;
