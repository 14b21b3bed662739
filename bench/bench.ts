import { launchBrowser } from '../tests/browser.ts';
import { benchGateway } from './gateway.ts';
import { benchList } from './list.ts';
import { benchStart } from './start.ts';

/** One measured thing: what it costs here and in its plain counterpart, and the ratio it should stay under. */
export interface Row {
  name: string;
  selvo: string;
  bare: string;
  ratio?: number;
  aim?: number;
}

const browser = await launchBrowser();
try {
  const rows = [...(await benchStart(browser)), ...(await benchList(browser)), ...(await benchGateway(browser))];
  console.table(
    Object.fromEntries(
      rows.map(({ name, selvo, bare, ratio, aim }) => [
        name,
        { selvo, bare, ratio: ratio === undefined ? '' : `×${ratio.toFixed(2)}`, aim: aim ? `≤ ×${aim}` : '' },
      ]),
    ),
  );
} finally {
  await browser.close();
}
