import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';

interface Props {
  start: ReactNode;
  /** Stands beside the others where there is room. */
  middle: ReactNode;
  end?: ReactNode;
}

/** The floors of a detail page, below each other or in two columns. */
export function DetailColumns({ start, middle, end }: Props) {
  const s = useStyles();
  if (useColumns() < 2) {
    return (
      <ScrollView style={s.flex1} contentContainerStyle={s.column}>
        {start}
        {middle}
        {end}
      </ScrollView>
    );
  }
  return (
    <View style={s.columns}>
      <ScrollView style={s.flex1} contentContainerStyle={s.column}>
        {start}
        {end}
      </ScrollView>
      <ScrollView style={s.flex1} contentContainerStyle={s.column}>
        {middle}
      </ScrollView>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  column: { gap: 12, paddingBottom: 12 },
  columns: { flex: 1, flexDirection: 'row', gap: 16, paddingHorizontal: 24, paddingTop: 16 },
}));
