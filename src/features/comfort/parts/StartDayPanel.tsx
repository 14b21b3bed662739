import { useState } from 'react';
import { View } from 'react-native';
import { KivCalendar } from '#/components/calendar/KivCalendar';
import { Sheet, SheetPanel } from '#/components/common/Sheet';
import { makeStyles } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { daysBeforeToday, today } from '#/shell/days';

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
  const [chosen, setChosen] = useState(() => (day && day > today() ? day : today()));
  return (
    <Sheet title={t('plannedStartDate')} button={t('confirm')} onPress={() => onChoose(chosen)} onClose={onClose}>
      <View style={s.month}>
        <KivCalendar yearType="arrow" current={chosen} minDate={daysBeforeToday(1)} onDayPress={setChosen} />
      </View>
    </Sheet>
  );
}

const useStyles = makeStyles(() => ({
  month: { paddingHorizontal: 12, paddingBottom: 12 },
}));
