import type { PlayTtsText, SessionSpeech } from '../../camera/speech';

/** Lets a voice speak the texts of a talk. */
export const createPlayTtsText =
  (speech: SessionSpeech): PlayTtsText =>
  (text, _, talk) => {
    const words = text.trim();
    const sessionKey = talk.sessionKey.trim();
    if (!words || !sessionKey) return false;
    return speech.streamAndPlay({ sessionKey, text: words, onPlaybackStarted: talk.onPlaybackStart });
  };
