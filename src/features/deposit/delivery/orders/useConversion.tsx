import { useRef, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import type { PaidDeposit } from '#/features/checkout/page/terms';
import type { MasterOrderDetail, MasterOrderRow } from '#/features/order/orderRecords';
import { openPage } from '#/features/product/detail/openPage';
import { t } from '#/i18n/i18n';
import { notePage } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useReturn } from '#/shell/useReturn';
import { DedSubOrderPopup } from './DedSubOrderPopup';
import type { DepositChild } from './depositSaleRecords';

/** Of a list or a detail, which name the customer in their own way. */
type ConvertibleOrder = Pick<MasterOrderRow, 'rootOrderId' | 'orderId'> &
  Partial<Pick<MasterOrderRow, 'userPin'> & Pick<MasterOrderDetail, 'pin'>>;

/** Makes sales of deposits. `refresh` runs when an order isn't as it shows. */
export function useConversion(refresh: () => void) {
  const run = useAlone();
  const [reSaleFlag, setReSaleFlag] = useState(false);
  const [customerPin, setCustomerPin] = useState('');
  /** As the model had them after the check of this page: one above may check another customer's order. */
  const [orders, setOrders] = useState<readonly DepositChild[]>([]);

  const reSale = ({ rootOrderId, orderId, userPin, pin }: ConvertibleOrder) =>
    run(async () => {
      const isStillOnTop = notePage();
      const isAlone = !rootOrderId || String(rootOrderId) === '0';
      const payload = { orderId: String(isAlone ? orderId : rootOrderId) };
      const answer = await dispatch({ type: 'DeliveryDedOrderManage/checkTranslateSaleStatus', payload });
      if (!isStillOnTop()) return;
      const { statusValid, childOrderList } = answer?.data ?? {};
      if (answer?.success && statusValid && childOrderList?.length) {
        setCustomerPin(userPin || pin || '');
        setOrders(getStore().getState().DeliveryDedOrderManage.dedSubOrderList);
        setReSaleFlag(true);
        return;
      }
      if (answer?.success && statusValid) toast(t('nothingToConvert'));
      else sayFailure(answer, 'cannotConvertNow', 2000);
      // A colleague may have been faster.
      refresh();
    });

  // Refused or left, it may not be there any more.
  const isConverting = useRef(false);
  useReturn(() => {
    if (isConverting.current) refresh();
    isConverting.current = false;
  });
  function convert(order: PaidDeposit): void {
    isConverting.current = true;
    openPage('DeliveryDedToSalesOrderCheckout', order);
  }

  const popup = (
    <DedSubOrderPopup
      visible={reSaleFlag}
      orders={orders}
      onHide={() => setReSaleFlag(false)}
      onSubmit={({ trialOrderCode, userPin, isCommonPin }) =>
        convert({ trialOrderCode, userPin: userPin || customerPin, isCommonPin })
      }
    />
  );
  return { reSale, popup };
}
