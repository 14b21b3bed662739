/*
 * Pages through the products that belong to one promotion, with a search by code or name and a
 * line above the list that states the subsidy rule. The list hook holds the records and asks for
 * pages, the search hook feeds new words into it, and the row list draws what has been loaded. The
 * amounts in the rule come from the page that opened this one, not from the product query.
 */
import { Text, View } from 'react-native';
import { emptyIcon4 } from '#/components/images/icons';
import { tipIcon } from '#/components/images/orderCheckout';
import { Picture } from '#/components/images/Picture';
import { RecordRows } from '#/components/list/RecordRows';
import { useListSearch } from '#/components/list/useListSearch';
import { useRecords } from '#/components/list/useRecords';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { ProductBaseComponent } from '#/features/product/floor/ProductBaseComponent';
import { t } from '#/i18n/i18n';
import type { Amount } from '#/shell/utils/amounts';
import type { ActivityProduct } from '../tradeInRecords';
import { getActivityProductQuery } from '../tradeInService';

const SIZE = 10;

/**
 * The search fields and the page number are merged into one request. This function, the key and
 * the row renderer stand outside the component, so they stay the same from one render to the next.
 */
const loadProducts = (search: { promoId: string; searchKey: string }, page: number) =>
  getActivityProductQuery({ ...search, page, size: SIZE });
const keyOf = ({ skuId }: ActivityProduct) => skuId;
const renderProduct = (product: ActivityProduct) => <Product product={product} />;

interface Props {
  /**
   * The one prop that the query can't do without; the amounts below serve only the rule line.
   */
  promoId: string;
  thresholdAmount?: Amount;
  discountAmount?: Amount;
  cappingAmount?: Amount;
}

/** The products for which a subsidy is given. */
export default function RenewActivityProductListView(props: Props) {
  const { promoId, thresholdAmount, discountAmount, cappingAmount } = props;
  const s = useStyles();
  // Starts with an empty search word, so the first request is for all products of the promotion.
  const list = useRecords({ load: loadProducts, first: { promoId, searchKey: '' }, keyOf });
  // Only the word is handed over as the changed part of the search, as the promotion stays the
  // same for the life of the page.
  const search = useListSearch(list, (searchKey) => ({ searchKey }));
  // Joining turns a missing amount into nothing while its word stays. With 1000, 100 and 500 the
  // line reads "each full" 1000 "reduce" 100 "ceiling" 500, then a space and the currency word,
  // all in the user's language. The amounts are printed as they come, without rounding.
  const rule = [t('eachFull'), thresholdAmount, t('reduce'), discountAmount, t('ceiling'), cappingAmount];
  return (
    <PageContainer {...search.box} searchPlaceholder={t('enterGoodsCodeOrNameSearch')} style={s.bgColorGray}>
      <View style={s.rule}>
        <Picture source={tipIcon} size={14} />
        <Text style={s.ruleWord}>{`${rule.join('')} ${t('yuan')}`}</Text>
      </View>
      <RecordRows
        list={list}
        keyOf={keyOf}
        renderRecord={renderProduct}
        onRefresh={list.onRefresh}
        empty={{ type: emptyIcon4, text: t('noProductsFound') }}
        endText="productListAllShowDes"
      />
    </PageContainer>
  );
}

/**
 * Fits a record to the shared product component, which wants a name and a picture address under
 * other field names. The lower part of that component is hidden by a style, as this page has no
 * price to show.
 */
function Product({ product: { skuId, skuName, mainImageUrl } }: { product: ActivityProduct }) {
  const s = useStyles();
  return (
    <View style={s.product}>
      <ProductBaseComponent
        onlyShow
        item={{ name: skuName, url: mainImageUrl }}
        code={skuId}
        componentStyle={s.row}
        bottomViewStyle={s.noPrice}
      />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  rule: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    backgroundColor: c.attentionTint,
  },
  ruleWord: { flex: 1, fontSize: 14, lineHeight: 20, color: c.attentionText },
  row: { width: '100%' },
  noPrice: { display: 'none' },
  product: { flex: 1, borderRadius: 8, overflow: 'hidden', backgroundColor: c.card },
}));
