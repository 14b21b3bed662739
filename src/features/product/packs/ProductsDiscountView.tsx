import { ScrollView, View } from 'react-native';
import { PageContainer } from '#/components/common/PageContainer';
import { makeStyles } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { PackCard } from './PackCard';
import { usePacks } from './usePacks';

/** From here on packs stand in two columns. */
const TWO_COLUMNS = 900;

/** The discount packs of the product on show. */
export default function ProductsDiscountView({ authorizedScene }: { authorizedScene: number }) {
  const s = useStyles();
  const width = useSelect((state) => state.commonModelStyles.width);
  const { packs, addrPrefix, isOpen, onSelect, addShoppingCart } = usePacks(authorizedScene);
  return (
    <PageContainer title={t('discountedPackage')} style={s.bgColorGray}>
      <ScrollView style={s.flex1} contentContainerStyle={s.cards}>
        {packs.map((pack, place) => (
          <View key={pack.packId} style={width < TWO_COLUMNS ? s.whole : s.half}>
            <PackCard
              pack={pack}
              number={place + 1}
              addrPrefix={addrPrefix}
              isOpen={isOpen(pack.packId)}
              onSelect={() => onSelect(pack.packId)}
              onAdd={() => addShoppingCart(pack)}
            />
          </View>
        ))}
      </ScrollView>
    </PageContainer>
  );
}

const useStyles = makeStyles(() => ({
  cards: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', paddingHorizontal: 6, paddingBottom: 12 },
  whole: { width: '100%', paddingHorizontal: 6, paddingTop: 12 },
  half: { width: '50%', paddingHorizontal: 6, paddingTop: 12 },
}));
