import { sayFailure } from '#/components/dialog/sayFailure';
import { KivVexaLogin } from '#/host/KivVexaLogin';
import { Actions } from '#/shell/Actions';
import { wait } from '#/shell/clock';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import { qrReplyCodes as replyCodes } from './loginTypes';

/** What the page that shows the code hears. */
export interface QrCodeReport {
  type: 'getQrCodeFinish' | 'qrCode';
  data?: { replyCode: string };
}
type Report = (report: QrCodeReport) => void;

/** Each new poll ends those before it. */
const polls = newestOnly();

/** Terminals sign in with a code that the maker's shopping app scans. */
export const qrCodeLoginEffects = {
  async getMallQrCode(
    { payload }: { payload: { qrCodeSize: number; qrType: number; callback: Report } },
    { put }: Effects,
  ): Promise<void> {
    const { qrCodeSize, qrType, callback } = payload;
    const isNewest = polls.begin();
    const result = await KivVexaLogin.reqQrCodePicture(qrCodeSize, qrType).catch(() => undefined);
    // The page has closed, or asked for another code, meanwhile.
    if (!isNewest()) return;
    callback({ type: 'getQrCodeFinish' });
    if (result?.code !== 0 || !result.data) return sayFailure(result, 'getQrcodeFailed');
    const { qrCodeKey, qrCodeBase64 } = result.data;
    put({ type: 'login/updateState', payload: { qrCodeKey, qrCode: `data:image/jpg;base64,${qrCodeBase64}` } });
    if (qrCodeBase64) void put({ type: 'login/getAuthResult', payload: { qrType, callback } });
  },

  async getAuthResult(
    { payload: { qrType, callback } }: { payload: { qrType: number; callback: Report } },
    { put, select }: Effects,
  ): Promise<void> {
    const report = (replyCode: string) => callback({ type: 'qrCode', data: { replyCode } });
    const isNewest = polls.begin();
    for (; isNewest(); await wait(1000)) {
      const key = select((s) => s.login.qrCodeKey);
      const result = await KivVexaLogin.verifyQrCode(key, qrType).catch(() => undefined);
      if (!isNewest()) return;
      if (result?.code === 0) {
        polls.drop();
        report('0');
        Actions.pop();
        void put({ type: 'login/handleLoginVexaSuccess', payload: { loginInfo: result.data ?? {} } });
        return;
      }
      const replyCode = result?.code === -2 ? result.data?.replyCode : undefined;
      if (replyCode === replyCodes.expired || replyCode === replyCodes.cancelled) {
        polls.drop();
        return report(replyCode);
      }
      if (replyCode === replyCodes.scanned) report(replyCode);
      else if (result?.code !== -2) sayFailure(result, 'loginFailTip');
    }
  },

  async exitQrCodeAuthPoll(_: object): Promise<void> {
    polls.drop();
  },
};
