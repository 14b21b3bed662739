/*
 * Shows a staff member's sales for one month: the totals in a card and the days in a list.
 * `useSalesMonth` owns the month, the role and the loaded data; the pills and pickers only call
 * its `ask` with the part that changes, and the new values come back through the hook. Pressing a
 * day opens its orders under the same role.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { ChoicePill, PeriodPill } from '#/components/filter/FilterPills';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { DailyList } from './DailyList';
import { firstSalesMonth, monthBefore, thisMonth } from './months';
import { SalesMonthCard } from './SalesMonthCard';
import { RolePickerModal, SalesMonthPickerModal } from './salesPickers';
import { useSalesMonth } from './useSalesMonth';

interface Props {
  /** The role to begin with. */
  tagPerson?: string;
}

/** The staff member's sales of a month, day by day, under one of their roles. */
export default function SalesPerformanceView(props: Props) {
  const s = useStyles();
  const { month, tagPerson = '', summary, days, roles, ask } = useSalesMonth(props.tagPerson);
  // One value stands for both pickers, so they can't be open at the same time; undefined means
  // that neither is.
  const [picker, setPicker] = useState<'month' | 'role'>();
  const isWide = useColumns() > 1;
  const close = () => setPicker(undefined);
  // No match, as when the roles aren't there yet, leaves this undefined, and the pill then asks
  // the user to select a role.
  const role = roles.find((one) => one.tagPerson === tagPerson);
  // The role pill appears only when there is more than one role to choose from. A null summary is
  // passed to the list in place of the days, so that card and list tell of the same outcome.
  // Calling `ask` without an argument repeats the request with nothing changed.
  return (
    <PageContainer title={t('salesPerfTitle')} style={s.bgColorGray}>
      <View style={[s.filter, isWide && s.wideFilter]}>
        <MonthPill month={month} onStep={(next) => ask({ month: next })} onPress={() => setPicker('month')} />
        {roles.length > 1 && (
          <ChoicePill text={role?.tagPersonName ?? t('salesPerfSelectRole')} onPress={() => setPicker('role')} />
        )}
      </View>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={[s.content, isWide && s.wide]}>
        <View style={isWide && s.month}>
          <SalesMonthCard summary={summary} />
        </View>
        <View style={isWide && s.flex1}>
          <DailyList
            days={summary === null ? summary : days}
            onReload={() => ask()}
            onPress={({ businessDate = '' }) =>
              Actions.push({ routeName: 'SalesOrderDetailView', props: { businessDate, tagPerson } })
            }
          />
        </View>
      </ScrollView>
      <SalesMonthPickerModal
        visible={picker === 'month'}
        selectedKey={month}
        onSelect={(next) => ask({ month: next })}
        onClose={close}
      />
      <RolePickerModal
        visible={picker === 'role'}
        roleList={roles}
        selectedCode={tagPerson}
        onSelect={(next) => ask({ tagPerson: next.tagPerson })}
        onClose={close}
      />
    </PageContainer>
  );
}

interface MonthPillProps {
  /** "YYYY-MM". */
  month: string;
  onStep: (month: string) => void;
  onPress: () => void;
}

/** The chosen month between the ways to its neighbours. */
function MonthPill({ month, onStep, onPress }: MonthPillProps) {
  // A count of 1 leads to the month before and -1 to the one after. At either end the result is
  // undefined instead of a handler: when `month` equals `thisMonth()`, for instance, there is no
  // way to a later one.
  const wayTo = (count: -1 | 1, end: string) => (month === end ? undefined : () => onStep(monthBefore(month, count)));
  return (
    <PeriodPill
      text={month}
      onEarlier={wayTo(1, firstSalesMonth())}
      onLater={wayTo(-1, thisMonth())}
      onPress={onPress}
    />
  );
}

/**
 * On a wide screen the card keeps a width of 400 and the list takes the rest. Aligning to the
 * start keeps the card at its own height beside a long list.
 */
const useStyles = makeStyles(() => ({
  filter: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, padding: 12 },
  content: { gap: 12, paddingHorizontal: 12, paddingBottom: 12 },
  wideFilter: { paddingHorizontal: 24, justifyContent: 'flex-start' },
  wide: { flexDirection: 'row', alignItems: 'flex-start', gap: 16, paddingHorizontal: 24 },
  month: { width: 400 },
}));
