import { useMemo } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { PageContainer } from '#/components/common/PageContainer';
import { PlaceholderRows } from '#/components/common/Placeholder';
import { makeStyles } from '#/components/common/styles';
import { normalizeSettleMerchantGroups } from '#/features/cart/merchant/settleGroups';
import { t } from '#/i18n/i18n';
import { isTovrinAppPopSalesEnabled } from '#/i18n/tenant';
import { useSelect } from '#/shell/store';
import { AddressFloor } from './AddressFloor';
import { CheckoutContext } from './CheckoutContext';
import { CheckoutPrompts } from './CheckoutPrompts';
import { DeliveryFloor, MerchantGoods } from './DeliveryFloor';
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
  const submit = useSubmit(screen, chosen, () => {});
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
  return (
    <View style={s.flex1}>
      <PageContainer title={t('orderSettlement')} leftFunc={() => void screen.leave()} style={s.page}>
        <CheckoutContext value={page}>
          <View style={isBeside ? s.columns : s.flex1}>
            <ScrollView style={s.flex1}>
              <AddressFloor onPress={isQuick && !canChangeAddress ? undefined : screen.chooseAddress} />
              {!settlement && <PlaceholderRows />}
              {groups.map((group) => (
                <MerchantGoods key={group.key} group={group} />
              ))}
              {settlement && !groups.length && (
                <>
                  <View style={s.band}>
                    <GoodsList lines={settlement.cartVO?.productInfos} />
                  </View>
                  <View style={s.band}>
                    <DeliveryFloor />
                  </View>
                </>
              )}
              {settlement && (
                <View style={s.band}>
                  <SumFloor />
                </View>
              )}
            </ScrollView>
            <SubmitBar isBeside={isBeside} onSubmit={() => void submit.onSubmitCheck()} />
          </View>
        </CheckoutContext>
      </PageContainer>
      <CheckoutPrompts screen={screen} submit={submit} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.page, paddingBottom: 0 },
  band: { marginBottom: 12, backgroundColor: c.card },
  columns: { flex: 1, flexDirection: 'row', gap: 12, padding: 12, paddingRight: 24 },
}));
