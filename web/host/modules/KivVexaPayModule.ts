import type { KivVexaPayModule, KivVexaPayResult } from '#/host/KivVexaPay';
import { openSettings, returnMoney, takeMoney } from '../cashier';
import { launchOptions } from '../launchOptions';

/** Only terminals have a cashier. */
const onTerminal =
  <P extends object>(work: (params: P) => Promise<KivVexaPayResult>) =>
  async (params: P): Promise<KivVexaPayResult> =>
    launchOptions.client === 'PDA' ? work(params) : { code: -1, msg: '不是 POS 终端' };

export default {
  doVexaPay: onTerminal(takeMoney),
  startScanCodePay: onTerminal(takeMoney),
  openVexaPayRefund: onTerminal(returnMoney),
  openVexaPaySet: onTerminal(openSettings),
  openVexaPayListPage: async () => ({ code: -1, msg: '浏览器没有此页面' }),
} satisfies KivVexaPayModule;
