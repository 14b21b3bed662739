/*
 * Decides whether a warranty can be bound from this device and runs the first step of doing so.
 * Choosing a channel closes the sheet, resets the binding model, puts the order there, calls
 * `onLeave` and only then opens the next page. That page gets just the method and perhaps a
 * customer pin as props; the order travels through the store.
 */
import { useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { openCustomerAuth } from '#/features/customer/openCustomerAuth';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { dispatch, getStore } from '#/shell/store';
import { unpayCompletedStates } from '../../enums';
import type { MasterOrderDetail } from '../../orderRecords';
import type { BindMethod } from '../binding/bindingRecords';

/** Whether the warranty still waits for the goods that it is to cover. */
export const shouldShowBindButton = ({ orderRelatedInfo, orderState }: MasterOrderDetail): boolean =>
  !Global.isPosDevice &&
  Boolean(orderRelatedInfo?.ewDdgFlag) &&
  !unpayCompletedStates.includes(orderState) &&
  !orderRelatedInfo?.relatedList?.length;

const BINDING = 9;

/**
 * The customer who authorizes must be the one who owns the warranty: an equal pin leads on to the
 * order list, any other gives a notice and goes back one page.
 */
function authorize({ pin }: MasterOrderDetail): void {
  const { shopId } = getStore().getState().Common.userInfo;
  openCustomerAuth({
    scene: { authorizedScene: BINDING, businessTypeCode: '1', content: JSON.stringify({ shopId }) },
    callback(customerPin) {
      if (customerPin === pin) {
        Actions.replace({ routeName: 'OrderListPage', props: { bindMethod: 'auth', customerPin } });
        return;
      }
      toast(t('authPinMismatch'));
      Actions.pop();
    },
  });
}

/** Begins to bind a warranty. `onLeave` runs when the pages for it open: the order may be another one afterwards. */
export function useBindingStart(onLeave: () => void) {
  const [showBindMethodSheet, setShowBindMethodSheet] = useState(false);
  return {
    showBindMethodSheet,
    open: () => setShowBindMethodSheet(true),
    close: () => setShowBindMethodSheet(false),
    handleBindMethodSelect(order: MasterOrderDetail, channel: BindMethod): void {
      setShowBindMethodSheet(false);
      // Nothing that was chosen for another warranty stays.
      dispatch({ type: 'warrantyBinding/resetState' });
      // The payment time falls back to `orderPayTime` when `payTime` is null or undefined. The
      // spread makes a copy, so the order on the page stays as it was.
      const payload = { ...order, payTime: order.payTime ?? order.orderPayTime };
      dispatch({ type: 'warrantyBinding/setCurrentWarrantyOrder', payload });
      onLeave();
      if (channel === 'auth') authorize(order);
      else if (channel === 'phone') Actions.push({ routeName: 'OrderListPage', props: { bindMethod: 'phone' } });
    },
  };
}
