/*
 * Draws one appointment as a list card and passes each tap to `onStep` together with that
 * appointment. The status decides most of what is seen: the icon and word in the head, the buttons
 * in the foot, and whether a call is offered. Nothing is saved or changed here, so a card looks
 * different only once its parent hands it a changed appointment.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleSlash from 'lucide-react-native/icons/circle-slash';
import Clock from 'lucide-react-native/icons/clock';
import { Text, View } from 'react-native';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { CardHead, ListCard, RowButtons } from '#/components/list/ListCard';
import { makeStyles } from '#/components/styles';
import { Facts } from '#/components/text/Facts';
import { StateWord } from '#/components/text/StateWord';
import { t } from '#/i18n/i18n';
import { CallButton } from '../call/CallButton';
import { type Appointment, appointmentEnum } from './appointmentService';

/**
 * Pulled out so that they can serve as computed keys in both tables below.
 */
const { waiting, called, over } = appointmentEnum;

/**
 * Partial, because the status is a plain number that may be none of these. A status of 3, for
 * example, finds no entry, and the card then shows no state word at all.
 */
const looks: Readonly<Partial<Record<number, Omit<Parameters<typeof StateWord>[0], 'text'>>>> = {
  [waiting]: { icon: Clock, color: 'attentionText' },
  [called]: { icon: CircleCheck, color: 'doneText' },
  [over]: { icon: CircleSlash, color: 'text2' },
};
/**
 * Needs the same keys as `looks`. A word is read only after a look was found, and the cast there
 * hides a missing key from the type checker.
 */
const words = { [waiting]: 'toFollowUpLater', [called]: 'alreadyTracked', [over]: 'appointmentOver' } as const;

/** What staff can do about an appointment. */
export type AppointmentStep = 'call' | 'mark' | 'remark';

interface Props {
  appointment: Appointment;
  /**
   * Gets the appointment as well, so one handler can serve the whole list.
   */
  onStep: (step: AppointmentStep, appointment: Appointment) => void;
}

export function AppointmentCard({ appointment, onStep }: Props) {
  const s = useStyles();
  const { subscribeStatus, remark } = appointment;
  // A missing status becomes 0, which is no key of `looks`, so it ends like an unknown one.
  const look = looks[subscribeStatus ?? 0];
  // Once it is over, the foot and the call button go, while the remark stays readable.
  const isOver = subscribeStatus === over;
  // Either number will do, and `||` also passes over an empty string.
  const hasPhone = Boolean(appointment.phoneEncrypt || appointment.phone);
  return (
    <ListCard
      foot={
        !isOver && (
          <View style={s.foot}>
            <RowButtons
              offers={subscribeStatus === waiting ? ['mark', 'remark'] : ['remark']}
              texts={{ mark: 'markReturnVisit', remark: 'remark' }}
              main="remark"
              red="mark"
              onPress={(step) => onStep(step, appointment)}
            />
          </View>
        )
      }
    >
      <CardHead>
        <Text numberOfLines={2} style={s.name}>
          {appointment.userName || t('customer')}
        </Text>
        {look && <StateWord {...look} text={t(words[subscribeStatus as keyof typeof words])} />}
      </CardHead>
      <View style={s.body}>
        <View style={s.times}>
          <View style={s.facts}>
            <Facts
              facts={[
                [t('appointmentTime'), appointment.subscribeTime],
                [t('appointmentStoreTime'), appointment.arrivedTime],
              ]}
            />
          </View>
          {hasPhone && !isOver && <CallButton onPress={() => onStep('call', appointment)} />}
        </View>
        <View style={s.goods}>
          <GoodsPicture uri={appointment.skuImg} />
          <Text numberOfLines={2} style={s.goodsName}>
            {appointment.skuName}
          </Text>
        </View>
        {remark ? (
          <View>
            <Text style={s.fontSubtitle14}>{t('remark')}</Text>
            <Text style={[s.fontTitle14, s.fontBold]}>{remark}</Text>
          </View>
        ) : null}
      </View>
    </ListCard>
  );
}

const useStyles = makeStyles((c) => ({
  name: { flexShrink: 1, fontSize: 16, lineHeight: 22, fontWeight: '600', color: c.text },
  body: { gap: 8, paddingTop: 8, paddingHorizontal: 12 },
  times: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  facts: { flex: 1, minWidth: 0 },
  goods: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 8, borderRadius: 4, backgroundColor: c.field },
  goodsName: { flex: 1, fontSize: 16, lineHeight: 22, color: c.text },
  foot: { marginTop: 12, paddingHorizontal: 12 },
}));
