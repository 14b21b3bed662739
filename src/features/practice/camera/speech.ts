/** One text spoken in the AI's voice. */
interface SpokenText {
  sessionKey: string;
  text: string;
  onPlaybackStarted?: () => void;
}

/** The AI's voice. It speaks one text at a time; the next one ends the one before. */
export interface SessionSpeech {
  /** True once the text was spoken to its end. */
  streamAndPlay: (spoken: SpokenText) => Promise<boolean>;
  stop: () => Promise<boolean>;
}

/** Speaks a text of a talk: true once it was spoken to its end. Plain false: it can't be spoken at all. */
export type PlayTtsText = (
  text: string,
  options: object,
  talk: { sessionKey: string; onPlaybackStart?: () => void },
) => Promise<boolean> | false;
