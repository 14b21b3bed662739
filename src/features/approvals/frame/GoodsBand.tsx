import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';

export interface Goods {
  /** One for each kind of goods. */
  rows: readonly ReactNode[];
  /** So many of them also show while the list is folded. */
  alwaysShown?: number;
}

/** The goods that an approval is about. Folded on phones, where the history is what one looks for. */
export function GoodsBand({ goods: { rows, alwaysShown = 0 }, isWide }: { goods: Goods; isWide: boolean }) {
  const s = useStyles();
  const { text3 } = useColors();
  const [showMore, setShowMore] = useState(false);
  const count = t('approvalGoodsKinds', { count: rows.length });
  const shown = showMore || isWide ? rows : rows.slice(0, alwaysShown);
  const canFold = !isWide && rows.length > alwaysShown;
  return (
    <View style={[s.band, isWide && s.column]}>
      <VexaTouchable
        role={canFold ? 'button' : undefined}
        disabled={!canFold}
        aria-expanded={canFold ? showMore : undefined}
        style={s.row}
        onPress={() => setShowMore(!showMore)}
      >
        <Text style={isWide ? s.heading : [s.fontTitle16, s.flex1]}>{t('approvalGoods')}</Text>
        <Text style={isWide ? s.heading : s.fontTitle16}>{count}</Text>
        {canFold && <Picture source={showMore ? ChevronUp : ChevronDown} size={16} color={text3} />}
      </VexaTouchable>
      {shown.map((row, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an approval may have the same goods twice
        <View key={at} style={[s.goods, at > 0 && s.next]}>
          {row}
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  band: { paddingHorizontal: 12, backgroundColor: c.card },
  column: { flex: 3, borderRightWidth: 1, borderRightColor: c.line },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8 },
  heading: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  goods: { paddingBottom: 12 },
  next: { paddingTop: 12, borderTopWidth: 1, borderTopColor: c.line },
}));
