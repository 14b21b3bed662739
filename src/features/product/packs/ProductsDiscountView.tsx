/*
 * Shows the packs as a wrapping row of cards in a scrolling page. The hook supplies the data and
 * the actions, and the page binds them to each pack's id, numbers the cards by position and sets
 * their width.
 */
import { ScrollView, View } from 'react-native';
import { PageContainer } from '#/components/common/PageContainer';
import { makeStyles } from '#/components/common/styles';
import { useColumns } from '#/components/common/useColumns';
import { t } from '#/i18n/i18n';
import { PackCard } from './PackCard';
import { usePacks } from './usePacks';

/** The discount packs of the product on show. */
export default function ProductsDiscountView({ authorizedScene }: { authorizedScene?: number }) {
  const s = useStyles();
  // Two cards per row is the most, even when there are more columns than two.
  const isWide = useColumns() > 1;
  const { packs, addrPrefix, isOpen, onSelect, addShoppingCart } = usePacks(authorizedScene);
  return (
    <PageContainer title={t('discountedPackage')} style={s.bgColorGray}>
      <ScrollView style={s.flex1} contentContainerStyle={s.cards}>
        {packs.map((pack, place) => (
          <View key={pack.packId} style={isWide ? s.half : s.whole}>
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

/**
 * The space between cards is padding inside their width, so two halves still fit one row. With the
 * container's 6 the page edge gets 12, as do two neighbours between them. Aligning to flex-start
 * keeps a closed card short beside an open one.
 */
const useStyles = makeStyles(() => ({
  cards: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', paddingHorizontal: 6, paddingBottom: 12 },
  whole: { width: '100%', paddingHorizontal: 6, paddingTop: 12 },
  half: { width: '50%', paddingHorizontal: 6, paddingTop: 12 },
}));
