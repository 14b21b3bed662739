/*
 * Draws records as a grid that scrolls sideways. The columns do the work: each has a title for the
 * head and a text function that is called with every record, so the table knows nothing of the
 * fields. Head and body rows walk the same columns in the same order, which keeps cells under
 * their titles.
 */
import { ScrollView, Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import type { Column, Declaration } from '../declarationColumns';

interface Props {
  /**
   * Titles serve as React keys, so they must differ within one table.
   */
  columns: readonly Column[];
  records: readonly Declaration[];
}

/** Declarations as a table that is wider than the page. */
export function DeclarationTable({ columns, records }: Props) {
  const s = useStyles();
  return (
    <ScrollView horizontal role="table" style={s.frame} contentContainerStyle={s.column}>
      <View role="row" style={s.row}>
        {columns.map(({ title }) => (
          <View key={title} role="columnheader" style={[s.cell, s.title]}>
            <Text style={[s.fontSubtitle14, s.fontMedium]}>{title}</Text>
          </View>
        ))}
      </View>
      {records.map((record, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: rows have no key in common, and never move
        <View key={at} role="row" style={s.row}>
          {columns.map(({ title, text, isName }) => (
            <View key={title} role="cell" style={s.cell}>
              <Text numberOfLines={isName ? 3 : undefined} style={s.fontTitle14}>
                {text(record)}
              </Text>
            </View>
          ))}
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * Every cell is 120 wide whatever it holds, which lines the rows up: 22 columns take 2640. The
 * frame draws the top and left edges and each cell its right and bottom ones, so no line is
 * doubled.
 */
const useStyles = makeStyles((c) => ({
  frame: { flexGrow: 0, borderTopWidth: 1, borderLeftWidth: 1, borderColor: c.line },
  row: { flexDirection: 'row' },
  cell: {
    width: 120,
    minHeight: 60,
    justifyContent: 'center',
    padding: 8,
    backgroundColor: c.card,
    borderRightWidth: 1,
    borderBottomWidth: 1,
    borderColor: c.line,
  },
  title: { minHeight: 40, backgroundColor: c.field },
}));
