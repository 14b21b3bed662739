/*
 * Takes the services of a contract from the settlement page to their payment. A submit makes the
 * order unless there is one already, asks how far its payment is, and then replaces the settlement
 * with the payment page. The order number is kept in state, so a submit after a failed question
 * goes on with the same order. After each wait the page must still be on top before another is
 * opened.
 */
import { useState } from 'react';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import { MASTER_ORDERS } from '#/features/order/list/lists';
import { openPage } from '#/features/product/detail/openPage';
import { Actions, notePage } from '#/shell/Actions';
import { closeFrom } from '#/shell/closePage';
import { AppLog } from '#/shell/log';
import { dispatch, getStore } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useBackKey } from '#/shell/useBackKey';
import type { ContractBuyer } from '../../contracts/handleCustomInfo';
import { askToPay, HAS_UNPAID_ORDER } from '../../parts/askToPay';
import { askPayState, isPayable, sayNotPayable } from '../payState';
import type { ServiceInvoice } from '../serviceInvoice';
import type { OrderCheck, ServiceSettlement } from '../serviceOrderRecords';
import { orderServices } from './orderServices';

/** The contract whose services are settled, as it was when its settlement opened. */
interface SettledContract {
  externalOrderCode?: string;
  customerInfo?: ContractBuyer;
}

/**
 * Builds what is sent from the contract, the ordered services and the invoice. The receiver gets
 * the full name and phone, not the ones for display; a missing contract number becomes an empty
 * string and a missing list of services an empty one.
 */
function settlementOf(contract: SettledContract, orderCheck: OrderCheck, invoice: ServiceInvoice): ServiceSettlement {
  const { externalOrderCode = '', customerInfo } = contract;
  const address: Partial<ContractBuyer['addressDetail']> = customerInfo?.addressDetail ?? {};
  const { provinceCode, provinceName, cityCode, cityName, countyCode, countyName, townCode, townName } = address;
  return {
    externalOrderCode,
    customerPin: customerInfo?.pin,
    serviceCompanyCode: orderCheck.serviceCompanyCode,
    serviceCompanyName: orderCheck.serviceCompanyName,
    skuList: (orderCheck.pendingOrderServiceSkuList ?? []).map(
      ({ skuCode, skuName, quantity, normalPrice, mainImage }) => ({
        skuCode,
        skuName,
        skuQuantity: quantity,
        normalPrice,
        mainImage,
      }),
    ),
    invoice,
    receiverAddress: {
      customerName: customerInfo?.customerName,
      customerMobile: customerInfo?.cumstomerPhone,
      provinceCode,
      provinceName,
      cityCode,
      cityName,
      countyCode,
      countyName,
      townCode,
      townName,
      address: address.addressDetail,
    },
  };
}

/** The orders of the contract take the place of its settlement: one of them waits for its payment. */
function showBilled(externalOrderCode?: string): void {
  const props = { externalOrderCode, needInit: true, refreshOrderTypeFlag: MASTER_ORDERS };
  // Clearing the contract's data is handed over as a callback, and the settlement is closed after
  // the orders were asked to open.
  openPage('BilledProduct', props, () => void dispatch({ type: 'Common/clearSmartComfortInfo' }));
  closeFrom('ServiceGoodsOrderCheckout');
}

/** Orders the services of a contract, and goes on to their payment. */
export function useSettlement(orderCheck: OrderCheck) {
  // Read a single time, by the initialiser, so a later change or clearing of the store cannot swap
  // the contract under a settlement that is open.
  const [contract] = useState(() => getStore().getState().Common.smartContractInfo as SettledContract);
  /** The order, once there is one: nothing makes a second. */
  const [orderNum, setOrderNum] = useState<string>();
  const alone = useAlone();
  useBackKey(() => {
    KivDialog.hide();
    return false;
  });
  const customerPin = contract.customerInfo?.pin;

  // Gives the number of the new order, or undefined after a failure that has been dealt with here,
  // so submit need not report it again.
  async function order(invoice: ServiceInvoice): Promise<string | undefined> {
    const isStillOnTop = notePage();
    const answer = await KivLoading.during(() => orderServices(settlementOf(contract, orderCheck, invoice)));
    if (answer.success && answer.data) {
      setOrderNum(answer.data.orderId);
      return answer.data.orderId;
    }
    // An unpaid order is no plain failure: the customer is asked to pay it, though only while this
    // page is on top. Other failures are told in any case.
    if (answer.resCode !== HAS_UNPAID_ORDER) sayFailure(answer, 'serverError', 5000);
    else if (isStillOnTop()) askToPay(answer, () => showBilled(contract.externalOrderCode));
    return undefined;
  }

  const submit = (invoice: ServiceInvoice) =>
    alone(async () => {
      AppLog.i('服务品结算页点击提交', { pin: customerPin });
      // Noted before the first wait, so that it covers both the ordering and the question about
      // the payment.
      const isStillOnTop = notePage();
      // The number is taken from the result, since the state set in order is not visible to this
      // run; a later submit finds it in orderNum.
      const made = orderNum ?? (await order(invoice));
      const state = made && (await askPayState(made, 5000));
      // No state means that the order failed or its payment could not be asked for, and either has
      // been handled by then. If the customer has left, the order stays made but no page is opened
      // over theirs.
      if (!state || !isStillOnTop()) return;
      // An order that is already paid or cancelled is only reported, and the settlement stays
      // open.
      if (!isPayable(state)) {
        sayNotPayable(state);
        return;
      }
      const props = { orderNum: made, serviceGoodsAmount: orderCheck.pendingOrderServiceSkuPrice, customerPin };
      // Nobody goes back to a settlement that is done.
      Actions.replace({ routeName: 'ServiceGoodsPay', props });
    });

  return { contract, isOrdered: orderNum !== undefined, submit };
}
