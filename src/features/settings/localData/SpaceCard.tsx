/*
 * Draws the sizes of the content groups as a coloured bar with a legend and the total beneath. The
 * categories of the tab set the order and the colours, and `groups` is looked up by category id.
 * The total comes from the caller and isn't added up here.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { computerMultiply } from '#/shell/utils';
import { categoriesOn, type LocalDataTab } from './categories';
import type { ContentGroups } from './localDataModel';

/** How much room each kind of content takes. */
export function SpaceCard({ tab, groups, total }: { tab: LocalDataTab; groups: ContentGroups; total: number }) {
  const s = useStyles();
  const categories = categoriesOn(tab);
  // Weights for `flexGrow`, not percentages: 12.25MB and 0.25MB become 1225 and 25, so 98% and 2%
  // of the bar. The factor matters for small sizes, because weights that sum to less than 1 fill
  // only that part of the row. A lone 0.25 would colour a quarter of the bar, whereas 25 colours
  // all of it.
  const shares = categories.map((category) => ({
    ...category,
    share: computerMultiply(groups[category.id]?.totalSize, 100),
  }));
  // Leaves out kinds without a size. The legend still names them, as it runs over `categories`.
  const filled = shares.filter(({ share }) => share > 0);
  return (
    <View style={s.card}>
      <View aria-hidden style={s.bar}>
        {filled.map(({ id, color, share }) => (
          <View key={id} style={{ flexGrow: share, flexBasis: 0, backgroundColor: color }} />
        ))}
      </View>
      <View style={s.legend}>
        {categories.map(({ id, name, color }) => (
          <View key={id} style={s.entry}>
            <View style={[s.img16, { backgroundColor: color }]} />
            <Text style={s.fontSubtitle16}>{name}</Text>
          </View>
        ))}
      </View>
      <Text style={s.fontSubtitle16}>
        {t(tab === 'manualCache' ? 'estimatedSpaceOccupied' : 'softwareSpaceOccupied')}
      </Text>
      <Text style={s.total}>{`${total}MB`}</Text>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  card: { padding: 24, borderRadius: 12, backgroundColor: c.card },
  bar: { height: 32, flexDirection: 'row', overflow: 'hidden', borderRadius: 4, backgroundColor: c.line },
  legend: { marginTop: 16, marginBottom: 24, flexDirection: 'row', flexWrap: 'wrap', columnGap: 24, rowGap: 8 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  total: { marginTop: 4, fontSize: 36, lineHeight: 48, fontWeight: '600', color: c.text },
}));
