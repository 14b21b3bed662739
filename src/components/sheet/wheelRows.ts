import type { StyleProp, TextStyle } from 'react-native';

export interface WheelRow {
  /** Tells it from the others, also where two read alike. */
  key: string;
  text: string;
  /** It can't be chosen: the wheel goes back to the nearest one above that can. */
  isOff?: boolean;
}

export interface WheelColumn {
  /** What is chosen here, for those who hear it. */
  label: string;
  /** How much of the width it takes beside the others; 1 unless it tells. */
  share?: number;
  rows: readonly WheelRow[];
  textStyle?: StyleProp<TextStyle>;
}

/** The columns, as the chosen rows make them: months as the year has them, cities of the province. */
export type ColumnsOf = (chosen: readonly string[]) => readonly WheelColumn[];

function restingRow(rows: readonly WheelRow[], key: string | undefined): string {
  const at = Math.max(
    0,
    rows.findIndex((row) => row.key === key),
  );
  const row = rows.slice(0, at + 1).findLast(({ isOff }) => !isOff) ?? rows.find(({ isOff }) => !isOff);
  return row?.key ?? '';
}

/** Where the columns rest if these rows are chosen; "" in a column without any. Each column may hang on those before it. */
export const restingRows = (columnsOf: ColumnsOf, chosen: readonly string[]): readonly string[] =>
  columnsOf(chosen).reduce(
    (now: readonly string[]) => columnsOf(now).map(({ rows }, column) => restingRow(rows, now[column])),
    chosen,
  );
