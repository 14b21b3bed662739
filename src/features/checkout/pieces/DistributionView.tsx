import { useRef } from 'react';
import { useClosePage } from '#/shell/closePage';
import { productPictures } from '#/shell/config';
import { type Sale, useSelect } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSale } from '#/shell/useSale';
import { DeliveryPage } from '../delivery/DeliveryPage';
import type { ShipmentOption } from '../delivery/ExpressSku';
import type { DeliveryGoods } from '../deliveryRecords';
import { type DeliveryKind, deliveryKinds } from '../model/deliveryKinds';
import { markedDelivery } from './requests';
import type { SettleAgain } from './usePieceSale';

interface Props {
  /** Another way for one of the goods. */
  getQueryDeliveryInfo?: SettleAgain;
  /** All days and ways are confirmed. */
  onSubmit?: SettleAgain;
}

function keepDates(kind: DeliveryKind, goods: DeliveryGoods, { dispatch }: Sale): void {
  if (kind === 'S') dispatch({ type: 'Distribution/setSelectSmall', selectSmallVo: goods });
  else if (kind === 'L') dispatch({ type: 'Distribution/setSelectLag', selectLagVo: goods });
  else if (kind === 'KivL') dispatch({ type: 'Distribution/setSelectKivLag', selectKivLagVo: goods });
}

/** The days are those of the settlement again. */
function restoreDates({ dispatch, getState }: Sale): void {
  const { orderCheck, ...plan } = getState().Distribution;
  const selectVo = orderCheck?.selectedSettleCalendarVos;
  void dispatch({ type: 'Distribution/selectLagerVo', data: plan.largeAppliancesVO ?? {}, selectVo });
  void dispatch({ type: 'Distribution/selectSmallVoInfo', data: plan.smallMediumVO ?? {}, selectVo });
  void dispatch({ type: 'Distribution/selectKivLagerVo', data: plan.kivLargeAppliancesVO ?? {}, selectVo });
}

/** How and when clearance goods reach the customer. Their settlement follows each change, and closes this page. */
export default function DistributionView({ getQueryDeliveryInfo, onSubmit }: Props) {
  const { selectSmallVo, selectLagVo, selectKivLagVo } = useSelect((state) => state.Distribution);
  const sale = useSale();
  const alone = useAlone();
  const closePage = useClosePage();
  const isSettled = useRef(false);
  const hasNewDays = useRef(false);
  useRouteClosed(() => {
    if (!isSettled.current) restoreDates(sale);
  });

  /** Of several changes, the first to be settled closes the page. */
  function callBack(): void {
    isSettled.current = true;
    closePage();
  }

  const changeShipment = ({ skuId, shipmentSelect, type }: ShipmentOption) => {
    const { pieceType } = deliveryKinds[type];
    const settleSkuVos = [{ itemNum: skuId, settleShipmentType: shipmentSelect, pieceType }];
    // The new settlement would take back the days that were just chosen here.
    getQueryDeliveryInfo?.({ ...(hasNewDays.current && markedDelivery()), settleSkuVos }, callBack);
  };

  const confirm = () =>
    alone(() => new Promise<void>((resolve) => (onSubmit ? onSubmit(markedDelivery(), callBack, resolve) : resolve())));

  return (
    <DeliveryPage
      selectSmallVo={selectSmallVo}
      selectLagVo={selectLagVo}
      selectKivLagVo={selectKivLagVo}
      imgPrefix={productPictures}
      getQueryDeliveryInfo={changeShipment}
      onDatesChange={(kind, goods) => {
        hasNewDays.current = true;
        keepDates(kind, goods, sale);
      }}
      onSureExpress={() => void confirm()}
    />
  );
}
