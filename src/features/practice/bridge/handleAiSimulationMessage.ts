/*
 * Turns a message from a page into a call of one practice method and hands the answer to the
 * page's callback. The name is looked up in a table, then the session key is checked, and only
 * after both does the method run. Refusals are ordinary answers; an exception passes through to
 * the caller without the callback having been called here.
 */
import type { AiSimulation, AiSimulationOptions } from '#/features/miniapp/container/aiSimulation';
import { isRecord } from '#/shell/utils/records';
import { textOf } from '../talk/values';
import { callHost, failResult, type PageParams } from './aiPages';
import { cancelStream, streamChat } from './chat';
import { jumpToAssessItem, jumpToPractice } from './jumps';
import { jumpToPracticeList, replaceHash } from './navigation';
import { cancelFlow, getLastResult, previewVideo, setPageChrome, startFlow } from './screenFlow';
import {
  enqueue,
  queryAssessUploadStatus,
  queryPracticeUploadStatus,
  retryAssessUpload,
  retryPracticeUpload,
} from './uploads';
import { stopVoice, streamAndPlay } from './voice';

/**
 * The second argument is for methods that act on the page's surroundings, as setPageChrome does;
 * the others can leave it out.
 */
type Method = (params: PageParams, page: AiSimulationOptions) => Promise<object>;

/**
 * Makes a method bound to one host operation, so 'asr.start' ends up as callHost('startAsr',
 * params).
 */
const camera =
  (operation: Parameters<typeof callHost>[0]): Method =>
  (params) =>
    callHost(operation, params);

/** What pages can ask for, by the names that they use. */
const methods: Readonly<Record<string, Method>> = {
  jumpToPractice,
  jumpToAssessItem,
  jumpToPracticeList,
  queryAssessUploadStatus,
  retryAssessUpload,
  queryPracticeUploadStatus,
  retryPracticeUpload,
  'nav.replaceHash': replaceHash,
  'camera.attach': camera('attach'),
  'camera.detach': camera('detach'),
  'camera.startRecord': camera('startRecord'),
  'camera.stopRecord': camera('stopRecord'),
  'asr.start': camera('startAsr'),
  'asr.stop': camera('stopAsr'),
  'asr.pause': camera('pauseAsr'),
  'asr.resume': camera('resumeAsr'),
  'tts.streamAndPlay': streamAndPlay,
  'tts.stop': stopVoice,
  'chat.stream': streamChat,
  'chat.cancelStream': cancelStream,
  'upload.enqueue': enqueue,
  'screen.startFlow': startFlow,
  'screen.getLastResult': getLastResult,
  'screen.cancelFlow': cancelFlow,
  'screen.previewVideo': previewVideo,
  'screen.setPageChrome': setPageChrome,
};

async function answerTo(name: string, params: PageParams, page: AiSimulationOptions): Promise<object> {
  // Own names only: a plain lookup of 'toString' would find the function that every object
  // inherits and call it.
  const method = Object.hasOwn(methods, name) ? methods[name] : undefined;
  if (!method) return failResult('unsupported_ai_simulation_method', { method: name });
  // It names the file of a recording, which belongs nowhere but in its folder.
  if (/[/\\]/.test(textOf(params.sessionKey))) return failResult('invalid_session_key');
  // Params are a record by now, as anything else was replaced by an empty one. Missing fields are
  // left for the methods to notice.
  return method(params, page);
}

/** Answers what a page asks of the practice. */
export const handleAiSimulationMessage: AiSimulation['handleAiSimulationMessage'] = async (
  method,
  params,
  callbackId,
  doCallback,
  page,
) => doCallback(callbackId, await answerTo(textOf(method), isRecord(params) ? params : {}, page));
