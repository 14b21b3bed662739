import { useMemo } from 'react';
import { View } from 'react-native';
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
import { Band, CheckoutColumns } from './CheckoutColumns';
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
          <CheckoutColumns goods={goods} floors={floors} submitBar={submitBar} />
        </CheckoutContext>
      </PageContainer>
      <CheckoutContext value={page}>
        <CheckoutPopups screen={screen} submit={submit} benefits={benefits} />
      </CheckoutContext>
      <CheckoutPrompts screen={screen} submit={submit} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.page, paddingBottom: 0 },
}));
