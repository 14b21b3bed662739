import { type Ref, useImperativeHandle, useState } from 'react';
import { View } from 'react-native';
import { makeStyles } from '../styles';
import { useWheelStyles, Wheel } from './Wheel';
import { type ColumnsOf, restingRows } from './wheelRows';

export interface WheelsHandle {
  /** The keys of the rows in the band, also while the wheels still turn. */
  inBand: () => readonly string[];
}

interface Props {
  /** The keys of the rows on which the columns rest. */
  chosen: readonly string[];
  columns: ColumnsOf;
  /** Other rows have come to rest. */
  onRest: (chosen: readonly string[]) => void;
  /** Shows five rows, unless told. */
  height?: number;
  ref?: Ref<WheelsHandle>;
}

/** Columns of rows side by side, with a band across them in which the chosen ones stand. */
export function Wheels({ chosen, columns, onRest, height, ref }: Props) {
  const s = useStyles();
  const wheel = useWheelStyles();
  const row = Number(wheel.row.height);
  const room = height === undefined ? Number(wheel.room.height) : (height - row) / 2;
  const resting = restingRows(columns, chosen);
  /** What stands in the band of columns that still turn. */
  const [passing] = useState(() => new Map<number, string>());
  useImperativeHandle(ref, () => ({
    inBand: () =>
      restingRows(
        columns,
        resting.map((key, at) => passing.get(at) ?? key),
      ),
  }));
  return (
    <View style={[s.wheels, { height: 2 * room + row }]}>
      <View style={[s.band, { top: room, height: row }]} />
      {columns(resting).map((column, at) => (
        <View key={column.label} style={[s.column, { flex: column.share ?? 1 }]}>
          <Wheel
            {...column}
            room={room}
            chosen={resting[at] ?? ''}
            onPass={(key) => passing.set(at, key)}
            onRest={(key) => {
              passing.delete(at);
              const next = restingRows(columns, Object.assign([...resting], { [at]: key }));
              if (String(next) !== String(resting)) onRest(next);
            }}
          />
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  wheels: { flexDirection: 'row', paddingHorizontal: 12 },
  band: { position: 'absolute', left: 12, right: 12, borderRadius: 8, backgroundColor: c.page },
  column: { minWidth: 0 },
}));
