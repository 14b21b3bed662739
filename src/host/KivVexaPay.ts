/*
 * Opens the cashier's screens through the host and gives each answer a `resCode`. The methods pass
 * their argument on unchanged and send what comes back through `appendResCode`, which looks the
 * code up in `table`. A rejected host call skips that step and rejects for the caller too.
 */
import { hostService, patience } from './hostService';
import { findResCode, type NativeResult, nativeResult, type ResCodeTable } from './resCode';

/** How the cashier ended: 0 paid, 1 cancelled, 2 its login has expired, 6 a refund is on its way; all others failed. */
export type KivVexaPayResult = NativeResult;

export interface KivVexaPayModule {
  doVexaPay(payInfo: object): Promise<KivVexaPayResult>;
  openVexaPayListPage(params: object): Promise<KivVexaPayResult>;
  openVexaPaySet(params: object): Promise<KivVexaPayResult>;
  startScanCodePay(payInfo: object): Promise<KivVexaPayResult>;
  openVexaPayRefund(refund: object): Promise<KivVexaPayResult>;
}

/**
 * Keyed by the host's method names, which differ in places from those of `KivVexaPay`: the list is
 * `openVexaPayListPage` here and `openVexaPayList` there.
 */
const slow = {
  doVexaPay: patience.open,
  openVexaPayListPage: patience.open,
  openVexaPaySet: patience.open,
  startScanCodePay: patience.open,
  openVexaPayRefund: patience.open,
};
const host = () => hostService<KivVexaPayModule>('KivVexaPayModule', slow) as KivVexaPayModule;

/**
 * Keyed by the host's code, so a cancelled payment, code 1, becomes 880501. A code without an
 * entry, such as 5, is left to the fallback that `appendResCode` names.
 */
const table: ResCodeTable = {
  0: { resCode: '880000', label: '成功' },
  '-1': { resCode: '880500', label: '失败：底层代码异常/其他未标准化的错误' },
  1: { resCode: '880501', label: '用户取消' },
  2: { resCode: '880502', label: '收银员登录状态失效' },
  3: { resCode: '880503', label: '参数异常' },
  4: { resCode: '880504', label: '系统异常等' },
  6: { resCode: '880506', label: '退款受理处理中' },
};

/**
 * Accepts a missing answer as well, and reads the code from the same field that `nativeResult` was
 * given.
 */
export function appendResCode(answer: KivVexaPayResult | undefined, codeField = 'code'): KivVexaPayResult {
  const result = nativeResult(answer, codeField);
  result.resCode = findResCode(table, result[codeField], '880500');
  return result;
}

/** The cashier of POS terminals. Each answer comes when its screen has closed. */
export const KivVexaPay = {
  doVexaPay: async (payInfo: object): Promise<KivVexaPayResult> => appendResCode(await host().doVexaPay(payInfo)),
  openVexaPayList: async (params: object): Promise<KivVexaPayResult> =>
    appendResCode(await host().openVexaPayListPage(params)),
  openVexaPaySet: async (params: object): Promise<KivVexaPayResult> =>
    appendResCode(await host().openVexaPaySet(params)),
  startScanCodePay: async (payInfo: object): Promise<KivVexaPayResult> =>
    appendResCode(await host().startScanCodePay(payInfo)),
  doVexaPayRefund: async (refund: object): Promise<KivVexaPayResult> =>
    appendResCode(await host().openVexaPayRefund(refund)),
};
