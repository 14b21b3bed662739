/*
 * Drives the settlement page of a quick sale's services: it loads them, lets the address be
 * changed, submits the order and moves on to the order's page. What it shows comes from the store,
 * while the batch is fixed when the page opens. After a wait it asks whether the page is still on
 * top before it navigates or reloads. A batch whose order got no answer is remembered in `unseen`,
 * outside the hook, so that a later settlement can still find out.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import { t } from '#/i18n/i18n';
import { Actions, notePage } from '#/shell/Actions';
import { closeFrom, pageCloser } from '#/shell/closePage';
import { KivLog } from '#/shell/log';
import { useSelect } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useSale, useSaleResumed } from '#/shell/useSale';
import type { ServiceInvoice } from '../serviceOrders/serviceInvoice';

const PAGE = 'QuickServicesOrderCheckout';

/** The batches whose services may have been ordered unseen. Their next settlement tells. */
const unseen = new Set<string>();

/** Gives what leads from the settlement on top to its order. Nobody goes back to what is settled. */
function orderShower(): () => void {
  // Both are taken when `orderShower` is called, so call it before the wait and the returned
  // function after it. If another page has come on top meanwhile, the settlement is closed and
  // nothing is pushed.
  const isStillOnTop = notePage();
  const closePage = pageCloser();
  return () => {
    if (!isStillOnTop()) return closePage();
    Actions.push({ routeName: 'InformationFill' });
    closeFrom(PAGE);
  };
}

/** Settles the services of the quick sale that is under way. */
export function useQuickServices() {
  const { dispatch } = useSale();
  const { quickSaleAddressVo, isCanChangeAddress, ...sale } = useSelect((s) => s.SmartComfortHome.smartQuickPayInfo);
  // Kept from the first render: when another sale becomes current, this page still asks for and
  // submits its own batch.
  const [batchCode] = useState(sale.batchCode);
  const { invoiceInfo, ...held } = useSelect((s) => s.SmartComfortQuickServiceOrderCheck);
  // The store holds one settlement at a time. If it is another batch's, this page counts as not
  // loaded and doesn't show somebody else's services.
  const orderCheck = held.batchCode === batchCode ? held.orderCheck : {};
  const [hasFailed, setFailed] = useState(false);
  /** Where the services go may be another address than the one that shows. */
  const [isAddressUnclear, setAddressUnclear] = useState(false);
  const alone = useAlone();
  const address = quickSaleAddressVo?.addressId ? quickSaleAddressVo : null;
  // Copied first, as sorting works in place and the list belongs to the store. Categories 3, 1 and
  // none come out as none, 1, 3, since a missing one counts as 0.
  const services = [...(orderCheck.serviceProductItemDTOList ?? [])].sort(
    (a, b) => Number(a.category ?? 0) - Number(b.category ?? 0),
  );

  async function load(): Promise<void> {
    const showOrder = orderShower();
    setFailed(false);
    const type = 'SmartComfortQuickServiceOrderCheck/querySchServiceProductOrderCheck';
    const settlement = await dispatch({ type, params: { batchCode } });
    setFailed(!settlement);
    if (!settlement) return;
    setAddressUnclear(false);
    // `delete` is true only if the batch was noted, and it takes the note away whatever the list
    // holds, so one answer ends the doubt. A failed load returns earlier and keeps the note.
    if (unseen.delete(batchCode) && !settlement.serviceProductItemDTOList?.length) showOrder();
  }
  // `begin` empties the stored check, so it has to come before the load that fills it.
  const begin = useEffectEvent(() => {
    dispatch({ type: 'SmartComfortQuickServiceOrderCheck/begin', batchCode });
    void load();
  });
  useEffect(() => begin(), []);
  // Loads without `begin`: what is shown and the invoice stay while the new answer is on its way.
  useSaleResumed(() => void load());

  async function changeAddress(chosen: CustomerAddress, isNew?: boolean): Promise<void> {
    if (isNew) Actions.popTo(PAGE);
    const { addressId, provinceId, cityId, countyId, townId } = chosen;
    const { provinceName, cityName, countyName, townName, addressDetail } = chosen;
    const region = { provinceId, cityId, countyId, townId, provinceName, cityName, countyName, townName };
    const isChanged = await dispatch({
      type: 'SmartComfortInformationFill/updateInteractionBatch',
      params: { batchCode, sceneType: 'address', addressId, ...region, addressDetail },
      callBack() {
        dispatch({ type: 'SmartComfortHome/setSmartQuickPayInfo', smartQuickPayInfo: { quickSaleAddressVo: chosen } });
      },
    });
    // It may have gone through unseen.
    if (!isChanged) setAddressUnclear(true);
    // A change that worked needs no reload, unless an earlier one left the address in doubt. A
    // successful load takes that mark away.
    if (!isChanged || isAddressUnclear) await load();
  }

  /** Nothing when the address is settled. */
  function addressPress(): (() => void) | undefined {
    if (isCanChangeAddress)
      return () => Actions.push({ routeName: 'AddressList', props: { changeCallBack: changeAddress } });
    const { addressId } = orderCheck;
    // There is one, which could not be had so far.
    if (!address && addressId)
      return () => void dispatch({ type: 'SmartComfortInformationFill/queryAddressAndUpdate', params: { addressId } });
    return undefined;
  }

  async function submit(invoice: ServiceInvoice): Promise<void> {
    const isStillOnTop = notePage();
    const showOrder = orderShower();
    KivLog.i('服务品结算页点击提交', `顾客信息：${address?.addressId}`);
    const params = { ...address, batchCode };
    // Anything but true stops here, before the services are sent.
    if ((await dispatch({ type: 'SmartComfortHome/checkBatch', params })) !== true) return;
    let isDone = false;
    await KivLoading.during(() =>
      dispatch({
        type: 'SmartComfortQuickServiceOrderCheck/submitSchServiceProductOrder',
        params: { batchCode, serviceProductItemDTOList: services, serviceProductInvoiceInfoDTO: invoice },
        callBack() {
          isDone = true;
        },
        // Noted before the reload below. If that gets an answer with an empty list, it leads to
        // the order at once; otherwise the next settlement looks again.
        lostCallBack: () => unseen.add(batchCode),
      }),
    );
    if (isDone) showOrder();
    // What was refused may have changed.
    else if (isStillOnTop()) await load();
  }

  return {
    address,
    addressPress: addressPress(),
    services,
    totalPrice: orderCheck.totalPrice,
    isLoaded: orderCheck.serviceProductItemDTOList !== undefined,
    hasFailed,
    isAddressUnclear,
    reload: () => void load(),
    invoiceInfo,
    // A price of 0 passes; null is what stops the order. `alone` makes two quick presses send one
    // order.
    confirm(invoice: ServiceInvoice): void {
      if (!address) toast(t('selectDeliveryAddressFirst'), 3000);
      else if (services.some(({ price }) => price === null)) toast(t('serviceWithoutPrice'), 3000);
      else void alone(() => submit(invoice));
    },
  };
}
