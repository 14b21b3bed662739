import type { KivRiskHandleModule } from '#/host/KivRiskHandle';
import { uuid } from '#/shell/utils/records';
import { showSheet } from '../sheet';
import { hostText } from '../texts';

/** The token of the last passed verification. */
let riskToken = '';

export default {
  async verifyRiskRequest() {
    const code = await showSheet(hostText('riskCheck'), hostText('riskCheckHint'), [
      { text: hostText('riskPass'), value: 0 },
      { text: hostText('riskFail'), value: -1 },
      { text: hostText('close'), value: -3001 },
    ]);
    if (code === 0) riskToken = uuid();
    return JSON.stringify({ code, data: code === 0 ? riskToken : '' });
  },
  getVexaRiskHandleToken: async () => riskToken,
  // A browser has no fingerprint that the host's risk control knows.
  getUnionFingerprint: async () => '',
  enterLoginPage() {},
  exitLoginPage() {},
  async onLoginSuccess() {},
} satisfies KivRiskHandleModule;
