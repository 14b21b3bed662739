/*
 * Draws one opportunity as a card: the customer with the friend who sent them, the activity, and
 * the amount paid ahead. The status decides what else appears. A waiting card has the days left, a
 * call button and a button to mark it as contacted; other cards have a tag for what became of the
 * purchase. The card changes nothing itself and hands the opportunity to its callbacks.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleSlash from 'lucide-react-native/icons/circle-slash';
import Clock from 'lucide-react-native/icons/clock';
import { Text, View } from 'react-native';
import { ListCard, RowButtons } from '#/components/list/ListCard';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { LookTag } from '#/features/approvals/StateTag';
import { CallButton } from '#/features/followUp/call/CallButton';
import { t } from '#/i18n/i18n';
import { maskedPhone, replaceName } from '#/shell/utils';
import { numberFixTwo } from '#/shell/utils/amounts';
import { FriendPicture } from '../contacts/FriendPicture';
import { consumeStatusEnum, type Opportunity, statusEnum } from './opportunityRecords';

const { notConsumed, consumed, expired } = consumeStatusEnum;

/**
 * The names double as message keys, and the colours are names from the theme, not colour values. A
 * status added to the enum needs an entry here to get a tag.
 */
const looks = {
  [notConsumed]: { name: 'notConsumed', icon: Clock, color: 'deep', ground: 'tint' },
  [consumed]: { name: 'consumed', icon: CircleCheck, color: 'doneText', ground: 'doneTint' },
  [expired]: { name: 'expired', icon: CircleSlash, color: 'text2', ground: 'field' },
} as const;

/** Whom it is about, as others may read it. */
export const customerOf = ({ customerName, customerPhone }: Opportunity) => ({
  name: replaceName(customerName) || t('customer'),
  phone: maskedPhone(`${customerPhone ?? ''}`.trim()),
});

interface Props {
  opportunity: Opportunity;
  /**
   * Both callbacks get the whole record, because the parent needs its id and phone fields as well
   * as what the card shows.
   */
  onCall: (opportunity: Opportunity) => void;
  onContacted: (opportunity: Opportunity) => void;
}

export function OpportunityCard({ opportunity, onCall, onContacted }: Props) {
  const s = useStyles();
  const { status, consumeStatus, leftEffectDays, qyName, activityName, prestoreAmount } = opportunity;
  const isWaiting = status === statusEnum.waiting;
  // A missing or unknown consumeStatus finds no look, and the foot then shows the amount without a
  // tag.
  const look = looks[consumeStatus as keyof typeof looks];
  // An empty name becomes the general word for a customer. The phone is made into text before it
  // is trimmed and masked, so a missing one or a number does not break the trim.
  const { name, phone } = customerOf(opportunity);
  // The days appear when they come as a number, so a missing value leaves no label. They never
  // fall below zero: with -3 the card says 0 days remain.
  return (
    <ListCard
      foot={
        <View style={s.foot}>
          <View style={s.amount}>
            <Text style={[s.fontRed14, s.fontBold]}>{t('prepaid')}</Text>
            <Price amount={numberFixTwo(prestoreAmount)} size={16} style={s.red} />
          </View>
          {isWaiting ? (
            <RowButtons
              offers={['mark']}
              texts={{ mark: 'contacted' }}
              main="mark"
              onPress={() => onContacted(opportunity)}
            />
          ) : (
            look && <LookTag look={look} name={t(look.name)} />
          )}
        </View>
      }
    >
      {isWaiting && typeof leftEffectDays === 'number' && (
        <Text style={s.days}>{t('remaining', [Math.max(0, leftEffectDays)])}</Text>
      )}
      <View style={s.head}>
        <FriendPicture />
        <View style={s.who}>
          <Text numberOfLines={1} style={[s.fontTitle16, s.fontBold]}>{`${name} ${phone}`}</Text>
          <Text numberOfLines={1} style={s.fontSubtitle14}>
            {[t('circleFriends'), qyName].filter(Boolean).join(' ')}
          </Text>
        </View>
        {isWaiting && <CallButton onPress={() => onCall(opportunity)} />}
      </View>
      <Text numberOfLines={2} style={s.activity}>
        {activityName}
      </Text>
    </ListCard>
  );
}

/**
 * The days sit at the card's end with one rounded corner, towards the content. The minimum width
 * of 0 lets long names be cut short and not push the call button out of the row.
 */
const useStyles = makeStyles((c) => ({
  days: {
    alignSelf: 'flex-end',
    paddingHorizontal: 8,
    borderBottomLeftRadius: 8,
    fontSize: 12,
    lineHeight: 20,
    fontWeight: '500',
    color: c.onAction,
    backgroundColor: c.action,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  who: { flex: 1, minWidth: 0 },
  activity: {
    marginHorizontal: 12,
    padding: 8,
    borderRadius: 4,
    fontSize: 14,
    lineHeight: 20,
    color: c.text,
    backgroundColor: c.field,
  },
  foot: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginTop: 12,
    marginHorizontal: 12,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
  amount: { flexShrink: 1, flexDirection: 'row', alignItems: 'baseline', gap: 4 },
  red: { color: c.actionText },
}));
