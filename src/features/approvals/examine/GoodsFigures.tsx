/*
 * Lays out one piece of goods: its code, its name with the quantity, and a row of figures above
 * their labels. It holds no state and does no arithmetic on the figures, which callers such as
 * quotedGoodsRow pass as finished texts.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { times } from '#/shell/utils/amounts';

/**
 * The labels within one row must differ, because each serves as the React key of its figure.
 */
interface Props {
  code: string | number | null | undefined;
  name: string | undefined;
  num?: number;
  /** Each with what it is called. */
  figures: ReadonlyArray<readonly [value: string, label: string]>;
}

/** Goods that an approval is about, and what they are worth to whom. */
export function GoodsFigures({ code, name, num, figures }: Props) {
  const s = useStyles();
  // Long texts give way differently: the name is cut after three lines, a value shrinks to stay on
  // one line, and a label may take two.
  return (
    <View style={s.goods}>
      <Text style={s.fontSubtitle12}>
        {t('goodsCode')}
        {code}
      </Text>
      <View style={s.name}>
        <Text numberOfLines={3} style={[s.fontTitle16, s.fontBold, s.flex1]}>
          {name}
        </Text>
        <Text style={s.fontTitle16}>{times(num)}</Text>
      </View>
      <View style={s.figures}>
        {figures.map(([value, label]) => (
          <View key={label} style={s.figure}>
            <Text numberOfLines={1} adjustsFontSizeToFit style={[s.fontTitle14, s.fontMedium]}>
              {value}
            </Text>
            <Text numberOfLines={2} style={s.label}>
              {label}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Equal flex gives the figures columns of the same width, however long their texts are.
 */
const useStyles = makeStyles((c) => ({
  goods: { gap: 4 },
  name: { flexDirection: 'row', gap: 12 },
  figures: { flexDirection: 'row', gap: 8, marginTop: 4, padding: 8, borderRadius: 4, backgroundColor: c.field },
  figure: { flex: 1, minWidth: 0, alignItems: 'center', gap: 2 },
  label: { fontSize: 12, lineHeight: 18, textAlign: 'center', color: c.text2 },
}));
