/*
 * Shares to WeChat and signs in with it through the host. A share goes through `shareWith`, which
 * gets the request, the host call, the step that adds result codes and the caller's denial
 * handler. A login calls the host directly and only has its result code added. Whoever takes the
 * bare module from `getKivWechatShareModule` gets the host's answers without these steps.
 */
import { hostModule } from '#/shell/hostModule';
import { isIOS } from '#/shell/platform';
import { hostService, patience } from './hostService';
import type { DenialHandler } from './KivPermission';
import { resCodesOf, type ShareAnswer, shareWith } from './shareApps';

/** @public */
export const ShareTypeEnum = { text: 'text', image: 'image', webpage: 'webpage', mini: 'mini' } as const;

export interface MiniProgramCard {
  image: string;
  webpageUrl: string;
  title: string;
  description: string;
  path: string;
  userName: string;
}

interface Scene {
  /** A chat or the moments. */
  scene: 'session' | 'timeline';
  disableRequestPermission?: boolean;
}

/**
 * `type` decides the shape of `params`, so checking it narrows both together; the scene belongs to
 * each variant.
 */
export type WechatShareRequest = Scene &
  (
    | { type: 'text'; params: { text: string } }
    /** Base64 without a prefix. */
    | { type: 'image'; params: { imageData: string } }
    | { type: 'mini'; params: MiniProgramCard }
    | { type: 'webpage'; params: object }
  );

export interface KivWechatShareModule {
  initWXSDK(appId: string, universalLink?: string): Promise<unknown>;
  checkWxInstalled(): Promise<boolean>;
  doWxShare(request: WechatShareRequest): Promise<ShareAnswer>;
  doWxLogin(): Promise<ShareAnswer>;
}

/**
 * Serves shares and logins alike, which is why the label of -4 speaks of both a refused message
 * and a failed authorization. A cancelled share, -2, becomes 880202; 880200 is the fallback and
 * also the code for -100.
 */
const appendResCode = resCodesOf(
  {
    0: { resCode: '880000', label: '成功' },
    '-100': { resCode: '880200', label: '失败：发生异常/缺少必要参数/图片太大无法压缩到指定尺寸' },
    '-1': { resCode: '880201', label: '应用缺少文件读写权限/发送错误' },
    '-2': { resCode: '880202', label: '发送取消' },
    '-3': { resCode: '880203', label: '发送失败' },
    '-4': { resCode: '880204', label: '发送被拒绝/授权失败' },
    '-5': { resCode: '880205', label: '不支持' },
    '-6': { resCode: '880206', label: '发送被禁止' },
  },
  '880200',
);

const MODULE = 'KivWechatShare';
/** The module itself, as mini-apps reach it. A host may lack it, or parts of it. */
export const getKivWechatShareModule = () => hostModule<KivWechatShareModule>(MODULE);
/**
 * Both wait for a person to act in another app, unlike the setup and the check.
 */
const slow = { doWxShare: patience.long, doWxLogin: patience.long };
const host = () => hostService<KivWechatShareModule>(MODULE, slow) as KivWechatShareModule;

export const KivWechatShare = {
  // Universal links belong to iOS, so elsewhere the second argument is dropped and the host gets
  // the id alone.
  initWXSDK: async (appId: string, universalLink: string): Promise<unknown> =>
    isIOS ? host().initWXSDK(appId, universalLink) : host().initWXSDK(appId),
  checkWxInstalled: async (): Promise<boolean> => host().checkWxInstalled(),
  /** `onDenied` explains why a picture needs the storage permission, as `explainStorageDenial` does. */
  doWxShare: (request: WechatShareRequest, onDenied: DenialHandler): Promise<ShareAnswer> =>
    shareWith(request, (wanted) => host().doWxShare(wanted), appendResCode, onDenied),
  doWxLogin: async (): Promise<ShareAnswer> => appendResCode(await host().doWxLogin()),
};
