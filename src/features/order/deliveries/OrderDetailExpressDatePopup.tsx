/*
 * Lets the user pick one of the days handed in, and one of that day's times, inside a popup frame.
 * The choice lives in local state that starts from the given date and time. Confirming passes it
 * to onSureExpressDate, while hiding the popup reports nothing of it. Closing after a confirmation
 * is left to the owner.
 */
import { useState } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { BigTimeCategory, LeftCategory, RightCategory } from '#/components/calendar/DayLists';
import { PopupFrame } from '#/components/sheet/PopupFrame';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useBackKey } from '#/shell/useBackKey';
import type { CalendarDay } from '../model/orderDeliveryService';

/** A day, and one of its times where it has any. */
export interface DateChoice {
  deliveryDate: string | null;
  deliveryTime: string | null;
}

export interface DatePopupProps extends DateChoice {
  title?: string;
  reservedCalendarList?: readonly CalendarDay[] | null;
  onHide: () => void;
  onSureExpressDate: (choice: DateChoice) => void;
}

/**
 * An absent or null timeList counts as no times, so callers can search the result without a check.
 */
const timesOf = ({ timeList }: CalendarDay) => (timeList ?? []).map(({ timeRange }) => timeRange);

/** Choice of a delivery day, which its owner hears of once it is confirmed. */
export function OrderDetailExpressDatePopup({
  title = t('deliveryTimeDes'),
  reservedCalendarList,
  onHide,
  onSureExpressDate,
  ...begin
}: DatePopupProps) {
  const s = useStyles();
  const { height } = useWindowDimensions();
  // The props only seed this state on mount. A new deliveryDate or deliveryTime doesn't move the
  // selection while the popup stays mounted.
  const [choice, setChoice] = useState<DateChoice>({
    deliveryDate: begin.deliveryDate,
    deliveryTime: begin.deliveryTime,
  });
  useBackKey(() => {
    onHide();
    return true;
  });
  const days = reservedCalendarList ?? [];
  const isChosen = ({ dateStr }: CalendarDay) => dateStr === choice.deliveryDate;
  /** A time stays as long as the new day has it too. */
  const chooseDay = (day: CalendarDay) => {
    const times = timesOf(day);
    // With 08:00-12:00 chosen, a day that offers only 12:00-18:00 switches to that, and a day
    // without times gives null. Day and time are set in one go, so a time never stays beside a day
    // that lacks it.
    const deliveryTime = times.find((time) => time === choice.deliveryTime) ?? times[0] ?? null;
    setChoice({ deliveryDate: day.dateStr, deliveryTime });
  };
  // One day with times is enough for the two columns; a chosen day without any then has an empty
  // right side.
  return (
    <PopupFrame isNarrow title={title} onHide={onHide} onConfirm={() => onSureExpressDate(choice)}>
      <View style={[s.bgColorWhite, { height: height / 1.6 }]}>
        {!days.length && <Text style={s.none}>{t('noDeliveryDays')}</Text>}
        {days.some((day) => day.timeList?.length) ? (
          <View style={s.columns}>
            <LeftCategory categories={days} isChosen={isChosen} onChoose={chooseDay} />
            <RightCategory
              categories={days.find(isChosen)?.timeList ?? []}
              isChosen={({ timeRange }) => timeRange === choice.deliveryTime}
              onChoose={({ timeRange }) => setChoice({ ...choice, deliveryTime: timeRange })}
            />
          </View>
        ) : (
          <BigTimeCategory categories={days} isChosen={isChosen} onChoose={chooseDay} />
        )}
      </View>
    </PopupFrame>
  );
}

const useStyles = makeStyles((c) => ({
  columns: { flex: 1, flexDirection: 'row' },
  none: { padding: 24, fontSize: 14, lineHeight: 20, textAlign: 'center', color: c.text2 },
}));
