/*
 * Lets only a client launched as `PDA` reach the cashier; others get code -1. onTerminal builds
 * each method around the cashier function it is given, and doVexaPay and startScanCodePay share
 * takeMoney.
 */
import type { KivVexaPayModule, KivVexaPayResult } from '#/host/KivVexaPay';
import { launchOptions } from '../launchOptions';

/** Only terminals have a cashier. */
const onTerminal =
  (name: 'takeMoney' | 'returnMoney' | 'openSettings') =>
  async (params: object): Promise<KivVexaPayResult> => {
    if (launchOptions.client !== 'PDA') return { code: -1, msg: '不是 POS 终端' };
    // Imported after the client check, so a refused call doesn't load the cashier.
    const cashier = await import('../cashier');
    return cashier[name](params as never);
  };

export default {
  doVexaPay: onTerminal('takeMoney'),
  startScanCodePay: onTerminal('takeMoney'),
  openVexaPayRefund: onTerminal('returnMoney'),
  openVexaPaySet: onTerminal('openSettings'),
  openVexaPayListPage: async () => ({ code: -1, msg: '浏览器没有此页面' }),
} satisfies KivVexaPayModule;
