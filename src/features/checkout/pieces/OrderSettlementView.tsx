import { useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { PageContainer } from '#/components/common/PageContainer';
import { PlaceholderRows } from '#/components/common/Placeholder';
import { makeStyles } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { dispatch, useSelect } from '#/shell/store';
import { DroneRegulationDialog } from '../DroneRegulationDialog';
import { SubmitBar } from '../page/SubmitBar';
import { InvoiceModal } from '../popups/papers/InvoiceModal';
import { RemarksModal } from '../popups/papers/RemarksModal';
import { PieceAddress } from './PieceAddress';
import { PieceDeliveryFloor } from './PieceDeliveryFloor';
import { PieceGoods } from './PieceGoods';
import { PrototypeOrderInvoiceFloorByTenant } from './PrototypeOrderInvoiceFloorByTenant';
import type { OrderSettlementProps } from './records';
import { usePieceSale } from './usePieceSale';

const TWO_COLUMNS = 900;

/** From a single piece, a sample or clearance goods, to its order. */
export default function OrderSettlementView({ yjProductDTO }: OrderSettlementProps) {
  const s = useStyles();
  const sale = usePieceSale(yjProductDTO);
  const { isClearance } = sale;
  const [popup, openPopup] = useState<'invoice' | 'remark'>();
  const hide = () => openPopup(undefined);
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  const isBeside = useWindowDimensions().width >= TWO_COLUMNS;
  const { settlementObj, settleAddress, invoiceInfo, remarks, showDroneRegulationDialog, orderCode } = useSelect(
    (state) => state.OrderSettlement,
  );
  // What has been ordered can't be changed any more.
  const unlessOrdered = (open: () => void) => (orderCode ? undefined : open);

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
      <View style={s.band}>
        <View style={s.rows}>
          <PieceDeliveryFloor isClearance={isClearance} onPress={unlessOrdered(sale.chooseDelivery)} />
        </View>
      </View>
      <View style={s.band}>
        <View style={s.rows}>
          <PrototypeOrderInvoiceFloorByTenant
            checkAddress={settleAddress}
            invoiceInfo={invoiceInfo}
            remarks={remarks}
            isClearance={isClearance}
            onPressInvoice={unlessOrdered(() => openPopup('invoice'))}
            onPressRemark={unlessOrdered(() => openPopup('remark'))}
            onPressSalesReceipt={unlessOrdered(sale.onPressSalesReceipt)}
          />
        </View>
      </View>
    </>
  );
  const submitBar = (
    <SubmitBar
      amount={settlementObj?.superCartVo?.totalPrice}
      disabled={!settlementObj}
      onSubmit={sale.onSubmitOrder}
    />
  );
  return (
    <View style={s.flex1}>
      <PageContainer title={t('orderSettlement')} leftFunc={() => void sale.leave()} style={s.page}>
        {isBeside ? (
          <View style={s.columns}>
            <ScrollView style={s.flex1}>{goods}</ScrollView>
            <View style={s.beside}>
              <ScrollView style={s.flex1}>{floors}</ScrollView>
              {submitBar}
            </View>
          </View>
        ) : (
          <>
            <ScrollView style={s.flex1}>
              {goods}
              {floors}
            </ScrollView>
            {submitBar}
          </>
        )}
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
  band: { marginBottom: 12, overflow: 'hidden', backgroundColor: c.card },
  // Below the last row of a band no line shows.
  rows: { marginBottom: -1 },
  columns: { flex: 1, flexDirection: 'row', gap: 12, paddingTop: 12 },
  beside: { width: 340 },
}));
