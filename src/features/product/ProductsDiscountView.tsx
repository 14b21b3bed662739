/*
 * Lists the discount packs from `usePacks` as numbered cards in a scrolling, wrapping row, with a
 * line naming the product above them when there is at least one pack. Opening, selecting and
 * adding go back to the hook by pack, so this view holds no state of its own. The default export
 * is the view wrapped by `ofEducation`.
 */
import { ScrollView, Text, View } from 'react-native';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { ofEducation } from './detail/ofEducation';
import { useDetailState } from './detail/useDetailState';
import { PackCard } from './packs/PackCard';
import { usePacks } from './packs/usePacks';

interface Props {
  authorizedScene?: number;
  pageFrom?: string;
}

/** The discount packs of the product on show. */
function ProductsDiscountView({ authorizedScene }: Props) {
  const s = useStyles();
  // With two or more columns a card takes half the width, so two stand side by side; with one it
  // fills the row.
  const isWide = useColumns() > 1;
  const skuName = useDetailState((state) => state.productDetail.skuName);
  const { packs, addrPrefix, isOpen, onSelect, addShoppingCart } = usePacks(authorizedScene);
  return (
    <PageContainer title={t('discountedPackage')} style={s.bgColorGray}>
      <ScrollView style={s.flex1} contentContainerStyle={s.cards}>
        {packs.length > 0 && <Text style={[s.whole, s.fontSubtitle12]}>{t('packsInclude', [skuName ?? ''])}</Text>}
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

export default ofEducation(ProductsDiscountView);

/**
 * The 6 of padding on the container and on each card add up to 12 at the edges and 12 between two
 * cards.
 */
const useStyles = makeStyles(() => ({
  cards: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', paddingHorizontal: 6, paddingBottom: 12 },
  whole: { width: '100%', paddingHorizontal: 6, paddingTop: 12 },
  half: { width: '50%', paddingHorizontal: 6, paddingTop: 12 },
}));
