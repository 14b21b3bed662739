/*
 * Assembles the checkout page from hooks that each hold one part of its state. The screen and the
 * customer's choices come first, because the benefits and the submission are built on both. The
 * settlement read from the checkout store then decides what is shown: without it there are
 * placeholders, no floors and a disabled submit button. With it the goods appear either per
 * merchant or as one flat list, and the floors below follow that choice. Popups and prompts are
 * siblings of the page container and share its screen and submission objects.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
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
import { quickLines } from './goods/quickLines';
import { SubmitBar } from './SubmitBar';
import { amountToPay, isOfPublic } from './sale';
import { useSubmit } from './submit/useSubmit';
import { useCheckout } from './useCheckout';
import { type OrderCheckoutProps, useCheckoutScreen } from './useCheckoutScreen';
import { useChoices } from './useChoices';

/** From the chosen goods to an order. */
export default function OrderCheckoutView(props: OrderCheckoutProps) {
  const s = useStyles();
  const screen = useCheckoutScreen(props);
  const chosen = useChoices();
  const benefits = useBenefits(screen, chosen);
  const { openPopup } = benefits;
  // The submission gets a way to open the invoice popup, which belongs to the benefits, so
  // useBenefits has to run before it.
  const submit = useSubmit(screen, chosen, () => openPopup('invoice'));
  const { settleType } = screen;
  const { terms } = props;
  const deposit = terms?.deposit;
  const isPublicPin = useSelect(({ Common }) => isOfPublic(Common, deposit));
  // React re-renders the consumers of a context when its value is a new object, so this one is
  // rebuilt only when one of its three parts changes.
  const page = useMemo(() => ({ settleType, isPublicPin, ...chosen }), [settleType, isPublicPin, chosen]);
  // Terms win over the sales scene: a page opened with terms is not treated as quick, even while
  // salesScene is 'quickSales'.
  const isQuick = useSelect((state) => state.Common.salesScene === 'quickSales') && !terms;
  const canChangeAddress = useSelect((state) => state.SmartComfortHome.smartQuickPayInfo.isCanChangeAddress);
  // A deposit, or a quick sale whose address can't be changed, fixes the address. AddressFloor
  // then gets undefined for onPress instead of screen.chooseAddress.
  const isFixed = deposit || (isQuick && !canChangeAddress);
  const settlement = useCheckout((checkout) => checkout.orderCheck);
  // Only null counts as having no address. With a deposit that makes isFetched true and leaves the
  // address floor out.
  const hasAddress = useCheckout((checkout) => checkout.checkAddress !== null);
  /** What was to be picked up has no address, and gets none here. */
  const isFetched = deposit && !hasAddress;
  // An empty list means no grouping by merchant. Quick sales and pages with terms always get it;
  // the goods and the floors below both test its length.
  const groups = useMemo(
    () => (isTovrinAppPopSalesEnabled() && !isQuick && !terms ? normalizeSettleMerchantGroups(settlement) : []),
    [settlement, isQuick, terms],
  );
  const goods = (
    <>
      {terms?.notice}
      {!isFetched && <AddressFloor onPress={isFixed ? undefined : screen.chooseAddress} />}
      {!settlement && <PlaceholderRows />}
      {groups.map((group) => (
        <MerchantGoods key={group.key} group={group} />
      ))}
      {settlement && !groups.length && (
        <Band>
          <GoodsList lines={isQuick ? quickLines(settlement) : settlement.cartVO?.productInfos} />
        </Band>
      )}
    </>
  );
  // With merchant groups the common delivery floor drops out here. Without a settlement the whole
  // block is empty, so the floors inside are not mounted.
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
    <SubmitBar
      amount={settlement && amountToPay(settlement)}
      disabled={!settlement}
      onSubmit={() => void submit.onSubmitCheck()}
    />
  );
  // The context is provided twice with the same value because the popups lie outside the page
  // container, where the first provider doesn't reach them. The prompts stand outside both and get
  // what they need as props.
  return (
    <View style={s.flex1}>
      <PageContainer title={t(terms?.title ?? 'orderSettlement')} leftFunc={() => void screen.leave()} style={s.page}>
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
