/*
 * Picks a handler by the message's `functionId` and lets it answer the page through `doCallback`.
 * `onReceiveMiniAppMessage` returns as soon as the handler has started, so its true means taken,
 * not done. A handler that fails is logged, and a page that waits then hears nothing. Those built
 * with `answering` or `oneOf` send back their result under the `callbackId`; the others decide for
 * themselves whether to answer and what may be logged.
 */
import { KivMiniAppUtil } from '#/host/KivMiniAppUtil';
import { isRecord } from '#/shell/utils/records';
import { deleteAllLocalValue, deleteLocalValue, getLocalValue, saveLocalValue } from '../packages/database';
import { KivMiniAppConsole } from '../sdk/console';
import { OSTRA_FUNCTION_ID } from '../sdk/constants';
import { Global } from '../sdk/Global';
import { isEmptyObject } from '../sdk/pages';
import { getBase64ByUrl } from './getBase64ByUrl';
import type { H5Request } from './h5Request';
import { KivLbs } from './KivLbs';
import type { BridgeContext, DoCallback, MiniAppMessage } from './messages';
import { NativeUtil } from './NativeUtil';
import { handleOstraMethod } from './ostraMethods';
import { filesOf } from './pageFiles';
import { request } from './request';
import { KivWechatShare, KivWxWork } from './share';

type Handler = (message: MiniAppMessage, context: BridgeContext, doCallback: DoCallback) => unknown;

/**
 * Lets handlers take fields out of whatever a page sent; anything but a record reads as an empty
 * one.
 */
const recordOf = (value: unknown) => (isRecord(value) ? value : {});

/** Answers with what an operation gives, to a page that waits for it. */
const answering =
  (work: (message: MiniAppMessage, context: BridgeContext) => unknown): Handler =>
  async (message, context, doCallback) => {
    // The work is done even when nobody waits for its result.
    const result = await work(message, context);
    if (message.callbackId) doCallback(message.callbackId, result);
  };

/** The page names the operation. One that doesn't exist gets no answer. */
const oneOf = (operations: Readonly<Record<string, (params?: unknown) => unknown>>): Handler =>
  answering(({ method = '', params }) => {
    // Looks at own names only, or a page could call inherited ones such as `toString`.
    if (!Object.hasOwn(operations, method)) throw new Error(`没有${method}方法`);
    return operations[method]?.(params);
  });

/** What a mini-app keeps for whoever is signed in; neither other mini-apps nor colleagues reach it. */
async function localValueOf(params: unknown, uid: string): Promise<unknown> {
  const { type, key, value } = recordOf(params);
  // A missing key becomes the text 'undefined', a name like any other.
  const name = String(key);
  // With 'wu' signed in to mini-app 'a' the owner is 'a:wu', with nobody 'a:'.
  const owner = `${uid}:${Global.getPin?.() ?? ''}`;
  if (type === 'get') return getLocalValue(owner, name);
  if (type === 'save') return saveLocalValue(owner, name, value);
  if (type === 'delete') return deleteLocalValue(owner, name);
  // An unknown type touches nothing and gives false.
  return type === 'deleteAll' && deleteAllLocalValue(owner);
}

const handlers: Readonly<Record<string, Handler>> = {
  close: answering((message, { onClose }) => {
    onClose?.(message);
  }),
  // Gives no answer, even to a page that sent a callbackId.
  clipboard: ({ params }) => KivMiniAppUtil.saveClipboard(params),
  kivWeChatUtil: oneOf(KivWechatShare),
  kivWxWorkUtil: oneOf(KivWxWork),

  async request({ params, callbackId }, { miniAppUid }, doCallback) {
    // The uid from the host comes last, so a page can't put another mini-app's into its
    // parameters.
    const result = await request({ ...(recordOf(params) as unknown as H5Request), miniAppUid });
    const { data } = recordOf(result.success);
    // A call that got through may still hold a body with `success: false`. Both kinds of failure
    // are logged in full, while good answers stay out of the log.
    const isFailure = Boolean(result.error) || recordOf(data).success === false;
    if (callbackId) doCallback(callbackId, result, { logEnable: isFailure });
  },

  async localValue({ params, callbackId }, { miniAppUid }, doCallback) {
    // Pages without a name keep nothing.
    const value = miniAppUid ? await localValueOf(params, miniAppUid) : undefined;
    if (callbackId && recordOf(params).type === 'get') doCallback(callbackId, value);
  },
  nativeUtil: answering(async ({ method, params }, { miniAppUid }) => {
    const files = filesOf(miniAppUid);
    // Must come before the native call, which would read the file. `method` can hold anything, and
    // as text even a list with this one name matches.
    if (String(method) === 'imgPath2Base64' && !files.mayRead(params)) throw new Error('获取文件失败');
    const answer = await NativeUtil.nativeMethod(method, params);
    // The files are told of the answer before the page has it.
    files.take(answer, params);
    return answer;
  }),
  customExtraInfo: answering(({ params }, { customExtraInfo }) => customExtraInfo?.(params)),
  kivLbs: oneOf(KivLbs),
  tokenInvalid: (data, { onTokenInvalid, miniAppUid: uid, path, uriParams }) =>
    onTokenInvalid?.({ uid, path, uriParams, data }),

  async getBaseInfo({ callbackId }, { getBaseInfo }, doCallback) {
    const known = await Global.getBaseInfo?.();
    // What the host returns replaces what the SDK knows; a host that wants both must merge them
    // itself.
    const info = getBaseInfo ? await getBaseInfo(known) : known;
    if (isEmptyObject(info)) KivMiniAppConsole.error('获取基础数据为空');
    // It holds the login.
    else if (callbackId) doCallback(callbackId, info, { logEnable: false });
  },

  async getBase64ByUrl({ params, callbackId }, _, doCallback) {
    const { url, base64Prefix } = recordOf(params);
    // A missing url turns into the text 'undefined', which comes back as an answer with code 1,
    // since `getBase64ByUrl` catches its own errors.
    const picture = await getBase64ByUrl(String(url), base64Prefix as string | undefined);
    doCallback(callbackId, picture, { logEnable: false });
  },

  [OSTRA_FUNCTION_ID]: handleOstraMethod,
};

/**
 * Takes what every host of mini-apps answers alike; false for anything else, which is the host's own to answer.
 * It reaches the login, files and signed calls: only pages of the platform and our own may get here.
 */
export function onReceiveMiniAppMessage(
  message: MiniAppMessage,
  context: BridgeContext,
  doCallback: DoCallback,
): boolean {
  const functionId = String(message.functionId);
  const handler = Object.hasOwn(handlers, functionId) ? handlers[functionId] : undefined;
  if (!handler) return false;
  // The async wrapper turns a handler's immediate throw into a rejection, so the one catch below
  // covers plain and async handlers alike.
  const run = async () => handler(message, context, doCallback);
  run().catch((error) => KivMiniAppConsole.warn(`${functionId}：`, error));
  return true;
}
