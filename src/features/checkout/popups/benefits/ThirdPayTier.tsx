/*
 * Draws one step of a payment activity as a checkbox row, with its text on the left and its mark
 * on the right. Tick, lock and reason are all read from the ladder record, so a press changes
 * nothing until the caller passes a new one.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { ThirdPayActivity, ThirdPayLadder } from '../../thirdPayRecords';
import { ChoiceMark } from '../ChoiceMark';
import { ladderText } from './thirdPayTree';

interface Props {
  activity: ThirdPayActivity;
  ladder: ThirdPayLadder;
  /**
   * Takes no argument, so the caller has to bind the activity and the step itself.
   */
  onPress: () => void;
}

/** One step of an activity: what it grants, and what that will be for this order. */
export function ThirdPayTier({ activity, ladder, onPress }: Props) {
  const s = useStyles();
  // A locked step shows its reason in place of the estimate. If it has no reason, the estimate
  // stays, with 0 when there is no amount.
  const { selected = false, readOnly = false, unAvailableReason, estimateDiscountAmount } = ladder;
  return (
    <KivTouchableOpacity
      role="checkbox"
      aria-checked={selected}
      disabled={readOnly}
      style={[s.tier, readOnly && s.off]}
      onPress={onPress}
    >
      <View style={s.texts}>
        {readOnly && unAvailableReason ? (
          <Text style={s.reason}>{unAvailableReason}</Text>
        ) : (
          <Text style={s.estimate}>
            {`${t('estimatedDiscountDuringPayment')}${estimateDiscountAmount ?? 0}${t('yuan')}`}
          </Text>
        )}
        <Text style={[s.grant, readOnly && s.grantOff]}>{t('level') + ladderText(activity, ladder)}</Text>
      </View>
      <View style={[s.markBox, !readOnly && s.divided]}>
        <ChoiceMark isChosen={selected} isOff={readOnly} />
      </View>
    </KivTouchableOpacity>
  );
}

/**
 * The palette hangs on the exact text of the card colour: another spelling of white, such as
 * '#fff', would pick the dark set.
 */
const useStyles = makeStyles((c) => {
  // Gold on cream; on a dark page the other way round.
  const [ground, line, strong, soft] =
    c.card === '#FFFFFF' ? ['#FFF8EC', '#FFEBD3', '#6E4400', '#8A620F'] : ['#332A1C', '#5A4A30', '#F2D9A8', '#D9B873'];
  // `off` and `grantOff` stand last in their style arrays, so their colours replace those of
  // `tier` and `grant`.
  return {
    tier: { minHeight: 60, flexDirection: 'row', alignItems: 'center', borderRadius: 4, backgroundColor: ground },
    off: { backgroundColor: c.field },
    texts: { flex: 1, gap: 4, paddingHorizontal: 12, paddingVertical: 8 },
    estimate: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: strong },
    reason: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: c.deep },
    grant: { fontSize: 10, lineHeight: 14, color: soft },
    grantOff: { color: c.text2 },
    markBox: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: 12 },
    divided: { borderLeftWidth: 1, borderLeftColor: line },
  };
});
