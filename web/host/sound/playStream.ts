/*
 * Fetches speech by POST and feeds each piece to a PCM queue, resolving once the last has been
 * heard.
 */
import type { PcmFormat } from '#/host/speechPlayers';
import { COOKIE_HEADER } from '../../../gateway/core/signature';
import { openSound, pcmQueue } from './pcm';

interface SoundStream {
  url: string;
  headers: Record<string, string>;
  body: string;
  format: PcmFormat;
  signal: AbortSignal;
  onStart: () => void;
}

/** Plays an answer while it arrives, to its end. */
export async function playStream({ url, headers, body, format, signal, onStart }: SoundStream): Promise<void> {
  // Comes before the request, so that nothing is fetched where the browser blocks sound.
  const sound = await openSound();
  // Browsers don't let a page set Cookie itself, so its value travels under another header.
  const { Cookie = '', ...others } = headers;
  const response = await fetch(url, { method: 'POST', headers: { ...others, [COOKIE_HEADER]: Cookie }, body, signal });
  // The gateway refuses with a record, which would sound as noise.
  if (!response.ok || !response.headers.get('content-type')?.startsWith('audio/')) throw new Error('No speech came');
  const queue = pcmQueue(sound, format);
  // Aborting the fetch alone would leave the pieces already queued playing on.
  signal.addEventListener('abort', queue.stop);
  const reader = response.body?.getReader();
  for (let isFirst = true; ; isFirst = false) {
    const { done, value } = (await reader?.read()) ?? { done: true };
    if (done || !value) break;
    queue.add(value);
    if (isFirst) onStart();
  }
  await queue.end();
}
