/*
 * Shows two cards at the head of a visit: one with the check-in code, the activity and its code,
 * the other with the customer and the appointment time. It holds no state and prints the fields of
 * the detail as they come, without formatting the time.
 */
import { Text, View } from 'react-native';
import * as ActivityVerificationImages from '#/components/images/activityVerification';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { CheckInDetail } from '../appointment';

/** Which visit it is, and whose. */
export function VisitCards({ detail }: { detail: CheckInDetail }) {
  const s = useStyles();
  // A fragment keeps the two cards siblings, so the space between them has to come from the
  // parent.
  return (
    <>
      <View style={s.code}>
        <View style={s.words}>
          <Text selectable style={s.fontSubtitle14}>
            {t('checkInCode')}
            {detail.voucherCode}
          </Text>
          <Text style={[s.fontTitle18, s.fontMedium]}>{detail.activityName}</Text>
          <Text selectable style={s.fontSubtitle12}>
            {t('activityCode')} {detail.activityCode}
          </Text>
        </View>
        <Picture source={ActivityVerificationImages.appointmentCheckInIcon} size={64} />
      </View>
      <View style={s.customer}>
        <Picture source={ActivityVerificationImages.customerAvatarIcon} size={40} />
        <View style={s.words}>
          <Text selectable numberOfLines={1} style={[s.fontTitle16, s.fontBold]}>
            {detail.customerPin}
          </Text>
          <Text style={s.fontSubtitle14}>
            {t('checkInAppointmentTime')} {detail.reservationTime}
          </Text>
        </View>
      </View>
    </>
  );
}

/**
 * The heights are minimums, so a card grows when a long activity name wraps. The words take what
 * the picture leaves; the customer's line is cut to one row instead of wrapping.
 */
const useStyles = makeStyles((c) => ({
  code: {
    minHeight: 118,
    padding: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderRadius: 8,
    backgroundColor: c.card,
  },
  words: { flex: 1, gap: 6 },
  customer: {
    minHeight: 88,
    padding: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderRadius: 8,
    backgroundColor: c.card,
  },
}));
