/*
 * Puts the page for one warranty order together from the shared order hooks and cards.
 * `useMasterOrder` supplies the loaded order, `useMasterOperations` what staff can do with it, and
 * `useBindingStart` the state of the sheet that begins a binding. `OrderPage` calls the `bar` and
 * `goods` functions with the order, so the parts inside them take it as an argument, while the
 * sheet beside the page reads it from `loaded`. Parts that change the order or lead away from it
 * report back through `loaded.refresh` and `loaded.expire`.
 */
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { setExtendedWarrantyOrderDetailPV } from '#/shell/tracks/orders';
import type { MasterOrderDetailProps } from '../../detail/master/masterOrderProps';
import { OrderPage } from '../../detail/master/OrderPage';
import { ServiceOffers } from '../../detail/master/ServiceOffers';
import { SumCard } from '../../detail/master/SumCard';
import { useMasterOperations } from '../../detail/master/useMasterOperations';
import { useMasterOrder } from '../../detail/master/useMasterOrder';
import { OfferBar } from '../../detail/OfferBar';
import { masterOffers, masterOfferTexts } from '../../rules/masterOffers';
import { BindMethodSheet } from '../binding/BindMethodSheet';
import { BoundMainOrders } from './BoundMainOrders';
import { shouldShowBindButton, useBindingStart } from './useBindingStart';
import { WarrantyLines } from './WarrantyLines';

/** One sold warranty: how it stands, and the goods that it covers. */
export default function ExtendeWarrantyOrderDetailView(props: MasterOrderDetailProps) {
  const { queryScene } = props;
  const loaded = useMasterOrder(props, 'extendeWarrantyOrderDetail');
  const operations = useMasterOperations(props, loaded, 'ExtendeWarrantyOrderDetail');
  // Choosing a way to bind calls `loaded.expire`, the same function that `ServiceOffers` gets as
  // `onLeave`; opening or closing the sheet doesn't.
  const binding = useBindingStart(loaded.expire);
  const pin = useSelect((state) => state.Common.userInfo.pin);
  // The empty dependency list ties this to the mounting of the page, so a refresh of the order
  // doesn't run it again.
  useEffect(() => setExtendedWarrantyOrderDetailPV(), []);

  // The sheet needs an order to hand to `handleBindMethodSelect`, so it isn't rendered while there
  // is none.
  const { order: shown } = loaded;
  return (
    <>
      <OrderPage
        loaded={loaded}
        operations={operations}
        bar={(order) => {
          // The offers decide the main button too: a list with 'cancel' in it makes 'pay' the main
          // one, wherever it stands; otherwise the first offer is, and an empty list leaves `main`
          // undefined.
          const offers = masterOffers(order, { ...operations.place, pin: pin ?? '' });
          return (
            <OfferBar
              offers={offers}
              texts={masterOfferTexts}
              main={offers.includes('cancel') ? 'pay' : offers[0]}
              onPress={operations.operate}
            />
          );
        }}
        goods={(order) => (
          <>
            {shouldShowBindButton(order) && <BindingOffer onPress={binding.open} />}
            <WarrantyLines order={order} queryScene={queryScene} />
            <BoundMainOrders order={order} queryScene={queryScene} onUnbound={loaded.refresh} />
            <SumCard order={order} />
            <ServiceOffers order={order} queryScene={queryScene} onLeave={loaded.expire} />
          </>
        )}
      />
      {shown && (
        <BindMethodSheet
          visible={binding.showBindMethodSheet}
          onClose={binding.close}
          onSelect={(channel) => binding.handleBindMethodSelect(shown, channel)}
        />
      )}
    </>
  );
}

/**
 * Pressing the button only opens the sheet; the store isn't touched until a way to bind has been
 * chosen there.
 */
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
  offer: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: 8, backgroundColor: c.card },
  button: { height: 36, paddingHorizontal: 12 },
}));
