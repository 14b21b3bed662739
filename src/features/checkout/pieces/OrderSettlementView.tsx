/*
 * Shows the sale of a single piece from its settlement to its order. The settled data comes from
 * the store's `OrderSettlement` state, while `usePieceSale` supplies the handlers for address,
 * delivery, receipt, submitting and leaving. Only the choice of popup is local state; what the
 * popups return is dispatched to the store and comes back through `useSelect`. Goods, floors and
 * the submit bar are built first and then placed by `CheckoutColumns`.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { dispatch, useSelect } from '#/shell/store';
import { DroneRegulationDialog } from '../DroneRegulationDialog';
import { Band, CheckoutColumns } from '../page/CheckoutColumns';
import { SubmitBar } from '../page/SubmitBar';
import { InvoiceModal } from '../popups/InvoiceModal';
import { RemarksModal } from '../popups/papers/RemarksModal';
import { PieceAddress } from './PieceAddress';
import { PieceDeliveryFloor } from './PieceDeliveryFloor';
import { PieceGoods } from './PieceGoods';
import { PrototypeOrderInvoiceFloorByTenant } from './PrototypeOrderInvoiceFloorByTenant';
import type { OrderSettlementProps } from './pieceRecords';
import { usePieceSale } from './usePieceSale';

/** From a single piece, a sample or clearance goods, to its order. */
export default function OrderSettlementView({ yjProductDTO }: OrderSettlementProps) {
  const s = useStyles();
  const sale = usePieceSale(yjProductDTO);
  const { isClearance } = sale;
  // One value for both popups, so the invoice and the remark can't be open together; undefined
  // means neither. The drone dialog has its own flag in the store, because the order effect raises
  // it.
  const [popup, openPopup] = useState<'invoice' | 'remark'>();
  const hide = () => openPopup(undefined);
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  const { settlementObj, settleAddress, invoiceInfo, remarks, showDroneRegulationDialog, orderCode } = useSelect(
    (state) => state.OrderSettlement,
  );
  // What has been ordered can't be changed any more.
  const unlessOrdered = (open: () => void) => (orderCode ? undefined : open);

  // The address band waits for the settlement too: until `settlementObj` is there, three
  // placeholder rows stand for the whole column.
  const goods = settlementObj ? (
    <>
      <PieceAddress onPress={unlessOrdered(sale.chooseAddress)} />
      {settlementObj.superCartVo?.productInfos?.map((line) => (
        <PieceGoods key={line.product?.mainSku?.id} line={line} isClearance={isClearance} />
      ))}
    </>
  ) : (
    <PlaceholderRows count={3} />
  );
  const floors = settlementObj && (
    <>
      <Band>
        <PieceDeliveryFloor isClearance={isClearance} onPress={unlessOrdered(sale.chooseDelivery)} />
      </Band>
      <Band>
        <PrototypeOrderInvoiceFloorByTenant
          checkAddress={settleAddress}
          invoiceInfo={invoiceInfo}
          remarks={remarks}
          isClearance={isClearance}
          onPressInvoice={unlessOrdered(() => openPopup('invoice'))}
          onPressRemark={unlessOrdered(() => openPopup('remark'))}
          onPressSalesReceipt={unlessOrdered(sale.onPressSalesReceipt)}
        />
      </Band>
    </>
  );
  // Not wrapped in `unlessOrdered`, unlike the floors: the order effect returns a kept `orderCode`
  // instead of ordering again, so the customer's code can still be asked for.
  const submitBar = (
    <SubmitBar
      amount={settlementObj?.superCartVo?.totalPrice}
      disabled={!settlementObj}
      onSubmit={sale.onSubmitOrder}
    />
  );
  // The invoice popup's result is spread over the stored invoice, so fields it doesn't return,
  // such as `areaCode`, keep their values. Closing the drone dialog only lowers its flag; the
  // settlement and what was entered stay.
  return (
    <View style={s.flex1}>
      <PageContainer title={t('orderSettlement')} leftFunc={() => void sale.leave()} style={s.page}>
        <CheckoutColumns goods={goods} floors={floors} submitBar={submitBar} />
      </PageContainer>
      <InvoiceModal
        visible={popup === 'invoice'}
        commonModelStyles={commonModelStyles}
        checkAddress={settleAddress}
        invoiceInfo={invoiceInfo}
        onSubmit={(invoice) =>
          dispatch({ type: 'OrderSettlement/setInvoiceInfo', invoiceInfo: { ...invoiceInfo, ...invoice } })
        }
        onHide={hide}
      />
      <RemarksModal
        visible={popup === 'remark'}
        commonModelStyles={commonModelStyles}
        remarks={remarks}
        onSubmit={(text) => dispatch({ type: 'OrderSettlement/setRemarks', remarks: text })}
        onHide={hide}
      />
      <DroneRegulationDialog
        show={showDroneRegulationDialog}
        onClose={() => dispatch({ type: 'OrderSettlement/setShowDroneRegulationDialog', show: false })}
      />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.page, paddingBottom: 0 },
}));
