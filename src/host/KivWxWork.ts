/*
 * Shares texts, pictures and web pages through the host's KivWxWork module, and passes on its
 * install check and SDK setup. A share goes through shareWith, which gets the request, the host
 * call to make, the table of result codes and the caller's denial handler. Nothing is kept here:
 * the host service is looked up anew for each call.
 */
import { hostModule } from '#/shell/hostModule';
import { hostService, patience } from './hostService';
import type { DenialHandler } from './KivPermission';
import { resCodesOf, type ShareAnswer, shareWith } from './shareApps';

/** @public */
export const ShareTypeEnum = { text: 'text', image: 'image', webpage: 'webpage' } as const;

export type WxWorkShareRequest = { disableRequestPermission?: boolean } & (
  | { type: 'text'; text: string }
  /** Base64 without a prefix. */
  | { type: 'image'; imageData: string }
  | { type: 'webpage' }
);

export interface KivWxWorkModule {
  checkWxWorkInstalled(): Promise<boolean>;
  initSDK(appId: string, corpId: string, agentId: string): void;
  doWXWorkShare(request: WxWorkShareRequest): Promise<ShareAnswer>;
}

const appendResCode = resCodesOf(
  {
    0: { resCode: '880000', label: '成功' },
    '-100': { resCode: '880300', label: '失败：发生异常/缺少必要参数/发送消息失败/不支持的分享类型' },
    '-1': { resCode: '880301', label: '应用缺少文件读写权限' },
  },
  '880300',
);

const MODULE = 'KivWxWork';
/** The module itself, as mini-apps reach it. A host may lack it, or parts of it. */
export const getKivWxWorkModule = () => hostModule<KivWxWorkModule>(MODULE);
/**
 * Sharing may take 600,000 ms, since the user takes part; the other calls keep the default 8,000
 * ms. The cast hides the undefined of a host without the module: calling a method on it throws.
 */
const host = () => hostService<KivWxWorkModule>(MODULE, { doWXWorkShare: patience.long }) as KivWxWorkModule;

export const KivWxWork = {
  checkWxWorkInstalled: async (): Promise<boolean> => host().checkWxWorkInstalled(),
  async initSDK(appId: string, corpId: string, agentId: string): Promise<void> {
    host().initSDK(appId, corpId, agentId);
  },
  /** `onDenied` explains why a picture needs the storage permission, as `explainStorageDenial` does. */
  doWXWorkShare: (request: WxWorkShareRequest, onDenied: DenialHandler): Promise<ShareAnswer> =>
    shareWith(request, (wanted) => host().doWXWorkShare(wanted), appendResCode, onDenied),
};
