import { type ReactNode, useMemo } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { PageContainer } from '#/components/common/PageContainer';
import { PlaceholderRows } from '#/components/common/Placeholder';
import { makeStyles } from '#/components/common/styles';
import { normalizeSettleMerchantGroups } from '#/features/cart/merchant/settleGroups';
import { t } from '#/i18n/i18n';
import { isTovrinAppPopSalesEnabled } from '#/i18n/tenant';
import { useSelect } from '#/shell/store';
import { AddressFloor } from './AddressFloor';
import { CheckoutPopups } from './benefits/CheckoutPopups';
import { useBenefits } from './benefits/useBenefits';
import { CheckoutContext } from './CheckoutContext';
import { CheckoutPrompts } from './CheckoutPrompts';
import { DeliveryFloor, MerchantGoods } from './DeliveryFloor';
import { ActivityFloors } from './floors/ActivityFloors';
import { DiscountFloors } from './floors/DiscountFloors';
import { OrderFloors } from './floors/OrderFloors';
import { RecycleFloor } from './floors/RecycleFloor';
import { SumFloor } from './floors/SumFloor';
import { GoodsList } from './goods/GoodsList';
import { SubmitBar } from './SubmitBar';
import { useSubmit } from './submit/useSubmit';
import { type OrderCheckoutProps, useCheckoutScreen } from './useCheckoutScreen';
import { useChoices } from './useChoices';

const TWO_COLUMNS = 900;

/** From the chosen goods to an order. */
export default function OrderCheckoutView(props: OrderCheckoutProps) {
  const s = useStyles();
  const screen = useCheckoutScreen(props);
  const chosen = useChoices();
  const benefits = useBenefits(screen, chosen);
  const { openPopup } = benefits;
  const submit = useSubmit(screen, chosen, () => openPopup('invoice'));
  const { settleType } = screen;
  const page = useMemo(() => ({ settleType, ...chosen }), [settleType, chosen]);
  const isBeside = useWindowDimensions().width >= TWO_COLUMNS;
  const isQuick = useSelect((state) => state.Common.salesScene === 'quickSales');
  const canChangeAddress = useSelect((state) => state.SmartComfortHome.smartQuickPayInfo.isCanChangeAddress);
  const settlement = useSelect((state) => state.orderCheck.orderCheck);
  const groups = useMemo(
    () => (isTovrinAppPopSalesEnabled() && !isQuick ? normalizeSettleMerchantGroups(settlement) : []),
    [settlement, isQuick],
  );
  const goods = (
    <>
      <AddressFloor onPress={isQuick && !canChangeAddress ? undefined : screen.chooseAddress} />
      {!settlement && <PlaceholderRows />}
      {groups.map((group) => (
        <MerchantGoods key={group.key} group={group} />
      ))}
      {settlement && !groups.length && (
        <Band>
          <GoodsList lines={settlement.cartVO?.productInfos} />
        </Band>
      )}
    </>
  );
  const floors = settlement && (
    <>
      {!groups.length && (
        <Band>
          <DeliveryFloor />
        </Band>
      )}
      <Band>
        <DiscountFloors openPopup={openPopup} />
        <ActivityFloors openPopup={openPopup} />
      </Band>
      <RecycleFloor />
      <Band>
        <OrderFloors openPopup={openPopup} />
      </Band>
      <Band>
        <SumFloor />
      </Band>
    </>
  );
  const submitBar = (
    <SubmitBar amount={settlement?.totalPayPrice} disabled={!settlement} onSubmit={() => void submit.onSubmitCheck()} />
  );
  return (
    <View style={s.flex1}>
      <PageContainer title={t('orderSettlement')} leftFunc={() => void screen.leave()} style={s.page}>
        <CheckoutContext value={page}>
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
        </CheckoutContext>
      </PageContainer>
      <CheckoutContext value={page}>
        <CheckoutPopups screen={screen} submit={submit} benefits={benefits} />
      </CheckoutContext>
      <CheckoutPrompts screen={screen} submit={submit} />
    </View>
  );
}

/** Rows that belong together. Below the last one no line shows. */
function Band({ children }: { children: ReactNode }) {
  const s = useStyles();
  return (
    <View style={s.band}>
      <View style={s.rows}>{children}</View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.page, paddingBottom: 0 },
  band: { marginBottom: 12, overflow: 'hidden', backgroundColor: c.card },
  rows: { marginBottom: -1 },
  columns: { flex: 1, flexDirection: 'row', gap: 12, paddingTop: 12 },
  beside: { width: 340 },
}));
