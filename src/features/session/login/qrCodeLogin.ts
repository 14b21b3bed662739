import { toast } from '#/components/common/KivToast';
import { KivVexaLogin } from '#/host/KivVexaLogin';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import type { Effects } from '#/shell/store';
import { wait } from '#/shell/time';
import { qrReplyCodes as replyCodes } from './loginTypes';

/** What the page that shows the code hears. */
export interface QrCodeReport {
  type: 'getQrCodeFinish' | 'qrCode';
  data?: { replyCode: string };
}
type Report = (report: QrCodeReport) => void;

/** Number of the poll that counts; each new one ends those before it. */
let currentPoll = 0;

/** Terminals sign in with a code that the maker's shopping app scans. */
export const qrCodeLoginEffects = {
  async getMallQrCode(
    { payload }: { payload: { qrCodeSize: number; qrType: number; callback: Report } },
    { put }: Effects,
  ): Promise<void> {
    const { qrCodeSize, qrType, callback } = payload;
    const poll = ++currentPoll;
    const result = await KivVexaLogin.reqQrCodePicture(qrCodeSize, qrType).catch(() => undefined);
    // The page has closed, or asked for another code, meanwhile.
    if (poll !== currentPoll) return;
    callback({ type: 'getQrCodeFinish' });
    if (result?.code !== 0 || !result.data) return toast(result?.resCodeToMessage || t('getQrcodeFailed'));
    const { qrCodeKey, qrCodeBase64 } = result.data;
    put({ type: 'login/updateState', payload: { qrCodeKey, qrCode: `data:image/jpg;base64,${qrCodeBase64}` } });
    if (qrCodeBase64) void put({ type: 'login/getAuthResult', payload: { qrType, callback } });
  },

  async getAuthResult(
    { payload: { qrType, callback } }: { payload: { qrType: number; callback: Report } },
    { put, select }: Effects,
  ): Promise<void> {
    const report = (replyCode: string) => callback({ type: 'qrCode', data: { replyCode } });
    const poll = ++currentPoll;
    for (; poll === currentPoll; await wait(1000)) {
      const key = select((s) => s.login.qrCodeKey);
      const result = await KivVexaLogin.verifyQrCode(key, qrType).catch(() => undefined);
      if (poll !== currentPoll) return;
      if (result?.code === 0) {
        currentPoll++;
        report('0');
        Actions.pop();
        void put({ type: 'login/handleLoginVexaSuccess', payload: { loginInfo: result.data ?? {} } });
        return;
      }
      const replyCode = result?.code === -2 ? result.data?.replyCode : undefined;
      if (replyCode === replyCodes.expired || replyCode === replyCodes.cancelled) {
        currentPoll++;
        return report(replyCode);
      }
      if (replyCode === replyCodes.scanned) report(replyCode);
      else if (result?.code !== -2) toast(result?.resCodeToMessage || t('loginFailTip'));
    }
  },

  async exitQrCodeAuthPoll(_: object): Promise<void> {
    currentPoll++;
  },
};
