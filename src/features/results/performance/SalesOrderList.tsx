/*
 * Shows the orders of a range of days, page by page, and lets the user choose another range in a
 * calendar. `useRecords` holds the range in use as `list.query`, and both the rows and the
 * calendar read it from there. A confirmed range passes through `calendarQuery`, which checks it
 * before `list.ask` requests it.
 */
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { useEffect, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { Calendar } from '#/components/filter/Calendar';
import { emptyIcon1 } from '#/components/images/icons';
import { RecordRows } from '#/components/list/RecordRows';
import { useRecords } from '#/components/list/useRecords';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { daysBetween, today } from '#/shell/days';
import { useSelect } from '#/shell/store';
import { setSalesOrderListPV } from '#/shell/tracks/staff';
import { PerformanceOrderCard } from './PerformanceOrderCard';
import { type Kind, type PerformanceOrder, queryPerformanceOrders, typeOf } from './performanceService';

interface Props {
  salesType: Kind;
  /** The day that shows first. */
  salesDate: string;
}

/** Days as "YYYY-MM-DD". */
interface DateRange {
  startDate: string;
  endDate: string;
}

/** From the first day to the last: a week. */
const MOST_DAYS = 6;

/** The year of the first day, and this one. */
function getYearArray(minDate: string): number[] {
  // `parseInt` stops at the first character that isn't a digit, so "2023-6-1" gives 2023. An empty
  // `minDate` gives NaN, which the filter drops, and the set leaves one entry when both years are
  // the same.
  const years = [minDate, today()].map((date) => Number.parseInt(date, 10));
  return [...new Set(years.filter(Boolean))];
}

const renderOrder = (order: PerformanceOrder) => <PerformanceOrderCard order={order} />;

/** The orders of some days, each marked when it counts for the performance. */
export default function SalesOrderList({ salesType, salesDate }: Props) {
  const s = useCommonStyles();
  // The list starts with a range of one day, `salesDate` being both its ends. A kind that has no
  // type is sent as null.
  const list = useRecords<PerformanceOrder, DateRange>({
    load: (range, page) => queryPerformanceOrders({ type: typeOf[salesType] ?? null, ...range, page }),
    first: { startDate: salesDate, endDate: salesDate },
  });
  const [showCalendar, setShowCalendar] = useState(false);
  useEffect(() => setSalesOrderListPV(), []);

  const close = () => setShowCalendar(false);
  // The page only reads this day; StaffPerformancePage dispatches it when it begins.
  const minDate = useSelect((state) => state.StaffPerformance.queryMinDate);

  function calendarQuery(startDate: string | null, endDate: string | null): void {
    // From the 1st to the 7th is a difference of 6 and passes; from the 1st to the 8th is 7 and is
    // refused. The return comes before `close`, so the calendar stays open for another choice.
    if (startDate && endDate && daysBetween(startDate, endDate) > MOST_DAYS) {
      toast(t('maxOrderDataFor7Days'));
      return;
    }
    close();
    // Confirming the range that is already shown only closes the calendar, without a new request.
    // The same goes for a range that lacks one of its ends.
    const isOther = startDate !== list.query.startDate || endDate !== list.query.endDate;
    if (startDate && endDate && isOther) void list.ask({ startDate, endDate });
  }
  return (
    <PageContainer
      title={t('salesOrderDetails')}
      rightCon={<BarButton icon={CalendarDays} label={t('salesPerfSelectDay')} onPress={() => setShowCalendar(true)} />}
      style={s.bgColorGray}
    >
      <RecordRows
        list={list}
        renderRecord={renderOrder}
        onRefresh={list.onRefresh}
        empty={{ type: emptyIcon1, text: t('noOrderData') }}
        endText="alreadyAtBottom"
      />
      <Calendar
        visible={showCalendar}
        start={list.query.startDate}
        end={list.query.endDate}
        minDate={minDate}
        yearArray={getYearArray(minDate)}
        onMask={close}
        onCancel={close}
        onConfirm={calendarQuery}
      />
    </PageContainer>
  );
}
