import type { PcmFormat } from '#/host/speechPlayers';
import { within } from '#/shell/clock';

/** Samples of 16 bits as the browser plays them, one list for each channel. */
function channelsOf(bytes: Uint8Array, { channels }: PcmFormat): Float32Array<ArrayBuffer>[] {
  const samples = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const length = Math.floor(bytes.length / 2 / channels);
  return Array.from({ length: channels }, (_, channel) =>
    Float32Array.from({ length }, (_, index) => samples.getInt16((index * channels + channel) * 2, true) / 32768),
  );
}

let context: AudioContext | undefined;

/** In ms: until the first press on the page the browser lets nothing sound, and never answers either. */
const BLOCKED = 300;

/** Rejects where the browser lets nothing sound. */
export async function openSound(): Promise<AudioContext> {
  context ??= new AudioContext();
  if (context.state !== 'running') await within(BLOCKED, context.resume());
  return context;
}

export interface PcmQueue {
  /** Plays a piece right after the one before. */
  add: (bytes: Uint8Array) => void;
  /** All pieces have come. Answers when the last one has been heard. */
  end: () => Promise<void>;
  stop: () => void;
}

/** Plays raw sound that comes in pieces, which may end in the middle of a sample. */
export function pcmQueue(sound: AudioContext, format: PcmFormat): PcmQueue {
  const frame = format.channels * 2;
  const sources = new Set<AudioBufferSourceNode>();
  let rest = new Uint8Array();
  let next = 0;
  let heard: (() => void) | undefined;
  return {
    add(piece) {
      const bytes = new Uint8Array(rest.length + piece.length);
      bytes.set(rest);
      bytes.set(piece, rest.length);
      const whole = bytes.length - (bytes.length % frame);
      rest = bytes.slice(whole);
      if (!whole) return;
      const channels = channelsOf(bytes.subarray(0, whole), format);
      const buffer = sound.createBuffer(format.channels, whole / frame, format.sampleRate);
      for (const [channel, samples] of channels.entries()) buffer.copyToChannel(samples, channel);
      const source = sound.createBufferSource();
      source.buffer = buffer;
      source.connect(sound.destination);
      source.onended = () => {
        sources.delete(source);
        if (!sources.size) heard?.();
      };
      sources.add(source);
      next = Math.max(next, sound.currentTime);
      source.start(next);
      next += buffer.duration;
    },
    end: () =>
      new Promise((resolve) => {
        heard = resolve;
        if (!sources.size) resolve();
      }),
    stop() {
      for (const source of sources) source.stop();
    },
  };
}
