/*
 * Lets the user search for products, put some of them into a basket and go on to the application
 * form. The page keeps the basket in its state and shares it through BasketContext, so the found
 * rows and the rows in the sheet read and change the same one. Going on turns the basket into
 * lines and opens the form, either for the customer already known or for the one findApplicant
 * gives.
 */
import { createContext, useContext, useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import { emptyIcon1, emptyIcon2 } from '#/components/images/icons';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { RecordRows } from '#/components/list/RecordRows';
import { useListSearch } from '#/components/list/useListSearch';
import { useRecords } from '#/components/list/useRecords';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { BasketFoot } from '#/features/deposit/documents/BasketFoot';
import { GoodsRow } from '#/features/deposit/documents/GoodsRow';
import { DetailSheet } from '#/features/product/detail/DetailSheet';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { setAppleEduProductSearchPV } from '#/shell/tracks/products';
import { lineOf, MOST_PRODUCTS, toggled } from './basket';
import { newDraft } from './draft';
import { type EducationProduct, findProducts } from './educationService';
import { findApplicant } from './newApplication';
import { PickToggle } from './PickToggle';

interface Props {
  /** Whose application it is; without one it is asked for before the form. */
  customerPin?: string;
  /** Looks for this product at once. */
  needToApplyProductList?: boolean;
  skuId?: string;
}

/** What is chosen so far; the rows of the list ask for it by themselves. */
const BasketContext = createContext<{
  /**
   * Replaced as a whole when it changes, which is what makes the rows that read it render again.
   */
  basket: readonly EducationProduct[];
  toggle: (product: EducationProduct) => void;
}>({ basket: [], toggle() {} });

const keyOf = ({ skuId }: EducationProduct) => skuId;

/** The products for which a customer wants the education discount. */
export default function ApplyProductList({ customerPin, needToApplyProductList, skuId }: Props) {
  const s = useStyles();
  // Both props are needed: with needToApplyProductList set and skuId 100, the first search is for
  // 100. If one of them is missing, the word is empty and the effect below tracks nothing.
  const firstWord = (needToApplyProductList && skuId) || '';
  const [basket, setBasket] = useState<readonly EducationProduct[]>([]);
  // Made once and kept here, not in the form, so whoever comes back to change the products and
  // goes on again sends the same draft.
  const [draft] = useState(newDraft);
  const [showShopBasket, setShowShopBasket] = useState(false);
  const list = useRecords({ load: findProducts, first: { word: firstWord }, keyOf });
  // The box starts with the same word as the first load, so the text and the list agree.
  const search = useListSearch(list, (word) => ({ word }), { firstText: firstWord });
  useEffect(() => {
    if (firstWord) setAppleEduProductSearchPV();
  }, [firstWord]);

  function toggle(product: EducationProduct): void {
    // Undefined means that a new product found the basket full. With five chosen, a sixth brings
    // the toast and changes nothing, while pressing one of the five leaves four.
    const next = toggled(basket, product);
    if (next) setBasket(next);
    else toast(t('fiveMaxQuantity'), 2500);
  }
  function next(): void {
    // When the form is pushed, this page stays below it and would otherwise come back with the
    // sheet still open.
    setShowShopBasket(false);
    const props = { productList: basket.map(lineOf), draft };
    const routeName = 'AppleEduDiscountsSubmitApply';
    // Without a known customer, findApplicant supplies the pin and says how to go on: with
    // hasAgreed the form replaces the page on top, so the way back skips that page; otherwise it
    // is put above it.
    if (customerPin) Actions.push({ routeName, props: { ...props, customerPin } });
    else
      findApplicant((pin, hasAgreed) =>
        Actions[hasAgreed ? 'replace' : 'push']({ routeName, props: { ...props, customerPin: pin } }),
      );
  }
  // Used twice, at the bottom of the page and inside the sheet, so total and actions are the same
  // in both. onShow opens the sheet or closes it again.
  const foot = <BasketFoot total={basket.length} onShow={() => setShowShopBasket(!showShopBasket)} onNext={next} />;
  return (
    <BasketContext.Provider value={{ basket, toggle }}>
      <PageContainer {...search.box} searchPlaceholder={t('enterKeywordSearch')} style={s.page}>
        <RecordRows
          list={list}
          keyOf={keyOf}
          renderRecord={renderFound}
          onRefresh={list.onRefresh}
          empty={{ type: emptyIcon1, text: t('noProductsFound') }}
          endText="productListAllShowDes"
        />
        <DetailSheet
          title={t('orderGoods')}
          visible={showShopBasket}
          foot={foot}
          onClose={() => setShowShopBasket(false)}
        >
          {basket.map((product, at) => (
            <Row key={product.skuId} product={product} isLast={at === basket.length - 1} />
          ))}
          {!basket.length && <ListEmptyImage type={emptyIcon2} text={t('noGoodsChosen')} />}
        </DetailSheet>
        {foot}
      </PageContainer>
    </BasketContext.Provider>
  );
}

/**
 * Each card holds a single row, so that row is also the last one.
 */
function FoundProduct({ product }: { product: EducationProduct }) {
  const s = useStyles();
  return (
    <View style={s.card}>
      <Row product={product} isLast />
    </View>
  );
}
/**
 * Stays the same function across renders. A pick therefore reaches the rows through the context,
 * not through a new renderRecord.
 */
const renderFound = (product: EducationProduct) => <FoundProduct product={product} />;

function Row({ product, isLast }: { product: EducationProduct; isLast: boolean }) {
  const { basket, toggle } = useContext(BasketContext);
  // Any value of marketable other than true, also a missing one, puts the mark over the picture.
  // The toggle is drawn either way.
  const { skuId, skuName, picture, salePrice } = product;
  return (
    <GoodsRow
      image={picture}
      code={skuId}
      name={skuName}
      price={salePrice ?? null}
      isLarge
      isLast={isLast}
      cover={product.marketable !== true && <NotForSale />}
    >
      <PickToggle
        name={skuName}
        isPicked={basket.some((one) => one.skuId === skuId)}
        isFull={basket.length >= MOST_PRODUCTS}
        onPress={() => toggle(product)}
      />
    </GoodsRow>
  );
}

/**
 * Two lines of 16 take up 32 of the circle's height of 44.
 */
function NotForSale() {
  const s = useStyles();
  return (
    <View style={s.off}>
      <Text style={s.offWord}>{t('notForNow')}</Text>
      <Text style={s.offWord}>{t('sales')}</Text>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.page, paddingBottom: 0 },
  card: { flexGrow: 1, paddingHorizontal: 12, borderRadius: 8, backgroundColor: c.card },
  off: {
    position: 'absolute',
    top: 14,
    left: 14,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: 'rgba(0,0,0,0.7)',
  },
  offWord: { fontSize: 12, lineHeight: 16, color: '#FFFFFF' },
}));
