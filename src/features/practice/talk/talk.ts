/**
 * One talk with the AI customer, from the press on "record" to the next one, in a practice as in an exam. Whatever waits
 * for an answer, a piece of one or a voice asks the mark of its own talk, so that nothing of it reaches the next one.
 */
export interface Talk {
  /** Empty until the gateway has begun its session. */
  sessionKey: string;
  /** Its own recording, empty until the recorder has handed it over. */
  localVideoPath: string;
  durationSec: number;
  /** Whether nobody talks any more. The recording stays, to be submitted. */
  isStopped: () => boolean;
  stop: () => void;
}

/** Begins a talk. The page stops the one before, and keeps nothing of it. */
export function beginTalk(): Talk {
  let isStopped = false;
  return {
    sessionKey: '',
    localVideoPath: '',
    durationSec: 0,
    isStopped: () => isStopped,
    stop() {
      isStopped = true;
    },
  };
}
