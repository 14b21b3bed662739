/*
 * Builds the card that tracks paid goods still waiting for shipment. The tenant switch and the
 * order state are checked first; after that the pay time becomes a day count and the follow-up
 * code becomes a text. Either of the two is enough to show the card, and without both it renders
 * nothing. The day row can be missing while the visit row stays, since that row also has a text
 * for an order not yet visited.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { type MessageKey, t } from '#/i18n/i18n';
import { daysBetween, today } from '#/shell/days';
import { formatDateTime } from '#/shell/utils/dates';
import { AlreadySoldNotPickedVisitResultEnum, masterOrderStateEnum } from '../../enums';
import type { MasterOrderDetail } from '../../orderRecords';
import { showAlreadySoldNotPickedInfo } from '../../orderTenant';

const { EARLY_DELIVERY, LATE_DELIVERY, NORMAL_DELIVERY, UNSPECIFIED } = AlreadySoldNotPickedVisitResultEnum;
/**
 * Partial, so a code outside the table reads as undefined, and taskText has to cope with that.
 */
const results: Partial<Record<number, MessageKey>> = {
  [EARLY_DELIVERY]: 'alreadySoldNotPickedVisitResultEarlyDelivery',
  [LATE_DELIVERY]: 'alreadySoldNotPickedVisitResultLateDelivery',
  [NORMAL_DELIVERY]: 'alreadySoldNotPickedVisitResultNormalDelivery',
  [UNSPECIFIED]: 'alreadySoldNotPickedVisitResultUnspecified',
};

type PaidOrder = Pick<Partial<MasterOrderDetail>, 'orderState' | 'orderPayTime' | 'followUpResult'>;

/** Days since the payment, as the calendar counts them. */
function calcAlreadySoldNotPickedDays(orderPayTime?: string | null): number | undefined {
  if (!orderPayTime) return undefined;
  const days = daysBetween(formatDateTime(orderPayTime), today());
  // A payment dated today gives 0, which is still shown; one dated tomorrow gives -1 and counts as
  // unknown.
  return days >= 0 ? days : undefined;
}

function taskText(followUpResult?: number | null): string {
  // Compared with null and not by truthiness, because a code of 0 means that an answer was
  // recorded.
  if (followUpResult == null) return t('alreadySoldNotPickedTaskNotVisited');
  const result = results[followUpResult];
  // An unknown code leaves undefined in the list; the filter drops it, so the text ends without a
  // dangling dash.
  return [t('alreadySoldNotPickedVisited'), result && t(result)].filter(Boolean).join('-');
}

/** How long paid goods have waited, and whether their customer has been asked. */
export function AlreadySoldNotPickedInfoByTenant({ orderDetail }: { orderDetail?: PaidOrder }) {
  const s = useStyles();
  if (!showAlreadySoldNotPickedInfo() || orderDetail?.orderState !== masterOrderStateEnum.PENDING_SHIPMENT) return null;
  const { orderPayTime, followUpResult } = orderDetail;
  const days = calcAlreadySoldNotPickedDays(orderPayTime);
  if (days === undefined && followUpResult == null) return null;
  return (
    <View style={s.card}>
      <Text role="heading" style={[s.fontTitle16, s.fontBold]}>
        {t('fulfillmentStatusTracking')}
      </Text>
      {days !== undefined && (
        <View style={s.row}>
          <Text style={s.fontSubtitle14}>{t('alreadySoldNotPickedDaysLabel')}</Text>
          <Text style={[s.fontRed14, s.fontBold]}>{t('alreadySoldNotPickedDaysValue', [days])}</Text>
        </View>
      )}
      <View style={s.row}>
        <Text style={s.fontSubtitle14}>{t('alreadySoldNotPickedTaskLabel')}</Text>
        <Text style={s.fontTitle14}>{taskText(followUpResult)}</Text>
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  card: { gap: 8, padding: 12, borderRadius: 8, backgroundColor: c.card },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
}));
