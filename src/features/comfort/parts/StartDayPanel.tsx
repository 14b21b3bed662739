import { useState } from 'react';
import { View } from 'react-native';
import { numbersTo } from '#/components/calendar/days';
import { KivCalendar } from '#/components/calendar/KivCalendar';
import { Sheet, SheetPanel } from '#/components/sheet/Sheet';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { daysBeforeToday, today } from '#/shell/days';

/** Work can be planned for this year and so many after it. */
const YEARS_AHEAD = 5;

interface Props {
  visible: boolean;
  /** "YYYY-MM-DD": the day so far. */
  day?: string | null;
  onChoose: (day: string) => void;
  onClose: () => void;
}

/** The day on which work at the customer's home is to begin, from today on. */
export function StartDayPanel({ visible, ...props }: Props) {
  return (
    <SheetPanel visible={visible} title={t('plannedStartDate')} onClose={props.onClose}>
      <Days {...props} />
    </SheetPanel>
  );
}

function Days({ day, onChoose, onClose }: Omit<Props, 'visible'>) {
  const s = useStyles();
  const thisYear = new Date().getFullYear();
  const [chosen, setChosen] = useState(() => (day && day > today() ? day : today()));
  return (
    <Sheet title={t('plannedStartDate')} button={t('confirm')} onPress={() => onChoose(chosen)} onClose={onClose}>
      <View style={s.month}>
        <KivCalendar
          yearType="arrow"
          yearArray={numbersTo(thisYear, thisYear + YEARS_AHEAD)}
          current={chosen}
          minDate={daysBeforeToday(1)}
          onDayPress={setChosen}
        />
      </View>
    </Sheet>
  );
}

const useStyles = makeStyles(() => ({
  month: { paddingHorizontal: 12, paddingBottom: 12 },
}));
