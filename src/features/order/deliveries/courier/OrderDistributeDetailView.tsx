/*
 * Loads the delivery of one order and shows its status, receiver and trace, with a button to
 * cancel where the answer allows it. The loading state decides between placeholders, an error with
 * a reload, and the cards. Cancelling goes through a confirmation dialog; once the delivery is
 * gone, the opener is told to refresh and the page closes. The answer is kept in local state, so
 * the page doesn't depend on what the store holds for another order.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { KivDialog } from '#/components/dialog/KivDialog';
import { Picture } from '#/components/images/Picture';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useClosePage } from '#/shell/closePage';
import { dispatch } from '#/shell/store';
import { timeFormat } from '#/shell/time';
import type { DeliveryInfo } from '../../model/orderDeliveryService';
import { isCancelled } from '../arranged';
import { placeIcon as addressIcon, deliveryBg } from '../icons';
import { CopyRow } from '../track/CopyRow';
import { Trace } from './Trace';
import type { CourierProps } from './useCourierRequest';

/** How the courier gets on with an order. */
export default function OrderDistributeDetailView({ orderDetail, refreshCallBack }: CourierProps) {
  const s = useStyles();
  /** Kept here: a page above may ask for another order's. */
  const [deliveryInfo, setDeliveryInfo] = useState<DeliveryInfo>({});
  // Cards and the cancel button need 'loaded', so a failed answer never shows as an empty
  // delivery.
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [isAsking, setAsking] = useState(false);
  // An order without an id gives an empty string, which load takes as nothing to ask for.
  const orderNum = String(orderDetail?.orderId ?? '');

  // As an effect event it reads the current orderNum without being a dependency itself; the effect
  // below decides when it runs.
  const load = useEffectEvent(async () => {
    if (!orderNum) return;
    setState('loading');
    const answer = await dispatch({ type: 'OrderManage/getDeliveryInfo', payload: { orderNum } });
    // An answer without data replaces the earlier details with an empty record, so nothing from a
    // previous load is left over.
    setDeliveryInfo(answer?.data ?? {});
    setState(answer?.success ? 'loaded' : 'failed');
  });
  // A counter whose value means nothing beyond being new: a reload takes it from 0 to 1, which
  // runs the effect again for the same order.
  const [visit, setVisit] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each order, and each visit, is asked for anew
  useEffect(() => void load(), [orderNum, visit]);

  const closePage = useClosePage();
  // Both ways out of a cancellation end here, so the opener refreshes whether the cancellation was
  // confirmed or only found out afterwards.
  function leave(): void {
    refreshCallBack?.();
    closePage();
  }
  async function cancelDistribute(): Promise<void> {
    // Set by the callback and read after the dispatch. Without it, a successful cancellation would
    // go on to load the order again and could leave a second time.
    let isDone = false;
    await dispatch({
      type: 'OrderManage/cancelDistribute',
      payload: { orderNum },
      callback() {
        isDone = true;
        leave();
      },
      // Closes the dialog separately from the outcome, so that a refusal can leave the page open
      // without the question still standing over it.
      finishCallback: () => setAsking(false),
    });
    // A cancellation that wasn't confirmed may still have worked, so the order is loaded again.
    // Only a loaded order without a delivery counts as cancelled; if the load brings nothing, the
    // page stays.
    if (!isDone && orderDetail && (await isCancelled(orderDetail))) leave();
  }
  const isLoaded = state === 'loaded';
  return (
    <View style={s.flex1}>
      <PageContainer title={t('deliveryDetails')} style={s.bgColorGray} hasBottomTabBar>
        {state === 'loading' && <PlaceholderRows count={3} />}
        {state === 'failed' && <ErrorState onReload={() => setVisit(visit + 1)} />}
        {isLoaded && <Cards {...deliveryInfo} />}
        {isLoaded && deliveryInfo.cancelBtnShowFlag && (
          <FootButton isSecond title={t('cancelDistribute')} onPress={() => setAsking(true)} />
        )}
      </PageContainer>
      <KivDialog
        show={isAsking}
        titleText={t('tips')}
        contentText={t('cancelConfirmContent')}
        cancelText={t('cancel')}
        confirmText={t('confirmation')}
        onClose={() => setAsking(false)}
        onConfirm={() => void cancelDistribute()}
      />
    </View>
  );
}

/**
 * Takes the loaded record as props, and each optional part drops out by itself. Name and phone
 * show only as a pair, a missing status name falls back to a general text, and an empty trace gets
 * a line saying so.
 */
function Cards({ deliveryPromiseTime: promised, orderNum, wayBillNum, logisticsNodeList, ...info }: DeliveryInfo) {
  const s = useStyles();
  const colors = useColors();
  const { receiverName, receiverPhone, receiverAddress } = info;
  return (
    <ScrollView style={s.flex1} contentContainerStyle={s.cards}>
      <View style={[s.card, s.status]}>
        <View aria-hidden style={s.ground}>
          <Picture source={deliveryBg} size={72} color={colors.line} />
        </View>
        <View style={s.state}>
          <View style={s.dot} />
          <Text style={[s.fontRed18, s.fontBold]}>{info.logisticsStatusName || t('noDeliveryStatus')}</Text>
        </View>
        {promised ? (
          <Text style={s.fontTitle14}>
            {t('deliveryPromiseTime', [timeFormat(promised, t('dateTimeFormatMMDDHHmmss'))])}
          </Text>
        ) : null}
        <View style={s.divider} />
        {orderNum ? <CopyRow canCopy label={t('orderNumberDes')} value={orderNum} /> : null}
        {wayBillNum ? <CopyRow canCopy label={t('waybillNo')} value={wayBillNum} /> : null}
      </View>
      <View style={s.card}>
        {receiverName && receiverPhone ? (
          <Text style={[s.fontTitle16, s.fontMedium]}>{`${receiverName} ${receiverPhone}`}</Text>
        ) : null}
        {receiverAddress ? (
          <View style={s.place}>
            <Picture source={addressIcon} size={16} />
            <Text numberOfLines={3} style={[s.fontTitle14, s.flex1]}>
              {receiverAddress}
            </Text>
          </View>
        ) : null}
      </View>
      <View style={s.card}>
        {logisticsNodeList?.length ? (
          <Trace nodes={logisticsNodeList} />
        ) : (
          <Text style={s.none}>{t('noLogisticsTrace')}</Text>
        )}
      </View>
    </ScrollView>
  );
}

/**
 * The status card clips its overflow because the background picture is positioned absolutely
 * inside it.
 */
const useStyles = makeStyles((c) => ({
  cards: { width: '100%', maxWidth: 720, alignSelf: 'center', gap: 12, padding: 12 },
  card: { gap: 4, padding: 12, borderRadius: 8, backgroundColor: c.card },
  status: { minHeight: 175, overflow: 'hidden' },
  ground: { position: 'absolute', top: 8, right: 12 },
  state: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: c.mark },
  divider: { height: 1, marginTop: 8, backgroundColor: c.line },
  place: { flexDirection: 'row', alignItems: 'flex-start', gap: 4 },
  none: { paddingVertical: 24, fontSize: 14, lineHeight: 20, textAlign: 'center', color: c.text2 },
}));
