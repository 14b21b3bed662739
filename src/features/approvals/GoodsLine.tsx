/*
 * Lays out one product as a row: its picture, and beside it the code, the name and those labelled
 * facts that have a value.
 */
import { Text, View } from 'react-native';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { makeStyles } from '#/components/styles';

interface Props {
  /**
   * An empty string counts as no picture, so callers may pass `?? ''`.
   */
  picture?: string;
  /** With what it is. */
  code: string;
  name?: string;
  /** What has no value is left out. */
  facts: ReadonlyArray<readonly [label: string, value: string | number | null | undefined]>;
}

/** Goods that are asked for. */
export function GoodsLine({ picture, code, name, facts }: Props) {
  const s = useStyles();
  // Only null, undefined and an empty string hide a fact; a stock of 0 still shows. Labels serve
  // as keys, so they have to differ within one line.
  return (
    <View style={s.line}>
      <GoodsPicture uri={picture || undefined} />
      <View style={s.words}>
        <Text style={s.fontSubtitle12}>{code}</Text>
        <Text numberOfLines={2} style={s.name}>
          {name}
        </Text>
        {facts.map(([label, value]) =>
          value === null || value === undefined || value === '' ? null : (
            <Text key={label} style={s.fontTitle14}>
              <Text style={s.fontSubtitle14}>{label}</Text>
              {value}
            </Text>
          ),
        )}
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  line: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 4 },
  name: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: c.text },
}));
