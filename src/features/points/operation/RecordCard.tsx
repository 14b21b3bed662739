/*
 * Draws one summary as a card: the month on the left, the signed amount and points on the right,
 * and a foot below a line. The small formatters turn the raw fields into text, and amount and
 * points take their sign from the same direction code. The foot shows the done text, a confirm
 * button or nothing, and a press hands the whole summary back to the list's screen.
 */
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { makeStyles } from '#/components/styles';
import { labelled, t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { DirectionEnum } from '../constants';
import type { OperationSummary } from '../pointsRecords';

/**
 * Any code other than POSITIVE gives a minus, and so does a missing one.
 */
const signOf = (directionCode?: number) => (directionCode === DirectionEnum.POSITIVE ? '+' : '-');

/**
 * Empty unless both parts are there; a year or month of 0 counts as missing too.
 */
const formatMonth = ({ year, month }: OperationSummary): string => (year && month ? t('yearMonth', [year, month]) : '');
/**
 * A missing amount is formatted as 0 and still gets its sign, so this text is never empty.
 */
const formatAmount = ({ deductAmount, directionCode }: OperationSummary): string =>
  signOf(directionCode) + moneyText(deductAmount || 0);
/**
 * Compares with undefined rather than testing for truth, so 0 points still show: a positive
 * summary with 0 gives "+0", and one without points gives an empty string.
 */
const formatScore = ({ totalPoints, directionCode }: OperationSummary): string =>
  totalPoints === undefined ? '' : `${signOf(directionCode)}${totalPoints}`;

interface Props {
  item: OperationSummary;
  /** It was confirmed just now, which the gateway has yet to tell. */
  isSent: boolean;
  /**
   * Gets the whole summary, of which the list's screen sends the code.
   */
  onConfirm: (summary: OperationSummary) => void;
}

/** What a month's basic operations have come to. */
export function RecordCard({ item, isSent, onConfirm }: Props) {
  const s = useStyles();
  return (
    <View style={s.card}>
      <View style={s.head}>
        <Text style={[s.fontTitle16, s.fontMedium, s.flex1]}>{formatMonth(item)}</Text>
        <View style={s.sums}>
          <Text style={[s.fontRed20, s.fontBold]}>{formatAmount(item)}</Text>
          <Text style={s.fontSubtitle14}>
            {labelled(t('pointsDeductScore'))}
            <Text style={s.fontRed14}>{formatScore(item)}</Text>
          </Text>
        </View>
      </View>
      <View style={s.foot}>
        {item.isConfirmed === 1 ? (
          <Text style={s.done}>{t('pointsBasicOperationConfirmed')}</Text>
        ) : (
          item.canConfirm === 1 &&
          !isSent && (
            <KivButton
              kind="second"
              title={t('pointsBasicOperationConfirm')}
              aria-label={`${t('pointsBasicOperationConfirm')} ${formatMonth(item)}`}
              hitSlop={6}
              contentContainerStyle={s.button}
              textStyle={[s.fontTitle14, s.fontMedium]}
              onPress={() => onConfirm(item)}
            />
          )
        )}
      </View>
    </View>
  );
}

/**
 * The foot keeps its height of 44 whether it holds the text, the button or nothing, so a card
 * doesn't shrink when its button disappears after a confirmation.
 */
const useStyles = makeStyles((c) => ({
  card: { flex: 1, padding: 12, borderRadius: 8, backgroundColor: c.card },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  sums: { alignItems: 'flex-end' },
  foot: {
    height: 44,
    alignItems: 'flex-end',
    justifyContent: 'center',
    marginTop: 12,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
  done: { fontSize: 14, lineHeight: 20, color: c.doneText },
  button: { height: 32, paddingHorizontal: 14 },
}));
