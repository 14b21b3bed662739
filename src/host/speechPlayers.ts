import { addHostListener } from './hostEvents';
import { hostService, patience } from './hostService';

/** How raw sound is laid out. */
export interface PcmFormat {
  sampleRate: number;
  channels: number;
  bitsPerSample: number;
}

/** What becomes of a stream that plays. */
export interface TtsStreamEvent {
  requestId: string;
  type: 'playback_started' | 'complete' | 'error';
  message?: string;
}

/** Fetches a stream of sound and plays it while it arrives. */
export interface KivTtsStreamModule {
  startStreamAndPlay(
    requestId: string,
    url: string,
    headers: Record<string, string>,
    body: string,
    sampleRate: number,
    channels: number,
    bitsPerSample: number,
  ): Promise<unknown>;
  stopStream(requestId: string): Promise<unknown>;
  addListener(event: string): void;
  removeListeners(count: number): void;
}

/** Plays sound that is there as a whole. */
export interface KivPcmPlayerModule {
  playPcmBase64(base64: string, sampleRate: number, channels: number, bitsPerSample: number): Promise<unknown>;
  stop(): Promise<unknown>;
  release(): Promise<unknown>;
}

export const ttsStreamHost = (): Partial<KivTtsStreamModule> | undefined =>
  hostService<KivTtsStreamModule>('KivTtsStreamModule', { startStreamAndPlay: patience.work });

export const onTtsStreamEvent = (listener: (event: TtsStreamEvent) => void): (() => void) =>
  addHostListener('KivTtsStreamModule', 'KivTtsStreamEvent', listener);

export const pcmPlayerHost = (): Partial<KivPcmPlayerModule> | undefined =>
  hostService<KivPcmPlayerModule>('KivPcmPlayerModule', { playPcmBase64: patience.long });
