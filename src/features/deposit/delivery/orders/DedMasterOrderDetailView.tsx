/*
 * Shows one deposit order by filling the shared order page with the offers that deposits have. One
 * hook loads the order, a second carries out the usual operations and a third the conversion to a
 * sale. A press in the bar goes to the conversion or to the operations, depending on the offer.
 */
import { GoodsCard } from '#/features/order/detail/master/GoodsCard';
import type { MasterOrderDetailProps } from '#/features/order/detail/master/masterOrderProps';
import { OrderPage } from '#/features/order/detail/master/OrderPage';
import { SumCard } from '#/features/order/detail/master/SumCard';
import { useMasterOperations } from '#/features/order/detail/master/useMasterOperations';
import { useMasterOrder } from '#/features/order/detail/master/useMasterOrder';
import { OfferBar } from '#/features/order/detail/OfferBar';
import { depositOffers, depositOfferTexts, isConvertible } from './depositOffers';
import { useConversion } from './useConversion';

/** A deposit order: what was paid for which goods, until it becomes a sale. */
export default function DedMasterOrderDetailView(props: MasterOrderDetailProps) {
  const loaded = useMasterOrder(props, 'deliveryDeposit');
  const operations = useMasterOperations(props, loaded, 'DeliveryDedMasterOrderDetailView');
  // Given the refresh of the loaded order, so that a conversion can bring this page up to date.
  const conversion = useConversion(loaded.refresh);
  // The popup stands beside `OrderPage`, so it does not depend on what the page draws for the
  // order.
  return (
    <>
      <OrderPage
        loaded={loaded}
        operations={operations}
        bar={(order) => (
          <OfferBar
            offers={depositOffers(order, operations.place)}
            texts={depositOfferTexts}
            main={isConvertible(order) ? 'convertToSales' : 'pay'}
            onPress={(offer) =>
              offer === 'convertToSales' ? void conversion.reSale(order) : operations.operate(offer)
            }
          />
        )}
        goods={(order) => (
          <>
            <GoodsCard order={order} />
            <SumCard order={order} />
          </>
        )}
      />
      {conversion.popup}
    </>
  );
}
