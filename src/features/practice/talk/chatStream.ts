/*
 * Runs one chat turn over an event stream and gathers its pieces into a single answer. `read` gets
 * the payloads: texts are added to `reply` and passed on at once, while a 'done' event is kept in
 * `ending`, which completes the request. After that the answer is put together from both. Failures
 * come back as a result with `success: false`, so callers check that instead of catching.
 */
import { t } from '#/i18n/i18n';
import { requestTarnSSE, type SseEndReason } from '#/net/requestTarnSSE';
import type { ServiceResult } from '#/net/result';
import { tryParseJsonBody } from '#/net/sse';
import { KivLog } from '#/shell/log';
import { isRecord } from '#/shell/utils/records';
import { aiSimulationSseChatTimeout } from './chatSettings';
import type { ChatEvent, ChatReply, ChatTurn, SseChatCallbacks } from './talkRecords';

interface ChatRequest extends SseChatCallbacks {
  functionId?: string;
  params: ChatTurn;
}

interface ChatAnswer extends ServiceResult<ChatReply> {
  /** Why the stream ended before its time. */
  sseEndReason?: SseEndReason;
}

/**
 * One turn whose reply arrives in pieces. Nothing is heard of it once `shouldAbort` says so, not even what is already
 * on its way. Never rejects.
 */
export async function fetchSseChatSession(chat: ChatRequest): Promise<ChatAnswer> {
  const { functionId = 'app.simulation.session.chat.stream', params, shouldAbort = () => false } = chat;
  let reply = '';
  let ending: (Partial<ChatReply> & { sseEnd: true }) | undefined;

  const read = (payload: string) => {
    const event = tryParseJsonBody(payload) as ChatEvent | null;
    // Payloads that don't parse are skipped, and the stream goes on.
    if (!event || shouldAbort()) return;
    // `sseEnd` comes last so that the event's data can't overwrite it. Data that isn't a record
    // still ends the turn.
    if (event.event === 'done') ending = { ...(isRecord(event.data) ? event.data : {}), sseEnd: true };
    else if (event.event === 'meta') chat.onMeta?.(isRecord(event.data) ? event.data : {});
    else if (typeof event.text === 'string' && event.text) {
      reply += event.text;
      chat.onChunk?.(event.text, event);
    }
  };

  const cancelled = { success: false, sseEndReason: 'CANCELLED', resCodeToMessage: t('requestError') } as const;
  try {
    const result = await requestTarnSSE({
      functionId,
      params: { ...params, stream: true },
      timeout: aiSimulationSseChatTimeout,
      shouldAbort,
      // An abort completes the request too, so it doesn't wait for a 'done' that nobody needs.
      shouldComplete: () => Boolean(ending) || shouldAbort(),
      onOpen: chat.onOpen,
      onData: read,
      onError: ({ sseEndReason, message }) => chat.onError?.({ sseEndReason, message }),
    });
    if (!result.success) return result;
    // A request completed by an abort can look successful, so this is asked again before `onDone`.
    if (shouldAbort()) return cancelled;
    // The final reply wins over the pieces. With the pieces '你' and '好' and an empty final reply,
    // the answer is '你好'.
    const data = { ...ending, reply: ending?.reply || reply };
    chat.onDone?.(data);
    const { sseEnd: _, ...whole } = data;
    return { success: true, data: whole };
  } catch (error) {
    // The call couldn't be signed.
    const message = String(error);
    chat.onError?.({ sseEndReason: 'EXCEPTION', message });
    return { success: false, sseEndReason: 'EXCEPTION', message, resCodeToMessage: t('requestError') };
  }
}

/** Notes how a streamed talk goes. */
export function logSseKeyEvent(event: string, data: object = {}, level: 'i' | 'w' | 'e' = 'i'): void {
  const tag = `LiveSimulationSse/${event}`;
  try {
    KivLog[level](tag, JSON.stringify(data));
  } catch (error) {
    // Data that can't be turned into JSON, such as a circular object, must not break the talk.
    KivLog.e(tag, error);
  }
}
