import ShieldCheck from 'lucide-react-native/icons/shield-check';
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/common/KivButton';
import { ErrorState } from '#/components/common/ListEmptyImage';
import { PageContainer } from '#/components/common/PageContainer';
import { Picture } from '#/components/common/Picture';
import { PlaceholderRows } from '#/components/common/Placeholder';
import { makeStyles } from '#/components/common/styles';
import { useColumns } from '#/components/common/useColumns';
import { FollowUpPlace } from '#/features/followUp/panel/FollowUpPlace';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { setExtendedWarrantyOrderDetailPV } from '#/shell/tracks/orders';
import { DeliveryAndInstallContent } from '../../detail/floors/DeliveryAndInstallContent';
import { InvoicePanel, invoiceOfOrder } from '../../detail/InvoicePanel';
import { CustomerCard } from '../../detail/master/CustomerCard';
import { DetailFrame } from '../../detail/master/DetailFrame';
import { MasterHead } from '../../detail/master/MasterHead';
import { OrderInfoCard } from '../../detail/master/OrderInfoCard';
import type { MasterOrderDetailProps } from '../../detail/master/records';
import { ServiceOffers } from '../../detail/master/ServiceOffers';
import { SumCard } from '../../detail/master/SumCard';
import { useMasterOperations } from '../../detail/master/useMasterOperations';
import { useMasterOrder } from '../../detail/master/useMasterOrder';
import { OfferBar } from '../../detail/OfferBar';
import { CancelDialog } from '../../list/CancelDialog';
import { masterOffers, masterOfferTexts } from '../../rules/masterOffers';
import { masterStateTitle } from '../../rules/orderStates';
import { BindMethodSheet } from '../binding/BindMethodSheet';
import { BoundMainOrders } from './BoundMainOrders';
import { shouldShowBindButton, useBindingStart } from './useBindingStart';
import { WarrantyLines } from './WarrantyLines';

/** One sold warranty: how it stands, and the goods that it covers. */
export default function ExtendeWarrantyOrderDetailView(props: MasterOrderDetailProps) {
  const s = useStyles();
  const { queryScene } = props;
  const isWide = useColumns() > 1;
  const loaded = useMasterOrder(props, 'extendeWarrantyOrderDetail');
  const operations = useMasterOperations(props, loaded, 'ExtendeWarrantyOrderDetail');
  const binding = useBindingStart(loaded.expire);
  const [showInvoice, setShowInvoice] = useState(false);
  const pin = useSelect((state) => state.Common.userInfo.pin);
  useEffect(() => setExtendedWarrantyOrderDetailPV(), []);

  const { order } = loaded;
  if (!order) {
    return (
      <PageContainer title={t('orderDetails')} leftFunc={operations.backFunc} style={s.bgColorGray}>
        {loaded.loadRefresh ? <PlaceholderRows /> : <ErrorState onReload={loaded.refresh} />}
      </PageContainer>
    );
  }
  const title = masterStateTitle(order.orderState);
  return (
    <FollowUpPlace>
      <DetailFrame
        title={title && t(title)}
        onBack={operations.backFunc}
        head={<MasterHead order={order} />}
        foot={
          <OfferBar
            offers={masterOffers(order, { ...operations.place, pin: pin ?? '' })}
            texts={masterOfferTexts}
            main="pay"
            onPress={operations.operate}
          />
        }
      >
        <View style={s.floors}>
          <DeliveryAndInstallContent
            itemDetail={order}
            toDeliveryAndInstallDetails={operations.toDeliveryAndInstallDetails}
          />
          <View style={[s.cards, isWide && s.wide]}>
            <View style={[s.column, isWide && s.flex1]}>
              {shouldShowBindButton(order) && <BindingOffer onPress={binding.open} />}
              <WarrantyLines order={order} queryScene={queryScene} />
              <BoundMainOrders order={order} queryScene={queryScene} onUnbound={loaded.refresh} />
              <SumCard order={order} />
              <ServiceOffers order={order} queryScene={queryScene} onLeave={loaded.expire} />
            </View>
            <View style={[s.column, isWide && s.flex1]}>
              <CustomerCard order={order} />
              <OrderInfoCard order={order} onInvoice={() => setShowInvoice(true)} />
            </View>
          </View>
        </View>
      </DetailFrame>
      <CancelDialog {...operations.cancelDialog} />
      <BindMethodSheet
        visible={binding.showBindMethodSheet}
        onClose={binding.close}
        onSelect={(channel) => binding.handleBindMethodSelect(order, channel)}
      />
      <InvoicePanel invoice={invoiceOfOrder(order)} visible={showInvoice} onClose={() => setShowInvoice(false)} />
    </FollowUpPlace>
  );
}

function BindingOffer({ onPress }: { onPress: () => void }) {
  const s = useStyles();
  return (
    <View style={s.offer}>
      <Picture source={ShieldCheck} size={24} />
      <View style={s.flex1}>
        <Text style={[s.fontTitle16, s.fontMedium]}>{t('warrantyBindingOffer')}</Text>
        <Text style={s.fontSubtitle12}>{t('warrantyBindingOfferHint')}</Text>
      </View>
      <KivButton
        kind="second"
        title={t('warrantyBindingStart')}
        hitSlop={4}
        timeOut={500}
        contentContainerStyle={s.button}
        textStyle={s.fontTitle14}
        onPress={onPress}
      />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  floors: { paddingVertical: 8 },
  cards: { gap: 8, paddingHorizontal: 12 },
  wide: { flexDirection: 'row', alignItems: 'flex-start', gap: 16 },
  column: { gap: 8 },
  offer: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: 8, backgroundColor: c.card },
  button: { height: 36, paddingHorizontal: 12 },
}));
