/*
 * Shows one group of appointments under its time, cut into lines of as many cards as there are
 * columns. It keeps no state, and `onStep` goes through to the cards untouched.
 */
import { Text, View } from 'react-native';
import { useLines } from '#/components/list/CardList';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { AppointmentCard, type AppointmentStep } from './AppointmentCard';
import type { Appointment } from './appointmentService';
import type { AppointmentGroup } from './useAppointments';

interface Props {
  group: AppointmentGroup;
  onStep: (step: AppointmentStep, appointment: Appointment) => void;
}

/** The appointments of one day, side by side where there is room. */
export function AppointmentRows({ group: { time, recordList }, onStep }: Props) {
  const s = useStyles();
  const columns = useColumns();
  // With two columns, three appointments make a line of two and a line of one. The short line gets
  // an empty cell, so its card stays half as wide instead of filling the row.
  const lines = useLines(recordList, columns);
  return (
    <View style={[s.group, columns > 1 && s.wide]}>
      <Text role="heading" style={s.time}>
        {time}
      </Text>
      {lines.map((line) => (
        <View key={line[0]?.id} style={s.line}>
          {line.map((appointment) => (
            <View key={appointment.id} style={s.cell}>
              <AppointmentCard appointment={appointment} onStep={onStep} />
            </View>
          ))}
          {line.length < columns && <View style={s.cell} />}
        </View>
      ))}
    </View>
  );
}

/**
 * In `cell`, `flex: 1` shares a line evenly, and `minWidth: 0` keeps long text from widening its
 * own cell.
 */
const useStyles = makeStyles((c) => ({
  group: { gap: 12 },
  wide: { gap: 16, paddingHorizontal: 12 },
  time: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  line: { flexDirection: 'row', gap: 16 },
  cell: { flex: 1, minWidth: 0 },
}));
