import { currentTimestamp, wait } from '#/shell/clock';
import { dispatch } from '#/shell/store';
import { addMessage, updateAiMessageText } from './messages';
import { createPlayTtsText } from './playTtsText';
import type { Company, Round } from './round';

/** In ms. */
const TICK = 50;
const LONGEST_SILENCE = 350;
/** The text runs a little ahead of the voice. */
const SPEED_RATIO = 0.9;

/** How long it takes to say a text, in ms. */
const computeTtsDurationMs = (text: string) => Math.max(1800, text.length * 110);

/** Writes a reply down letter by letter, for as long as it is spoken. */
async function streamAiReplyByDuration({ talk, setMessages }: Company, reply: string): Promise<void> {
  const total = Math.max(900, Math.floor(computeTtsDurationMs(reply) * SPEED_RATIO));
  const id = addMessage(setMessages, 'ai_opening', { text: '' });
  const startedAt = currentTimestamp();
  for (let shown = 0; shown < reply.length; ) {
    await wait(TICK);
    if (talk.isStopped()) return;
    const progress = (currentTimestamp() - startedAt) / total;
    shown = Math.min(reply.length, Math.max(shown + 1, Math.floor(progress * reply.length)));
    const text = reply.slice(0, shown);
    updateAiMessageText(setMessages, id, () => text);
  }
}

/** One turn of the AI whose reply comes as a whole. */
export const runWholeRoundFlow: Round = async (company, item) => {
  const { sessionKey, isStopped } = company.talk;
  const payload = { ...item, sessionKey };
  const answer = await dispatch({ type: 'AISimulationSession/chatSession', payload });
  const reply = answer?.success && answer.data.reply?.trim();
  if (!reply || isStopped()) return answer;
  let begin = () => {};
  const begun = new Promise<void>((done) => {
    begin = done;
  });
  const spoken = createPlayTtsText(company.speech)(reply, {}, { sessionKey, onPlaybackStart: begin });
  await Promise.race([begun, wait(LONGEST_SILENCE)]);
  await Promise.all([spoken, streamAiReplyByDuration(company, reply)]);
  return answer;
};
