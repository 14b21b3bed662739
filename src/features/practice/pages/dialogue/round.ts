/*
 * Runs one turn in which the reply arrives in chunks. A loading entry is added first; each chunk
 * then goes to the speech queue and into that entry, until the whole reply replaces the pieced
 * text. The turn resolves after the queue is done or cancelled, and passes on the answer of the
 * dispatch as it came, `undefined` included.
 */
import { currentTimestamp } from '#/shell/clock';
import { dispatch } from '#/shell/store';
import type { Recorder } from '../../camera/recorderRecords';
import type { SessionSpeech } from '../../camera/speech';
import { createSseTtsQueue } from '../../camera/speechQueue';
import { aiSimulationSseTtsSegmentPolicy } from '../../talk/chatSettings';
import { logSseKeyEvent } from '../../talk/chatStream';
import type { Outcome } from '../../talk/outcome';
import type { Talk } from '../../talk/talk';
import type { ChatReply } from '../../talk/talkRecords';
import { addMessage, type RoundItem, removeMessage, type SetMessages, updateAiMessageText } from './messages';
import { createPlayTtsText } from './playTtsText';

/** Those who take part in a talk, and where it is written down. */
export interface Company {
  talk: Talk;
  recorder: Recorder;
  speech: SessionSpeech;
  setMessages: SetMessages;
}

export type Round = (company: Company, item: RoundItem) => Promise<Outcome<ChatReply> | undefined>;

/** One turn of the AI. Its reply shows and is spoken while it still arrives. */
export const runSseChatRoundFlow: Round = async ({ talk, speech, setMessages }, item) => {
  const { sessionKey, isStopped: shouldAbort } = talk;
  const startedAt = currentTimestamp();
  // Stays `undefined` in the log when no playback has started.
  let ttsFirstPlaybackMs: number | undefined;
  let hasWords = false;
  const id = addMessage(setMessages, 'ai_sse', { text: '', variant: 'chatLoading' });
  const voice = createSseTtsQueue({
    sessionKey,
    playTtsText: createPlayTtsText(speech),
    stopTts: speech.stop,
    segmentPolicy: aiSimulationSseTtsSegmentPolicy,
    shouldAbort,
    onFirstPlaybackStart() {
      ttsFirstPlaybackMs = currentTimestamp() - startedAt;
    },
  });
  const answer = await dispatch({
    type: 'AISimulationSession/chatSession',
    payload: {
      ...item,
      sessionKey,
      chatChannel: 'sse',
      sseChatCallbacks: {
        shouldAbort,
        onChunk(words) {
          if (shouldAbort()) return;
          hasWords = true;
          voice.onChunk(words);
          // The entry is rebuilt without its `variant`, so the first chunk also ends the loading
          // state.
          updateAiMessageText(setMessages, id, (text) => text + words);
        },
      },
    },
  });
  const reply = answer?.success && answer.data.reply?.trim();
  // Covers a failed answer, a missing one and a blank reply. The entry stays only if chunks came
  // and the talk was stopped; a failure in a running talk removes it even with half a sentence in
  // it.
  if (!reply) {
    // What was heard before somebody stopped the talk stays written down.
    if (!hasWords || !shouldAbort()) removeMessage(setMessages, id);
    await voice.cancel();
    return answer;
  }
  updateAiMessageText(setMessages, id, () => reply);
  // Without chunks nothing has been queued yet, so the whole reply is spoken now; after chunks
  // this would say it twice.
  if (!hasWords) voice.onChunk(reply);
  await voice.onDone();
  const elapsedMs = currentTimestamp() - startedAt;
  logSseKeyEvent('tts_round_done', {
    sessionKey,
    aiMessageId: id,
    elapsedMs,
    ttsFirstPlaybackMs,
    replyLen: reply.length,
  });
  return answer;
};
