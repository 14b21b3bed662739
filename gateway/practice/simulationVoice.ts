/*
 * Answers a text with a stream of PCM audio, or with an error if the session key is missing or the
 * text is blank.
 */
import { streamOf } from '../core/stream';
import { tones } from '../core/tones';
import type { GatewayFunctions } from '../core/types';

export const simulationVoiceFunctions: GatewayFunctions = {
  'app.simulation.session.tts': ({ sessionKey, text = '' }: { sessionKey?: string; text?: string }) =>
    sessionKey && text.trim()
      ? new Response(streamOf(tones(text)), { headers: { 'content-type': 'audio/pcm' } })
      : { success: false, code: '400', message: '没有可播放的文本' },
};
