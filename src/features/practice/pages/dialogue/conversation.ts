import { t } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import { aiSimulationChatChannel } from '../../talk/chatSettings';
import { pauseAsrSafely, resumeAsrSafely, warmUpAsr } from './listening';
import { addMessage, type RoundItem, removeMessage, type SimulationMessage } from './messages';
import { type Company, runSseChatRoundFlow } from './round';
import { runWholeRoundFlow } from './wholeRound';

/** Whose turn it is: the AI's first one, a later one of it, or the staff member's. */
export type Turn = 'opening' | 'ai' | 'staff';

interface Options extends Company {
  onTurn: (turn: Turn) => void;
  /** The AI has ended the talk. */
  onEnd: (endReason: string) => void;
}

export interface Conversation {
  /** The AI speaks first. */
  open: () => Promise<void>;
  /** The staff member has said something; it is answered in its turn. */
  hear: (item: RoundItem) => void;
  /** Asks a failed turn once more, before whatever was said since. */
  retry: (message: SimulationMessage) => Promise<void>;
}

const opening: RoundItem = { text: '', beginTime: '00:00:00', endTime: '00:00:00' };

/** Two who take turns. Once their talk is stopped, nothing more is asked, shown or said. */
export function createConversation({ onTurn, onEnd, ...company }: Options): Conversation {
  const { talk, recorder, setMessages } = company;
  const runRound = aiSimulationChatChannel === 'sse' ? runSseChatRoundFlow : runWholeRoundFlow;
  const waiting: RoundItem[] = [];
  let current: RoundItem | undefined;

  async function answer(item: RoundItem): Promise<void> {
    if (item === opening) await warmUpAsr(recorder);
    if (recorder.isAsrActive) await pauseAsrSafely(recorder);
    if (talk.isStopped()) return;
    const outcome = await runRound(company, item).catch((error) => handleCatchError('LiveSimulation round', error));
    if (talk.isStopped()) return;
    const { reply, shouldEnd, endReason } = outcome?.success ? outcome.data : {};
    if (shouldEnd) return onEnd(endReason?.trim() ?? '');
    if (!reply?.trim()) {
      const failure = outcome?.success ? t('openRoundEmptyTip') : t('openRoundFailedTip');
      const text = (!outcome?.success && outcome?.resCodeToMessage) || failure;
      addMessage(setMessages, 'ai_chat_error', { variant: 'chatError', text, retryPayload: item });
    }
    if (waiting.length === 0) await resumeAsrSafely(recorder, talk.isStopped);
  }

  async function consumeAiRoundQueueFlow(): Promise<void> {
    if (current) return;
    for (current = waiting.shift(); current; current = waiting.shift()) {
      if (talk.isStopped()) break;
      onTurn(current === opening ? 'opening' : 'ai');
      await answer(current);
    }
    current = undefined;
    if (!talk.isStopped()) onTurn('staff');
  }

  return {
    open() {
      waiting.push(opening);
      return consumeAiRoundQueueFlow();
    },
    hear(item) {
      const text = item.text.trim();
      // Nobody is asked anything before the AI has begun.
      if (!text || talk.isStopped() || current === opening) return;
      addMessage(setMessages, 'employee', { text });
      waiting.push({ ...item, text });
      void consumeAiRoundQueueFlow();
    },
    async retry({ id, retryPayload }) {
      if (!retryPayload || current || talk.isStopped()) return;
      removeMessage(setMessages, id);
      waiting.unshift(retryPayload);
      await consumeAiRoundQueueFlow();
    },
  };
}
