import { t } from '#/i18n/i18n';
import { getStore } from '#/shell/store';
import { uuid } from '#/shell/utils/records';
import { type AnswerRecord, StreamRequestService } from '../answers/StreamRequestService';
import { readHistory, writeHistory } from './history';
import type { AnswerOpinion, ChatMessage } from './messages';
import { keywordOf, type PageContext } from './pageContext';

/** An answer of which nothing has come by then fails. */
const PATIENCE = 20_000;
/** One that has begun may pause for longer, but not for ever. */
const LONGEST_PAUSE = 60_000;

interface Talk {
  messages: readonly ChatMessage[];
  /** A question is being answered. */
  isAnswering: boolean;
}

export interface Conversation {
  read: () => Talk;
  subscribe: (redraw: () => void) => () => void;
  startAiChat: (content: string) => void;
  handleStopGeneration: () => void;
  /** Sets what the staff member thinks of an answer. */
  judge: (id: string, state: AnswerOpinion) => void;
}

const accountNow = () => getStore().getState().Common.userInfo.pin ?? '';

/** From one opening of the assistant to its end: questions and answers under one trace id, behind those of the last time. */
export function beginConversation(page: PageContext): Conversation {
  const account = accountNow();
  const traceId = uuid();
  const stream = new StreamRequestService();
  const hosts = new Set<() => void>();
  let talk: Talk = { messages: [], isAnswering: false };
  /** Of the answer that is on its way. */
  let current = '';
  let guard: ReturnType<typeof setTimeout> | undefined;

  function show(next: Partial<Talk>): void {
    talk = { ...talk, ...next };
    for (const redraw of hosts) redraw();
  }
  const change = (id: string, fields: Partial<ChatMessage>) =>
    show({ messages: talk.messages.map((message) => (message.id === id ? { ...message, ...fields } : message)) });

  const earlier = readHistory(account).then((kept) => {
    if (kept.length) show({ messages: [...kept, ...talk.messages] });
  });
  async function saveToHistory(): Promise<void> {
    // What is written before the earlier part has come would take its place.
    await earlier;
    if (accountNow() === account) writeHistory(account, talk.messages);
  }

  function end(): void {
    clearTimeout(guard);
    current = '';
    show({ isAnswering: false });
    void saveToHistory();
  }
  const watch = (limit: number, giveUp: () => void) => {
    clearTimeout(guard);
    guard = setTimeout(giveUp, limit);
  };

  function handleStreamResponse(record: AnswerRecord, id: string): void {
    // The end of an earlier question says nothing of this one.
    if (id !== current) return;
    if (record.isFinished) {
      const isEmpty = !talk.messages.find((message) => message.id === id)?.content;
      if (isEmpty) change(id, { content: t('aiNetWorkErrorTip'), isThinking: false });
      end();
    } else if (record.content) {
      const { isFinished: _, ...progress } = record;
      change(id, { ...progress, isThinking: false });
      watch(LONGEST_PAUSE, handleStopGeneration);
      if ('finished' in record && record.finished) void saveToHistory();
    }
  }

  function handleStopGeneration(): void {
    const stopped = current;
    if (!stopped) return;
    current = '';
    stream.closeConnection();
    change(stopped, { isThinking: false });
    end();
  }

  function startAiChat(content: string): void {
    handleStopGeneration();
    const question = { id: `${Date.now()}`, type: 'user', content, isThinking: false } as const;
    const answer = { id: `${Date.now() + 1}`, type: 'ai', content: '', isThinking: true } as const;
    current = answer.id;
    show({ messages: [...talk.messages, question, answer], isAnswering: true });
    void saveToHistory();
    watch(PATIENCE, () => {
      change(answer.id, { content: t('aiNetWorkErrorTip'), isThinking: false });
      handleStopGeneration();
    });
    const callback = (record: AnswerRecord) => handleStreamResponse(record, answer.id);
    stream.questionMirek({ keyword: keywordOf(content, page), traceId, callback });
  }

  return {
    read: () => talk,
    subscribe(redraw) {
      hosts.add(redraw);
      return () => hosts.delete(redraw);
    },
    startAiChat,
    handleStopGeneration,
    judge(id, state) {
      change(id, { state });
      void saveToHistory();
    },
  };
}
