/*
 * Speaks text for a page through one shared stream and tells that page how it goes. A request
 * needs a session and some text before it is registered through workForPage. Playback that fails
 * or throws becomes a tts.error event and a failed answer, and finish runs either way.
 */
import { createKivTtsStream } from '../camera/ttsStream';
import { textOf } from '../talk/values';
import { type AiSimulationAnswer, failResult, okResult, type PageParams, workForPage } from './aiPages';

/** One voice for all pages: the newest text is spoken. */
const speech = createKivTtsStream();

export async function streamAndPlay(params: PageParams): Promise<AiSimulationAnswer> {
  const sessionKey = textOf(params.sessionKey);
  const text = String(params.text ?? '');
  // Nothing is told to a page here: without a session key there is none to address.
  if (!sessionKey) return failResult('missing_session_key');
  if (!text.trim()) return failResult('missing_tts_text', { sessionKey });
  const { tell, finish } = workForPage(sessionKey, () => void speech.stop());
  const fail = (reason: string, details: object = {}) => {
    tell('tts.error', { reason, text, ...details });
    return failResult(reason, { sessionKey, ...details });
  };
  try {
    const onPlaybackStarted = () => tell('tts.started', { text });
    if (!(await speech.streamAndPlay({ sessionKey, text, onPlaybackStarted }))) return fail('tts_stream_play_failed');
    tell('tts.completed', { text });
    return okResult('tts_played', { sessionKey });
  } catch (error) {
    return fail('tts_exception', { message: (error instanceof Error && error.message) || 'unknown' });
  } finally {
    finish();
  }
}

/**
 * Stops the shared stream whoever asks. The session key is only handed back in the answer, so an
 * empty one stops it too.
 */
export async function stopVoice(params: PageParams): Promise<AiSimulationAnswer> {
  const sessionKey = textOf(params.sessionKey);
  return (await speech.stop())
    ? okResult('tts_stopped', { sessionKey })
    : failResult('tts_stop_failed', { sessionKey });
}
