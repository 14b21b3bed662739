/*
 * Plays one piece of base64 PCM sound at a time. A new piece first stops the one before, whose
 * queue is kept in playing for stop and release to reach.
 */
import type { KivPcmPlayerModule } from '#/host/speechPlayers';
import { fromBase64 } from '../files';
import type { PcmQueue } from '../sound/pcm';

let playing: PcmQueue | undefined;

const stop = async (): Promise<void> => {
  playing?.stop();
  playing = undefined;
};

export default {
  async playPcmBase64(base64, sampleRate, channels, bitsPerSample) {
    await stop();
    const { openSound, pcmQueue } = await import('../sound/pcm');
    const queue = pcmQueue(await openSound(), { sampleRate, channels, bitsPerSample });
    // Kept before the sound is decoded and added, so that stop can already reach this queue.
    playing = queue;
    queue.add(new Uint8Array(await fromBase64(base64, '').arrayBuffer()));
    await queue.end();
  },
  stop,
  release: stop,
} satisfies KivPcmPlayerModule;
