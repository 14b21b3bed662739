/*
 * Hands a complete sound, given as base64 or raw bytes, to the host's PCM player. The host is
 * looked up at each call, and the one thing a player remembers is whether it has warned. Failures
 * reach the caller as false, not as exceptions.
 */
import { type PcmFormat, pcmPlayerHost } from '#/host/speechPlayers';
import { KivLog } from '#/shell/log';

/** So many bytes become text at once: a function takes only so many values. */
const PIECE = 32768;

function base64Of(buffer: ArrayBuffer): string {
  const bytes = new Uint8Array(buffer);
  let text = '';
  // One character per byte, which `btoa` needs: it refuses codes above 255.
  for (let at = 0; at < bytes.length; at += PIECE) text += String.fromCharCode(...bytes.subarray(at, at + PIECE));
  return btoa(text);
}

interface Sound extends Partial<PcmFormat> {
  audioBase64?: string;
  pcmBytes?: ArrayBuffer;
}

interface PcmPlayer {
  playPcm: (sound: Sound) => Promise<boolean>;
  stop: () => Promise<void>;
  release: () => Promise<void>;
}

/** Plays speech that is there as a whole. @public */
export function createKivPcmPlayer({ onWarn }: { onWarn?: (message: string) => void } = {}): PcmPlayer {
  let hasWarned = false;
  const end = (name: 'stop' | 'release', word: string) => async () => {
    try {
      await pcmPlayerHost()?.[name]?.();
    } catch (error) {
      KivLog.e(`KivNativeAudio/pcmPlayer ${name}() ${word}失败`, error);
    }
  };
  return {
    async playPcm({ sampleRate, channels, bitsPerSample, audioBase64, pcmBytes }) {
      const host = pcmPlayerHost();
      // Base64 wins when both are given; blank text falls through to the bytes.
      const sound = audioBase64?.trim() || (pcmBytes ? base64Of(pcmBytes) : '');
      if (!host?.playPcmBase64 || !sound) return false;
      try {
        await host.playPcmBase64(sound, sampleRate || 16000, channels || 1, bitsPerSample || 16);
        return true;
      } catch {
        // The caller is warned of the first failure only; later ones just answer false.
        if (!hasWarned) onWarn?.('PCM 播放失败，已降级文本播报');
        hasWarned = true;
        return false;
      }
    },
    stop: end('stop', '停止'),
    release: end('release', '释放'),
  };
}
