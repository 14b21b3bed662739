/*
 * Shows the sum of the chosen period under a label that opens the month picker. Deductions of a
 * single month also get a commission rate, and other periods just the unit. Users with the right
 * to basic operations get a button to that page beside it. The component keeps no state: the list
 * passes in the period and the sum, and changes the period itself.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { arrowDownIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { rateOf } from '../deductRates';
import { keyToDisplayLabel, type MonthKey, monthOf } from '../monthKey';
import { useMay } from '../rights';

interface Props {
  isDeduct: boolean;
  monthKey: MonthKey;
  /** Nothing while they are on their way. */
  points?: number;
  /**
   * Only asks for the picker; the new period comes back through monthKey.
   */
  onChoosePeriod: () => void;
}

/** What a period has come to, and the way to another one. */
export function PeriodTotal({ isDeduct, monthKey, points, onChoosePeriod }: Props) {
  const s = useStyles();
  // With more than one column the band takes a wider side padding.
  const isWide = useColumns() > 1;
  const { text, text3 } = useColors();
  // The same right that guards the page behind the button, so the way there shows only to those
  // who can use it.
  const mayConfirm = useMay('PointsBasicOperation');
  const label = keyToDisplayLabel(monthKey);
  // '-' stands for "no rate", and the text below then falls back to the unit. A rate is looked up
  // only for deductions whose key names a month; a whole year or everything has none. While the
  // sum is loading, the rate is that of 0 points, next to a '--' for the sum.
  const rate = isDeduct && monthOf(monthKey).month !== undefined ? rateOf(points ?? 0) : '-';
  return (
    <View style={[s.band, isWide && s.ph24]}>
      <View style={s.flex1}>
        <KivTouchableOpacity aria-label={label} isNeedTimeOut={false} style={s.period} onPress={onChoosePeriod}>
          <Text style={s.fontTitle16}>{label}</Text>
          <Picture source={arrowDownIcon} size={16} color={text} />
        </KivTouchableOpacity>
        <View style={s.sum}>
          <Text style={[s.total, isDeduct ? s.taken : s.given]}>
            {points === undefined ? '--' : `${isDeduct ? '-' : '+'}${points}`}
          </Text>
          <Text style={s.fontSubtitle14}>{rate === '-' ? t('pointsUnit') : t('pointsCommissionRate', [rate])}</Text>
        </View>
      </View>
      {mayConfirm && (
        <KivTouchableOpacity style={s.way} onPress={() => Actions.push({ routeName: 'EmployeePointsBasicOperation' })}>
          <Text style={s.fontTitle14}>{t('pointsBasicOperationTitle')}</Text>
          <Picture source={ChevronRight} size={16} color={text3} />
        </KivTouchableOpacity>
      )}
    </View>
  );
}

/**
 * Given and lost points differ in colour as well as in sign. The sum row aligns on the baseline
 * because its texts differ in size, 28 for the number and smaller for the unit.
 */
const useStyles = makeStyles((c) => ({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    paddingBottom: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
    backgroundColor: c.card,
  },
  period: { height: 44, alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: 4 },
  sum: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  total: { fontSize: 28, lineHeight: 36, fontWeight: '600' },
  given: { color: c.doneText },
  taken: { color: c.actionText },
  way: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingLeft: 12,
    paddingRight: 8,
    borderWidth: 1,
    borderColor: c.outline,
    borderRadius: 4,
  },
}));
