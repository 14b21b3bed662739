/*
 * Draws one partner discount as a checkbox card. The tick comes from the record alone, and a press
 * hands that record to the caller, who must change it for the tick to move.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { VexaTouchable } from '#/kit/VexaTouchable';
import type { DiscountActivity } from '../../benefitRecords';
import { ChoiceMark } from '../ChoiceMark';
import { TipStrip } from '../TipStrip';
import { ActivityPeriod } from './ActivityPeriod';
import { isClosed } from './exclusiveAmount';

interface Props {
  activity: DiscountActivity;
  /** Says why it can't be chosen, if so. */
  hasReason?: boolean;
  onSelect?: (activity: DiscountActivity) => void;
}

/** A discount that the customer gets through another company. */
export function PartnerDiscount({ activity, hasReason, onSelect }: Props) {
  const s = useStyles();
  // A reason closes the card only while it isn't chosen, so a chosen one can still be pressed to
  // take it back. Without `hasReason` the card stays open to presses and shows no reason, even if
  // the record has one.
  const isOff = hasReason && isClosed(activity);
  return (
    <VexaTouchable
      role="checkbox"
      aria-checked={Boolean(activity.selected)}
      disabled={isOff}
      style={s.card}
      onPress={() => onSelect?.(activity)}
    >
      <View style={s.row}>
        <View style={s.texts}>
          <Text style={[s.fontTitle18, s.fontBold]}>{activity.activityEnterpriseName ?? ''}</Text>
          <ActivityPeriod activity={activity} />
        </View>
        <ChoiceMark isChosen={activity.selected} isOff={isOff} />
      </View>
      {hasReason && <TipStrip text={activity.unAvailableReason} />}
    </VexaTouchable>
  );
}

const useStyles = makeStyles((c) => ({
  card: { overflow: 'hidden', borderRadius: 8, backgroundColor: c.card },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  texts: { flex: 1, gap: 12 },
}));
