/*
 * Carries out what a web page asks of the device and sends the result back under the callbackId of
 * its message. answerPartner parses the message, gives a sale to the caller's pay function and
 * looks up other requests in the answers table, whose entries wait for the native call before they
 * answer. An error on the way is logged, and the page then gets no answer from here.
 */
import { explainStorageDenial } from '#/components/dialog/storageDenial';
import { scan } from '#/components/webView/bridgeHandlers';
import type { DoCallback } from '#/components/webView/pageMessages';
import { KivClipboard } from '#/host/KivClipboard';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { KivWechatShare, type MiniProgramCard, type WechatShareRequest } from '#/host/KivWechatShare';
import { KivWxWork } from '#/host/KivWxWork';
import { ShareAppEnum } from '#/host/shareApps';
import { AppLog } from '#/shell/log';
import { isRecord, parseRecord } from '#/shell/utils/records';

type Params = Record<string, unknown>;
type Answer = (data: unknown, log?: boolean) => void;

const textOf = (value: unknown) => (typeof value === 'string' ? value : '');
/**
 * "data:image/png;base64,AAAA" becomes "AAAA". Text without such a prefix passes unchanged, and
 * anything but text becomes empty.
 */
const pictureOf = ({ base64Url }: Params) => textOf(base64Url).replace(/^data:image\/\w+;base64,/, '');

/**
 * For an app that is neither of the two, the answer has no isInstalled field at all, which differs
 * from false.
 */
async function isInstalled({ app }: Params): Promise<{ isInstalled?: boolean }> {
  if (app === ShareAppEnum.wechat) return { isInstalled: await KivWechatShare.checkWxInstalled() };
  if (app === ShareAppEnum.workWx) return { isInstalled: await KivWxWork.checkWxWorkInstalled() };
  return {};
}

async function shareWithCompany(params: Params): Promise<object> {
  const [imageData, text] = [pictureOf(params), textOf(params.shareText)];
  // Picture and text go out one after the other, so when both are given the result is that of the
  // text. With neither, it stays undefined.
  let shareResult: object | undefined;
  if (imageData) shareResult = await KivWxWork.doWXWorkShare({ type: 'image', imageData }, explainStorageDenial);
  if (text) shareResult = await KivWxWork.doWXWorkShare({ type: 'text', text }, explainStorageDenial);
  return { shareResult };
}

/**
 * The key is made with String, so the page may send 1 or "1".
 */
const scenes: Readonly<Record<string, WechatShareRequest['scene']>> = { 1: 'session', 2: 'timeline' };

function wechatRequest(params: Params): WechatShareRequest | undefined {
  const scene = scenes[String(params.weixinType)];
  if (!scene) return undefined;
  if (params.shareType === 'pic') return { scene, type: 'image', params: { imageData: pictureOf(params) } };
  if (params.shareType === 'text') return { scene, type: 'text', params: { text: textOf(params.shareText) } };
  // A mini-program card goes to a session only. With weixinType 2 there is no request, and the
  // page gets an empty object.
  if (params.shareType !== 'miniProgram' || scene !== 'session') return undefined;
  // The cast checks nothing: the fields go on as the page sent them. Naming the six keeps the
  // message's other params out of the request.
  const { image, webpageUrl, title, description, path, userName } = params as unknown as MiniProgramCard;
  return { scene, type: 'mini', params: { image, webpageUrl, title, description, path, userName } };
}

async function shareByWechat(params: Params): Promise<object> {
  const request = wechatRequest(params);
  return request ? { shareResult: await KivWechatShare.doWxShare(request, explainStorageDenial) } : {};
}

/** By the function ids that the partner's page uses; each answers at most once. */
const answers: Readonly<Record<string, (params: Params, answer: Answer) => unknown>> = {
  scan: (_, answer) =>
    scan({ hideUpTip: true, hideDownBtn: true }, undefined, (__, found) => {
      const { data, codeType } = found as { data?: string; codeType?: string };
      // The page knows the scanned text as priceTagId. The false travels on to doCallback as its
      // last argument.
      answer({ priceTagId: data, codeType }, false);
    }),
  checkShareAppInstalled: async (params, answer) => answer(await isInstalled(params)),
  companyWXShare: async (params, answer) => answer(await shareWithCompany(params)),
  weChatShare: async (params, answer) => answer(await shareByWechat(params)),
  async savePicture(params, answer) {
    const save = KivNativeUtil.savePictureWithBase64String(pictureOf(params));
    // A rejected save becomes saveResult false. Without this catch the error would end in the log
    // and the page would wait for its answer.
    answer({ saveResult: await save.catch(() => false) });
  },
  clipboard({ clipboardText }, answer) {
    KivClipboard.setString(textOf(clipboardText));
    answer({ saveResult: true });
  },
};

/** Answers what the partner's page asks. `pay` takes the money for what it has sold. */
export async function answerPartner(message: string, doCallback: DoCallback, pay: (sale: Params) => unknown) {
  // A message that can't be parsed ends as an empty functionId, which is in no table and leads to
  // the warning below.
  const request = parseRecord<{ functionId?: string; params?: unknown; callbackId?: string }>(message) ?? {};
  const { functionId = '', callbackId } = request;
  // Handlers destructure their params, so anything but a record is replaced by an empty one.
  const params = isRecord(request.params) ? request.params : {};
  try {
    // Payment stands outside the table because it needs the caller's function. It sends nothing
    // through doCallback.
    if (functionId === 'toPay') await pay(params);
    else if (Object.hasOwn(answers, functionId))
      await answers[functionId]?.(params, (...answer) => doCallback(callbackId, ...answer));
    else console.warn('消息functionId不支持');
  } catch (error) {
    AppLog.e('ExtendeWarrantyH5', error);
  }
}
