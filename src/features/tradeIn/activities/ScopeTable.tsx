/*
 * Draws one scope table: a heading, a row with the column titles, and a row for each code and
 * name. The search word goes to both cells of a row, where its first occurrence is marked, so one
 * row can show two marks.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { HighLightText } from './HighLightText';
import type { Table } from './scopeTables';

interface Props {
  /**
   * The codes serve as row keys, so each must occur once in a table.
   */
  table: Table;
  /** Stands out where it occurs. */
  word: string;
  /** The heading. */
  children: ReactNode;
}

/**
 * The heading's content is nested inside a text element, which lets the caller mix plain words
 * with coloured ones. Counting from 0, rows 1, 3, 5 and so on are tinted, so the first row under
 * the titles stays plain.
 */
export function ScopeTable({ table: { kind, rows }, word, children }: Props) {
  const s = useStyles();
  return (
    <View style={s.table}>
      <Text role="heading" style={s.heading}>
        {children}
      </Text>
      <View style={s.box}>
        <View style={[s.row, s.head]}>
          <Text style={[s.code, s.fontMedium]}>{t(kind) + t('code')}</Text>
          <Text style={[s.name, s.fontMedium]}>{t(kind) + t('nameSimple')}</Text>
        </View>
        {rows.map(([code, name], at) => (
          <View key={code} style={[s.row, at % 2 === 1 && s.odd]}>
            <HighLightText mateText={word} innerText={code} style={s.code} />
            <HighLightText mateText={word} innerText={name} style={s.name} />
          </View>
        ))}
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  table: { gap: 8 },
  heading: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  box: { borderRadius: 8, backgroundColor: c.card, overflow: 'hidden' },
  row: {
    minHeight: 38,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 12,
  },
  head: { borderBottomWidth: 1, borderBottomColor: c.line },
  odd: { backgroundColor: c.tint },
  code: { width: 120, fontSize: 14, lineHeight: 20, color: c.text },
  name: { flex: 1, fontSize: 14, lineHeight: 20, color: c.text },
}));
