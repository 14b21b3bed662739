/*
 * Answers a request for speech with a PCM stream of tones made from the text, or with code 400
 * when the session key is missing or the text is blank.
 */
import { streamOf } from '../stream';
import { tones } from '../tones';
import type { GatewayFunctions } from '../types';

export const simulationVoiceFunctions: GatewayFunctions = {
  'app.simulation.session.tts': ({ sessionKey, text = '' }: { sessionKey?: string; text?: string }) =>
    sessionKey && text.trim()
      ? new Response(streamOf(tones(text)), { headers: { 'content-type': 'audio/pcm' } })
      : { success: false, code: '400', message: '没有可播放的文本' },
};
