/*
 * Draws the rows of the deposit lists, where a deposit in approval and a deposit order each become
 * a customer card with a state and buttons in its foot. Tapping a card pushes its detail page. The
 * first card answers its button itself by showing the approval, while the second passes the
 * pressed offer up to its owner, together with the order.
 */
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import { memo } from 'react';
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { RowButtons } from '#/components/list/ListCard';
import { makeStyles, useColors } from '#/components/styles';
import { numberOf } from '#/features/order/list/masterOperations';
import { CustomerCard, customerCardOf } from '#/features/order/list/QuotationCard';
import { StateFoot } from '#/features/order/list/QuotationFoot';
import type { MasterOrderRow } from '#/features/order/orderRecords';
import type { QuotationRow } from '#/features/order/quotationRecords';
import { masterStateLook, quotationStateLook } from '#/features/order/rules/orderStates';
import { quotationOfferTexts } from '#/features/order/rules/quotationOffers';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { OrderDetailQuerySceneEnum } from '#/shell/enums';
import { Global } from '#/shell/Global';
import { type DepositOffer, depositOffers, depositOfferTexts, depositRowOffers, isConverted } from './depositOffers';
import { showDepositApproval } from './showDepositApproval';

/** A deposit on its way through approval, among others. */
export const DepositQuotationCard = memo(function DepositQuotationCard({ order }: { order: QuotationRow }) {
  const { orderCode: provisionalOrderId } = order;
  // The button handler needn't ask which offer was pressed, because depositRowOffers yields
  // nothing but viewProcess.
  return (
    <CustomerCard
      {...customerCardOf(order)}
      onOpen={() => Actions.push({ routeName: 'DeliveryDedProvisionalOrderDetailView', props: { provisionalOrderId } })}
      foot={
        <StateFoot look={quotationStateLook(order.orderState)}>
          <RowButtons
            offers={depositRowOffers(order)}
            texts={quotationOfferTexts}
            onPress={() => showDepositApproval(order)}
          />
        </StateFoot>
      }
    />
  );
});

interface Props {
  order: MasterOrderRow;
  /**
   * Gets the order back with the offer, so one function can serve all rows. A new function at each
   * render would make memo draw each card again.
   */
  onOffer: (offer: DepositOffer, order: MasterOrderRow) => void;
}

/** A deposit order among others. */
export const DepositOrderCard = memo(function DepositOrderCard({ order, onOffer }: Props) {
  // The picture prefix belongs to the order, so it is copied to each of the goods below.
  const { userName, userPhone, realPayFee, imagePrefix: imgPrefix, customerOrderSubs, userPin } = order;
  // The detail page gets the whole row besides the number and the customer, so a change to the
  // row's shape reaches that page too.
  const open = () =>
    Actions.push({
      routeName: 'DeliveryDedMasterOrderDetailView',
      props: {
        masterOrderId: numberOf(order),
        userPin,
        masterOrderInfo: order,
        queryScene: OrderDetailQuerySceneEnum.COMMON,
      },
    });
  // The converted mark and the convertToSales button exclude each other: a completed order shows
  // the mark at transferStatus 1 and the button at 0. A missing item list becomes an empty one,
  // and a null picture address becomes undefined.
  return (
    <CustomerCard
      name={userName}
      phone={userPhone}
      amount={realPayFee}
      goods={(customerOrderSubs ?? []).map(({ skuId, skuName, imgUrl }) => ({
        skuId,
        skuName,
        imgPrefix,
        imgUrl: imgUrl ?? undefined,
      }))}
      count={order.skuTotalCount}
      onOpen={open}
      foot={
        <StateFoot look={masterStateLook(order.orderState)}>
          {isConverted(order) && <ConvertedMark />}
          <RowButtons
            offers={depositOffers(order, { isRow: true, isPosDevice: Global.isPosDevice })}
            texts={depositOfferTexts}
            main="pay"
            onPress={(offer) => onOffer(offer, order)}
          />
        </StateFoot>
      }
    />
  );
});

function ConvertedMark() {
  const s = useStyles();
  // The icon takes its colour as a prop, not from a style, so it is read from the theme here.
  const { actionText } = useColors();
  return (
    <View style={s.mark}>
      <Picture source={CircleAlert} size={14} color={actionText} />
      <Text style={s.fontRed14}>{t('successfullyConvertedToSales')}</Text>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  mark: { flexDirection: 'row', alignItems: 'center', gap: 4 },
}));
