/*
 * Makes the gateway calls of a practice and gives them typed answers. Most go through one shared
 * caller; speech uses the general request, as it brings bytes, and a streamed chat has its own
 * reader. The end of a session is prepared by buildSessionEndParams, whose result fetchSessionEnd
 * sends.
 */
import { request } from '#/net/request';
import { getTarnSseHost } from '#/net/requestTarnSSE';
import { hasNoAnswer, type ServiceResult } from '#/net/result';
import { callSimulation as call } from './callSimulation';
import { fetchSseChatSession } from './chatStream';
import { simulationSessionEndStatusEnum } from './enums';
import type {
  ChatReply,
  ChatTurn,
  Scenario,
  SessionEnd,
  SpeechAudio,
  SseChatCallbacks,
  UploadAddress,
} from './talkRecords';
import { textOf, wholeSeconds } from './values';

export const fetchScenarioDetail = (params: { scenarioCode: string }) =>
  call<Scenario>('session.scenarioDetail', params);

export const fetchCreateSession = (params: { scenarioCode?: string; personaCode?: string }) =>
  call<{ sessionKey?: string }>('session.create', params);

export interface ChatCall extends ChatTurn {
  /** "sse" streams the reply; any other channel brings it in one answer. */
  chatChannel?: string;
  sseChatCallbacks?: SseChatCallbacks;
}

export function fetchChatSession(turn: ChatCall): Promise<ServiceResult<ChatReply>> {
  // The channel and the callbacks steer this side and are taken out of what is sent. Without
  // streaming the callbacks aren't used.
  const { chatChannel, sseChatCallbacks, ...params } = turn;
  if (chatChannel !== 'sse') return call('session.chat', params);
  return fetchSseChatSession({ params, ...sseChatCallbacks });
}

export async function fetchSessionTts(params: {
  sessionKey: string;
  text: string;
}): Promise<ServiceResult<SpeechAudio>> {
  // Asks for the raw response, since the content type is read from its headers.
  const answer = await request<ArrayBuffer>({
    functionId: 'app.simulation.session.tts',
    params,
    baseURL: getTarnSseHost(),
    responseType: 'arraybuffer',
    rawResponse: true,
  });
  const { success, data: pcmBytes, headers } = answer;
  // A refusal is a record, not sound.
  if (!success || !(pcmBytes instanceof ArrayBuffer)) return { ...answer, success: false, data: undefined };
  // Without a header the bytes are taken as PCM.
  const contentType = (headers as Record<string, string> | undefined)?.['content-type'] || 'audio/pcm';
  const data = { pcmBytes, audioByteLength: pcmBytes.byteLength, contentType };
  return { success: true, code: '200', message: '转换成功', data };
}

export const fetchSimulationOssUploadUrl = (params: { sessionKey: string }) =>
  call<UploadAddress>('oss.uploadUrl', params);

/** Ending a session twice is the same as once: where the answer got lost, it is simply ended again. */
export async function fetchSessionEnd(params: SessionEnd): Promise<ServiceResult<object>> {
  const end = () => call<object>('session.end', params);
  const answer = await end();
  // Repeats once at most: the second answer is returned as it is, even if it got lost too. A
  // refusal is an answer and isn't repeated.
  return hasNoAnswer(answer) ? end() : answer;
}

/** What the gateway takes of the end of a session; nothing without a session. */
export function buildSessionEndParams(end: { [K in keyof SessionEnd]?: unknown }): SessionEnd | undefined {
  const sessionKey = textOf(end.sessionKey);
  if (!sessionKey) return undefined;
  const { SESSION_END, VIDEO_UPLOAD_SUCCESS, VIDEO_UPLOAD_FAILED } = simulationSessionEndStatusEnum;
  // The text "2" becomes 2 and a missing status 0. What isn't a number becomes NaN, which equals
  // none of the statuses below and is therefore left out.
  const status = Math.floor(Number(end.status ?? 0));
  const videoDuration = wholeSeconds(end.videoDuration);
  const address = textOf(end.videoUrl);
  const videoUrl = address ? { videoUrl: address } : {};
  // Each status sends its own fields: the plain end has no address, even if one was given, and a
  // failed upload has neither address nor duration.
  if (status === SESSION_END) return { sessionKey, status, videoDuration };
  if (status === VIDEO_UPLOAD_FAILED) return { sessionKey, status };
  if (status !== VIDEO_UPLOAD_SUCCESS) return { sessionKey, videoDuration, ...videoUrl };
  // The duration goes along only if it was given. wholeSeconds makes 0 of a missing one, which
  // would be sent as if it were the real length.
  return { sessionKey, status, ...videoUrl, ...(end.videoDuration !== undefined && { videoDuration }) };
}
