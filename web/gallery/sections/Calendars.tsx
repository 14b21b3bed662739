/*
 * Shows three calendars: a range with limits on both sides, one with specially styled days, and
 * one with arrows for the year. All report presses to the same handler, so the line below them
 * shows the latest press from whichever calendar.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivCalendar } from '#/components/calendar/KivCalendar';
import { useCommonStyles } from '#/components/styles';

export default function Calendars() {
  const s = useCommonStyles();
  const [chosen, setChosen] = useState('');
  // Missing days are dropped before joining: two days give "2026-02-24 – 2026-03-12", one day
  // stands alone without a dash.
  const show = (...days: Array<string | undefined>) => setChosen(days.filter(Boolean).join(' – '));
  return (
    <View style={s.mb12}>
      <KivCalendar
        type="range"
        current="2026-03-12"
        minDate="2025-09-01"
        maxDate="2026-03-20"
        rangeSelected={['2026-02-24', '2026-03-12']}
        calendarStyle={s.mb12}
        onDayPress={show}
      />
      <KivCalendar current="2026-03-12" specialStyleList={['2026-03-16', '2026-03-17']} onDayPress={show} />
      <KivCalendar yearType="arrow" current="2026-03-12" minDate="2026-03-05" onDayPress={show} />
      <Text style={[s.fontSubtitle14, s.p12]}>{chosen}</Text>
    </View>
  );
}
