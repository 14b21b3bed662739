import { type ReactNode, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';

interface Props {
  goods: ReactNode;
  floors: ReactNode;
  submitBar: ReactNode;
}

/** A settlement: its goods, and below them or beside them everything else, with the way to the order at the foot. */
export function CheckoutColumns({ goods, floors, submitBar }: Props) {
  const s = useStyles();
  const isBeside = useColumns() > 1;
  if (isBeside) {
    return (
      <View style={s.columns}>
        <ScrollView style={s.flex1}>{goods}</ScrollView>
        <View style={s.beside}>
          <ScrollView style={s.flex1}>{floors}</ScrollView>
          {submitBar}
        </View>
      </View>
    );
  }
  return (
    <>
      <ScrollView style={s.flex1}>
        {goods}
        {floors}
      </ScrollView>
      {submitBar}
    </>
  );
}

/** Rows that belong together. Below the last one no line shows, and without any no gap. */
export function Band({ children }: { children: ReactNode }) {
  const s = useStyles();
  const [isEmpty, setEmpty] = useState(false);
  return (
    <View style={[s.band, isEmpty && s.empty]}>
      <View style={s.rows} onLayout={({ nativeEvent }) => setEmpty(nativeEvent.layout.height === 0)}>
        {children}
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  band: { marginBottom: 12, overflow: 'hidden', backgroundColor: c.card },
  empty: { marginBottom: 0 },
  rows: { marginBottom: -1 },
  columns: { flex: 1, flexDirection: 'row', gap: 16, paddingTop: 16, paddingHorizontal: 24 },
  beside: { width: 340 },
}));
