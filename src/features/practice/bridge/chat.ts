/*
 * Carries one chat turn from a page to the AI and sends the reply back in pieces, with a way to
 * stop it midway. streamChat files a record under the page's stream id, and cancelStream only sets
 * a flag in that record, which the running request reads through shouldAbort. The cancelled stream
 * therefore still gives its own answer, apart from the answer to the cancel.
 */
import { fetchSseChatSession } from '../talk/chatStream';
import { textOf } from '../talk/values';
import { type AiSimulationAnswer, failResult, okResult, type PageParams, workForPage } from './aiPages';

interface Stream {
  sessionKey: string;
  isCancelled: boolean;
}

/** The replies on their way, by the name that their page has given them. */
const streams = new Map<string, Stream>();

const timeOf = (value: unknown) => String(value ?? '00:00:00');

/** One turn of a talk. Its reply goes to the page piece by piece. */
export async function streamChat(params: PageParams): Promise<AiSimulationAnswer> {
  const [sessionKey, streamId] = [textOf(params.sessionKey), textOf(params.streamId)];
  if (!sessionKey || !streamId) return failResult('missing_chat_stream_params', { sessionKey, streamId });
  const stream: Stream = { sessionKey, isCancelled: false };
  const cancel = () => {
    stream.isCancelled = true;
  };
  // Filed before the request starts, so a cancel that comes right after finds it.
  streams.set(streamId, stream);
  const { tell, finish } = workForPage(sessionKey, cancel);
  const { text, beginTime, endTime } = params;
  let hasEnded = false;
  try {
    const result = await fetchSseChatSession({
      params: { sessionKey, text: String(text ?? ''), beginTime: timeOf(beginTime), endTime: timeOf(endTime) },
      shouldAbort: () => stream.isCancelled,
      onMeta: (data) => tell('chat.stream.meta', { streamId, data }),
      onChunk: (piece, data) => tell('chat.stream.chunk', { streamId, text: piece, data }),
      onDone(data) {
        // A done without sseEnd does not count as the end. If the request then succeeds all the
        // same, the page gets chat_stream_incomplete.
        if (!data.sseEnd) return;
        hasEnded = true;
        tell('chat.stream.done', { streamId, data });
      },
    });
    if (!result.success) {
      // A cancel outranks whatever reason the request gives for its end.
      const reason = stream.isCancelled ? 'chat_stream_cancelled' : result.sseEndReason || 'chat_stream_failed';
      return failResult(reason, { message: result.resCodeToMessage ?? '' });
    }
    return hasEnded
      ? okResult('chat_stream_completed', { data: result.data ?? {} })
      : failResult('chat_stream_incomplete');
  } catch (error) {
    return failResult('chat_stream_exception', { message: error instanceof Error ? error.message : '' });
  } finally {
    finish();
    // A newer reply may have taken the name.
    if (streams.get(streamId) === stream) streams.delete(streamId);
  }
}

/** Stops one reply, those of a session, or all. */
export async function cancelStream(params: PageParams): Promise<AiSimulationAnswer> {
  const [sessionKey, streamId] = [textOf(params.sessionKey), textOf(params.streamId)];
  // A stream id decides alone, and the session key is then ignored. With streams a and b of
  // session S and c of session T, asking for S marks two, and asking with neither marks all three.
  const meant = [...streams].filter(([id, stream]) =>
    streamId ? id === streamId : !sessionKey || stream.sessionKey === sessionKey,
  );
  for (const [, stream] of meant) stream.isCancelled = true;
  return okResult('chat_stream_cancel_requested', { streamId, cancelledCount: meant.length });
}
