/*
 * Turns WeChat share requests into what the share sheet shows, while a login is answered with an
 * error code.
 */
import type { KivWechatShareModule, WechatShareRequest } from '#/host/KivWechatShare';
import { isInstalled, type Shared, showShared } from '../shareSheet';

function sharedBy({ type, params }: WechatShareRequest): Shared {
  // A mini program becomes a text of three lines; a missing title or description leaves its line
  // empty.
  if (type === 'mini') return { text: [params.title, params.description, params.webpageUrl].join('\n') };
  return params;
}

export default {
  initWXSDK: async () => true,
  checkWxInstalled: async () => isInstalled('wechat'),
  doWxShare: (request) => showShared('wechat', { ...sharedBy(request), isPublic: request.scene === 'timeline' }),
  doWxLogin: async () => ({ errorCode: -5, errorMsg: 'A browser has no login by WeChat.' }),
} satisfies KivWechatShareModule;
