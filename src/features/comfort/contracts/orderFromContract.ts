import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import { openCustomerAuth } from '#/features/customer/openCustomerAuth';
import { MASTER_ORDERS } from '#/features/order/list/lists';
import { maySell } from '#/features/permissions/maySell';
import { openPage } from '#/features/product/detail/openPage';
import { interruptSale } from '#/features/session/waitingSales';
import { Actions, notePage } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import { askToPay, HAS_UNPAID_ORDER } from '../parts/askToPay';
import type { ContractDetail } from './contractRecords';
import { queryIsAllowOrder } from './contractService';

const AUTHORIZED_SCENE = 14;

/** The orders of a contract. What is done there isn't sold from the contract, whose sale goes on afterwards. */
export function showBilledOrders(externalOrderCode: string, props?: object): void {
  openPage('BilledProduct', { externalOrderCode, ...props }, interruptSale);
}

/** Its goods go through the cart, once the customer has agreed. */
function orderGoods(): void {
  const { shopId } = getStore().getState().Common.userInfo;
  openCustomerAuth({
    scene: {
      businessTypeCode: '1',
      authorizedScene: AUTHORIZED_SCENE,
      content: JSON.stringify({ shopId }),
    },
    // A contract is its own customer's.
    isPersonal: true,
    callback(customerPin) {
      void dispatch({ type: 'address/getNewAddress', isInitAddress: true, customerPin });
      Actions.replace({ routeName: 'ProductCart', props: { fromPage: 'SmartComfortHomeContractDetail' } });
    },
  });
}

function orderServices(contract: ContractDetail): void {
  const { serviceCompanyCode, serviceCompanyName, pendingOrderServiceSkuList, pendingOrderServiceSkuPrice } = contract;
  openPage('ServiceGoodsOrderCheckout', {
    orderCheck: { serviceCompanyCode, serviceCompanyName, pendingOrderServiceSkuList, pendingOrderServiceSkuPrice },
  });
}

/** Orders what is open of a contract, as it stands at this moment, or says why that can't be. */
export async function orderFromContract(
  what: 'goods' | 'services',
  load: () => Promise<ContractDetail | undefined>,
): Promise<void> {
  if (!maySell()) return;
  const isStillOnTop = notePage();
  await KivLoading.during(async () => {
    const contract = await load();
    if (!contract) return;
    const { code } = contract;
    const answer = await queryIsAllowOrder(what === 'goods' ? { code } : { code, checkScene: 1 });
    if (!isStillOnTop()) return;
    if (answer.resCode === HAS_UNPAID_ORDER)
      askToPay(answer, () => showBilledOrders(code, { needInit: true, refreshOrderTypeFlag: MASTER_ORDERS }));
    else if (!answer.success) sayFailure(answer, 'serverError', 5000);
    else if (what === 'goods') orderGoods();
    else orderServices(contract);
  });
}
