import { salesSceneTypes } from '#/shell/enums';
import { dispatch, getStore } from '#/shell/store';
import type { CustomerAddress } from './addressRecords';

/** Whether the goods on sale can go to an address. Those of a quick sale are asked for; the refusal says why. */
export async function checkSale(address: CustomerAddress): Promise<boolean> {
  const { Common, SmartComfortHome } = getStore().getState();
  if (Common.salesScene !== salesSceneTypes.quickSales) return true;
  const params = { batchCode: SmartComfortHome.smartQuickPayInfo.batchCode, ...address };
  return (await dispatch({ type: 'SmartComfortHome/checkBatch', params })) === true;
}
