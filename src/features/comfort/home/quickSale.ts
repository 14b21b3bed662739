import { openCustomerAuth } from '#/features/customer/openCustomerAuth';
import { maySell } from '#/features/permissions/maySell';
import { beginComfortSale } from '#/features/session/comfortSale';
import { Actions, notePage } from '#/shell/Actions';
import { salesSceneTypes } from '#/shell/enums';
import { dispatch, getStore } from '#/shell/store';
import { setQuickSalesClick } from '#/shell/tracks/products';
import type { CustomerBatch } from '../quick/serviceBatchRecords';

const salesScene = salesSceneTypes.quickSales;
/** What customers agree to who buy for their home. */
const authorizedScene = 14;

/** Opens what the gateway keeps of a customer's quick sale, in place of the authorization. */
async function openBatch(customerPin: string): Promise<void> {
  const isStillOnTop = notePage();
  await dispatch({
    type: 'SmartComfortHome/addCustomerBatch',
    params: { customerPin },
    successCallBack({ batchCode, newFlag }) {
      if (!isStillOnTop()) return;
      if (batchCode) dispatch({ type: 'SmartComfortHome/setSmartQuickPayInfo', smartQuickPayInfo: { batchCode } });
      Actions.replace({ routeName: newFlag ? 'ProductCartForQuick' : 'InformationFill' });
    },
  });
}

/** Begins a quick sale: its customer agrees first. Strangers have no home that could be known. */
export function gotoAuth(): void {
  if (!maySell({ salesScene })) return;
  setQuickSalesClick();
  beginComfortSale({ salesScene });
  const { shopId } = getStore().getState().Common.userInfo;
  openCustomerAuth({
    scene: { authorizedScene, businessTypeCode: '1', content: JSON.stringify({ authorizedScene, shopId }) },
    isPersonal: true,
    callback(pin) {
      if (pin) void openBatch(pin);
    },
  });
}

/** Goes on with a customer whose quick sale isn't submitted yet. */
export async function continueService({ customerPin: pin, batchCode }: CustomerBatch): Promise<void> {
  if (!maySell({ salesScene })) return;
  const isStillOnTop = notePage();
  setQuickSalesClick();
  if (!(await dispatch({ type: 'CustomerAuth/checkCustomerStatus', pin })) || !isStillOnTop()) return;
  beginComfortSale({ salesScene, customer: { pin, batchCode } });
  Actions.push({ routeName: 'InformationFill' });
}
